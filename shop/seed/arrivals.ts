import { daysAfter } from '../model/clock';
import type { Item, SetStone } from '../model/items';
import type { Quantity } from '../model/quantity';
import type { Shop } from '../model/shop';
import type { Drawing } from '../pictures/drawing';

/** The shop's first day, counted from today. */
const OPENED = -220;
/** The day of the last arrival, counted from today. */
const LATEST = -12;

/** Puts an item into stock: the n-th of so many, which came in one after the other. */
export function arrive(shop: Shop, item: Item, quantity: Quantity, n: number, of: number): void {
  const { clock, goods, users } = shop;
  const today = clock.today;
  const days = OPENED + Math.floor(((LATEST - OPENED) * n) / of);
  clock.travel(daysAfter(today, days), `1${n % 8}:${10 + (n % 50)}`);
  goods.move(users.all[0], { item, quantity, from: { place: 'outside' }, to: { place: 'stock' } });
  clock.travel();
}

/** Two photographs of the n-th item, one of them from near. Now and then there was no time for any. */
export function photographs({ gallery }: Shop, title: string, look: Drawing, n: number): number[] {
  return n % 23 === 5
    ? []
    : [false, true].map(isClose => gallery.add(title, { ...look, isClose }).id);
}

/** The subcategory of a piece. Chains have none. */
export const subCategoryOf = ({ category, kind }: Record<'category' | 'kind', string>): string =>
  category === 'Chain' ? '' : kind;

/** Reads stones such as "Ruby 12 1.8, Pearl 24 6.2". */
export function stonesOf(shop: Shop, text: string): SetStone[] {
  return text
    .split(', ')
    .filter(Boolean)
    .map(stone => {
      const [, name = '', pcs, wt] = /^(.+) (\d+) ([\d.]+)$/.exec(stone) ?? [];
      const id = shop.masters.idOf('stone', name) ?? 0;
      return { id: shop.newId(), stone: id, pcs: Number(pcs), wt: Number(wt) };
    });
}
