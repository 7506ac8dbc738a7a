/*
 * Opens the shared sales report page with the jewellery kind, wrapped by groupWise; the groups are
 * categories.
 */
import { Component } from '@angular/core';
import { groupWise } from '../sales/period-reports';
import { SalesReportPage, salesReportParts } from '../sales/sales-report';
import { jewellerySales } from './jewellery-sales';

@Component({
  selector: 'report-list',
  templateUrl: '../sales/sales-report.html',
  imports: salesReportParts,
  host: { 'data-twin': 'CategoryWiseSalesPage' },
})
export class CategoryWiseSalesPage extends SalesReportPage {
  constructor() {
    // jewellerySales injects its service, which is possible while the page is being constructed.
    super(groupWise(jewellerySales()));
  }
}
