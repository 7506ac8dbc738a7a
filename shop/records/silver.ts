/*
 * Shapes silver items and designs into the records that the app reads. Stock figures come from the
 * shop's goods, names from its masters and pictures from its gallery. The item records are built
 * in layers: silverRecord gives the base, silverForForm adds the stock log, and the two exports
 * for documents put thumbnails or approval figures on top. Items and designs share designPart and
 * usedStones, so a change to either shows in both.
 */
import type {
  Design,
  DesignRecord,
  SilverRecord,
  SilverStoneRow,
  UsedStone,
} from '../../src/app/api/silver/records';
import type { Ask } from '../http/ask';
import type { Customer } from '../model/customers';
import type { SetStone, SilverDesign, SilverItem } from '../model/items';
import type { Masters } from '../model/masters';
import { categories, metalOf } from './attributes';
import { onApproval } from './on-approval';
import { statusOf } from './status';

/** A silver item as the app reads it: as much as is in stock now. */
export function silverRecord(
  { shop, address }: Pick<Ask, 'shop' | 'address'>,
  item: SilverItem,
): SilverRecord {
  const { id, number: stock_no, barcode, attributes, design, gallery, stock } = item;
  // These figures are spread after the item's own stock fields below, so they win over any of the
  // same name there.
  const { pcs, wt, nwt } = shop.goods.at(item, 'stock');
  return {
    SilverStock: {
      ...stock,
      id,
      stock_no,
      barcode,
      pcs,
      total_gw: wt,
      total_nw: nwt,
      status: statusOf(shop.goods, item),
      metal_alias: metalOf(shop.masters, attributes).alias_name,
    },
    ...(design && { Design: designPart(design) }),
    ...categories(shop.masters, attributes),
    ...usedStones(shop.masters, item.stones),
    gallery_data: shop.gallery.images(gallery, address),
  };
}

/** An item for the form of a document, which looks elsewhere for what is in stock. */
function silverForForm(ask: Pick<Ask, 'shop' | 'address'>, item: SilverItem): SilverRecord {
  const { pcs, wt: gwt, nwt } = ask.shop.goods.at(item, 'stock');
  return { ...silverRecord(ask, item), SilverStockLog: { pcs, gwt, nwt } };
}

/** An item for the forms of approvals and quotations, which look elsewhere for its pictures, too. */
export function silverWithThumbs(ask: Pick<Ask, 'shop' | 'address'>, item: SilverItem) {
  const record = silverForForm(ask, item);
  return { ...record, image_thumbs: record.gallery_data };
}

/** An item for an invoice, with what the customer has on approval. */
export function silverForCustomer(
  ask: Pick<Ask, 'shop' | 'address'>,
  item: SilverItem,
  customer: Pick<Customer, 'id'>,
): SilverRecord {
  // If nothing is held, the spread below adds no keys at all: the memo fields are then absent, not
  // zero.
  const held = onApproval(ask.shop, item, customer);
  return {
    ...silverForForm(ask, item),
    ...(held && {
      memo_pcs: held.quantity.pcs,
      memo_gwt: held.quantity.wt,
      memo_nwt: held.quantity.nwt,
      memo_price_per_unit: held.price_per_unit,
      memo_issued_item_ids: held.ids,
      price_unit: held.price_unit,
    }),
  };
}

/** A design that can be quoted. */
export function designRecord(
  { shop, address }: Pick<Ask, 'shop' | 'address'>,
  design: SilverDesign,
): DesignRecord {
  const { attributes, gallery, stones } = design;
  // The rows are the same for items and designs; only the key differs, hence the new name.
  const { SilverStockStone: DesignStone, used_stones } = usedStones(shop.masters, stones);
  return {
    Design: designPart(design),
    ...categories(shop.masters, attributes),
    DesignStone,
    used_stones,
    image_thumbs: shop.gallery.images(gallery, address),
  };
}

export function silverStones(
  { shop: { masters } }: Pick<Ask, 'shop'>,
  { stones }: SilverItem | SilverDesign,
): SilverStoneRow[] {
  // Two ids are in play: the outer one is that of the setting, the inner one that of the stone in
  // the masters.
  return stones.map(({ id, stone, pcs, wt }) => ({
    SilverStockStone: { id, pcs, wt },
    Stone: { id: stone, stone: masters.name(stone) ?? '' },
  }));
}

/**
 * The spread comes first, so that id, number and barcode of the design itself cannot be
 * overwritten by its details.
 */
function designPart({ id, number: design_no, barcode, design }: SilverDesign): Design {
  return { ...design, id, design_no, barcode, status: 1 };
}

function usedStones(masters: Masters, stones: SetStone[]) {
  // The rows keep every setting, while the names are keyed by stone: stone 7 set twice gives two
  // rows but one name. A stone unknown to the masters gets an empty name.
  return {
    SilverStockStone: stones.map(({ stone, pcs, wt }): UsedStone => ({ stone_id: stone, pcs, wt })),
    used_stones: Object.fromEntries(
      stones.map(({ stone }) => [String(stone), masters.name(stone) ?? '']),
    ),
  };
}
