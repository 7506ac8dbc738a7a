/*
 * Checks two rules of BasicInfo: a stored document keeps its own currency and rate, and the phone
 * number changes only along with the customer's id.
 */
import { expect, it } from 'vitest';
import type { Currency, SuggestionEntry } from '../../api/records';
import { BasicInfo } from './basic-info';

const row = (currency_code: string, rate: number) => ({
  Currency: { currency_code, rate, unicode: '' },
});
/**
 * The list's dollar rate differs from the header's 0.012 on purpose, to show which of the two is
 * taken.
 */
const LIST = { currency_list: [row('INR', 1), row('USD', 0.0125)] };

// With an empty code in the header, load falls back to the code of the currency record.
it.each([
  ['of the header', 'USD', undefined],
  ['of the currency that came with it', '', 'USD'],
])('a stored document keeps the currency %s', (_, currency_code, code) => {
  const info = new BasicInfo();
  const header = { id: 7, invoice_no: 'Q-7', date: '2024-03-05', remarks: '', rate: 0.012 };
  const currency = code ? ({ currency_code: code } as Currency) : undefined;
  info.load(LIST, { header: { ...header, currency_code }, currency });
  expect(info.currency.now).toEqual({ code: 'USD', rate: 0.012 });
});

// The copy of priya is another object with the same id, so the typed 555 stays. Id 2 is another
// customer, and having no number, empties the field.
it('only another customer brings another phone number', () => {
  const info = new BasicInfo();
  const priya = { id: 1, data_element: 'Priya Nair', phone_no: '98200' };
  const numberWith = (customer: SuggestionEntry) => {
    info.takeCustomer(customer);
    return info.phone_no;
  };
  expect(numberWith(priya)).toBe('98200');
  info.phone_no = '555';
  expect(numberWith({ ...priya })).toBe('555');
  expect(numberWith({ ...priya, id: 2, phone_no: undefined })).toBe('');
});
