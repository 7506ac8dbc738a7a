/*
 * Builds the jewellery endpoints by giving salesReports and stockSummary what is particular to
 * jewellery: addresses, headings and functions for one item. Those two do the filtering, grouping
 * and paging, and call these functions for each item. The sales summary and the rows on paper
 * share one calculation, so they cannot disagree.
 */
import type { JewelleryReportItem } from '../../../src/app/api/jewellery/documents';
import type { Endpoints } from '../../http/ask';
import type { JewelleryItem } from '../../model/items';
import { money } from '../../model/money';
import { inBase, type Sold } from '../../model/sold';
import { CATEGORIES } from './report';
import { salesReports } from './sales';
import { stockSummary } from './stock-summary';

/** The figures of a sold piece. Without a cost nothing is known of the profit. */
function figures(sold: Sold<JewelleryItem>) {
  const cost = sold.item.stock.cost_price ?? 0;
  // Converted first, because the cost is subtracted from it: a cost of 1000 and a sale worth 900
  // in the base currency give -100.
  const total_payable_amt = inBase(sold);
  return {
    total_items: 1,
    total_payable_amt,
    profit: cost > 0 ? money(total_payable_amt - cost) : 0,
  };
}

export const jewelleryReports: Endpoints = {
  ...salesReports({
    business: 'jewellery',
    at: '/jewellery_sale',
    grouping: CATEGORIES,
    paging: 'paging_option',
    headings: { total_items: 'Items', total_payable_amt: 'Amount', profit: 'Profit/Loss' },
    figures,

    // The amount stays in the currency of the sale here, so the rate must go with it for a reader
    // to convert it.
    card: ({
      item: { number, stock },
      sale,
      amount,
    }): Pick<JewelleryReportItem, `Jewellery${'Stock' | 'Sale' | 'SaleItem'}`> => ({
      JewelleryStock: {
        stock_no: number,
        cost_price: stock.cost_price,
        selling_price: stock.selling_price,
      },
      JewellerySale: { invoice_no: sale.number, rate: sale.rate },
      JewellerySaleItem: { sales_amt: amount },
    }),

    columns: ['Stock No.', 'Selling price', 'Cost price', 'Amount', 'Profit/Loss'],
    // The cells must follow the order of the columns above. A blank cost tells an unknown profit
    // of 0 from a real one.
    row: sold => {
      const { number, stock } = sold.item;
      const { total_payable_amt, profit } = figures(sold);
      return [number, stock.selling_price, stock.cost_price ?? '', total_payable_amt, profit];
    },
  }),

  ...stockSummary({
    business: 'jewellery',
    at: '/jewellery_stock',
    grouping: CATEGORIES,
    names: { stock: 'in_stock', customer: 'on_memo', sold: 'sold' },
    headings: {
      total_pcs: 'Pcs',
      total_stone_wt: 'Stones ct',
      total_gross_wt: 'Gross g',
      total_net_wt: 'Net g',
      total_cost: 'Cost price',
      total_sp: 'Selling price',
    },
    // The quantity is ignored, as a piece is counted whole wherever stockSummary finds it. One
    // without a cost adds 0 to the total cost.
    figures: ({ stock, stones }: JewelleryItem) => ({
      total_pcs: 1,
      total_stone_wt: stones.reduce((sum, { wt }) => sum + wt, 0),
      total_gross_wt: stock.gross_wt,
      total_net_wt: stock.net_wt,
      total_cost: stock.cost_price ?? 0,
      total_sp: stock.selling_price,
    }),
  }),
};
