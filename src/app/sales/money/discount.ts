import type { Figure } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import { isBlank } from '../../core/values/records';

/** A discount as the form shows it, and what is left of the total. */
export interface Discount {
  disPer: Figure;
  disAmt: Figure;
  /**
   * The percentage behind the shown one. An amount that was typed has one with more decimals, and
   * must not change when the discount is worked out again.
   */
  share: number;
  amtAfterDiscount: number;
  /** The discount asked for was more than the total. */
  isCapped?: boolean;
}

/** A discount as it was last worked out, of this total. */
export interface WorkedDiscount extends Discount {
  total: number;
}

/** The discount that stands in the fields. What they still show of the last one hasn't been typed. */
export function enteredDiscount(
  total: number,
  { disPer, disAmt }: Pick<Discount, 'disPer' | 'disAmt'>,
  leads: 'percent' | 'amount',
  worked?: WorkedDiscount,
): Discount {
  if (leads === 'amount' && amountOf(disAmt) > 0) {
    return discountByAmount(total, amountOf(disAmt));
  }
  // A figure that was typed and taken back is a text, and a stored one may be a number.
  if (!worked || String(worked.disPer) !== String(disPer)) {
    return discountByPercent(total, disPer, amountOf(disPer));
  }
  if (worked.total === total && String(worked.disAmt) === String(disAmt)) {
    return worked;
  }
  return amountOf(disPer) > 0
    ? discountByPercent(total, disPer, worked.share)
    : discountByShare(total, worked.share);
}

/** `share` is the percentage typed, or the one behind it. */
function discountByPercent(total: number, disPer: Figure, share: number): Discount {
  if (share > 100) {
    return { disPer: 100, disAmt: total, share: 100, amtAfterDiscount: 0, isCapped: true };
  }
  if (!(share > 0)) {
    return { disPer: 0, disAmt: 0, share: 0, amtAfterDiscount: total };
  }
  // What is left is the total less what is shown, so that the invoice adds up.
  const amount = rounded((total * share) / 100);
  const disAmt = wholeOrTwoDecimals(amount);
  return { disPer, disAmt, share, amtAfterDiscount: rounded(total - amount) };
}

function discountByAmount(total: number, amount: number): Discount {
  return discountByShare(total, total > 0 ? (100 * amount) / total : Infinity);
}

/** The percentage is written as exactly as a field shows it. */
function discountByShare(total: number, share: number): Discount {
  return discountByPercent(total, wholeOrTwoDecimals(rounded(share)), share);
}

/**
 * A stored discount. An amount that the percentage doesn't give was typed, and leads if it can. Some
 * invoices have only one of the two.
 */
export function storedDiscount(total: number, disPer: Figure, disAmt: Figure): Discount {
  const [shown, amount] = [amountOf(disPer), amountOf(disAmt)];
  if (isBlank(disAmt) && shown > 0) {
    return discountByPercent(total, disPer, shown);
  }
  const exact = total > 0 ? (100 * amount) / total : shown;
  const isPossible = shown === 0 || rounded(exact) === rounded(shown);
  const isTyped = rounded((total * shown) / 100) !== amount && isPossible;
  return {
    disPer,
    disAmt,
    share: isTyped ? exact : shown,
    amtAfterDiscount: rounded(total - amount),
  };
}

/** The price in a shop that divides prices by any number above 0, in place of a percentage. */
export function divided(price: number, divisor: number): number {
  return divisor > 0 ? price / divisor : price;
}
