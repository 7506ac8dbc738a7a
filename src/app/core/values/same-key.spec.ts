/*
 * Checks that a number and a text match by numeric value, while blank text and null do not pass
 * for 0.
 */
import { expect, it } from 'vitest';
import { sameKey } from './same-key';

it.each<[unknown, unknown, boolean]>([
  [1001, '1001', true],
  ['1001', 1001, true],
  ['J-7', 'J-7', true],
  ['007', '7', false], // Two texts are compared letter by letter.
  [7, '007', true],
  [0, '', false],
  [0, ' ', false],
  [0, null, false],
  [1001, 'J1001', false],
])('%o and %o: %o', (a, b, same) => {
  expect(sameKey(a, b)).toBe(same);
});
