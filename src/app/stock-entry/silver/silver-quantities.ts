/**
 * Weights and prices of silver are entered for one and for all. Each total is its partner times
 * the pieces, whatever the price unit.
 */

import { rounded, shortText, twoDecimals, wholePieces } from '../../core/values/numbers';
import { numberIn } from '../fields/entered';

export const GROSS = { each: 'gw_per_pcs', total: 'total_gw' } as const;
export const NET = { each: 'nw_per_pcs', total: 'total_nw' } as const;
export const COST = { each: 'cost_per_unit', total: 'cost_total' } as const;
export const SELLING = { each: 'selling_per_unit', total: 'selling_total' } as const;
const PAIRS = [GROSS, NET, COST, SELLING];

export type Pair = (typeof PAIRS)[number];
type Paired = Pair['each' | 'total'];

/** Null where a rule came to no result: it shows empty like a blank, and is posted as 0. */
export type SilverQuantities = Record<Paired, string | null> & { pcs: string };

const operand = (typed: string | null): number => rounded(numberIn(typed));

function write(
  values: SilverQuantities,
  name: Paired,
  result: number,
  as: (result: number) => string,
): void {
  if (Number.isFinite(result)) {
    values[name] = as(result);
  } else if (Number.isNaN(numberIn(values[name]))) {
    values[name] = null;
  }
}

export function onBlurInput_TotalPcs(values: SilverQuantities): void {
  const pieces = wholePieces(values.pcs);
  values.pcs = String(pieces);
  for (const { each, total } of PAIRS) {
    write(values, total, operand(values[each]) * pieces, shortText);
  }
}

/** One field of a pair was left: the other follows. */
export function calculateWithUint(
  values: SilverQuantities,
  { each, total }: Pair,
  from: keyof Pair,
): void {
  const pieces = Math.trunc(numberIn(values.pcs));
  if (from === 'each') {
    write(values, total, operand(values[each]) * pieces, twoDecimals);
  } else {
    write(values, each, pieces > 0 ? operand(values[total]) / pieces : NaN, twoDecimals);
  }
}
