/*
 * Tests the accounts of the customers from the balance in the list down to the rows of the
 * spreadsheet. The small helpers send the app's requests, while the test of an account also writes
 * sales, payments and returns straight into the running shop. A balance is below zero when the
 * customer owes money and above it when money stands to the customer's credit.
 */
import type { BalanceSheetAnswer } from '../../../src/app/api/company/global-api-service';
import type { CustomerBalance, CustomerPayment } from '../../../src/app/api/company/records';
import { createFromDataObject, type Values } from '../../../src/app/api/request-fields';
import { readXlsx } from '../../files/read';
import type { Draft } from '../../model/documents';
import { ONE_PIECE } from '../../model/quantity';
import { App, expect, test } from '../../testing';

const found = async (app: App, general_search: string) => {
  const path = '/customer/customerBalanceIndex.json';
  const answer = await app.get<{ quotation_invoices: CustomerBalance[] }>(path, { general_search });
  return answer.quotation_invoices.map(({ Customer }) => Customer);
};
/**
 * Only the first customer found counts, so the text must be one that finds the wanted customer
 * first. When none is found the result is undefined.
 */
const balance = async (app: App, name: string) => (await found(app, name))[0]?.total_bal;
/**
 * The query is spread last, so its own `type` replaces `view`; that is how the test below asks for
 * the file.
 */
const ledger = (app: App, query: Values) =>
  app.get<BalanceSheetAnswer>('/customer/customerBalance.json', { type: 'view', ...query });

/**
 * The usual fields make a payment that is accepted once a customer is given. A test names just the
 * fields it is about.
 */
const pay = (app: App, payment: Partial<Record<keyof CustomerPayment, string | number>>) => {
  const usual = { currency_code: 'INR', rate: 1, type: 'CR', amount_in_currency: 100, remarks: '' };
  return app.post(
    '/customer/addPayment.json',
    createFromDataObject('CustomerBalanceSheet', { ...usual, ...payment }),
  );
};

test('list, summary, last running balance and file are one number', async ({ app, running }) => {
  const sides = new Set<number>();
  for (const { id, customer_name } of running.shop.customers.all) {
    const total = Number(await balance(app, customer_name));
    const query = { customer_id: id, start_date: '2024-1-01' };
    const { summary_report, balance_sheet_data = [], paging_option } = await ledger(app, query);
    // The answer has amounts without a sign and the side in `type`, so the sign is put back before
    // adding up.
    const signed = balance_sheet_data.map(
      entry => entry.amount_in_base * (entry.type === 'DR' ? -1 : 1),
    );
    // The sum below is the whole balance only if all entries fit on one page.
    expect(paging_option?.nextPage).toBe(false);
    expect(summary_report?.[0].balance_amount).toBe(total);
    expect(signed.reduce((a, b) => a + b, 0)).toBeCloseTo(total);
    const file = await ledger(app, { ...query, type: 'excel:download' });
    // The first row holds the headings. In the others, cell 5 is the running balance, without its
    // sign; a customer without entries has no row, and 0 stands in.
    const [, ...rows] = (await readXlsx(file.file_full_http_path)).details;
    expect(rows).toHaveLength(signed.length);
    expect(rows.at(-1)?.[5] ?? 0).toBe(Math.abs(total));
    sides.add(Math.sign(total));
  }
  // Makes sure that the shop's data has customers who owe, who are even and who are in credit, so
  // that the loop has tried each case.
  expect([...sides].sort()).toEqual([-1, 0, 1]);
});

test('a ledger begins with what went before, and its remarks are no markup', async ({ app }) => {
  const [saver] = await found(app, '9829055117');
  const customer_id = saver?.id ?? 0;
  const created = '2024-03-05';
  // The start is sent with the month as `3` and comes back as `03`. Entries of the start day
  // itself are listed after the opening balance and are not part of it.
  expect((await ledger(app, { customer_id, start_date: '2024-3-05' })).balance_sheet_data).toEqual([
    {
      created,
      type: 'CR',
      amount_in_base: 60_000,
      title_of_particular: 'Opening balance',
      particular: '',
    },
    {
      created,
      type: 'CR',
      amount_in_base: 10_000,
      title_of_particular: 'Payment on account',
      particular: 'Advance for her daughter’s bangles &lt;22K&gt; &amp; earrings',
    },
  ]);
  const second = await ledger(app, { customer_id, start_date: '2023-1-01', page: 2 });
  expect(second.balance_sheet_data).toHaveLength(5);
});

