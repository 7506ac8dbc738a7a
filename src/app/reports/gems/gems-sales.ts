/*
 * Describes gems to the shared sales report: which service calls to make, which headings and cells
 * to show, and how a sold packet becomes the data of a card. gemsSales returns this as one object,
 * which the pages for day, month and stone wrap and hand to their base class. The cell builders
 * and sold read the base currency from the setting they are given, so nothing is kept here between
 * calls.
 */
import { inject } from '@angular/core';
import type { GemsTotals } from '../../api/gems/answers';
import type { GemsReportItem } from '../../api/gems/documents';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { Sent, Stone } from '../../api/records';
import { asSent, priced, type Loose } from '../figures';
import { cell } from '../frame/summary-table';
import { stoneOf } from '../groups';
import { amountCell, dayProfitCell, groupProfitCell } from '../sales/amount-cells';
import type { SalesReportKind, Setting } from '../sales/sales-report-kind';
import { buyerAndPicture, shownResult, type SoldItem } from '../sales/sold-item';
import { gemsProfit } from './gems-profit';

/**
 * Without an argument the service is injected, so such a call needs an injection context.
 */
export function gemsSales(
  api = inject(GemsApiServiceProvider),
): SalesReportKind<GemsTotals, { Stone: Stone }, GemsReportItem> {
  return {
    askDay: api.getDailySalesReport,
    askMonth: api.getMonthlySalesReport,
    // The id stands after the spread filter and so wins over a stone_id that the filter may hold.
    askRange: (filter, stone_id, page) =>
      api.getStoneWiseSalesReport({ ...filter, stone_id }, page),
    paging: 'paginator',
    rangeTitle: 'STONE WISE SALES',
    choiceTitle: 'STONES',
    rangeNeeds: 'items',
    showsEmptyDay: true,
    dayHeadings: ['Total Pcs.', 'Total Wt.(In Cts.)', 'Amount', 'Profit/Loss'],
    dayCells: (totals, { base }) => [
      cell(asSent(totals.total_pcs)),
      cell(asSent(totals.total_wt)),
      amountCell(totals, base.unicode),
      dayProfitCell(totals, base.unicode),
    ],
    groupHeadings: ['Stone', 'Total Wt (In Cts.)', 'Amount', 'Profit/Loss'],
    group: stoneOf,
    groupCells: (name, totals, setting) => [
      cell(name, pieces(totals.total_pcs, setting)),
      cell(asSent(totals.total_wt)),
      amountCell(totals, setting.base.unicode),
      groupProfitCell(totals, setting.base.unicode),
    ],
    numberLabel: 'SKU No.',
    sold,
  };
}

function pieces(count: Sent, { period, say }: Setting): string {
  // For a month the closing bracket is added here; otherwise it is part of the text 'Pcs.)', and a
  // translation must keep it. Untranslated, 5 pieces give (5 Pcs ) or (5 Pcs.), and an unset count
  // shows as 0.
  return `(${count ?? 0}\u00a0${period === 'month' ? `${say('Pcs ')})` : say('Pcs.)')}`;
}

/**
 * The sold price carries the symbol of the item's own currency, but the result carries the base
 * symbol, because gemsProfit brings the sale to the base currency first.
 */
function sold(item: Loose<GemsReportItem>, { base }: Setting): SoldItem {
  const { GemsStock: stock, GemsSoldItem: line } = item;
  return {
    ...buyerAndPicture(item),
    number: asSent(stock?.sku_no),
    invoiceNo: asSent(item.GemsSale?.invoice_no),
    group: asSent(item.Stone?.stone),
    groupPicture: 'assets/imgs/stone.png',
    figures: [
      { label: 'Cost Price/Cts.', value: priced(base.unicode, stock?.cost_price_per_cts ?? 0) },
      { label: 'Selling Price/Cts.', value: priced(base.unicode, stock?.selling_price_per_cts) },
      { label: 'Sold Price/Cts.', value: priced(item.Currency?.unicode, line?.sales_amt) },
      { label: 'Sold Wt(In Cts.)', value: asSent(line?.wt) },
    ],
    result: shownResult(gemsProfit(item, base.currency_code), base.unicode),
  };
}
