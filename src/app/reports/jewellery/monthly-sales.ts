/*
 * Opens the shared sales report page with the jewellery kind, wrapped by monthly.
 */
import { Component } from '@angular/core';
import { monthly } from '../sales/period-reports';
import { SalesReportPage, salesReportParts } from '../sales/sales-report';
import { jewellerySales } from './jewellery-sales';

@Component({
  selector: 'report-list',
  templateUrl: '../sales/sales-report.html',
  imports: salesReportParts,
  host: { 'data-twin': 'MonthlySalesPage' },
})
export class MonthlySalesPage extends SalesReportPage {
  constructor() {
    // The kind is built here because its default service comes from inject, which works in a
    // constructor but not in a later callback.
    super(monthly(jewellerySales()));
  }
}
