import type { GemsAnswers } from '../../src/app/api/gems/answers';
import type { JewelleryAnswers } from '../../src/app/api/jewellery/answers';
import type { SuggestionAnswer } from '../../src/app/api/records';
import type { SilverAnswers } from '../../src/app/api/silver/answers';
import type { Ask, Endpoints } from '../http/ask';
import { pickList } from '../http/lists';
import type { Fields } from '../http/sent';
import type { Collection } from '../model/collection';
import type { Business, Described, Item } from '../model/items';
import type { Shop } from '../model/shop';
import { gemsForCustomer } from '../records/gems';
import { jewelleryRecord } from '../records/jewellery';
import { silverForCustomer } from '../records/silver';

/** What the sales form offers by number, and what was then picked or scanned: one item or none. */
export const lookUps: Endpoints = {
  'GET /jewellery_sale/toSaleList.json': ask => toSell(ask, 'jewellery'),
  'GET /sj/sales/toSaleList.json': ask => toSell(ask, 'silver'),
  'GET /gems_sales/toSaleList.json': ask => toSell(ask, 'gems'),

  'GET /jewellery_sale/stockDetail.json': (ask): JewelleryAnswers['getSalesItemDetail'] => ({
    // The form doesn't name the customer; an invoice for somebody else will be refused.
    stock_data: lookedUp(ask.shop.jewellery, ask.query, 'stock_id')
      .filter(forSale(ask.shop))
      .map(item => jewelleryRecord(ask, item)),
  }),

  'GET /sj/sales/stockDetail.json': (ask): SilverAnswers['getSalesItemDetail'] => {
    const { shop, query, address } = ask;
    const customer = customerOf(query);
    const found = lookedUp(shop.silver, query, 'silver_stock_id').filter(forSale(shop, customer));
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
        .filter(forSale(ask.shop, customer))
        .map(item => gemsForCustomer(ask, item, customer)),
    };
  },
};

export const customerOf = (query: Fields) => ({ id: query.number('customer_id') });

export const inStock = (shop: Shop) => (item: Item) => shop.goods.has(item, 'stock');

/** Tells whether an item is in stock or on approval: with this customer, or with anybody. */
export const forSale = (shop: Shop, customer?: { id: number }) => (item: Item) =>
  shop.trade.isForSale(item, customer);

/** Finds an item by its id or, where a code was scanned, by that. */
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

/** The numbers that a form can choose from, without those that it has already. */
export function offered(items: Described[], query: Fields): SuggestionAnswer {
  const picked = new Set(query.ids('notInvalues'));
  return pickList(
    items
      .filter(({ id }) => !picked.has(id))
      .map(({ id, number }) => ({ id, data_element: number })),
    query,
  );
}

function toSell({ shop, query }: Ask, business: Business): SuggestionAnswer {
  const items: Item[] = shop[business].all;
  return offered(items.filter(forSale(shop, customerOf(query))), query);
}
