import type { Figure } from '../../api/records';
import { amountOf, rateOf, wholeOrTwoDecimals } from '../../core/values/numbers';

/** What was paid, in the base currency. Without a usable rate the amount stays as it is. */
export function proposedAmount(sold: Figure, rate: Figure): Figure {
  return wholeOrTwoDecimals(amountOf(sold) / rateOf(rate));
}
