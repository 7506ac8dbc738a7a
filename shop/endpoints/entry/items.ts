/** What the saves of all three businesses have in common. */

import type { Ask } from '../../http/ask';
import type { Collection } from '../../model/collection';
import type { Described, Item, SetStone } from '../../model/items';
import type { Shop } from '../../model/shop';
import type { Entered } from './entered';

/** How the numbers of a collection are written, and the barcode of the number 0. */
const SERIES = {
  jewellery: ['J', 89_009_000],
  silver: ['S', 89_019_000],
  designs: ['SD-', 89_029_900],
  gems: ['G', 89_039_000],
} as const;
type Series = keyof typeof SERIES;

const holderOf = (shop: Shop, code: string): Described | undefined =>
  (Object.keys(SERIES) as Series[]).map(series => shop[series].scanned(code)).find(Boolean);

/** A new id, the next number, and a barcode that nothing has yet. */
export function nextOf(shop: Shop, series: Series): Pick<Described, 'id' | 'number' | 'barcode'> {
  const [letters, firstBarcode] = SERIES[series];
  const all: Described[] = shop[series].all;
  const n =
    1 +
    all.reduce((last, { number }) => Math.max(last, Number(number.replace(letters, '')) || 0), 0);
  let barcode = firstBarcode + n;
  while (holderOf(shop, String(barcode))) {
    barcode++;
  }
  return { id: shop.newId(), number: `${letters}${n}`, barcode: String(barcode) };
}

/** The item that the form changes; nothing when it adds one. */
export function storedIn<I extends Item>(items: Collection<I>, form: Entered): I | undefined {
  return form.text('id') ? items.withId(form.sent.number('id')) : undefined;
}

/** The item's numbers and photographs. A blank barcode leaves the shop's own. */
export function identity(
  shop: Shop,
  form: Entered,
  business: Item['business'],
  stored?: Item,
): Omit<Described, 'attributes'> {
  const { id, number, barcode } = stored ?? nextOf(shop, business);
  const given = form.text('barcode');
  const holder = given ? holderOf(shop, given) : undefined;
  const gallery = form.sent.ids('gallery_ids');
  form.note(holder !== undefined && holder !== stored && `Barcode belongs to ${holder.number}.`);
  form.note(gallery.some(image => !shop.gallery.find(image)) && 'An image is not known.');
  return { id, number, barcode: given ?? barcode, gallery };
}

/**
 * Stores the item as it is to be, unless one of its moves is refused. A stored one is changed in
 * place, since documents and movements hold it; `moves` still finds it as it was.
 */
export function store<I extends Item>(
  { shop }: Ask,
  items: Collection<I>,
  { stored, entered }: { stored?: I; entered: I },
  moves: (item: I) => void,
): { message: string } {
  const item = stored ?? entered;
  shop.goods.together(() => {
    moves(item);
  });
  items.put(Object.assign(item, entered));
  return { message: `${item.number} is ${stored ? 'updated' : 'added to the stock'}.` };
}

/**
 * The stones as the rows leave them. A row with an id changes that stone, which keeps its place;
 * one without a name, a lot or a weight holds no stone, and takes a stored one away.
 */
export function stonesAfter(
  { shop, form: sent }: Ask,
  form: Entered,
  model: string,
  stored: readonly SetStone[] = [],
): SetStone[] {
  const stones = new Map(stored.map(stone => [stone.id, stone]));
  for (const row of sent.lines(model).map(line => form.row(line))) {
    const id = row.sent.number('id');
    row.note(id !== 0 && !stones.has(id) && 'A stone is not one of this item.');
    if (['stone_name', 'gems_stock_id', 'wt'].some(name => row.text(name))) {
      const stone = { ...stones.get(id), id: id || shop.newId(), ...stoneIn(shop, row) };
      stones.set(stone.id, stone);
    } else {
      stones.delete(id);
    }
  }
  const removed = form.sent.ids('removed_jewellery_stock_ids');
  return [...stones.values()].filter(({ id }) => !removed.includes(id));
}

function stoneIn({ gems, masters }: Shop, row: Entered): Omit<SetStone, 'id'> {
  const label = 'Weight(In Cts)';
  const pcs = row.pieces('pcs', 'The number of stones') ?? 0;
  if (row.text('gems_stock_id')) {
    const { id, attributes } = gems.withId(row.sent.number('gems_stock_id'));
    return { stone: attributes.stone ?? 0, pcs, wt: row.quantity('wt', label), packet: id };
  }
  const stone = masters.idOf('stone', row.required('stone_name', 'Stone')) ?? 0;
  return { stone, pcs, wt: row.requiredFigure('wt', label), packet: undefined };
}

/** The names that jewellery and silver have alike. */
export function jewelsNames(form: Entered) {
  return {
    supplier: form.sent.text('supplier_name'),
    metal: form.required('metal_name', 'Metal'),
    metal_color: form.sent.text('metal_color'),
    metal_purity: form.sent.text('metal_purity'),
    category: form.required('category_name', 'Category'),
    sub_category: form.sent.text('sub_category_name'),
  };
}
