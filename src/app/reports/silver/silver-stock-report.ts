/*
 * Sets up the shared stock summary for silver: the request, the categories as groups, the three
 * places and the five figures. The weights get their field names here, because the shared
 * constants leave them out.
 */
import { Component, inject } from '@angular/core';
import type { SilverAnswers } from '../../api/silver/answers';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { categoryOf } from '../groups';
import { StockSummaryPage, stockSummaryParts } from '../stock/stock-summary';
import {
  COST_PRICE,
  GROSS_WEIGHT,
  NET_WEIGHT,
  PIECES,
  SELLING_PRICE,
} from '../stock/stock-summary-kind';

type Answer = SilverAnswers['getStockSummaryReport'];

@Component({
  selector: 'stock-report',
  templateUrl: '../stock/stock-summary.html',
  imports: stockSummaryParts,
  host: { 'data-twin': 'SilverStockReportPage' },
})
export class SilverStockReportPage extends StockSummaryPage<Answer> {
  constructor() {
    // The argument calls `inject`, which works here because the constructor runs in an injection
    // context.
    super({
      ask: inject(SilverApiServiceProvider).getStockSummaryReport,
      // An answer without categories gives no groups, which makes a summary of zeros.
      groups: ({ available_categories = [] }) => available_categories.map(categoryOf),
      places: ['Stock', 'Approval', 'Sale'],
      figures: [
        { ...PIECES, isWide: true },
        { field: 'total_gwt', ...GROSS_WEIGHT },
        { field: 'total_nwt', ...NET_WEIGHT },
        COST_PRICE,
        SELLING_PRICE,
      ],
      forgetsNotFound: true,
      retriesWithSkeletons: true,
    });
  }
}
