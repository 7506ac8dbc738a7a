/**
 * Weights and prices of silver are entered for one and for all. The weights go by the pieces, the
 * prices by the pieces or by the gross weight, as the price unit says.
 */

import { wholePieces } from '../../core/values/numbers';
import { follow, pairStored, pairTyped, type Paired } from '../../goods/quantity/pairs';
import { priceUnitOf } from '../../goods/quantity/price-unit';
import { numberIn } from '../fields/entered';

export const GROSS = { each: 'gw_per_pcs', total: 'total_gw', decimals: 3 } as const;
export const NET = { each: 'nw_per_pcs', total: 'total_nw', decimals: 3 } as const;
export const COST = { each: 'cost_per_unit', total: 'cost_total', decimals: 2 } as const;
export const SELLING = { each: 'selling_per_unit', total: 'selling_total', decimals: 2 } as const;

const PRICES = [COST, SELLING];
/** The weights come first: a price may go by them. */
const PAIRS = [GROSS, NET, ...PRICES];

export type Pair = (typeof PAIRS)[number];
type Name = Pair['each' | 'total'];

export type SilverQuantities = Paired<Name> & { pcs: string; price_unit: string };

/** How many of `each` make the `total`. */
function measureOf(values: SilverQuantities, pair: Pair): number {
  return (pair === COST || pair === SELLING) && isByWeight(values)
    ? numberIn(values.total_gw)
    : Math.trunc(numberIn(values.pcs));
}

const isByWeight = ({ price_unit }: SilverQuantities) => priceUnitOf(price_unit) === 'gwt';

export function onBlurInput_TotalPcs(values: SilverQuantities): void {
  values.pcs = String(wholePieces(values.pcs));
  for (const pair of PAIRS) {
    follow(values, pair, measureOf(values, pair), 'short');
  }
}

/** Follows a typed field: the other of its pair, and after the gross weight the prices by it. */
export function calculateWithUint(
  values: SilverQuantities,
  pair: Pair,
  typed: 'each' | 'total',
): void {
  pairTyped(values, pair, typed, measureOf(values, pair));
  if (pair === GROSS && isByWeight(values)) {
    unitChosen(values);
  }
}

/** Follows another price unit. */
export function unitChosen(values: SilverQuantities): void {
  for (const pair of PRICES) {
    follow(values, pair, measureOf(values, pair));
  }
}

/** Notes which figures of a stored item stay, and changes none. */
export function quantitiesStored(values: SilverQuantities): void {
  for (const pair of PAIRS) {
    pairStored(values, pair, measureOf(values, pair));
  }
}

/**
 * Takes a design's figures for one, and the totals follow. A typed total stays where the design has
 * no figure, or if it was typed since the design was asked for.
 */
export function designFilled(values: SilverQuantities, before: SilverQuantities): void {
  for (const pair of PAIRS) {
    const { each, total } = pair;
    const isNew = values[total] !== before[total];
    if (!values.typedTotals.has(total) || (!isNew && !Number.isNaN(numberIn(values[each])))) {
      values.typedTotals.delete(total);
      values[total] = '';
    }
    follow(values, pair, measureOf(values, pair), 'short');
  }
}
