/** The prices of a packet are entered for a carat and for all of it. A blank counts as 0. */

import { convertStringToFloat, wholeOrTwoDecimals } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';
import { pairStored, type Pair, type Paired } from '../../goods/quantity/pairs';

export type Price = `${'cost' | 'selling'}_price_${'per_cts' | 'total'}`;
export type PacketPrices = Paired<Price> & { wt: string };

const pairOf = (name: 'cost' | 'selling'): Pair<Price> => ({
  each: `${name}_price_per_cts`,
  total: `${name}_price_total`,
  decimals: 2,
});
export const COST = pairOf('cost');
export const SELLING = pairOf('selling');

/** Works the other field of a price out from this one. Without a result that keeps what it has. */
function calulateTotalPrice(
  values: PacketPrices,
  price: Pair<Price>,
  from: 'each' | 'total',
): void {
  const wt = convertStringToFloat(values.wt);
  const given = convertStringToFloat(values[price[from]] ?? '');
  const [other, result] =
    from === 'each' ? [price.total, given * wt] : [price.each, wt > 0 ? given / wt : NaN];
  if (Number.isFinite(result)) {
    values[other] = String(wholeOrTwoDecimals(result));
  }
}

/** An emptied field leaves the other one as it is, which stays from now on. */
export function priceTyped(
  values: PacketPrices,
  price: Pair<Price>,
  typed: 'each' | 'total',
): void {
  const isEmptied = isBlank(values[price[typed]]);
  values.typedTotals[(typed === 'total') !== isEmptied ? 'add' : 'delete'](price.total);
  if (!isEmptied) {
    calulateTotalPrice(values, price, typed);
  }
}

/** Follows another weight: of each price the field stays that was typed last. */
export function weighed(values: PacketPrices): void {
  for (const price of [SELLING, COST]) {
    calulateTotalPrice(values, price, values.typedTotals.has(price.total) ? 'total' : 'each');
  }
}

/** Notes which prices of a stored packet stay. */
export function pricesStored(values: PacketPrices): void {
  for (const price of [SELLING, COST]) {
    pairStored(values, price, convertStringToFloat(values.wt));
  }
}
