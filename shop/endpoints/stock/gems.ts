/*
 * Answers the app's requests for the list of gem packets, for one packet and for its history. The
 * list is made in two steps: `listed` picks packets by the asked type, then the certificate, price
 * and attribute filters narrow them. The page is cut from the narrowed packets, while the top
 * price comes from the wider list. The quantities beside the history are read from `shop.goods`,
 * not added up from the rows, which may be just one page.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { GemsRecord } from '../../../src/app/api/gems/records';
import type { Ask, Endpoints } from '../../http/ask';
import { isWithin, pageOf } from '../../http/lists';
import type { Movement } from '../../model/goods';
import type { GemsItem } from '../../model/items';
import type { MasterName } from '../../model/masters';
import { gemsForCustomer, gemsRecord } from '../../records/gems';
import { told } from '../../records/history';
import { lookedUp } from '../look-ups';
import { highest, narrowed } from './narrowed';

const FACETS: MasterName[] = ['stone', 'shape', 'size', 'cut', 'color', 'origin', 'quality'];

export const gemsStock: Endpoints = {
  'GET /gems_stock/getStockListFiltered.json': (ask): GemsAnswers['getGemsStockList'] => {
    const { shop, query } = ask;
    const { masters } = shop;
    const [from, to] = [query.number('selling_price_from'), query.number('selling_price_to')];
    const certification = query.text('certification_type');
    const isWanted = narrowed(query, FACETS, query.text('general_search'));
    const customer = { id: query.number('customer_id') };
    const list = listed(ask);
    const found = list.filter(item => {
      // An empty certification type lets packets of any kind through. The certificates are handed
      // on so that a colour written there can match as well as the packet's own.
      const { number, stock, attributes, certificates } = item;
      return (
        ['', stock.certification_type].includes(certification) &&
        isWithin(stock.selling_price_per_cts, from, to) &&
        isWanted(item, [masters.name(attributes.stone), number, stock.lot_no], certificates)
      );
    });
    const { rows, paging } = pageOf(found, query);
    return {
      stock_data: rows.map(item => gemsForCustomer(ask, item, customer)),
      max_selling_price: highest(list.map(({ stock }) => stock.selling_price_per_cts)),
      paging_option: paging,
    };
  },

  'GET /gems_stock/stockDetail.json': (ask): { stock_data: Partial<GemsRecord> } => {
    const [item] = lookedUp(ask.shop.gems, ask.query, 'id');
    // A packet that isn't found gives an empty object, not an error.
    return { stock_data: item ? gemsRecord(ask, item) : {} };
  },

  'GET /gems_stock/history.json': ({ shop, query }): GemsAnswers['getItemHistory'] => {
    const item = shop.gems.withId(query.number('id'));
    const { goods } = shop;
    const { rows, paging } = pageOf(goods.history(item), query);
    const { pcs: stock_pcs, wt: stock_wt } = goods.at(item, 'stock');
    const { pcs: pending_pcs, wt: pending_wt } = goods.at(item, 'customer');
    const { pcs: sold_pcs, wt: sold_wt } = goods.at(item, 'sold');
    return {
      history: rows.map(movement => ({
        GemsStockHistory: {
          ...told(shop, movement),
          type: effect(movement),
          pcs: movement.quantity.pcs,
          wt: movement.quantity.wt,
        },
        CreatedBy: { first_name: movement.user.firstName },
      })),
      stock_data: { GemsStock: { stock_pcs, stock_wt, sku_no: item.number } },
      pending_data: { pending_pcs, pending_wt },
      sold_data: { sold_pcs, sold_wt },
      paging_option: paging,
    };
  },
};

/** The effect of a move on the stock: none, if something is sold out of an approval. */
function effect({ from, to }: Movement) {
  // Lending 2 ct out of the stock gives "minus", and selling them from the customer gives "none",
  // so the same 2 ct aren't taken off twice.
  if (to.place === 'stock') {
    return 'plus';
  }
  return from.place === 'stock' ? 'minus' : 'none';
}

/** The packets of a list before it is narrowed. */
function listed({ shop: { gems, goods, trade }, query }: Ask): GemsItem[] {
  const customer = { id: query.number('customer_id') };
  // Asked without a customer, this also keeps a packet that is wholly lent, as lists.spec.ts
  // expects of "all_active". With a customer, as below, the answer depends on who has it.
  const isLeft = (item: GemsItem) => trade.isForSale(item);
  switch (query.text('type')) {
    case 'in_stock_n_pending':
      return gems.all.filter(item => trade.isForSale(item, customer));
    case 'all_active':
      return query.text('in_type') === 'Stock' ? gems.all.filter(isLeft) : gems.all;
    default:
      // Any other type, an empty one too, needs something left in the stock, so a wholly lent
      // packet drops out.
      return gems.all.filter(item => goods.has(item, 'stock'));
  }
}
