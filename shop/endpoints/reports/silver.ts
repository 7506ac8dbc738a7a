/*
 * Builds the silver endpoints by giving salesReports and stockSummary the silver addresses,
 * headings and calculations. Cost and selling value go by the unit on the tag, either gross weight
 * or pieces, for sold goods as for those in stock. Sales amounts come from the sale itself,
 * converted to the base currency.
 */
import type { SilverReportItem } from '../../../src/app/api/silver/documents';
import type { Endpoints } from '../../http/ask';
import type { SilverItem } from '../../model/items';
import { money } from '../../model/money';
import type { Quantity } from '../../model/quantity';
import { inBase, type Sold } from '../../model/sold';
import { CATEGORIES } from './report';
import { salesReports } from './sales';
import { stockSummary } from './stock-summary';

/** What so much of an item comes to at a price for the unit on its tag. */
const worth = ({ stock }: SilverItem, { pcs, wt }: Quantity, price: number | null) =>
  money((price ?? 0) * (stock.price_unit === 'gwt' ? wt : pcs));

/**
 * Each sold line counts as one item, however many pieces it has.
 */
const figures = (sold: Sold<SilverItem>) => ({
  total_items: 1,
  total_pcs: sold.quantity.pcs,
  total_gwt: sold.quantity.wt,
  total_nwt: sold.quantity.nwt,
  total_payable_amt: inBase(sold),
});

/**
 * Shared by both reports. The order of the keys is the order of the columns on paper.
 */
const WEIGHED = { total_pcs: 'Pcs', total_gwt: 'Gross g', total_nwt: 'Net g' };

export const silverReports: Endpoints = {
  ...salesReports({
    business: 'silver',
    at: '/sj/sales',
    grouping: CATEGORIES,
    paging: 'paging_option',
    headings: { total_items: 'Items', ...WEIGHED, total_payable_amt: 'Amount' },
    figures,

    // The amount is in the sale's currency, with the rate beside it. A line without a unit of its
    // own shows the one on the tag.
    card: ({
      item,
      sale,
      line,
      quantity,
      amount,
    }): Pick<SilverReportItem, `Silver${'Stock' | 'JewellerySale' | 'JewellerySoldItem'}`> => {
      const { price_unit, cost_per_unit, selling_per_unit } = item.stock;
      return {
        SilverStock: { stock_no: item.number, price_unit, cost_per_unit, selling_per_unit },
        SilverJewellerySale: {
          invoice_no: sale.number,
          currency_code: sale.currency_code,
          rate: sale.rate,
        },
        SilverJewellerySoldItem: {
          pcs: quantity.pcs,
          gwt: quantity.wt,
          price_unit: line.price_unit ?? price_unit,
          price_per_unit: line.price_per_unit ?? 0,
          value_after_discount: amount,
        },
      };
    },

    columns: ['Stock No.', 'Pcs', 'Gross g', 'Cost', 'Amount', 'Profit/Loss'],
    row: sold => {
      const { item, line, quantity } = sold;
      // At a cost of 50, three pieces weighing 30 g cost 1500 if the tag goes by gross weight, and
      // 150 if by pieces.
      const cost = worth(item, quantity, item.stock.cost_per_unit);
      const amount = inBase(sold);
      // Silver sold by the other unit has no result, as on its card.
      const result = line.price_unit === item.stock.price_unit ? money(amount - cost) : '---';
      return [item.number, quantity.pcs, quantity.wt, cost, amount, result];
    },
  }),

  ...stockSummary({
    business: 'silver',
    at: '/sj',
    grouping: CATEGORIES,
    names: { stock: 'Stock', customer: 'Approval', sold: 'Sale' },
    headings: { ...WEIGHED, total_cost: 'Cost price', total_sp: 'Selling price' },
    // Called for each place where some of the item is, with just the quantity there. A price of
    // null counts as 0.
    figures: (item: SilverItem, quantity) => ({
      total_pcs: quantity.pcs,
      total_gwt: quantity.wt,
      total_nwt: quantity.nwt,
      total_cost: worth(item, quantity, item.stock.cost_per_unit),
      total_sp: worth(item, quantity, item.stock.selling_per_unit),
    }),
  }),
};
