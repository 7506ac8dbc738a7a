import type { SaleTax, TaxHeading } from '../../api/document-records';
import type { Figure } from '../../api/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import { sameKey } from '../../core/values/same-key';
import { converted, type InCurrency } from '../../documents/form/document-currency';
import type { Entered } from './entered';

type Rate = Pick<TaxHeading['Tax'], 'tax_per'>;

/** A tax on an invoice: one of the account, or one that only the stored invoice has. */
export interface InvoiceTax extends TaxHeading {
  /** The account's rate today. */
  today?: Rate;
  /** The rate at which the invoice was stored, and the tax that it came to. */
  stored?: Rate & { tax_amt: Figure };
}

/** The account's taxes, ticked when the stored invoice has them; then those that only that has. */
export function invoiceTaxes(
  offered: readonly TaxHeading[],
  stored: readonly SaleTax[],
): InvoiceTax[] {
  const gone = stored.filter(row => !offered.some(({ Tax }) => sameKey(row.tax_id, Tax.id)));
  return [
    ...offered.map(({ Tax }) => {
      const row = stored.find(({ tax_id }) => sameKey(tax_id, Tax.id));
      return { Tax: taxOf(Tax, row), today: { tax_per: Tax.tax_per }, stored: row };
    }),
    ...gone.map(row => ({
      Tax: taxOf({ id: row.tax_id, tax: '', tax_per: row.tax_per }, row),
      stored: row,
    })),
  ];
}

const taxOf = (tax: TaxHeading['Tax'], row?: SaleTax): TaxHeading['Tax'] => ({
  ...tax,
  isChecked: !!row,
  tax_amt: row?.tax_amt ?? '0',
  saved_id: row?.id,
});

/**
 * Works out the ticked taxes. Each is taken on the amount after discount, none on another tax.
 * While that amount `isStored`, rates and amounts are the stored ones. Gives the amount with all.
 */
export function withTaxes(
  amtAfterDiscount: number,
  headings: readonly InvoiceTax[],
  isStored: boolean,
): number {
  let amount = amtAfterDiscount;
  for (const { Tax, today, stored } of headings) {
    const kept = isStored ? stored : undefined;
    Tax.tax_per = (kept ?? today ?? Tax).tax_per;
    Tax.tax_amt = Tax.isChecked
      ? (kept?.tax_amt ?? rounded((amountOf(Tax.tax_per) * amtAfterDiscount) / 100))
      : '0';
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
