/*
 * Opens the shared sales report page with the gems kind, wrapped by daily.
 */
import { Component } from '@angular/core';
import { daily } from '../sales/period-reports';
import { SalesReportPage, salesReportParts } from '../sales/sales-report';
import { gemsSales } from './gems-sales';

@Component({
  selector: 'report-list',
  templateUrl: '../sales/sales-report.html',
  imports: salesReportParts,
  host: { 'data-twin': 'GemsDailySalesPage' },
})
export class GemsDailySalesPage extends SalesReportPage {
  constructor() {
    // gemsSales calls inject by default, so it has to run in an injection context such as this
    // constructor.
    super(daily(gemsSales()));
  }
}
