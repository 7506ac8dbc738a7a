import type { TaxHeading } from '../../api/document-records';
import type { Figure } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/numbers';
import { converted, type InCurrency } from '../../documents/form/document-currency';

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

/** The shipping amount after the currency or its rate has changed. */
export function shippingIn(shipping: Figure, from: InCurrency, to: InCurrency): Figure {
  const amount = amountOf(shipping);
  return amount > 0 ? wholeOrTwoDecimals(rounded(converted(amount, from, to))) : shipping;
}
