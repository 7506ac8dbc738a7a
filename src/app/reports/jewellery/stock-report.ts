/*
 * Sets up the shared stock summary page for jewellery: the service call to ask, how to read the
 * categories from its answer, the places to show and the figures for each. The base class gets all
 * of it as one object.
 */
import { Component, inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { categoryOf } from '../groups';
import { StockSummaryPage, stockSummaryParts } from '../stock/stock-summary';
import {
  COST_PRICE,
  GROSS_WEIGHT,
  NET_WEIGHT,
  PIECES,
  SELLING_PRICE,
} from '../stock/stock-summary-kind';

/**
 * Ties the call and the groups function below to the same answer, so a change of its shape shows
 * up when compiling.
 */
type Answer = JewelleryAnswers['getStockSummaryReport'];

@Component({
  selector: 'stock-report',
  templateUrl: '../stock/stock-summary.html',
  imports: stockSummaryParts,
  host: { 'data-twin': 'StockReportPage' },
})
export class StockReportPage extends StockSummaryPage<Answer> {
  constructor() {
    // The two weights get their field names here, next to what the shared constants supply; the
    // other shared figures are used as they are.
    super({
      ask: inject(ApiServiceProvider).getStockSummaryReport,
      // An answer that lacks available_categories gives an empty list of groups.
      groups: ({ available_categories = [] }) => available_categories.map(categoryOf),
      places: ['in_stock', 'on_memo', 'sold'],
      figures: [
        PIECES,
        {
          field: 'total_stone_wt',
          label: 'Stone Wt. (In Cts)',
          tile: { picture: 'stone_weight.png', label: 'STONE WEIGHT', unit: 'cts' },
        },
        { field: 'total_gross_wt', ...GROSS_WEIGHT },
        { field: 'total_net_wt', ...NET_WEIGHT },
        COST_PRICE,
        SELLING_PRICE,
      ],
      forgetsNotFound: false,
      retriesWithSkeletons: true,
    });
  }
}
