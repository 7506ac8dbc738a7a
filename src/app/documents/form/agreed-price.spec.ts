import { expect, it } from 'vitest';
import { priceAs, showPrice, takeTypedPrice, type AgreedLine } from './agreed-price';

const RUPEES = { code: 'INR', rate: 1 };
const DOLLARS = { code: 'USD', rate: 0.012 };
const EUROS = { code: 'EUR', rate: 0.011 };

it.each<[string, AgreedLine, typed: string[], string[]]>([
  ['of the catalogue', { agreed: { base: 2451 } }, [], ['29.41', '26.96', '2451.00']],
  ['that is typed', { agreed: { base: 2451 } }, ['3', '30'], ['30.00', '27.50', '2500.00']],
  ['mistyped', { agreed: { base: 2451 } }, ['29.4', '29.41'], ['29.41', '26.96', '2451.00']],
  ['that is stored', { agreed: priceAs(0.945, DOLLARS) }, [], ['0.945', '0.87', '78.75']],
])('a price %s goes to other currencies and comes back', (_, line, typed, [own, euros, rupees]) => {
  showPrice(line, DOLLARS);
  for (const text of typed) {
    takeTypedPrice(line, text, DOLLARS);
  }
  expect([DOLLARS, EUROS, RUPEES, DOLLARS].map(money => showPrice(line, money))).toEqual([
    own,
    euros,
    rupees,
    own,
  ]);
});

it('without a usable rate a price is its own base', () => {
  const line = { agreed: priceAs(50, { code: 'USD', rate: 0 }) };
  expect(showPrice(line, RUPEES)).toBe('50.00');
});
