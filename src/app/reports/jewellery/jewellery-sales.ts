/*
 * Describes jewellery to the shared sales report: the service calls, the headings and cells of the
 * totals, and the data of a sold item. jewellerySales starts from what byCategory supplies and
 * adds or replaces the rest, and the pages for day, month and category wrap the result. Totals are
 * shown in the base currency, while the result of a single item is in the currency of its sale.
 */
import { inject } from '@angular/core';
import type { JewelleryTotals } from '../../api/jewellery/answers';
import type { JewelleryReportItem } from '../../api/jewellery/documents';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { Category } from '../../api/records';
import { asSent, priced, type Loose } from '../figures';
import { cell } from '../frame/summary-table';
import { amountCell, dayProfitCell, groupProfitCell } from '../sales/amount-cells';
import { byCategory } from '../sales/by-category';
import type { SalesReportKind, Setting } from '../sales/sales-report-kind';
import { buyerAndPicture, shownResult, type SoldItem } from '../sales/sold-item';
import { jewelleryProfit } from './jewellery-profit';

export function jewellerySales(
  api = inject(ApiServiceProvider),
): SalesReportKind<JewelleryTotals, { Category: Category }, JewelleryReportItem> {
  // The spread comes first so that the properties after it win over any of the same name from
  // byCategory.
  return {
    ...byCategory(api.getCategryWiseSalesReport),
    askDay: api.getDailySalesReport,
    askMonth: api.getMonthlySalesReport,
    rangeNeeds: 'items',
    showsEmptyDay: true,
    dayHeadings: ['Total Items', 'Amount', 'Profit/Loss'],
    dayCells: (totals, { base }) => [
      cell(asSent(totals.total_items)),
      amountCell(totals, base.unicode),
      dayProfitCell(totals, base.unicode),
    ],
    groupHeadings: ['Category', 'Amount', 'Profit/Loss'],
    // The name and the number of items are two lines of one cell, which is why there are three
    // cells for three headings; an unset number shows as (0).
    groupCells: (name, totals, { base }) => [
      cell(name, `(${totals.total_items ?? 0})`),
      amountCell(totals, base.unicode),
      groupProfitCell(totals, base.unicode),
    ],
    sold,
  };
}

/**
 * Cost and selling price carry the base symbol, but the sold price and the result carry the
 * sale's. jewelleryProfit converts the cost for this: a cost of 100 at a rate of 2 is compared as
 * 200, so a sale at 250 gives a profit of 50.
 */
function sold(item: Loose<JewelleryReportItem>, { base }: Setting): SoldItem {
  const { JewelleryStock: stock, Currency: currency } = item;
  return {
    ...buyerAndPicture(item),
    number: asSent(stock?.stock_no),
    invoiceNo: asSent(item.JewellerySale?.invoice_no),
    group: asSent(item.Category?.category_name),
    figures: [
      { label: 'Cost Price', value: priced(base.unicode, stock?.cost_price ?? 0) },
      { label: 'Selling Price', value: priced(base.unicode, stock?.selling_price) },
      { label: 'Sold Price', value: priced(currency?.unicode, item.JewellerySaleItem?.sales_amt) },
    ],
    result: shownResult(jewelleryProfit(item), currency?.unicode),
  };
}
