/*
 * Checks which code, rate and symbol a DocumentCurrency holds after load, start and choose. The
 * tests share LIST, so none may change its rows.
 */
import { expect, it } from 'vitest';
import { DocumentCurrency } from './document-currency';

const row = (currency_code: string, rate: number) => ({
  Currency: { currency_code, rate, unicode: currency_code.toLowerCase() },
});
const LIST = [row('INR', 1), row('USD', 0.012), row('EUR', 0.011)];

const codes = ({ currencyList }: DocumentCurrency) =>
  currencyList.map(({ Currency }) => Currency.currency_code);

it('the currency of a stored document comes back with its own rate', () => {
  const currency = new DocumentCurrency();
  currency.load(LIST, { currency_code: 'USD', rate: 0.0125 });
  expect(currency).toMatchObject({ currencyRate: 0.0125, currencyUniCode: 'usd' });
  currency.choose('EUR');
  expect(currency.now).toEqual({ code: 'EUR', rate: 0.011 });
  currency.choose('USD');
  expect(currency.now).toEqual({ code: 'USD', rate: 0.0125 });
  // The document's 0.0125 belongs in a list of its own: written into the shared row, it would
  // become the rate of other documents too.
  expect(LIST[1]).toEqual(row('USD', 0.012));
});

// AED has no row in LIST, so choose changes nothing and the empty beginnings stay.
it.each([
  ['INR', { selectedCurrencyCode: 'INR', currencyRate: 1 }],
  ['AED', { selectedCurrencyCode: '', currencyRate: '' }],
])('a new document of a shop in %s begins with %o', (currency_code, begun) => {
  const currency = new DocumentCurrency();
  currency.start(LIST, { currency_code });
  expect(currency).toMatchObject(begun);
});

it('offers the currency of a stored document that the list has no longer', () => {
  const currency = new DocumentCurrency();
  currency.load(LIST, { currency_code: 'GBP', rate: '0.009' }, { unicode: '&#163;' });
  // Leaving GBP and returning shows that load appended a row for it; without one, INR would stay
  // chosen.
  currency.choose('INR');
  currency.choose('GBP');
  expect(currency).toMatchObject({ currencyRate: '0.009', currencyUniCode: '&#163;' });
  expect(codes(currency)).toEqual(['INR', 'USD', 'EUR', 'GBP']);
});
