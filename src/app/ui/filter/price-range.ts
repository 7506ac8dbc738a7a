import { convertStringToFloat } from '../../core/values/numbers';

type Bound = number | string | null | undefined;

/** The chosen bounds. What is typed is not held to the scale; an empty bound is none. */
export interface PriceRange {
  lower: Bound;
  upper: Bound;
}

/** The number of a bound. An empty one has none: every comparison with it fails. */
function numberOf(bound: Bound): number {
  return bound === '' || bound === null || bound === undefined ? NaN : convertStringToFloat(bound);
}

/** The whole scale, from 0 to `max`, narrowed by the bounds of an earlier filter. */
export function restoreRange(from: Bound, to: Bound, max: Bound): PriceRange {
  const [lower, upper] = [from, to].map(bound =>
    typeof bound === 'string' ? parseInt(bound) : numberOf(bound),
  ) as [number, number];
  return { lower: lower > 0 ? lower : 0, upper: upper < numberOf(max) ? upper : max };
}

/** The bounds to ask for, empty where the range ends with the scale or beyond. */
export function boundsOf(
  { lower, upper }: PriceRange,
  max: Bound,
): { lower: number | ''; upper: number | '' } {
  return {
    lower: numberOf(lower) > 0 ? numberOf(lower) : '',
    upper: numberOf(upper) < numberOf(max) ? numberOf(upper) : '',
  };
}

/** Lifts the upper bound to the lower one, after typing. */
export function raiseUpper(range: PriceRange): void {
  if (numberOf(range.lower) > numberOf(range.upper)) {
    range.upper = range.lower;
  }
}
