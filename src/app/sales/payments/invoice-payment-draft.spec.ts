import fc from 'fast-check';
import { expect, it } from 'vitest';
import { paymentCurrencies, PaymentDraft } from './invoice-payment-draft';

const euro = { currency_code: 'EUR', unicode: '&#8364;', rate: 0.5 };

it('keeps the amount in the base currency when another currency is chosen, and no longer at another rate', () => {
  const payment = new PaymentDraft();
  payment.amount_pay = '100';
  payment.onAmountChange();
  expect(payment.amount_in_base).toBe('100.00');
  payment.onCurrencyChange(euro);
  expect(payment).toMatchObject({ exchange_rate: 0.5, amount_pay: '50.00' });
  payment.exchange_rate = '0.4';
  payment.onRateChange();
  expect(payment.amount_in_base).toBe(125);
});

it('comes back to the amount that was typed, whatever is chosen and typed in between', () => {
  const payment = new PaymentDraft();
  const rupee = { ...euro, currency_code: 'INR', rate: 80 };
  payment.onCurrencyChange(rupee);
  payment.amount_pay = '1001';
  payment.onAmountChange();
  expect(payment.amount_in_base).toBe('12.51');
  payment.onCurrencyChange({ ...euro, rate: 1 });
  for (const rate of ['8', '0', '1']) {
    payment.exchange_rate = rate;
    payment.onRateChange();
  }
  payment.onCurrencyChange(rupee);
  expect(payment).toMatchObject({ amount_pay: '1001.00', amount_in_base: '12.51' });
});

it.each([
  ['base', { amount_pay: '400.00', amount_in_base: '5' }],
  ['pay', { amount_pay: '5', amount_in_base: '0.06' }],
])(
  'an amount in %s that was typed while there was no rate leads once there is one',
  (field, all) => {
    const payment = new PaymentDraft();
    payment.exchange_rate = '';
    if (field === 'base') {
      payment.amount_in_base = '5';
      payment.onBaseCurrencyChange();
    } else {
      payment.amount_pay = '5';
      payment.onAmountChange();
    }
    payment.exchange_rate = '80';
    payment.onRateChange();
    expect(payment).toMatchObject(all);
  },
);

it('never reckons with a rate or an amount that is none', () => {
  const payment = new PaymentDraft();
  payment.onCurrencyChange(euro);
  expect(payment.amount_pay).toBe('');
  payment.amount_pay = '10';
  payment.onAmountChange();
  payment.exchange_rate = '0';
  payment.onRateChange();
  expect(payment).toMatchObject({ amount_pay: '10', amount_in_base: '20.00' });
});

it.each([
  [{ exchange_rate: ' ' }, 'Please enter exchange rate!'],
  [{ exchange_rate: 0 }, 'Please enter exchange rate!'],
  [{}, 'Please select payment method!'],
  [{ selectedPaymentMethod: 'cash', amount_pay: '0.00' }, 'Please enter right payment!'],
  [{ selectedPaymentMethod: 'cash', amount_pay: '-5' }, undefined],
])('%o', (entries, refusal) => {
  expect(Object.assign(new PaymentDraft(), entries).refusal).toBe(refusal);
});

it.each([
  ['INR', ['1', '0.012', '0.044', '1.8']],
  ['AED', [22.727272727273, 0.27272727272727, 1, 40.909090909091]],
  ['USD', [83.333333333333, 1, 3.6666666666667, 150]],
  ['GBP', ['', '', '', '', 1]],
])('an invoice in %s is paid at its own rates', (currency_code, rates) => {
  const list = [
    ['INR', '1'],
    ['USD', '0.012'],
    ['AED', '0.044'],
    ['JPY', '1.8'],
  ].map(([code = '', rate = '']) => ({ currency_code: code, unicode: '', rate }));
  const offered = paymentCurrencies({ currency_code, unicode: '' }, 'INR', list);
  expect(offered.map(({ rate }) => Number(rate) || '')).toEqual(
    rates.map(rate => Number(rate) || ''),
  );
});

it('the amount waits for the rate of a currency that has none', () => {
  const payment = new PaymentDraft();
  payment.amount_pay = '100';
  payment.onAmountChange();
  payment.onCurrencyChange({ ...euro, rate: '' });
  expect(payment).toMatchObject({ amount_pay: '', amount_in_base: '100.00' });
  payment.exchange_rate = '0.5';
  payment.onRateChange();
  expect(payment).toMatchObject({ amount_pay: '50.00', amount_in_base: '100.00' });
});

it('in any order, both amounts are worth the same, and one that was typed comes back', () => {
  const rate = fc.integer({ min: 1, max: 50_000 }).map(n => n / 1000);
  const amount = fc.integer({ min: 1, max: 20_000_000 }).map(n => String(n / 100));
  const doing = fc.oneof(
    fc.record({ chosen: fc.oneof(rate, fc.constant('')) }),
    fc.record({ corrected: fc.oneof(rate.map(String), fc.constantFrom('', '0')) }),
    fc.record({ amount_pay: amount }),
    fc.record({ amount_in_base: amount }),
  );
  fc.assert(
    fc.property(fc.array(doing), rate, amount, rate, (doings, own, typed, other) => {
      const payment = new PaymentDraft();
      for (const entry of doings) {
        if ('chosen' in entry) {
          payment.onCurrencyChange({ ...euro, rate: entry.chosen });
        } else if ('corrected' in entry) {
          payment.exchange_rate = entry.corrected;
          payment.onRateChange();
        } else {
          Object.assign(payment, entry);
          payment['amount_pay' in entry ? 'onAmountChange' : 'onBaseCurrencyChange']();
        }
      }
      const [pay, base, per] = [payment.amount_pay, payment.amount_in_base, payment.exchange_rate];
      if (Number(per) > 0 && pay !== '') {
        expect(Math.abs(Number(pay) - Number(base) * Number(per))).toBeLessThan(
          0.0051 * (1 + Number(per)),
        );
      }
      payment.onCurrencyChange({ ...euro, rate: own });
      payment.amount_pay = typed;
      payment.onAmountChange();
      payment.onCurrencyChange({ ...euro, rate: other });
      payment.onCurrencyChange({ ...euro, rate: own });
      expect(Number(payment.amount_pay)).toBe(Number(typed));
    }),
  );
});

it.each<['amount_in_base' | 'amount_pay', 'amount_in_base' | 'amount_pay', string, string]>([
  ['amount_in_base', 'amount_pay', '9700.94', '116.41'],
  ['amount_pay', 'amount_in_base', '100.07', '8339.17'],
])('a wrong key beside %s that is taken back changes nothing', (led, other, typed, worked) => {
  const payment = new PaymentDraft();
  const type = (field: typeof led, text: string) => {
    payment[field] = text;
    payment[field === 'amount_pay' ? 'onAmountChange' : 'onBaseCurrencyChange']();
  };
  payment.onCurrencyChange({ ...euro, rate: '0.012' });
  type(led, typed);
  for (const text of [`${worked}5`, worked]) {
    type(other, text);
  }
  expect(payment).toMatchObject({ [led]: typed, [other]: worked });
});

it('a refund is no payment once there is no more to give back', () => {
  const payment = new PaymentDraft();
  Object.assign(payment, { paymentType: 'dr', selectedPaymentMethod: 'cash', amount_pay: '1000' });
  payment.onAmountChange();
  expect(payment.refusal).toBeUndefined();
  payment.takeNothingBack();
  expect(payment).toMatchObject({ paymentType: 'cr', amount_pay: '', amount_in_base: '' });
  expect(payment.refusal).toBe('Please enter right payment!');
});
