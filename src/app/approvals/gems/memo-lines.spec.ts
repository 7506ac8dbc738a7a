/*
 * Checks the rules for gems on an approval: a line needs a weight, a stored line is locked once
 * its goods have met some fate, and the stock alone limits what can be lent.
 */
import { expect, it } from 'vitest';
import type { GemsApprovalFormLine } from '../../api/gems/documents';
import type { GemsRecord } from '../../api/gems/records';
import { DocumentLines } from '../../documents/form/document-lines';
import { fromCart } from '../../documents/gems/packet-lines';
import { lookedUp, validateWt } from '../../documents/gems/picked-packet';
import { inStockOnly, MEMO_RULES, storedLine } from './memo-lines';

/**
 * Has 4 in stock and 1.5 on memo, so a limit that wrongly counted both would be 5.5.
 */
const packet = (stock: object = {}) =>
  ({
    GemsStock: {
      id: 1,
      sku_no: 'G1',
      stock_pcs: 8,
      stock_wt: 4,
      selling_price_per_cts: 200,
      ...stock,
    },
    memo_wt: 1.5,
  }) as GemsRecord;

/**
 * A line that is still out, with nothing returned or sold; a case overrides what it needs.
 */
function stored(more: object = {}) {
  const lent = { id: 9, status: 1, pcs: 2, wt: 3, price_per_cts: 150, price: 450, ...more };
  const row = { ...packet(), GemsMemoIssuedItem: lent } as GemsApprovalFormLine;
  return storedLine(row, { code: 'USD', rate: 2 });
}

it('names a line without a weight', () => {
  const lines = new DocumentLines(MEMO_RULES, () => ({ code: 'USD', rate: 2 }));
  lines.showReceiptItemsList([stored(), stored({ id: 10, wt: 0, price: 0 })]);
  expect(lines.fault).toMatchObject({ toast: 'Save Invoice Message', number: 'G1', field: 'wt' });
});

// "0.000" and null add up to nothing, so the line stays open. A returned 0.5 locks it even in
// status 1. Where the status has a label of its own, that wins over the weights: status 2 with a
// sale is "Deleted".
it.each([
  [{ return_wt: '0.000', sale_wt: null }, undefined],
  [{ return_wt: '0.5' }, 'Returned'],
  [{ sale_wt: 1 }, 'Returned'],
  [{ status: '3' }, 'Returned'],
  [{ status: 4, return_wt: 1 }, 'Sold'],
  [{ status: 2, sale_wt: 1 }, 'Deleted'],
])('a stored line with %o is locked as %s', (fate, label) => {
  expect(stored(fate).lock?.label).toBe(label);
});

// The 9 from the cart are cut to 4. The 4.5 typed in would fit under 5.5, but is over 4, and true
// reports that as a fault.
it('lends no more than is in stock, whatever the customer has on memo', () => {
  expect(fromCart(inStockOnly(packet({ cart_wt: 9 }))).TempValueObject.wt).toBe(4);
  const chosen = lookedUp(inStockOnly(packet()));
  chosen.TempValueObject.wt = '4.5';
  expect(validateWt(chosen)).toBe(true);
});
