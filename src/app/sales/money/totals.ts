import type { TaxHeading } from '../../api/document-records';
import type { Figure } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/numbers';

/**
 * Works out the ticked taxes. Each is taken on the amount after discount, none on another tax.
 * Gives the amount with all of them.
 */
export function withTaxes(amtAfterDiscount: number, headings: readonly TaxHeading[]): number {
  let amount = amtAfterDiscount;
  for (const { Tax } of headings) {
    const tax = Tax.isChecked ? rounded((amountOf(Tax.tax_per) * amtAfterDiscount) / 100) : 0;
    Tax.tax_amt = Tax.isChecked ? tax : '0';
    amount += tax;
  }
  return rounded(amount);
}

export function grandTotal(amtAfterTaxation: number, shipping: Figure): number {
  return rounded(amtAfterTaxation + Math.max(0, amountOf(shipping)));
}

/** An amount with the currency in which it is. */
export interface InCurrency {
  code: string;
  /** Units of the currency for one of the base currency. */
  rate: number;
}

/** The same amount in another currency; without a usable rate it stays as it is. */
export function converted(amount: number, from: InCurrency, to: InCurrency): number {
  return from.rate > 0 && to.rate > 0 ? (amount / from.rate) * to.rate : amount;
}

/** The shipping amount after the currency or its rate has changed. */
export function shippingIn(shipping: Figure, from: InCurrency, to: InCurrency): Figure {
  const amount = amountOf(shipping);
  return amount > 0 ? wholeOrTwoDecimals(rounded(converted(amount, from, to))) : shipping;
}
