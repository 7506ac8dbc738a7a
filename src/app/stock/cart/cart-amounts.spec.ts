/*
 * Checks the sums behind the carts: typed field contents are read as numbers, multiplied by a
 * quantity and rounded to two decimals.
 */
import { expect, it } from 'vitest';
import { amountOf, wholePieces } from '../../core/values/numbers';
import { cartTotal, gemsEntryValue, silverEntryTotal } from './cart-amounts';

it.each([
  ['12.5', 12.5, 12],
  ['2.7', 2.7, 2],
  [-2.5, -2.5, -2],
  ['', 0, 0],
  ['.', 0, 0],
  [null, 0, 0],
])('%j in a field is %d, or %d pieces', (typed, value, pieces) => {
  expect(amountOf(typed)).toBe(value);
  // toBe tells -0 from 0, so a plain Math.trunc that left -0 would fail here.
  expect(wholePieces(typed)).toBe(pieces);
});

it('silver is priced by the piece or by the gram', () => {
  const spoons = { cart_price_pr_unit: '10.5', cart_pcs: 3, cart_gwt: '2.25' };
  expect(silverEntryTotal({ ...spoons, price_unit: 'pcs' })).toBe(31.5);
  // 10.5 × 2.25 is 23.625, which rounds up to 23.63.
  expect(silverEntryTotal({ ...spoons, price_unit: 'gwt' })).toBe(23.63);
  expect(silverEntryTotal({ ...spoons, price_unit: 'pcs', cart_price_pr_unit: '' })).toBe(0);
});

it('totals have no more than two decimals', () => {
  expect(gemsEntryValue({ cart_price_pr_cts: 1500, cart_wt: '1.25' })).toBe(1875);
  // Unrounded, 0.1 + 0.2 gives 0.30000000000000004.
  expect(cartTotal([0.1, 0.2])).toBe(0.3);
  expect(cartTotal([1200.456])).toBe(1200.46);
  expect(cartTotal([])).toBe(0);
});
