/**
 * Figures for one and for all. The one that was typed last stays and the other one follows, also
 * where the quantity comes later or is corrected.
 */

import { rounded } from '../../core/values/numbers';
import { decimalText } from './texts';

/** The names of the two figures. Weights have three decimals, money has two. */
export interface Pair<K extends string> {
  each: K;
  total: K;
  decimals: 2 | 3;
}

/** What a form holds as texts. Null where nothing came out: it shows empty, like a blank. */
export type Paired<K extends string> = Record<K, string | null> & {
  /** Totals that were typed after the figure for one. Any other total follows. */
  typedTotals: Set<K>;
};

/** How a figure is written: 7.5 is "7.50" in full and "7.5" in short. */
type Written = 'full' | 'short';

/** The figure behind a text, or NaN, which compares with nothing and gives no result. */
function figureIn<K extends string>(values: Paired<K>, name: K, decimals: number): number {
  return rounded(parseFloat(values[name] ?? ''), decimals);
}

/** Follows a changed quantity: pieces, or a weight where the price is by weight. */
export function follow<K extends string>(
  values: Paired<K>,
  { each, total, decimals }: Pair<K>,
  quantity: number,
  written: Written = 'full',
): void {
  const [name, result] = values.typedTotals.has(total)
    ? [each, quantity > 0 ? figureIn(values, total, decimals) / quantity : NaN]
    : [total, figureIn(values, each, decimals) * quantity];
  const texts: Record<K, string | null> = values;
  if (Number.isFinite(result)) {
    const exact = rounded(result, decimals);
    texts[name] = written === 'short' ? String(exact) : decimalText(exact, decimals);
  } else if (Number.isNaN(figureIn(values, name, decimals))) {
    texts[name] = null;
  }
}

/** Takes in a typed figure. An emptied one leaves its partner alone, which stays from now on. */
export function pairTyped<K extends string>(
  values: Paired<K>,
  pair: Pair<K>,
  typed: 'each' | 'total',
  quantity: number,
): void {
  const isEmptied = Number.isNaN(figureIn(values, pair[typed], pair.decimals));
  if (isEmptied === (typed === 'each')) {
    values.typedTotals.add(pair.total);
  } else {
    values.typedTotals.delete(pair.total);
  }
  if (!isEmptied) {
    follow(values, pair, quantity);
  }
}

/**
 * Tells which stored figure was typed: the total, where the other one is missing, or is only what
 * dividing it has left. Where they don't fit at all the figure for one counts, as in documents.
 */
export function pairStored<K extends string>(
  values: Paired<K>,
  { each, total, decimals }: Pair<K>,
  quantity: number,
): void {
  const [one, all] = [figureIn(values, each, decimals), figureIn(values, total, decimals)];
  const isDivided =
    rounded(one * quantity, decimals) !== all && Math.abs(all / quantity - one) <= 0.005;
  if (isDivided || (!(one > 0) && all > 0)) {
    values.typedTotals.add(total);
  } else {
    values.typedTotals.delete(total);
  }
}
