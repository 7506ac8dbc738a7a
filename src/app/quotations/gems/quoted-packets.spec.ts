/*
 * Checks how packets become lines of a quotation and how their prices survive typing, a change of
 * rate and reopening. Lines come from `takenIn` for fresh stock or `storedLine` for saved rows,
 * and are then run through `DocumentLines` with the rules for quoted packets. What matters
 * throughout is that the base price stays exact while the shown one is rounded.
 */
import { expect, it } from 'vitest';
import type { GemsQuotationFormLine } from '../../api/gems/documents';
import type { GemsRecord, GemsStock } from '../../api/gems/records';
import { DocumentLines } from '../../documents/form/document-lines';
import { QUOTED_PACKET_RULES, storedLine, takenIn, type QuotedPacket } from './quoted-packets';

const packet = (own: Partial<GemsStock> = {}) =>
  ({
    GemsStock: { id: 1, stock_pcs: 4, stock_wt: 100, selling_price_per_cts: 1234.56, ...own },
  }) as GemsRecord;

/**
 * The lines read the currency through a function, so `atRate` can change the rate in place and
 * have all prices worked out again. The new rate stays in force for whatever the test does next.
 */
function quotation(rate: number, ...taken: QuotedPacket[]) {
  const money = { code: 'USD', rate };
  const lines = new DocumentLines(QUOTED_PACKET_RULES, () => money);
  lines.showReceiptItemsList(taken);
  const atRate = (other: number) => {
    money.rate = other;
    lines.cal_Price_iteration();
    return lines.totalPrice;
  };
  return { lines, atRate };
}

// At rate 0.012 the price 1234.56 comes to 14.81472 and is shown as 14.81, yet the total for 100
// carats is 1481.47 and not 1481.00: it is worked out before rounding.
it.each([
  ['all that is in stock', {}, [4, 100, '14.81', '1481.47']],
  [
    'what the cart says, also beyond the stock',
    { cart_pcs: '9', cart_wt: '150.5', cart_price_pr_cts: '1000' },
    [9, 150.5, '12.00', '1806.00'],
  ],
])('quotes %s', (_what, own, expected) => {
  const line = takenIn(packet(own));
  quotation(0.012, line);
  const { stock_pcs_input, stock_wt_input, selling_price_per_cts, selling_price_total } =
    line.GemsStock;
  expect([
    Number(stock_pcs_input),
    stock_wt_input,
    selling_price_per_cts,
    selling_price_total,
  ]).toEqual(expected);
});

it('takes a typed price into another rate, but not the rounding of an untouched one', () => {
  const line = takenIn(packet());
  const { lines, atRate } = quotation(0.0125, line);
  line.GemsStock.stock_wt_input = '10';
  lines.typed(line);
  // The shown price of 15.43 times 10 carats. The base behind it is still 1234.56, so rate 1 gives
  // 12345.6; going back from the rounded price would give 12344.
  expect(lines.totalPrice).toBe(154.3);
  expect(atRate(1)).toBe(12345.6);

  // A typed 15 at rate 0.012 means a base of 1250, which is 16.25 at rate 0.013, or 162.5 for 10
  // carats.
  atRate(0.012);
  line.GemsStock.selling_price_per_cts = '15';
  lines.typed(line);
  expect(atRate(0.013)).toBe(162.5);

  // At rate 0 a typed price is taken as the base itself instead of being divided: 7 becomes 14 at
  // rate 2.
  atRate(0);
  line.GemsStock.selling_price_per_cts = '7';
  lines.typed(line);
  expect(atRate(2)).toBe(140);
});

// The base is worked back from the stored price, not taken from the stock: 14.81 / 0.012 * 100 is
// 123416.67. A third decimal such as in 10.125 is kept.
it.each([
  [0.012, 14.81, 1481.47, '14.81', 123416.67],
  [2, 200, 20000, '200.00', 10000],
  [1, 10.125, 1012.5, '10.125', 1012.5],
  [0, 45, 4500, '45.00', 4500],
])('a line stored at rate %s opens as it was', (rate, price_per_cts, price, shown, inBase) => {
  const item = { id: 7, pcs: 2, wt: 100, price_per_cts, price };
  // The packet has nothing left in stock, which must not change what the stored line says.
  const row = { ...packet({ stock_wt: 0 }), GemsQuotationItem: item } as GemsQuotationFormLine;
  const line = storedLine(row, { code: 'INR', rate });
  const { lines, atRate } = quotation(rate, line);
  expect([line.GemsStock.selling_price_per_cts, lines.totalPrice]).toEqual([shown, price]);
  expect(atRate(1)).toBe(inBase);
});

it('a stored line without an amount comes to its carats times their price', () => {
  const item = { id: 7, pcs: 2, wt: 1.5, price_per_cts: 100, price: null };
  const row = { ...packet(), GemsQuotationItem: item } as unknown as GemsQuotationFormLine;
  const line = storedLine(row, { code: 'INR', rate: 1 });
  expect(quotation(1, line).lines.totalPrice).toBe(150);
});

// A keeps its good weight while B and C both get the bad one; the fault names B. Even text that is
// no number, such as a lone point, must leave the total a number.
it.each(['0', '', '-1', '.'])('names the last line with "%s" carats', typed => {
  const [a, b, c] = ['A', 'B', 'C'].map(sku_no => takenIn(packet({ sku_no }))) as [
    QuotedPacket,
    QuotedPacket,
    QuotedPacket,
  ];
  const { lines } = quotation(1, a, b, c);
  expect(lines.fault).toBeUndefined();
  for (const line of [b, c]) {
    line.GemsStock.stock_wt_input = typed;
    lines.typed(line);
  }
  expect(lines.fault).toMatchObject({ number: 'B', toast: 'Save Invoice Message' });
  expect(lines.totalPrice).not.toBeNaN();
});
