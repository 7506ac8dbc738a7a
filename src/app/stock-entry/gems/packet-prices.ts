/** The prices of a packet are entered for a carat and for all of it. A blank counts as 0. */

import { convertStringToFloat, wholeOrTwoDecimals } from '../../core/values/numbers';

export const COST = { priceCts: 'cost_price_per_cts', priceTotal: 'cost_price_total' } as const;
export const SELLING = {
  priceCts: 'selling_price_per_cts',
  priceTotal: 'selling_price_total',
} as const;

export type PriceFields = typeof COST | typeof SELLING;
export type PacketPrices = Record<PriceFields[keyof PriceFields] | 'wt', string>;

/** Works the other field of a price out from this one. Without a result it keeps what it has. */
export function calulateTotalPrice(
  values: PacketPrices,
  price: PriceFields,
  from: keyof PriceFields,
): void {
  const wt = convertStringToFloat(values.wt);
  const given = convertStringToFloat(values[price[from]]);
  const [other, result] =
    from === 'priceCts'
      ? [price.priceTotal, given * wt]
      : [price.priceCts, wt > 0 ? given / wt : NaN];
  if (Number.isFinite(result)) {
    values[other] = String(wholeOrTwoDecimals(result));
  }
}

export function weighed(values: PacketPrices): void {
  calulateTotalPrice(values, SELLING, 'priceCts');
  calulateTotalPrice(values, COST, 'priceCts');
}
