/*
 * Gives the shared sales page the silver sales in their `monthly` form, with the same template and
 * parts as the daily one.
 */
import { Component } from '@angular/core';
import { monthly } from '../sales/period-reports';
import { SalesReportPage, salesReportParts } from '../sales/sales-report';
import { silverSales } from './silver-sales';

@Component({
  selector: 'report-list',
  templateUrl: '../sales/sales-report.html',
  imports: salesReportParts,
  host: { 'data-twin': 'SilverMonthlySalesPage' },
})
export class SilverMonthlySalesPage extends SalesReportPage {
  constructor() {
    super(monthly(silverSales()));
  }
}
