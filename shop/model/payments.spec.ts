/*
 * Checks how payments spread over the instalments of an invoice and what the reminders still ask
 * for. Each test gets a new shop with one invoice from `sold`, pays through `pay`, and then reads
 * the sums per instalment and the open amounts, so no payment carries over to another test.
 */
import { expect, test } from '@playwright/test';
import type { Sale } from './documents';
import { reminders } from './reminders';
import { Shop } from './shop';

/** An invoice of 1000 in two instalments, the second of which is due after a month. */
function sold(currency_code = 'INR', rate = 1) {
  // The shop opens on March 5, when both instalments are past: they fall due on January 1 and, 31
  // days later, on February 1.
  const shop = new Shop('2024-03-05');
  const [user] = shop.users.all;
  const customer = shop.customers.add({
    customer_name: 'Asha',
    phone_no: '',
    email: '',
    address: '',
    location: '',
    tax_id: '',
    contacts: [],
    terms: [],
  });
  const term = (term_days: number, amount: number) => {
    // The ids come from the shop, because a payment names its instalment by id.
    const id = shop.newId();
    return { id, term_days, terms_per: 0, amount, payment_method: '', customer_terms_id: null };
  };
  const invoice = shop.trade.save(user, {
    id: 0,
    business: 'jewellery',
    kind: 'sale',
    date: '2024-01-01',
    customer,
    currency_code,
    rate,
    remarks: '',
    lines: [],
    sale: {
      discount_per: 0,
      discount_amt: 0,
      shipping_amt: 0,
      grand_total: 1000,
      payable_amount: 1000,
      taxes: [],
      terms: [term(0, 400), term(31, 600)],
    },
  }) as Sale;
  /** Pays on an instalment, on the invoice without one, or on the customer's account. */
  const pay = (amount: number, on: 0 | 1 | 'invoice' | 'account') => {
    // The sign of `amount` only chooses between credit and debit; the stored amounts are positive.
    // So -700 becomes a debit of 700.
    shop.payments.add({
      customer,
      invoice: on === 'account' ? undefined : invoice.id,
      term: typeof on === 'number' ? invoice.sale.terms[on]?.id : undefined,
      payment_type: amount > 0 ? 'cr' : 'dr',
      payment_method: 'cash',
      description: '',
      currency_code,
      exchange_rate: 1,
      amount_in_currency: Math.abs(amount),
      amount_in_base: Math.abs(amount),
    });
  };
  // The reminders are worked out anew at each call, so they include payments made since the last
  // one.
  const open = () => reminders(shop, user, 'jewellery', 'sale').map(reminder => reminder.open);
  return { shop, user, invoice, pay, open };
}

type Paid = [amount: number, on: 0 | 1 | 'invoice' | 'account'];

// Each row has the payments, the sums paid by instalment and the open amounts. An instalment paid
// in full leaves no open entry. With 500 on the first, 400 fills it and 100 moves on to the
// second, which leaves 500 open. Money on account counts for no instalment, yet still lowers what
// is asked for.
for (const [name, paid, byTerm, open] of [
  ['nothing', [], [0, 0], [400, 600]],
  ['the second instalment first', [[600, 1]], [0, 600], [400]],
  ['all with the first instalment', [[1000, 0]], [400, 600], []],
  ['some in advance', [[500, 0]], [400, 100], [500]],
  ['later, with no instalment', [[450, 'invoice']], [400, 50], [550]],
  ['more than is asked for', [[1100, 0]], [400, 700], []],
  ['and had some back', [[1000, 0], [-700, 'invoice']], [300, 0], [100, 600]], // prettier-ignore
  ['on account', [[500, 'account']], [0, 0], [500]],
  ['on account, all of it', [[1000, 'account']], [0, 0], []],
] satisfies [string, Paid[], number[], number[]][]) {
  test(`who has paid ${name} is asked for the rest alone`, () => {
    const sale = sold();
    for (const [amount, on] of paid) {
      sale.pay(amount, on);
    }
    expect(sale.shop.payments.paidByTerm(sale.invoice)).toEqual(byTerm);
    expect(sale.open()).toEqual(open);
  });
}

test('an invoice in another currency is asked for to the cent', () => {
  // At this rate 400 comes to 33333.33 in the base currency, already rounded; the reminders must
  // still show exactly 400 and 600.
  const { open } = sold('USD', 0.012);
  expect(open()).toEqual([400, 600]);
});

test('a cancelled invoice asks for nothing, and what was paid on it can go back', () => {
  const { shop, user, invoice, pay, open } = sold();
  pay(300, 0);
  expect(shop.payments.due(invoice)).toBe(700);
  shop.trade.cancel(user, invoice);
  // Once cancelled, the invoice charges nothing, so the 300 paid shows as -300 due until a debit
  // of 300 brings it to 0.
  expect([shop.payments.due(invoice), open()]).toEqual([-300, []]);
  pay(-300, 'invoice');
  expect(shop.payments.due(invoice)).toBe(0);
});
