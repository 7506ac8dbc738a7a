/** The prices of a packet are entered for a carat and for all of it. A blank counts as 0. */

import { amountOf, convertStringToFloat, wholeOrTwoDecimals } from '../../core/values/numbers';

export const COST = { each: 'cost_price_per_cts', total: 'cost_price_total' } as const;
export const SELLING = { each: 'selling_price_per_cts', total: 'selling_price_total' } as const;

export type Price = typeof COST | typeof SELLING;
type PacketPrices = Record<Price[keyof Price] | 'wt', string>;

/** Works the other field of a price out from this one. Without a result that keeps what it has. */
export function calulateTotalPrice(values: PacketPrices, price: Price, from: keyof Price): void {
  const wt = convertStringToFloat(values.wt);
  const given = convertStringToFloat(values[price[from]]);
  const [other, result] =
    from === 'each' ? [price.total, given * wt] : [price.each, wt > 0 ? given / wt : NaN];
  if (Number.isFinite(result)) {
    values[other] = String(wholeOrTwoDecimals(result));
  }
}

/** The totals follow another weight; where only a total is known, the price for a carat does. */
export function weighed(values: PacketPrices): void {
  for (const price of [SELLING, COST]) {
    const isTotalAlone = !amountOf(values[price.each]) && amountOf(values[price.total]) > 0;
    calulateTotalPrice(values, price, isTotalAlone ? 'total' : 'each');
  }
}
