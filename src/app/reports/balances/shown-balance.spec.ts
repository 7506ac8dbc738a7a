/*
 * Checks that a balance keeps its digits as sent, loses its minus, and gets a side only when it is
 * known.
 */
import { expect, it } from 'vitest';
import { shownBalance } from './shown-balance';

it.each([
  [-250.5, '250.5', 'Dr'],
  [1234567, '1234567', 'Cr'],
  [0, '0', 'Dr'],
  ['150.00', '150.00', 'Cr'],
  ['-0.50', '0.50', 'Dr'],
  [null, '0', undefined],
  [undefined, '0', undefined],
])('a balance of %s shows as %s (%s)', (balance, amount, cr_dr) => {
  expect(shownBalance(balance)).toEqual({ amount, cr_dr });
});
