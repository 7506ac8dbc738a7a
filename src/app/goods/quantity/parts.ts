/** A part out of what there is: the figures that nobody typed follow the one that was. */

import type { Sent } from '../../api/records';
import { amountOf, rounded } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';

/** Pieces as `pcs`, and their weights by the names that the business has for them. */
export type Quantity<U extends string> = Record<U, number>;

/**
 * Marks a unit as typed; one that was emptied has nothing to say any more. What was weighed belongs
 * to the pieces that are counted with it, before or after, and says nothing of another number.
 */
export function marked<U extends string>(typed: readonly U[] = [], unit: U, figure: Sent): U[] {
  const isRecount = unit === 'pcs' && typed.includes(unit);
  const others = isRecount ? [] : typed.filter(other => other !== unit);
  return isBlank(figure) ? others : [...others, unit];
}

/**
 * Marks what is typed. Each key counts in place of the one before, and who takes all back before they
 * leave the field has typed nothing.
 */
export class Marking<U extends string> {
  private before?: { figure: Sent; typed?: readonly U[] };

  /** What counts as typed, once `figure` stands in the field in place of `held`. */
  mark(typed: readonly U[] | undefined, unit: U, figure: Sent, held: Sent): U[] {
    const before = (this.before ??= { figure: held, typed });
    const isBack = String(figure) === String(before.figure);
    return isBack ? [...(before.typed ?? [])] : marked(before.typed, unit, figure);
  }

  leave(): void {
    this.before = undefined;
  }
}

/**
 * What there is for a stored line: what the line holds is there, too. A server may count that; only
 * where less is there than the line holds, it surely doesn't.
 */
export function withOwn(there: number, own: number): number {
  return there < own ? rounded(there + own, 3) : there;
}

/**
 * What goes with so much of one unit, but for the units in `typed`. It is taken out of the first of
 * `there` as long as that lasts, then out of the next one, each with its own weights: who takes all
 * pieces has all grams too.
 */
export function following<U extends string>(
  there: readonly Quantity<U>[],
  unit: NoInfer<U>,
  amount: Sent,
  typed: readonly NoInfer<U>[] = [],
): Partial<Quantity<U>> {
  const others = (Object.keys(there[0] ?? {}) as U[]).filter(other => other !== unit);
  const part = new Map(others.map(other => [other, 0]));
  let missing = amountOf(amount);
  for (const held of there) {
    const taken = Math.min(missing, held[unit]);
    if (taken > 0) {
      missing = rounded(missing - taken, 3);
      part.forEach((sum, other) => {
        const all = Math.max(0, held[other]);
        const share = taken === held[unit] ? all : shareOf(other, all, taken / held[unit]);
        part.set(other, rounded(sum + share, 3));
      });
    }
  }
  const followers = [...part].filter(([other]) => !typed.includes(other));
  return Object.fromEntries(followers) as Partial<Quantity<U>>;
}

/**
 * What so many pieces weigh, but for the weights that were typed for them and are `shown`. One that was
 * typed before the pieces may have been meant for others: it stays only where it fits these.
 */
export function weightsWith<U extends string>(
  there: readonly Quantity<U>[],
  pieces: Sent,
  shown: Partial<Record<U, Sent>>,
  typed: readonly U[] = [],
): Partial<Quantity<U>> {
  const pcs = 'pcs' as U;
  const offered = there.find(({ [pcs]: held }) => held > 0)?.[pcs] ?? 0;
  const all = there.reduce((sum, { [pcs]: held }) => sum + held, 0);
  const [own, ...others] = [amountOf(pieces), offered, all].map(n => following(there, pcs, n));
  const isOfOthers = (unit: U) => {
    const weight = amountOf(shown[unit]);
    const share = own?.[unit] ?? 0;
    const gap = Math.abs(weight - share);
    const isFar = weight > 1.5 * share || share > 1.5 * weight;
    const isNearer = others.some(({ [unit]: other = 0 }) => Math.abs(weight - other) < gap);
    // As many as were offered were weighed anew, or else the weight had brought other pieces.
    const isPutBack = amountOf(pieces) === offered && gap > share / offered / 2;
    return isFar || isNearer || isPutBack;
  };
  const isEarly = (unit: U) => typed.indexOf(unit) < typed.indexOf(pcs);
  return following(
    there,
    pcs,
    pieces,
    typed.filter(unit => !isEarly(unit) || !isOfOthers(unit)),
  );
}

/**
 * The pieces of a part are whole. One at least is in the part, and of several one in the rest, unless
 * that is so light that all were weighed, and not quite as before.
 */
function shareOf(unit: string, all: number, share: number): number {
  if (unit !== 'pcs') {
    return rounded(all * share, 3);
  }
  const most = all * (1 - share) < 0.1 ? all : all - 1;
  return Math.max(Math.min(1, all), Math.min(Math.round(all * share), most));
}
