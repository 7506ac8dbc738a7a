/*
 * Sets up the returns of silver: addresses, form names and answer shapes for `returnEndpoints`.
 * Unlike a jewellery piece, a lot of silver can be sold in parts, so an entry of the sold list
 * carries all the sales that have something left, each with its remaining quantity and value.
 * `stockOf` gives the stock record that the detail, the form and the sold list have in common.
 */
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import type {
  SilverReturnDetailLine,
  SilverReturnFormLine,
  SoldSilver,
} from '../../../src/app/api/silver/documents';
import type { Ask } from '../../http/ask';
import type { ShopDocument } from '../../model/documents';
import type { SilverItem } from '../../model/items';
import { soldFor } from '../../model/sold';
import { metalOf } from '../../records/attributes';
import { documentHeader, partiesOf } from '../../records/documents';
import { silverRecord } from '../../records/silver';
import {
  designOf,
  postedSilver,
  SILVER_LINES,
  silverLine,
  silverQuantity,
  type SilverItemLine,
} from '../documents/silver';
import { reversedBy, type Returnable, type Returnables } from './returnable';
import { listedReturn, returnEndpoints } from './returns';

export const silverReturns = returnEndpoints<SilverItemLine, SilverAnswers>({
  ...SILVER_LINES,
  at: '/sj/sales_return',
  model: 'SilverSalesReturn',
  item: 'SilverSalesReturnItem',

  // The item is looked up by its stock id, while `takes` holds the id of the sale line. They are
  // posted apart, and `reversedBy` finds a sale only when both fit together.
  read: (shop, sent) => ({
    ...postedSilver(sent, 'price'),
    item: shop.silver.withId(sent.number('silver_stock_id')),
    takes: [sent.number('silver_jewellery_sold_item_id')],
  }),

  list: page => ({
    sales_return_invoices: page.map(document => ({
      SilverSalesReturn: listedReturn(document),
      ...partiesOf(document),
    })),
  }),

  // The line's own `price` is spread after `silverLine`, so the refund is what shows whatever that
  // record holds under the same name.
  view: (ask, document, lines) => ({
    sales_return_invoice_data: {
      SilverSalesReturn: documentHeader(document),
      ...partiesOf(document),
      SilverSalesReturnItem: lines.map((line): SilverReturnDetailLine => ({
        ...silverLine(ask, document, line),
        price: line.price,
        ...stockOf(ask, line.item),
      })),
    },
  }),

  form: (ask, document, lines) => ({
    sales_return_issue_data: {
      SilverSalesReturn: documentHeader(document),
      ...partiesOf(document),
    },
    stock_data: lines.map(line => formLine(ask, document, line)),
  }),

  sold: {
    path: 'getStockListFiltered.json',
    search: 'universal_search',
    leftOut: 'not_in_ids',
    // An item may lack a design; the search then gets undefined for this text.
    designNo: ({ design }) => design?.number,
    list: (ask, page) => ({ silver_stock: page.map(sold => soldSilver(ask, sold)) }),
  },
});

/**
 * The form's line shows the refund beside the sale it belongs to. If no sale is found, the header
 * of the return itself takes that place.
 */
const formLine = (
  ask: Ask,
  document: ShopDocument,
  line: SilverItemLine,
): SilverReturnFormLine => ({
  ...stockOf(ask, line.item),
  SilverSalesReturnItem: { ...silverLine(ask, document, line), price: line.price },
  sales_invoice_data: {
    SilverJewellerySale: documentHeader(reversedBy(ask.shop, line)?.sale ?? document),
  },
});

/**
 * One entry of the sold list. The item's record is taken from `first`, which serves for all, since
 * `returnable` groups the sales by item.
 */
function soldSilver(ask: Ask, { first, all }: Returnables<SilverItemLine>): SoldSilver {
  // The sold list has the images under another name than the detail and the form, so they are
  // taken out and put back as `image_thumbs`.
  const { gallery_data: image_thumbs, ...stock } = stockOf(ask, first.line.item);
  return { ...stock, image_thumbs, sales_invoice_data: all.map(saleOf) };
}

/**
 * What an answer tells of the item itself, apart from any sale or return.
 */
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

/** The sale of a line; if that is partly back, with the rest and its share of the value. */
function saleOf({ sale, line, quantity }: Returnable<SilverItemLine>) {
  // Quantity and value both follow `quantity`, the part left to return, and not the line's full
  // amount. With 2 of 5 pieces back, the entry shows 3 pieces and the value of those 3. A line
  // without a price unit counts as priced by the piece.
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
