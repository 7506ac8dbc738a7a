/*
 * Checks what `saleFigures` derives from a saved invoice: the running balance, the names of the
 * taxes, and the due amount with its two flags.
 */
import { expect, it } from 'vitest';
import { saleFigures } from './sale-figures';

const headings = [{ Tax: { id: 7, tax: 'CGST', tax_per: 1.5 } }];
const tax = (tax_id: number, tax_amt: number | string) => ({ id: 1, tax_id, tax_per: 1, tax_amt });

it('carries the balance from the discount through the taxes', () => {
  const amounts = { items_total: '1000.00', discount_amt: 100, total_amount_due: '250.00' };
  // 1000 - 100 is 900, and with 45 and 22.50 it is 967.5. Tax 8 has no heading: its name is empty,
  // but its amount counts.
  const taxes = [tax(7, 45), tax(8, '22.50')];
  const figures = saleFigures(amounts, taxes, headings);
  expect(figures).toMatchObject({ blncAfterDiscount: 900, taxTotal: 967.5, due: 250 });
  expect(figures.taxes.map(row => row.tax)).toEqual(['CGST', '']);
});

it.each([
  ['120.5', 120.5, true, false],
  [0, 0, false, false],
  ['-120.50', 120.5, false, true],
])('due %s', (total_amount_due, due, is_due_amount, is_due_amount_decrese) => {
  const amounts = { items_total: 1, discount_amt: '', total_amount_due };
  const figures = saleFigures(amounts, [], headings);
  expect(figures).toMatchObject({ due, is_due_amount, is_due_amount_decrese });
});
