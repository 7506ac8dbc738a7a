/*
 * Opens the shared sales report page with the gems kind, wrapped by groupWise; the groups are
 * stones.
 */
import { Component } from '@angular/core';
import { groupWise } from '../sales/period-reports';
import { SalesReportPage, salesReportParts } from '../sales/sales-report';
import { gemsSales } from './gems-sales';

@Component({
  selector: 'report-list',
  templateUrl: '../sales/sales-report.html',
  imports: salesReportParts,
  host: { 'data-twin': 'GemsStoneWiseSalesPage' },
})
export class GemsStoneWiseSalesPage extends SalesReportPage {
  constructor() {
    // gemsSales injects its service, which is possible while the page is being constructed.
    super(groupWise(gemsSales()));
  }
}
