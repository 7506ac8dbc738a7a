/*
 * Opens the shared sales report page with the jewellery kind, wrapped by daily.
 */
import { Component } from '@angular/core';
import { daily } from '../sales/period-reports';
import { SalesReportPage, salesReportParts } from '../sales/sales-report';
import { jewellerySales } from './jewellery-sales';

@Component({
  selector: 'report-list',
  templateUrl: '../sales/sales-report.html',
  imports: salesReportParts,
  host: { 'data-twin': 'DailySalesPage' },
})
export class DailySalesPage extends SalesReportPage {
  constructor() {
    // jewellerySales calls inject by default, so it has to run in an injection context such as
    // this constructor.
    super(daily(jewellerySales()));
  }
}
