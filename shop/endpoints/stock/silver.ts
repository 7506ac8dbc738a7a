/*
 * Answers the app's requests for the list of silver, for one item and for its history. An item can
 * be partly in stock and partly on approval, so its detail has a log for each of these places. The
 * history gives signed quantities, which the app adds up to get the stock. The list is picked by
 * place, then narrowed, then paged, with a separate top price for each price unit.
 */
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import type { SilverStockLog } from '../../../src/app/api/silver/records';
import type { Endpoints } from '../../http/ask';
import { isWithin, pageOf } from '../../http/lists';
import type { Movement, Place } from '../../model/goods';
import type { SilverItem } from '../../model/items';
import type { Shop } from '../../model/shop';
import { told } from '../../records/history';
import { silverRecord, silverStones } from '../../records/silver';
import { STATUS_LABELS } from '../../records/status';
import { listed } from './listed';
import { highest, narrowedJewels } from './narrowed';

export const silverStock: Endpoints = {
  'GET /sj/stockListApi.json': (ask): SilverAnswers['getStockList'] => {
    const { shop, query } = ask;
    // A missing unit means "all", which fits whatever unit an item has.
    const unit = query.text('price_unit') || 'all';
    const from = query.number('selling_price_from_per_unit');
    const to = query.number('selling_price_to_per_unit');
    const isWanted = narrowedJewels(ask);
    const list = listed(ask, shop.silver.all);
    const found = list.filter(
      item =>
        ['all', item.stock.price_unit].includes(unit) &&
        isWithin(item.stock.selling_per_unit, from, to) &&
        isWanted(item, item.design?.number),
    );
    const { rows, paging } = pageOf(found, query);
    // Items with another unit count as 0 instead of being dropped, so a unit without items has a
    // scale that ends at 0. Both scales are filled whichever unit was asked for.
    const highestBy = (by: string) =>
      highest(list.map(({ stock }) => (stock.price_unit === by ? stock.selling_per_unit : 0)));
    return {
      stock_data: rows.map(item => silverRecord(ask, item)),
      pcs_wise_max_selling_price: highestBy('pcs'),
      wt_wise_max_selling_price: highestBy('gwt'),
      stats_des: STATUS_LABELS,
      paging_option: paging,
    };
  },

  'GET /sj/stockDetail.json': (ask): SilverAnswers['getStockItemDetail'] => {
    const { shop, query, address } = ask;
    const item = shop.silver.scanned(query.text('stock_no'));
    return item
      ? {
          stock_data: silverRecord(ask, item),
          gallery_data: shop.gallery.images(item.gallery, address),
          jewellery_stones: silverStones(ask, item),
          jewellery_stock_logs: logs(shop, item),
          status_des: STATUS_LABELS,
        }
      : {};
  },

  'GET /sj/history.json': ({ shop, query }): SilverAnswers['getJewelItemHistory'] => {
    const item = shop.silver.withId(query.number('stock_id'));
    const { rows, paging } = pageOf(shop.goods.history(item), query);
    return {
      history: rows.map(movement => ({
        SilverStockHistory: { ...told(shop, movement), ...moved(movement) },
        CreatedBy: { first_name: movement.user.firstName },
      })),
      paging_option: paging,
    };
  },
};

/** How much is in stock and how much on approval, and since when. */
function logs({ goods }: Shop, item: SilverItem): { SilverStockLog: SilverStockLog }[] {
  const at = (place: Place, type: SilverStockLog['type']) => {
    const { pcs, wt: gwt, nwt } = goods.at(item, place);
    // Moves into the place and out of it both count. The first and the last time are taken below,
    // which relies on the history running from the oldest move to the newest.
    const times = goods
      .history(item)
      .filter(({ from, to }) => [from.place, to.place].includes(place))
      .map(({ time }) => time);
    const [created = '', modified = ''] = [times[0], times.at(-1)];
    return { SilverStockLog: { type, pcs, gwt, nwt, created, modified } };
  };
  // The second log is added just while something is lent, so an item with nothing on approval has
  // a single entry.
  const isLent = goods.has(item, 'customer');
  return [at('stock', 'Stock'), ...(isLent ? [at('customer', 'Memo')] : [])];
}

/** A move for the app, which adds up all moves from "Stock": what leaves it is negative. */
function moved({ quantity: { pcs, wt, nwt }, from, to }: Movement) {
  // A move into the stock is marked "Stock" as well, or the app would miss it in its sum. Lending
  // 2 pieces gives -2 from "Stock" to "customer", and their return gives +2 from "Stock" to "In".
  // Selling them out of the approval gives +2 from "customer", which the sum passes over.
  const isStock = [from.place, to.place].includes('stock');
  const sign = from.place === 'stock' ? -1 : 1;
  return {
    pcs: sign * pcs,
    gwt: sign * wt,
    nwt: sign * nwt,
    from_log_type: isStock ? 'Stock' : from.place,
    to_log_type: to.place === 'stock' ? 'In' : to.place,
  };
}
