import { expect, it } from 'vitest';
import { PaymentDraft } from './invoice-payment-draft';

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
