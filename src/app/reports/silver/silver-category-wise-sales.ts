/*
 * Gives the shared sales page the silver sales in their `groupWise` form. `silverSales()` injects
 * its service, so it has to run inside the constructor.
 */
import { Component } from '@angular/core';
import { groupWise } from '../sales/period-reports';
import { SalesReportPage, salesReportParts } from '../sales/sales-report';
import { silverSales } from './silver-sales';

@Component({
  selector: 'report-list',
  templateUrl: '../sales/sales-report.html',
  imports: salesReportParts,
  host: { 'data-twin': 'SilverCategoryWiseSalesPage' },
})
export class SilverCategoryWiseSalesPage extends SalesReportPage {
  constructor() {
    super(groupWise(silverSales()));
  }
}
