import type { GemsAnswers } from '../../src/app/api/gems/answers';
import type { JewelleryAnswers } from '../../src/app/api/jewellery/answers';
import type { SuggestionAnswer } from '../../src/app/api/records';
import type { SilverAnswers } from '../../src/app/api/silver/answers';
import type { Ask, Endpoints } from '../http/ask';
import { pickList } from '../http/lists';
import type { Fields } from '../http/sent';
import type { Collection } from '../model/collection';
import type { Described, Item, Line } from '../model/items';
import { gemsForCustomer } from '../records/gems';
import { jewelleryRecord } from '../records/jewellery';
import { silverForCustomer } from '../records/silver';

/** What a document form offers by number, and what was then picked or scanned: one item or none. */
export const lookUps: Endpoints = {
  'GET /jewellery_sale/toSaleList.json': ask => toSell(ask, 'jewellery'),
  'GET /sj/sales/toSaleList.json': ask => toSell(ask, 'silver'),
  'GET /gems_sales/toSaleList.json': ask => toSell(ask, 'gems'),

  'GET /jewellery_sale/stockDetail.json': (ask): JewelleryAnswers['getSalesItemDetail'] => ({
    // The form doesn't say for whom; its invoice will be refused when it is somebody else's.
    stock_data: lookedUp(ask.shop.jewellery, ask.query, 'stock_id')
      .filter(item => ask.shop.trade.isForSale(item))
      .map(item => jewelleryRecord(ask, item)),
  }),

  'GET /sj/sales/stockDetail.json': (ask): SilverAnswers['getSalesItemDetail'] => {
    const { shop, query, address } = ask;
    const customer = customerOf(query);
    const found = lookedUp(shop.silver, query, 'silver_stock_id').filter(item =>
      shop.trade.isForSale(item, customer),
    );
    const gallery_data = found.flatMap(({ gallery }) => shop.gallery.images(gallery, address));
    return {
      stock_data: found.map(item => ({
        ...silverForCustomer(ask, item, customer),
        image_thumbs: gallery_data,
      })),
      gallery_data,
    };
  },

  'GET /gems_sales/stockDetail.json': (ask): GemsAnswers['getStockItemDetailForSale'] => {
    const customer = customerOf(ask.query);
    return {
      stock_data: lookedUp(ask.shop.gems, ask.query, 'gems_stock_id')
        .filter(item => ask.shop.trade.isForSale(item, customer))
        .map(item => gemsForCustomer(ask, item, customer)),
    };
  },

  'GET /gems_memo_issue/stockDetail.json': (ask): GemsAnswers['getStockItemDetailForPending'] => ({
    stock_data: lookedUp(ask.shop.gems, ask.query, 'gems_stock_id')
      .filter(item => ask.shop.goods.holdings(item, 'stock').length > 0)
      .map(item => gemsForCustomer(ask, item, customerOf(ask.query))),
  }),
};

const customerOf = (query: Fields) => ({ id: query.number('customer_id') });

/** By its id or, where a code was scanned, by that. */
export function lookedUp<I extends Described>(
  goods: Collection<I>,
  query: Fields,
  idKey: string,
): I[] {
  const item = query.has('barcode')
    ? goods.scanned(query.text('barcode'))
    : goods.find(query.number(idKey));
  return item ? [item] : [];
}

function toSell({ shop, query }: Ask, line: Line): SuggestionAnswer {
  const items: Item[] = shop[line].all;
  const picked = new Set(query.ids('notInvalues'));
  return pickList(
    items
      .filter(({ id }) => !picked.has(id))
      .filter(item => shop.trade.isForSale(item, customerOf(query)))
      .map(({ id, number }) => ({ id, data_element: number })),
    query,
  );
}
