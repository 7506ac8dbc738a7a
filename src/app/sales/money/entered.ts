import type { Figure } from '../../api/records';
import { amountOf, twoDecimals } from '../../core/values/numbers';
import { converted, type InCurrency } from '../../documents/form/document-currency';

/**
 * An amount as it was typed or stored. Its field may show less of it, or the same in another
 * currency: that never takes its place, since the next key may lift the limit again.
 */
export interface Entered {
  amount: Figure;
  /** The currency of the amount, where it follows that of the invoice. */
  in?: InCurrency;
  /** What the form has put into the field. */
  shown: Figure;
}

/** The amount behind a field: what the form hasn't put there has been typed. */
export function entered(field: Figure, before?: Entered, now?: InCurrency): Entered {
  return before?.shown === field ? before : { amount: field, in: now && { ...now }, shown: field };
}

/** Money that was paid, in the invoice's currency. */
export function paidIn({ amount, in: from, shown }: Entered, now: InCurrency): Figure {
  if (!from || from.code === now.code || !amountOf(amount)) {
    return amount;
  }
  return now.rate > 0 ? twoDecimals(converted(amountOf(amount), from, now)) : shown;
}

/** Where only the rate is corrected, money that was paid in this currency stays what it was. */
export function correctRate(paid: Entered | undefined, now: InCurrency): void {
  if (paid?.in?.code === now.code && now.rate > 0) {
    paid.in.rate = now.rate;
  }
}
