/*
 * Checks that a line's price survives changes of currency, because only its unrounded base is
 * kept.
 */
import { expect, it } from 'vitest';
import { priceIn, takeTypedPrice } from './agreed-price';

const RUPEES = { code: 'INR', rate: 1 };
const DOLLARS = { code: 'USD', rate: 0.012 };
const EUROS = { code: 'EUR', rate: 0.011 };

it.each([
  ['of the catalogue', [], ['29.41', '26.96', '2451.00']],
  ['that is typed', ['3', '30'], ['30.00', '27.50', '2500.00']],
  ['typed as it is shown', ['29.41'], ['29.41', '26.96', '2451.00']],
])('a price %s lasts into other currencies', (_, typed, expected) => {
  const line = { base: 2451 };
  for (const text of typed) {
    takeTypedPrice(line, text, DOLLARS);
  }
  expect([DOLLARS, EUROS, RUPEES].map(money => priceIn(line, money))).toEqual(expected);
});

it('a price typed without a usable rate is its own base', () => {
  const line = { base: 2451 };
  takeTypedPrice(line, '50', { code: 'USD', rate: 0 });
  expect(priceIn(line, RUPEES)).toBe('50.00');
});
