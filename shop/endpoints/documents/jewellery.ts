/*
 * Reads, prints and answers with the pieces of jewellery on a document, where a line is one piece
 * at one price. `jewelleryLine` gives the short answer with the status of the line, and
 * `jewelleryDetail` spreads it and adds the records and images of the piece.
 */
import type { JewelleryDetailLine, JewelleryLine } from '../../../src/app/api/jewellery/documents';
import type { Ask } from '../../http/ask';
import type { DocumentLine, ShopDocument } from '../../model/documents';
import type { JewelleryItem } from '../../model/items';
import { money } from '../../model/money';
import { ONE_PIECE } from '../../model/quantity';
import { metalOf, titleOf } from '../../records/attributes';
import { lineStatus } from '../../records/documents';
import { jewelleryRecord } from '../../records/jewellery';
import type { ItemLine, LineKind } from './kind';

export type PieceLine = ItemLine<JewelleryItem>;

export const JEWELLERY_LINES: LineKind<PieceLine> = {
  business: 'jewellery',
  isOwn: (line): line is PieceLine => line.item?.business === 'jewellery',

  // The form sends no quantity, since a piece is sold whole. `sales_amt` is set just when the row
  // has it: spreading `false` adds no key, so a missing amount stays apart from one of 0.
  read: (shop, sent) => ({
    id: sent.number('id'),
    item: shop.jewellery.withId(sent.number('jewellery_stock_id')),
    quantity: ONE_PIECE,
    price: sent.number('price'),
    ...(sent.has('sales_amt') && { sales_amt: sent.number('sales_amt') }),
  }),

  columns: ['Stock No.', 'Description', 'Gross g', 'Net g', 'Price'],
  row: ({ shop: { masters } }, { item, price }) => {
    const { number, attributes, stock } = item;
    const name = `${titleOf(masters, attributes)}, ${metalOf(masters, attributes).alias_name}`;
    return [number, name, stock.gross_wt, stock.net_wt, money(price)];
  },
};

/** A line for the document's detail. */
export function jewelleryDetail(
  ask: Ask,
  document: ShopDocument,
  line: PieceLine,
): JewelleryDetailLine {
  const { JewelleryStock, Category, SubCategory } = jewelleryRecord(ask, line.item);
  // `price` has to follow the spread, or the plain price from `jewelleryLine` would replace the
  // one that went through `money`.
  return {
    ...jewelleryLine(ask, document, line),
    price: money(line.price),
    JewelleryStock,
    Category,
    SubCategory,
    gallery: ask.shop.gallery.images(line.item.gallery, ask.address),
  };
}

export function jewelleryLine(
  { shop }: Ask,
  document: ShopDocument,
  line: DocumentLine,
): JewelleryLine {
  return { id: line.id, status: lineStatus(shop.goods, document, line), price: line.price };
}
