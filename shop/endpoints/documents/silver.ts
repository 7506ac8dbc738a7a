/*
 * Reads, prints and answers with the lines of silver on a document. The reading and the printing
 * are split into `postedSilver` and `silverRow`, which don't need an item of the stock, so that a
 * line for a design can use them as well. `silverDetail` builds on `silverLine`, which names the
 * weights as the app does.
 */
import type { SilverDetailLine, SilverLine } from '../../../src/app/api/silver/documents';
import type { SilverQuantity } from '../../../src/app/api/silver/records';
import type { Ask } from '../../http/ask';
import type { Fields } from '../../http/sent';
import type { DocumentLine, ShopDocument } from '../../model/documents';
import type { Described, SilverItem } from '../../model/items';
import { money } from '../../model/money';
import type { Quantity } from '../../model/quantity';
import { titleOf } from '../../records/attributes';
import { lineStatus } from '../../records/documents';
import { silverRecord } from '../../records/silver';
import type { ItemLine, LineKind } from './kind';

export type SilverItemLine = ItemLine<SilverItem>;

/** The headings of printed lines, after the number of the item or the design. */
export const SILVER_COLUMNS = ['Description', 'Pcs', 'Gross g', 'Price', 'Per', 'Amount'];

export const SILVER_LINES: LineKind<SilverItemLine> = {
  business: 'silver',
  isOwn: (line): line is SilverItemLine => line.item?.business === 'silver',

  // `postedSilver` knows nothing of the stock, so the item is added here; this form sends the
  // amount as `value`.
  read: (shop, sent) => ({
    ...postedSilver(sent, 'value'),
    item: shop.silver.withId(sent.number('silver_stock_id')),
  }),

  columns: ['Stock No.', ...SILVER_COLUMNS],
  row: (ask, line) => silverRow(ask, line.item, line),
};

/** The figures of a line; every form has its own name for the `amount`. */
export function postedSilver(sent: Fields, amount: string): DocumentLine {
  // The gross weight comes in as `gwt` and is kept as `wt`; `silverQuantity` turns it back. A unit
  // other than 'pcs', even a blank one, is read as 'gwt'.
  return {
    id: sent.number('id'),
    quantity: { pcs: sent.number('pcs'), wt: sent.number('gwt'), nwt: sent.number('nwt') },
    price: money(sent.number(amount)),
    price_per_unit: sent.number('price_per_unit'),
    price_unit: sent.text('price_unit') === 'pcs' ? 'pcs' : 'gwt',
  };
}

/** A line for the document's detail. */
export function silverDetail(
  ask: Ask,
  document: ShopDocument,
  line: SilverItemLine,
): SilverDetailLine {
  const record = silverRecord(ask, line.item);
  return {
    ...silverLine(ask, document, line),
    value: line.price,
    SilverStock: record.SilverStock,
    Design: designOf(line.item),
    Category: record.Category,
    SilverStockStone: record.SilverStockStone ?? [],
    gallery: ask.shop.gallery.images(line.item.gallery, ask.address),
  };
}

export function silverLine({ shop }: Ask, document: ShopDocument, line: DocumentLine): SilverLine {
  const { id, quantity, price_per_unit = 0, price_unit = 'pcs' } = line;
  const status = lineStatus(shop.goods, document, line);
  return { id, status, ...silverQuantity(quantity), price_unit, price_per_unit };
}

/**
 * Takes an item or a design, as it needs just a number and attributes. Its seven cells must keep
 * the order of the headings: the number first, then the six of `SILVER_COLUMNS`.
 */
export function silverRow({ shop }: Ask, { number, attributes }: Described, line: DocumentLine) {
  const { quantity, price, price_per_unit = 0, price_unit } = line;
  const name = titleOf(shop.masters, attributes);
  const unit = price_unit === 'pcs' ? 'piece' : 'gram';
  return [number, name, quantity.pcs, quantity.wt, price_per_unit, unit, price];
}

export const silverQuantity = ({ pcs, wt, nwt }: Quantity): SilverQuantity => ({
  pcs,
  gwt: wt,
  nwt,
});

/**
 * An item without a design gets an empty `design_no`, so the answer has the field either way.
 */
export const designOf = ({ design }: SilverItem) => ({ design_no: design?.number ?? '' });
