/*
 * Describes silver sales to the shared report pages: which requests to send, which headings and
 * cells the summaries have, and how a sold item becomes a card. `silverSales` collects this in one
 * object, whose cell functions get the totals and a `Setting` with the base currency, the period
 * and the translation. `sold` fills the card and leaves the sum of gain or loss to `silverProfit`.
 */
import { inject } from '@angular/core';
import type { Category, Sent } from '../../api/records';
import type { SilverTotals } from '../../api/silver/answers';
import type { SilverReportItem } from '../../api/silver/documents';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { asSent, priced, type Loose } from '../figures';
import { cell, type Cell } from '../frame/summary-table';
import { amountCell } from '../sales/amount-cells';
import { byCategory } from '../sales/by-category';
import type { Figures, SalesReportKind, Setting } from '../sales/sales-report-kind';
import { buyerAndPicture, shownResult, type SoldItem } from '../sales/sold-item';
import { silverProfit } from './silver-profit';

/** How the result of a sold item is written. */
const RESULTS = {
  day: { decimals: 0, signsZero: true },
  month: { decimals: 2, signsZero: true },
  range: { decimals: 2, signsZero: false },
};

/**
 * Without an argument this calls `inject`, so it needs an injection context, such as the
 * constructor of a page.
 */
export function silverSales(
  api = inject(SilverApiServiceProvider),
): SalesReportKind<SilverTotals, { Category: Category }, SilverReportItem> {
  return {
    ...byCategory(api.getCategryWiseSalesReport),
    askDay: api.getDailySalesReport,
    askMonth: api.getMonthlySalesReport,
    rangeNeeds: 'summary',
    showsEmptyDay: false,
    dayHeadings: ['Total Items', 'Weight (In Gms)', 'Total Amount'],
    dayCells: (totals, setting) => [
      cell(asSent(totals.total_items), pieces(totals, setting)),
      weights(totals, setting),
      cell(priced(setting.base.unicode, totals.total_payable_amt)),
    ],
    groupHeadings: ['Category', 'Weight (In Gms)', 'Total Amount'],
    groupCells: (name, totals, setting) => [
      cell(name, `(${totals.total_items ?? 0})`, pieces(totals, setting)),
      weights(totals, setting),
      amountCell(totals, setting.base.unicode),
    ],
    sold,
  };
}

/**
 * Missing pieces are written as 0, while a missing weight goes through `asSent`.
 */
function pieces({ total_pcs }: Figures<SilverTotals>, { say }: Setting): string {
  return `${total_pcs ?? 0} ${say('Pcs ')}`;
}

function weights({ total_gwt, total_nwt }: Figures<SilverTotals>, { say }: Setting): Cell {
  return cell(`${say('G.Wt.')} ${asSent(total_gwt)}`, `${say('N.Wt')} ${asSent(total_nwt)}`);
}

function sold(item: Loose<SilverReportItem>, { base, period, say }: Setting): SoldItem {
  const { SilverStock: stock, SilverJewellerySoldItem: line } = item;
  // A price with its unit: '40' by 'gwt' gives "40/" and the text for 'Gms'. Any other unit is
  // written as pieces. An empty price gives undefined, so that no unit stands alone; the cost then
  // falls back to 0, the other two prices don't.
  const per = (price: Sent, unit: Sent): string | undefined =>
    asSent(price) ? `${asSent(price)}/${say(unit === 'gwt' ? 'Gms' : 'Pcs ')}` : undefined;
  const cost = per(stock?.cost_per_unit, stock?.price_unit) ?? 0;
  const selling = per(stock?.selling_per_unit, stock?.price_unit);
  const paid = per(line?.price_per_unit, line?.price_unit);
  const { decimals, signsZero } = RESULTS[period];
  // The period sets the rounding, and with it whether a small loss shrinks to 0. A loss of 0.4 has
  // size 0 by day and still gets its minus; a loss of 0.004 has size 0 in a range and gets none,
  // though `isLoss` stays true.
  const profit = silverProfit(item, base.code, decimals);
  return {
    ...buyerAndPicture(item),
    number: asSent(stock?.stock_no),
    invoiceNo: asSent(item.SilverJewellerySale?.invoice_no),
    group: asSent(item.Category?.category_name),
    figures: [
      { label: 'Cost Price', value: priced(base.unicode, cost) },
      { label: 'Selling Price', value: priced(base.unicode, selling) },
      { label: 'Sold Price', value: priced(item.Currency?.unicode, paid) },
    ],
    result:
      profit && shownResult(profit, base.unicode, profit.isLoss && (signsZero || profit.size > 0)),
  };
}
