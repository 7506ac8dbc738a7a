import type { Labels } from '../../src/app/api/records';
import type { Goods, Place } from '../model/goods';
import type { Item } from '../model/items';

/** The codes by which the app knows where an item is. */
export const STATUS: Partial<Record<Place, number>> = {
  stock: 1,
  customer: 3,
  sold: 4,
  lost: 6,
  broken: 7,
  repair: 8,
};

export const STATUS_LABELS: Labels = {
  1: 'Active',
  3: 'Pending',
  4: 'Sold',
  6: 'Lost',
  7: 'Broken',
  8: 'Repair',
};

/** The status of an item. Where it is in several places, the first of these counts. */
export function statusOf(goods: Goods, item: Item): number {
  const places = Object.keys(STATUS) as Place[];
  return STATUS[places.find(place => goods.has(item, place)) ?? 'stock'] ?? 1;
}

/** The place of a piece with this status. */
export const placeOf = (status: number) =>
  (Object.keys(STATUS) as Place[]).find(place => STATUS[place] === status);
