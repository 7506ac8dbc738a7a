/*
 * Checks that the two amounts of a payment follow from each other through the rate, and when a
 * payment is refused. The tests set a field and then call the handler that belongs to it, since
 * setting alone recalculates nothing. The rates offered for an invoice's currency are checked
 * last.
 */
import { expect, it } from 'vitest';
import { paymentCurrencies, PaymentDraft } from './invoice-payment-draft';

const euro = { currency_code: 'EUR', unicode: '&#8364;', rate: 0.5 };

it('keeps the amount in the base currency when another currency is chosen, and no longer at another rate', () => {
  const payment = new PaymentDraft();
  payment.onCurrencyChange(euro);
  expect(payment.amount_pay).toBe('');
  payment.amount_pay = '50';
  payment.onAmountChange();
  expect(payment.amount_in_base).toBe('100.00');
  payment.onCurrencyChange({ ...euro, rate: 80 });
  expect(payment.amount_pay).toBe('8000.00');
  payment.onCurrencyChange(euro);
  expect(payment).toMatchObject({ exchange_rate: 0.5, amount_pay: '50.00' });
  // A corrected rate keeps the 50 that is paid, unlike a new currency: 50 / 0.4 makes 125 in the
  // base.
  payment.exchange_rate = '0.4';
  payment.onRateChange();
  expect(payment.amount_in_base).toBe(125);
});

// The side that was typed stays while the other is blank, and the rate then fills the blank one: 5
// * 80 is 400.00, and 5 / 80 is 0.0625, written as 0.06.
it.each([
  [{ amount_in_base: '5' }, { amount_pay: '400.00', amount_in_base: '5' }],
  [{ amount_pay: '5' }, { amount_pay: '5', amount_in_base: '0.06' }],
])('without a rate %o waits for one', (typed, both) => {
  const payment = new PaymentDraft();
  payment.exchange_rate = '0';
  Object.assign(payment, typed);
  payment['amount_pay' in typed ? 'onAmountChange' : 'onBaseCurrencyChange']();
  expect(payment).toMatchObject({ amount_pay: '', amount_in_base: '', ...typed });
  payment.exchange_rate = '80';
  payment.onRateChange();
  expect(payment).toMatchObject(both);
});

// The checks run in this order, and the default rate of 1 lets an untouched draft pass the first.
// A negative payment is accepted, only zero is not.
it.each([
  [{ exchange_rate: ' ' }, 'Please enter exchange rate!'],
  [{ exchange_rate: 0 }, 'Please enter exchange rate!'],
  [{}, 'Please select payment method!'],
  [{ selectedPaymentMethod: 'cash', amount_pay: '0.00' }, 'Please enter right payment!'],
  [{ selectedPaymentMethod: 'cash', amount_pay: '-5' }, undefined],
])('%o', (entries, refusal) => {
  expect(Object.assign(new PaymentDraft(), entries).refusal).toBe(refusal);
});

// Each rate is divided by that of the invoice's currency, which itself gets exactly 1: for AED,
// INR becomes 1 / 0.044.
it.each([
  ['INR', [1, 0.012, 0.044]],
  ['AED', [22.727272727273, 0.27272727272727, 1]],
  ['USD', [83.333333333333, 1, 3.6666666666667]],
])('an invoice in %s is paid at its own rates', (code, rates) => {
  const list = [
    ['INR', '1'],
    ['USD', '0.012'],
    ['AED', '0.044'],
  ].map(([currency_code = '', rate = '']) => ({ currency_code, unicode: '', rate }));
  expect(paymentCurrencies(code, list).map(({ rate }) => rate)).toEqual(rates);
});
