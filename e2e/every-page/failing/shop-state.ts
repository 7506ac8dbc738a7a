import type { Shop } from '../../../shop/model/shop';

/** What comes and goes without anything being saved. */
const PASSING = ['files', 'lastId', 'openReturns'];

/** All that the shop has stored, as a text to compare. */
export function stateOf(shop: Shop): string {
  const places = new Map<unknown, number>();
  return JSON.stringify(shop, (key, value: unknown) => {
    if (PASSING.includes(key)) {
      return undefined;
    }
    if (typeof value !== 'object' || value === null) {
      return value;
    }
    const place = places.get(value);
    places.set(value, place ?? places.size);
    const parts = value instanceof Map || value instanceof Set ? [...value] : value;
    return place === undefined ? parts : `the same as ${place}`;
  });
}
