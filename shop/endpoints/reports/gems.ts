/*
 * Sets up the sales reports and the stock summary of gems by describing to the shared builders
 * what is particular to them. Both are grouped by stone and share the headings for pieces and
 * carats. Prices are held per carat, so costs and profits come from multiplying by a weight. A
 * sale is in the currency of its invoice and is divided by the invoice's rate where figures in the
 * base currency are needed.
 */
import type { GemsReportItem } from '../../../src/app/api/gems/documents';
import type { Endpoints } from '../../http/ask';
import type { GemsItem } from '../../model/items';
import { money } from '../../model/money';
import { inBase, type Sold } from '../../model/sold';
import { STONES } from './report';
import { salesReports } from './sales';
import { stockSummary } from './stock-summary';

/** The price that a carat brought, in the invoice's currency. */
const perCarat = ({ amount, quantity }: Sold<GemsItem>) => money(amount / quantity.wt);
/**
 * Rounded twice, first in the invoice's currency and then in the base. For 3 ct sold at 100 with a
 * rate of 0.012 that is 33.33 and then 2,777.50; dividing in one go would give 2,777.78.
 */
const perCaratInBase = (sold: Sold<GemsItem>) => money(perCarat(sold) / sold.sale.rate);

/**
 * The figures of a sold packet, in the invoice's amount. The profit is reckoned from the rounded
 * price of a carat, as the app reckons it on the cards; without a cost there is none.
 */
function figures(sold: Sold<GemsItem>) {
  const { pcs, wt } = sold.quantity;
  // With a price of 2,777.50, a cost of 2,500 and 3 ct, the profit is 277.50 * 3 = 832.50.
  const [price, cost] = [perCaratInBase(sold), sold.item.stock.cost_price_per_cts ?? 0];
  return {
    total_pcs: pcs,
    total_wt: wt,
    total_payable_amt: inBase(sold),
    profit: cost > 0 ? money((price - cost) * wt) : 0,
  };
}

/**
 * The keys must be those that both `figures` below return, since the headings are matched to them
 * by name.
 */
const WEIGHED = { total_pcs: 'Pcs', total_wt: 'Carats' };

export const gemsReports: Endpoints = {
  ...salesReports({
    business: 'gems',
    at: '/gems_sales',
    grouping: STONES,
    paging: 'paginator',
    headings: { ...WEIGHED, total_payable_amt: 'Amount', profit: 'Profit/Loss' },
    figures,

    // `sales_amt` is the price of one carat in the invoice's currency, not the total. The rate
    // goes along with it for the conversion.
    card: (sold): Pick<GemsReportItem, `Gems${'Stock' | 'Sale' | 'SoldItem'}`> => {
      const { item, sale, quantity } = sold;
      const { cost_price_per_cts, selling_price_per_cts } = item.stock;
      return {
        GemsStock: { sku_no: item.number, cost_price_per_cts, selling_price_per_cts },
        GemsSale: { invoice_no: sale.number, currency_code: sale.currency_code, rate: sale.rate },
        GemsSoldItem: { sales_amt: perCarat(sold), wt: quantity.wt },
      };
    },

    columns: ['SKU No.', 'Pcs', 'Carats', 'Cost/ct', 'Sold/ct', 'Amount', 'Profit/Loss'],
    row: sold => {
      const { number, stock } = sold.item;
      const { total_pcs, total_wt, total_payable_amt, profit } = figures(sold);
      // A missing cost leaves its cell empty and does not show as 0. The price sold at is in the
      // base currency here, unlike on the card.
      const prices = [stock.cost_price_per_cts ?? '', perCaratInBase(sold)];
      return [number, total_pcs, total_wt, ...prices, total_payable_amt, profit];
    },
  }),

  ...stockSummary({
    business: 'gems',
    at: '/gems_stock',
    grouping: STONES,
    names: { stock: 'in_stock', customer: 'on_memo', sold: 'sold' },
    headings: {
      total_pkts: 'Packets',
      ...WEIGHED,
      total_cost: 'Cost price',
      total_sp: 'Selling price',
    },
    // The quantity is the one handed in and not the packet's full weight, so cost and selling
    // price cover just those carats: 2 ct of a packet of 5 ct count as 2.
    figures: ({ stock }: GemsItem, { pcs, wt }) => ({
      total_pkts: 1,
      total_pcs: pcs,
      total_wt: wt,
      total_cost: money((stock.cost_price_per_cts ?? 0) * wt),
      total_sp: money(stock.selling_price_per_cts * wt),
    }),
    count: { figure: 'total_pkts', name: 'total_packet_count' },
  }),
};
