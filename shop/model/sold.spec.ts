/*
 * Checks how soldFor spreads a discount and a lowered total over an invoice's lines, on plain
 * objects cast to Sale, with no shop behind them. The lines carry no item or price_unit, so shares
 * are counted in pieces.
 */
import { expect, test } from '@playwright/test';
import type { Sale } from './documents';
import { ONE_PIECE } from './quantity';
import { soldFor } from './sold';

/** Two pieces for 600.10 and 399.90, in a shop that halves prices or in any other. */
const sell = (amounts: Partial<Sale['sale']>, isHalved = false) =>
  ({
    lines: [600.1, 399.9].map((price, id) => ({
      id,
      quantity: ONE_PIECE,
      price,
      ...(isHalved && { sales_amt: price / 2 }),
    })),
    sale: { discount_amt: 0, grand_total: 1000, payable_amount: 1000, ...amounts },
  }) as Sale;

test('what is sold has brought no more than the customer was asked for', () => {
  const half = { discount_amt: 500, grand_total: 500, payable_amount: 500 };
  // Rounding must lose no cent: with 333.33 off, the first line brings 600.10 - 200.03 = 400.07
  // and the second the remainder of 666.67, 266.60. Halved lines already contain the discount.
  const cases: [Sale, number[]][] = [
    [sell({}), [600.1, 399.9]],
    [sell({ payable_amount: 800 }), [480.08, 319.92]],
    [sell({ payable_amount: 0 }), [0, 0]],
    [sell({ payable_amount: 1100 }), [600.1, 399.9]],
    [sell({ discount_amt: 333.33, grand_total: 666.67, payable_amount: 666.67 }), [400.07, 266.6]],
    [sell({ discount_amt: 100, grand_total: 900, payable_amount: 850.01 }), [510.09, 339.92]],
    [sell(half, true), [300.05, 199.95]],
    [sell({ ...half, payable_amount: 400 }, true), [240.04, 159.96]],
  ];
  for (const [sale, brought] of cases) {
    expect(sale.lines.map(line => soldFor(sale, line, line.quantity))).toEqual(brought);
  }
});
