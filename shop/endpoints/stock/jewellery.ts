/*
 * Answers the app's requests for the list of jewellery, for one piece and for its history. For the
 * list, `listed` picks pieces by place, and then price, chosen customer, attributes and typed text
 * narrow them together. The rows are paged after that, but the top price is taken before it, so
 * the price scale stays put while filters change.
 */
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { Endpoints } from '../../http/ask';
import { isWithin, pageOf } from '../../http/lists';
import { customerRecord } from '../../records/customer';
import { told } from '../../records/history';
import { jewelleryRecord, jewelleryStones } from '../../records/jewellery';
import { STATUS_LABELS } from '../../records/status';
import { heldByChosen, listed } from './listed';
import { highest, narrowedJewels } from './narrowed';

export const jewelleryStock: Endpoints = {
  'GET /jewellery_stock/getStockListFiltered.json': (ask): JewelleryAnswers['getStockList'] => {
    const { shop, query } = ask;
    const [from, to] = [query.number('selling_price_from'), query.number('selling_price_to')];
    const isWanted = narrowedJewels(ask);
    // This has a say just for the type "pending" with customers chosen; otherwise it lets each
    // piece through.
    const isHeld = heldByChosen(ask);
    const list = listed(ask, shop.jewellery.all);
    const found = list.filter(
      item =>
        isWithin(item.stock.selling_price, from, to) &&
        isHeld(item) &&
        isWanted(item, item.stock.design_no),
    );
    const { rows, paging } = pageOf(found, query);
    return {
      jewellery_stock: rows.map(item => jewelleryRecord(ask, item)),
      max_selling_price: highest(list.map(({ stock }) => stock.selling_price)),
      stats_des: STATUS_LABELS,
      paging_option: paging,
    };
  },

  'GET /jewellery_stock/stockDetail.json': (ask): JewelleryAnswers['getStockItemDetail'] => {
    const { shop, query, address } = ask;
    const item = shop.jewellery.scanned(query.text('stock_no'));
    // A scan that finds nothing is answered with an empty object, which the app gets as a success
    // without data.
    if (!item) {
      return {};
    }
    const stock_data = jewelleryRecord(ask, item);
    // A piece that isn't on a document's line has no `ref_id`; null is turned into undefined for
    // the lookup. If no document is found, `memo_item_data` is left out of the answer altogether.
    const lent = shop.documents.ofLine(stock_data.JewelleryStock.ref_id ?? undefined);
    return {
      stock_data,
      gallery_data: shop.gallery.images(item.gallery, address),
      jewellery_stones: jewelleryStones(ask, item),
      status_des: STATUS_LABELS,
      ...(lent && { memo_item_data: { Customer: customerRecord(lent.customer) } }),
    };
  },

  'GET /jewellery_stock/history.json': (ask): JewelleryAnswers['getJewelItemHistory'] => {
    // The history is cut into pages as well, so the rows needn't be all the moves of the piece.
    const item = ask.shop.jewellery.withNumber(ask.query.text('stock_no'));
    const { rows, paging } = pageOf(ask.shop.goods.history(item), ask.query);
    return {
      history: rows.map(movement => ({
        JewelleryStockHistory: told(ask.shop, movement),
        Created: { first_name: movement.user.firstName },
      })),
      paging_option: paging,
    };
  },
};
