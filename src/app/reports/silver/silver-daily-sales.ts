/*
 * Gives the shared sales page the silver sales in their `daily` form; loading, paging and summary
 * are left to the base class.
 */
import { Component } from '@angular/core';
import { daily } from '../sales/period-reports';
import { SalesReportPage, salesReportParts } from '../sales/sales-report';
import { silverSales } from './silver-sales';

@Component({
  selector: 'report-list',
  templateUrl: '../sales/sales-report.html',
  imports: salesReportParts,
  host: { 'data-twin': 'SilverDailySalesPage' },
})
export class SilverDailySalesPage extends SalesReportPage {
  constructor() {
    super(daily(silverSales()));
  }
}
