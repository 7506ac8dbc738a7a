/**
 * Weights and prices of silver are entered for one and for all. The figure for one counts; where
 * only the total is known, that does.
 */

import { rounded, shortText, twoDecimals, wholePieces } from '../../core/values/numbers';
import { numberIn } from '../fields/entered';

export const GROSS = { each: 'gw_per_pcs', total: 'total_gw' } as const;
export const NET = { each: 'nw_per_pcs', total: 'total_nw' } as const;
export const COST = { each: 'cost_per_unit', total: 'cost_total' } as const;
export const SELLING = { each: 'selling_per_unit', total: 'selling_total' } as const;

export type Pair = typeof GROSS | typeof NET | typeof COST | typeof SELLING;

/** Null where a rule came to no result: it shows empty like a blank, and is posted as 0. */
export type SilverQuantities = Record<Pair[keyof Pair], string | null> & {
  pcs: string;
  price_unit: string;
};

const PRICES: readonly Pair[] = [COST, SELLING];
/** The weights come first: a price may go by them. */
const PAIRS: readonly Pair[] = [GROSS, NET, ...PRICES];

const isByWeight = ({ price_unit }: SilverQuantities) => price_unit === 'gwt';

/**
 * How many of `each` make the `total`: pieces, but grams for a price by the gram. Ten anklets of 385 g,
 * at 142 a gram, are not sold for 1420.
 */
function quantityOf(values: SilverQuantities, pair: Pair): number {
  return isByWeight(values) && PRICES.includes(pair)
    ? numberIn(values.total_gw)
    : Math.trunc(numberIn(values.pcs));
}

/** Works the other figure out from this one. Without a result that keeps what it has. */
function follow(
  values: SilverQuantities,
  pair: Pair,
  from: keyof Pair,
  written: (result: number) => string,
): void {
  const quantity = quantityOf(values, pair);
  const given = rounded(numberIn(values[pair[from]]));
  const [other, result] =
    from === 'each'
      ? [pair.total, given * quantity]
      : [pair.each, quantity > 0 ? given / quantity : NaN];
  if (Number.isFinite(result)) {
    values[other] = written(result);
  } else if (Number.isNaN(numberIn(values[other]))) {
    values[other] = null;
  }
}

/** The totals follow another quantity; where only a total is known, the figure for one does. */
function quantityChanged(values: SilverQuantities, pairs: readonly Pair[]): void {
  for (const pair of pairs) {
    const isTotalAlone = !(numberIn(values[pair.each]) > 0) && numberIn(values[pair.total]) > 0;
    follow(values, pair, isTotalAlone ? 'total' : 'each', shortText);
  }
}

export function onBlurInput_TotalPcs(values: SilverQuantities): void {
  values.pcs = String(wholePieces(values.pcs));
  quantityChanged(values, PAIRS);
}

/** Follows a typed figure: the other one of its pair, and after the gross weight the prices by it. */
export function calculateWithUint(values: SilverQuantities, pair: Pair, from: keyof Pair): void {
  follow(values, pair, from, twoDecimals);
  if (pair === GROSS && isByWeight(values)) {
    quantityChanged(values, PRICES);
  }
}

export function unitChosen(values: SilverQuantities): void {
  quantityChanged(values, PRICES);
}
