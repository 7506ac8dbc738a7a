/*
 * Checks the amounts, weights and locks of silver approval lines, both fresh from stock and stored
 * earlier. Lines are built by issuedLine or storedLine and priced by DocumentLines under the
 * silver rules, the way the form does it.
 */
import { expect, it } from 'vitest';
import type { SilverApprovalFormLine } from '../../api/silver/documents';
import type { SilverRecord } from '../../api/silver/records';
import { DocumentLines } from '../../documents/form/document-lines';
import { issuedLine, type IssuedLine } from '../../documents/silver/issued-lines';
import { isTouched, SILVER_APPROVAL_RULES, storedLine, validatePcs } from './silver-approval-lines';

/**
 * The stock log weighs 11 and 10 for each piece, on purpose unlike the 10.25 and 9 of the stock
 * record, so that a test shows which of them is used.
 */
const item = (pcs: number) =>
  ({
    SilverStock: { id: 1, selling_per_unit: 2451, gw_per_pcs: 10.25, nw_per_pcs: 9 },
    SilverStockLog: { pcs, gwt: pcs * 11, nwt: pcs * 10 },
  }) as SilverRecord;

function approval(line: IssuedLine, rate: number) {
  const lines = new DocumentLines(SILVER_APPROVAL_RULES, () => ({ code: 'USD', rate }));
  lines.showReceiptItemsList([line]);
  return lines;
}

it('takes the first amount from the exact price, and later ones from the shown price', () => {
  const line = issuedLine(item(100));
  const lines = approval(line, 0.012);
  expect(line.SilverStock).toMatchObject({ selling_per_unit: '29.41', selling_total: '2941.20' });
  line.SilverStock.issued_pcs = '10';
  lines.typed(line);
  expect(lines.totalPrice).toBe(294.1);
});

// A stored price keeps its third decimal: 50 pieces at 0.945 are 47.25, where 0.95 would give
// 47.50. In the first row the stored 2941.20 stands until typing, although 100 × 29.41 is 2941.00.
it.each([
  [29.41, 2941.2, 1470.5],
  [0.945, 94.5, 47.25],
])('100 pieces stored at %s stay %s until fewer are typed', (price_per_unit, value, half) => {
  const lent = { id: 9, status: 1, pcs: 100, price_unit: 'pcs', price_per_unit, value };
  const row = { ...item(0), SilverMemoIssuedItem: lent } as SilverApprovalFormLine;
  const line = storedLine(row, { code: 'USD', rate: 0.012 });
  const lines = approval(line, 0.012);
  expect(lines.totalPrice).toBe(value);
  line.SilverStock.issued_pcs = 50;
  lines.typed(line);
  expect(lines.totalPrice).toBe(half);
});

// Pieces are capped at the 5 in stock, cut to whole ones, and count as 0 when empty. Two pieces
// then weigh 2 × 11 and 2 × 10.
it.each([
  ['7', [5, 55, 50]],
  ['2.7', [2, 22, 20]],
  ['', [0, 0, 0]],
])('"%s" of 5 pieces weigh what those in stock do', (typed, lent) => {
  const line = issuedLine(item(5));
  const { SilverStock: stock } = line;
  stock.issued_pcs = typed;
  validatePcs(line);
  expect([stock.issued_pcs, stock.issued_gw_per_pcs, stock.issued_nw_per_pcs]).toEqual(lent);
});

// The status may be a number or a string. Status 2 locks the line without a label.
it.each([
  [1, undefined],
  ['2', {}],
  ['3', { label: '(Returned)' }],
  [4, { label: '(Sold)' }],
])(
  'a stored line of status %s keeps its price at any rate, and passes its own cap',
  (status, lock) => {
    const lent = {
      id: 9,
      status,
      pcs: 3,
      gwt: 30,
      nwt: 27,
      price_unit: 'gwt',
      price_per_unit: 200,
    };
    const row = { ...item(0), SilverMemoIssuedItem: lent } as SilverApprovalFormLine;
    const line = storedLine(row, { code: 'INR', rate: 2 });
    // 30 of gross weight at 200 make 6000; the rate of 2 must not be applied to a stored price
    // again.
    expect(approval(line, 2).totalPrice).toBe(6000);
    expect(line.lock).toEqual(lock);
    // The stock log has 0 pieces left, so the cap has to count the 3 that this line itself has
    // lent.
    validatePcs(line);
    expect(line.SilverStock).toMatchObject({ issued_pcs: 3, selling_per_unit: '200.00' });
  },
);

// One returned or sold piece is enough, and so is a settled status without any counts. Null and
// absent counts are taken as 0.
it.each([
  [{ status: 1, return_pcs: '2', sold_pcs: 0 }, true],
  [{ status: 1, return_pcs: null, sold_pcs: 1 }, true],
  [{ status: 3 }, true],
  [{ status: 1, return_pcs: 0, sold_pcs: 0 }, false],
  [{ status: 1 }, false],
])('an approval stays with the customer who has settled any of it: %j', (item, isTheirs) => {
  expect(isTouched(item as SilverApprovalFormLine['SilverMemoIssuedItem'])).toBe(isTheirs);
});
