/*
 * Reads, prints and answers with the packets of gems on a document. `read` turns a sent row into a
 * line, `row` turns that line into printed cells, and `gemsDetail` widens the short answer of
 * `gemsLine` with the packet's records and images.
 */
import type { GemsDetailLine } from '../../../src/app/api/gems/documents';
import type { Ask } from '../../http/ask';
import type { DocumentLine } from '../../model/documents';
import type { GemsItem } from '../../model/items';
import { money } from '../../model/money';
import { packetTitle } from '../../records/attributes';
import { gemsRecord } from '../../records/gems';
import type { ItemLine, LineKind } from './kind';

export type PacketLine = ItemLine<GemsItem>;

export const GEMS_LINES: LineKind<PacketLine> = {
  business: 'gems',
  // A line without an item fails this too, so `row` and `gemsDetail` can use `item` unchecked.
  isOwn: (line): line is PacketLine => line.item?.business === 'gems',

  // The row has one weight, `wt`, so `nwt` is set to 0 to complete the quantity.
  read: (shop, sent) => ({
    id: sent.number('id'),
    item: shop.gems.withId(sent.number('gems_stock_id')),
    quantity: { pcs: sent.number('pcs'), wt: sent.number('wt'), nwt: 0 },
    price: money(sent.number('price')),
    price_per_unit: sent.number('price_per_cts'),
    description: sent.text('description'),
  }),

  columns: ['SKU No.', 'Description', 'Pcs', 'Carats', 'Per carat', 'Amount'],
  row: ({ shop: { masters } }, { item, quantity, price, price_per_unit = 0 }) => {
    const name = packetTitle(masters, item.attributes);
    return [item.number, name, quantity.pcs, quantity.wt, price_per_unit, price];
  },
};

/** A line for the document's detail. */
export function gemsDetail(ask: Ask, line: PacketLine) {
  const { GemsStock, Stone } = gemsRecord(ask, line.item);
  const gallery_data = ask.shop.gallery.images(line.item.gallery, ask.address);
  return { ...gemsLine(line), GemsStock, Stone, gallery_data } satisfies GemsDetailLine;
}

/**
 * A line without a rate or description is answered with 0 and '', so the app finds both fields.
 */
export const gemsLine = ({
  id,
  quantity: { pcs, wt },
  price_per_unit = 0,
  price,
  description = '',
}: DocumentLine) => ({ id, pcs, wt, price_per_cts: price_per_unit, price, description });
