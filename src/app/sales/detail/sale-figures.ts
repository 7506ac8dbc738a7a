import type { SaleDue, SaleHeader, SaleTax, TaxHeading } from '../../api/document-records';
import { amountOf, rounded } from '../../core/values/numbers';
import { sameKey } from '../../core/values/same-key';
import type { ShownDocument } from '../../documents/detail/shown-document';

/** A saved invoice, whatever its business calls the parts. */
export interface SaleDetail<L> extends ShownDocument {
  header: SaleHeader;
  dues: SaleDue[];
  taxes: SaleTax[];
  lines: L[];
}

type Amounts = Pick<SaleHeader, 'items_total' | 'discount_amt' | 'total_amount_due'>;

/** What a saved invoice comes to on the way, in its own currency. */
export interface SaleFigures {
  blncAfterDiscount: number;
  taxes: (SaleTax & { tax: string })[];
  /** The balance with all taxes, not their sum. */
  taxTotal: number;
  /** What is due, without its sign. */
  due: number;
  is_due_amount: boolean;
  /** The customer has paid more than was due. */
  is_due_amount_decrese: boolean;
}

export function saleFigures(
  { items_total, discount_amt, total_amount_due }: Amounts,
  taxes: readonly SaleTax[],
  headings: readonly TaxHeading[],
): SaleFigures {
  const blncAfterDiscount = rounded(amountOf(items_total) - amountOf(discount_amt));
  const due = amountOf(total_amount_due);
  return {
    blncAfterDiscount,
    taxes: taxes.map(row => {
      const heading = headings.find(({ Tax }) => sameKey(Tax.id, row.tax_id));
      return { ...row, tax: heading?.Tax.tax ?? '' };
    }),
    taxTotal: rounded(
      taxes.reduce((sum, { tax_amt }) => sum + amountOf(tax_amt), blncAfterDiscount),
    ),
    due: Math.abs(due),
    is_due_amount: due > 0,
    is_due_amount_decrese: due < 0,
  };
}
