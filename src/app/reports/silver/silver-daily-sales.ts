import { Component } from '@angular/core';
import { daily } from '../sales/sales-kinds';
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
