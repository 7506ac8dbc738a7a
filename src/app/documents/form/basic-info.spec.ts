import { expect, it } from 'vitest';
import type { Currency } from '../../api/records';
import { BasicInfo } from './basic-info';

const row = (currency_code: string, rate: number) => ({
  Currency: { currency_code, rate, unicode: '' },
});
const LIST = { currency_list: [row('INR', 1), row('USD', 0.0125)] };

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

it('a late start leaves what was entered before it', () => {
  const info = new BasicInfo();
  expect(info.isUntouched).toBe(true);
  info.currency.currencyRate = '1.5';
  info.remark = 'For Friday';
  expect(info.isUntouched).toBe(false);
  info.start(LIST, { currency_code: 'INR', unicode: '' });
  expect([info.currency.now, info.remark]).toEqual([{ code: 'INR', rate: 1.5 }, 'For Friday']);
});
