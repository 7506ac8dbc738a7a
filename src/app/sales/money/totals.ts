import type { TaxHeading } from '../../api/document-records';
import type { Figure } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import { converted, type InCurrency } from '../../documents/form/document-currency';
import type { Entered } from './entered';

/** A tax of the account on an invoice. */
export interface InvoiceTax extends TaxHeading {
  /** What it came to when the invoice was stored: it does so as long as the taxed amount stays. */
  stored?: { of: number; tax_amt: Figure };
}

/** Of a stored invoice, before anything is worked out. */
export function keepTaxes(of: number, headings: readonly InvoiceTax[]): void {
  for (const heading of headings) {
    const { saved_id, tax_amt } = heading.Tax;
    heading.stored = saved_id && tax_amt !== undefined ? { of, tax_amt } : undefined;
  }
}

/**
 * Works out the ticked taxes. Each is taken on the amount after discount, none on another tax.
 * Gives the amount with all of them.
 */
export function withTaxes(amtAfterDiscount: number, headings: readonly InvoiceTax[]): number {
  let amount = amtAfterDiscount;
  for (const { Tax, stored } of headings) {
    if (!Tax.isChecked) {
      Tax.tax_amt = '0';
    } else if (stored?.of === amtAfterDiscount) {
      Tax.tax_amt = stored.tax_amt;
    } else {
      Tax.tax_amt = rounded((amountOf(Tax.tax_per) * amtAfterDiscount) / 100);
    }
    amount += amountOf(Tax.tax_amt);
  }
  return rounded(amount);
}

export function grandTotal(amtAfterTaxation: number, shipping: Figure): number {
  return rounded(amtAfterTaxation + Math.max(0, amountOf(shipping)));
}

/** The shipping amount in another currency, or at another rate. */
export function shippingIn({ amount, in: from }: Entered, to: InCurrency): Figure {
  const ship = amountOf(amount);
  return from && from.rate !== to.rate && ship > 0
    ? wholeOrTwoDecimals(rounded(converted(ship, from, to)))
    : amount;
}