test('an account follows invoice, payments, return and cancellation', async ({ app, running }) => {
  const { customers, goods, jewellery, payments, trade, users } = running.shop;
  // A customer added just now has no entries, so each balance below comes from the steps of this
  // test alone.
  const customer = customers.add({ ...customers.named('Priya Nair'), customer_name: 'Noor' });
  const [ring, chain] = jewellery.all.filter(item => goods.at(item, 'stock').pcs > 0);
  const lines = [ring, chain].map(item => ({ id: 0, item, quantity: ONE_PIECE, price: 100 }));
  const money = { currency_code: 'USD', rate: 0.012 };
  const draft: Draft = {
    id: 0,
    business: 'jewellery',
    kind: 'sale',
    date: '2024-03-05',
    customer,
    ...money,
    remarks: '',
    lines,
  };
  const nothing = { discount_per: 0, discount_amt: 0, shipping_amt: 0, taxes: [], terms: [] };
  const sale = trade.save(users.all[0], {
    ...draft,
    sale: { ...nothing, grand_total: 200, payable_amount: 200 },
  });
  // The rate is dollars for one unit of the base currency, so 200 / 0.012 gives 16,666.67 owed.
  expect(await balance(app, 'Noor')).toBe(-16_666.67);

  // Two payments of 100 cover the invoice's 200 dollars. A balance of 0 shows that the ledger
  // counts them at the invoice's rate, and not by the base amount of 100 given here.
  for (const amount of [100, 100]) {
    const paid = {
      amount_in_currency: amount,
      amount_in_base: amount,
      exchange_rate: 1,
      currency_code: 'USD',
    };
    payments.add({
      ...paid,
      customer,
      invoice: sale.id,
      payment_type: 'cr',
      payment_method: 'cash',
      description: '',
    });
  }
  expect(await balance(app, 'Noor')).toBe(0);

  // Only the second line is returned, and `takes` names the sold line it comes from. That is 100 /
  // 0.012 = 8,333.33 to the customer's credit.
  const returned = sale.lines.slice(1).map(line => ({ ...line, id: 0, takes: [line.id] }));
  trade.save(users.all[0], { ...draft, kind: 'return', lines: returned });
  expect(await balance(app, 'Noor')).toBe(8333.33);

  // Without the sale nothing is owed, and the full 16,666.67 that was paid is left as credit.
  trade.cancel(users.all[0], sale);
  expect(await balance(app, 'Noor')).toBe(16_666.67);

  // The spaces around 50 do no harm. At a rate of 0.01 the debit is 50 / 0.01 = 5,000, which
  // leaves 11,666.67.
  await pay(app, {
    customer_id: customer.id,
    type: 'DR',
    amount_in_currency: ' 50 ',
    currency_code: 'EUR',
    rate: 0.01,
  });
  expect(await balance(app, 'Noor')).toBe(11_666.67);
  // The other house knows nothing of the invoice, nor of what was paid on it.
  expect(await balance(await new App(running.address).logIn('silver'), 'Noor')).toBe(-5000);
});

test('a payment that makes no sense is refused, and changes nothing', async ({ app }) => {
  const [before] = await found(app, 'priya.nair@');
  // Twelve cases, each with one fault in a payment that is otherwise accepted. The rate `1e-320`
  // is above 0 and passes the first checks, but 100 divided by it is infinite.
  for (const fault of [
    { customer_id: 0 },
    { currency_code: 'XXX' },
    { type: 'cr' },
    ...['abc', '0', '-5', 'Infinity'].flatMap(text => [
      { rate: text },
      { amount_in_currency: text },
    ]),
    { rate: '1e-320' },
  ]) {
    const { errors } = await pay(app, { customer_id: before?.id ?? 0, ...fault });
    expect(errors, JSON.stringify(fault)).toHaveLength(1);
  }
  expect(await found(app, 'priya.nair@')).toEqual([before]);
});
