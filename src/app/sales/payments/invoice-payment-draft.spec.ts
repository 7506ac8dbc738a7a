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
