import { convertStringToFloat } from '../../core/values/numbers';

type Bound = number | string | null | undefined;

/** The chosen bounds. What is typed is not held to the scale; an empty bound is none. */
export interface PriceRange {
  lower: Bound;
  upper: Bound;
  /** The bounds of an earlier filter, and what was shown for them at first. */
  earlier?: Record<'from' | 'to' | 'lower' | 'upper', Bound>;
}

/** The number of a bound. An empty one has none: every comparison with it fails. */
function numberOf(bound: Bound): number {
  return bound === '' || bound === null || bound === undefined ? NaN : convertStringToFloat(bound);
}

const given = (bound: number): number | '' => (Number.isNaN(bound) ? '' : bound);

/** The whole scale, from 0 to `max`, narrowed by the bounds of an earlier filter. */
export function restoreRange(from: Bound, to: Bound, max: Bound): PriceRange {
  const [least, most] = [from, to].map(bound =>
    typeof bound === 'string' ? parseInt(bound) : numberOf(bound),
  ) as [number, number];
  const [lower, upper] = [least > 0 ? least : 0, most < numberOf(max) ? most : max];
  return { lower, upper, earlier: { from, to, lower, upper } };
}

/**
 * The bounds to ask for, empty where the range ends with the scale or beyond. An untouched one is
 * that of the earlier filter, whatever `max` is by now: the highest price that the filter has left.
 */
export function boundsOf(
  { lower, upper, earlier }: PriceRange,
  max: Bound,
): { lower: number | ''; upper: number | '' } {
  const [from, to] = [numberOf(earlier?.from), numberOf(earlier?.to)];
  const least = earlier && lower === earlier.lower ? from : numberOf(lower);
  const most = numberOf(upper);
  const isWithin = most < numberOf(max) || (to > 0 && most !== numberOf(max));
  return {
    lower: least > 0 ? least : '',
    upper: given(earlier && upper === earlier.upper ? to : isWithin ? most : NaN),
  };
}

/** Lifts the upper bound to the lower one, after typing. */
export function raiseUpper(range: PriceRange): void {
  if (numberOf(range.lower) > numberOf(range.upper)) {
    range.upper = range.lower;
  }
}
