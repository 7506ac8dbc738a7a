/*
 * Builds the records of a piece of jewellery and of the stones set in it. Status, holder and
 * remaining stock are asked of the goods on each call, so a record tells the state at that moment
 * and has to be built anew after a move.
 */
import type { JewelleryRecord, JewelleryStoneRow } from '../../src/app/api/jewellery/records';
import type { GalleryImage } from '../../src/app/api/records';
import type { Ask } from '../http/ask';
import type { GemsItem, JewelleryItem } from '../model/items';
import { categories, metalOf } from './attributes';
import { statusOf } from './status';

/** A piece as the app reads it, in lists, details and documents. */
export function jewelleryRecord(
  { shop, address }: Pick<Ask, 'shop' | 'address'>,
  item: JewelleryItem,
): JewelleryRecord & { image_thumbs: GalleryImage[] } {
  const { id, number: stock_no, barcode, attributes, gallery, stock } = item;
  const metal = metalOf(shop.masters, attributes);
  // The computed fields follow the spread of `stock` so that they win. `ref_id` is the approval
  // line of the first holding at a customer, or null when no customer has the piece.
  return {
    JewelleryStock: {
      ...stock,
      id,
      stock_no,
      barcode,
      status: statusOf(shop.goods, item),
      ref_id: shop.goods.holdings(item, 'customer')[0]?.on ?? null,
      metal_alias: metal.alias_name,
    },
    ...categories(shop.masters, attributes),
    Metal: metal,
    image_thumbs: shop.gallery.images(gallery, address),
  };
}

/**
 * `leftOf` lets a caller count what is left of a packet in another way; by default it is what lies
 * in stock now.
 */
export function jewelleryStones(
  { shop }: Pick<Ask, 'shop'>,
  item: JewelleryItem,
  leftOf = (lot: GemsItem) => shop.goods.at(lot, 'stock'),
): JewelleryStoneRow[] {
  return item.stones.map(({ id, stone, pcs, wt, is_certified, packet }) => {
    // A stone need not come from a packet. Without one, `gems_stock_id` is null and `GemsStock` is
    // left out. The check is against undefined, not for truth, so an id of 0 would still be looked
    // up.
    const lot = packet === undefined ? undefined : shop.gems.withId(packet);
    const left = lot && leftOf(lot);
    return {
      JewelleryStone: {
        id,
        pcs,
        wt,
        is_certified: is_certified ? 1 : 0,
        gems_stock_id: packet ?? null,
      },
      Stone: { id: stone, stone: shop.masters.name(stone) ?? '' },
      ...(lot &&
        left && { GemsStock: { sku_no: lot.number, stock_pcs: left.pcs, stock_wt: left.wt } }),
    };
  });
}
