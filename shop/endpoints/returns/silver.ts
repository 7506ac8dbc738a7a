import type {
  SilverReturnDetailLine,
  SilverReturnFormLine,
  SoldSilver,
} from '../../../src/app/api/silver/documents';
import type { Ask } from '../../http/ask';
import type { SilverItem } from '../../model/items';
import { soldFor } from '../../model/sold';
import { metalOf } from '../../records/attributes';
import { documentHeader } from '../../records/documents';
import { silverRecord } from '../../records/silver';
import {
  designOf,
  postedSilver,
  SILVER_LINES,
  silverLine,
  silverQuantity,
  type SilverItemLine,
} from '../documents/silver';
import { reversedBy, type Returnable } from './returnable';
import { returnEndpoints } from './returns';

export const silverReturns = returnEndpoints<SilverItemLine>({
  ...SILVER_LINES,
  at: '/sj/sales_return',
  model: 'SilverSalesReturn',
  item: 'SilverSalesReturnItem',

  read: (shop, sent) => ({
    ...postedSilver(sent, 'price'),
    item: shop.silver.withId(sent.number('silver_stock_id')),
    takes: [sent.number('silver_jewellery_sold_item_id')],
  }),

  detail: (ask, document, line): SilverReturnDetailLine => ({
    ...silverLine(ask, document, line),
    price: line.price,
    ...stockOf(ask, line.item),
  }),

  form: (ask, document, line): SilverReturnFormLine => ({
    ...stockOf(ask, line.item),
    SilverSalesReturnItem: { ...silverLine(ask, document, line), price: line.price },
    sales_invoice_data: {
      SilverJewellerySale: documentHeader(reversedBy(ask.shop, line)?.sale ?? document),
    },
  }),

  sold: {
    path: 'getStockListFiltered.json',
    search: 'universal_search',
    leftOut: 'not_in_ids',
    answer: 'silver_stock',
    designNo: ({ design }) => design?.number,
    row: (ask, { line }, all): SoldSilver => {
      const { gallery_data: image_thumbs, ...stock } = stockOf(ask, line.item);
      return { ...stock, image_thumbs, sales_invoice_data: all.map(saleOf) };
    },
  },
});

function stockOf(ask: Ask, item: SilverItem) {
  const { SilverStock, Category, SubCategory } = silverRecord(ask, item);
  return {
    SilverStock,
    Design: designOf(item),
    Category,
    SubCategory,
    Metal: metalOf(ask.shop.masters, item.attributes),
    gallery_data: ask.shop.gallery.images(item.gallery, ask.address),
  };
}

/** Of a line that is partly back, the rest and its share of the value. */
function saleOf({ sale, line, quantity }: Returnable<SilverItemLine>) {
  const { id, price_unit = 'pcs' } = line;
  return {
    SilverJewellerySale: documentHeader(sale),
    SilverJewellerySoldItem: {
      id,
      ...silverQuantity(quantity),
      price_unit,
      value_after_discount: soldFor(sale, line, quantity),
    },
  };
}
