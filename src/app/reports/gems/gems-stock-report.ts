/*
 * Sets up the shared stock summary page for gems: the service call to ask, how to read the stones
 * from its answer, the places to show and the figures for each. All of it goes to the base class
 * as one object, and no state is kept here.
 */
import { Component, inject } from '@angular/core';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { stoneOf } from '../groups';
import { StockSummaryPage, stockSummaryParts } from '../stock/stock-summary';
import { COST_PRICE, PIECES, SELLING_PRICE } from '../stock/stock-summary-kind';

type Answer = GemsAnswers['getStockSummaryReport'];

@Component({
  selector: 'stock-report',
  templateUrl: '../stock/stock-summary.html',
  imports: stockSummaryParts,
  host: { 'data-twin': 'GemsStockReportPage' },
})
export class GemsStockReportPage extends StockSummaryPage<Answer> {
  constructor() {
    // The shared SELLING_PRICE is copied with its tile set to undefined after the spread, so the
    // figure stays in the list without a tile and the shared constant is left unchanged. inject
    // may be called here because the arguments of super are still evaluated within the
    // constructor.
    super({
      ask: inject(GemsApiServiceProvider).getStockSummaryReport,
      // An answer that lacks available_stones gives an empty list of groups.
      groups: ({ available_stones = [] }) => available_stones.map(stoneOf),
      places: ['in_stock', 'on_memo', 'sold'],
      figures: [
        {
          field: 'total_pkts',
          label: 'Packets',
          // A packet may be in several places at once.
          totalOf: ['total_packet_count'],
          tile: { picture: 'packets.png', label: 'PACKTES' },
        },
        PIECES,
        {
          field: 'total_wt',
          label: 'Wt. (In Cts)',
          isWide: true,
          tile: { picture: 'stone_weight.png', label: 'WEIGHT', unit: 'cts' },
        },
        COST_PRICE,
        { ...SELLING_PRICE, tile: undefined },
      ],
      forgetsNotFound: false,
      retriesWithSkeletons: false,
    });
  }
}
