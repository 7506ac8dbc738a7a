/*
 * Pins down what evaluate gives for a row: the pieces and carats left, the price a carat must
 * bring, and the labels.
 */
import { expect, it } from 'vitest';
import { evaluate } from './evaluate';

// In the first case 600 is still to be earned over 3 carats, hence 200; where no carats are left,
// the remainder itself is expected.
it.each([
  [1000, 400, 2.5, 0.5, '3', '200'],
  [2000, null, 3, null, '3', '666.67'],
  [1000, 1000.01, 0.1, 0.2, '0.3', '0.00'],
  [1000, 1000, 1, 0, '1', '0'],
  [null, null, 1, 0, '1', '0'],
  [1500.1, 1000, null, null, '0', '500.1'],
  [100.125, 0, 0, 0, '0', '100.125'],
])(
  'cost %s, sold for %s, %s carats in stock and %s on memo',
  (cost_price_total, total_sold_amt, stock_wt, on_memo_wt, evaluation_wt, to_be_sale) => {
    const GemsStock = { cost_price_total, stock_wt, on_memo_wt, stock_pcs: 2, on_memo_pcs: 1 };
    expect(evaluate({ GemsStock, StockWiseTotalSale: { total_sold_amt } })).toMatchObject({
      evaluation_pcs: 3,
      evaluation_wt,
      to_be_sale,
    });
  },
);

it('tells what has no label from what is blank', () => {
  // An empty lot number and a null shape both give undefined, whereas the null lot number and the
  // absent Shape below give an empty text.
  expect(
    evaluate({ GemsStock: { lot_no: '' }, Shape: { shape: null }, Size: { size: null } }),
  ).toMatchObject({ lot_no: undefined, shape: undefined, size: undefined });
  expect(evaluate({ GemsStock: { lot_no: null } })).toMatchObject({
    lot_no: '',
    shape: '',
    size: undefined,
    sold: { pcs: 0, wt: 0, value: 0 },
  });
});
