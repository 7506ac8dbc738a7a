import type { SaleTax, TaxHeading } from '../../api/document-records';
import { sameKey } from '../../core/values/same-key';

/** The account's taxes at today's rates, ticked where the stored invoice has them. */
export function invoiceTaxes(
  offered: readonly TaxHeading[],
  stored: readonly SaleTax[],
): TaxHeading[] {
  return offered.map(({ Tax }) => {
    const row = stored.find(({ tax_id }) => sameKey(tax_id, Tax.id));
    return { Tax: { ...Tax, isChecked: !!row, tax_amt: row?.tax_amt ?? '0', saved_id: row?.id } };
  });
}
