/*
 * Drives the sale routes for jewellery, silver and gems through the test app and compares the
 * answers with the shop's own model. A typical test posts a form, reads the invoice back through
 * the view or edit route, and then looks at where the goods are or what is still due. The posted
 * data starts from header or twoPieces, of which a test overrides what it needs. The tests count
 * on goods and customers that the shop already holds, such as J1122 and Priya Nair, and on lists
 * that begin with the newest invoice.
 */
import type { PostedSale } from '../../../src/app/api/document-forms';
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import { saleForm as gemsForm } from '../../../src/app/api/gems/forms';
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import {
  saleForm as jewelleryForm,
  type PostedJewellerySale,
} from '../../../src/app/api/jewellery/forms';
import type { FileAnswer, Id } from '../../../src/app/api/records';
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import { saleForm as silverForm } from '../../../src/app/api/silver/forms';
import { readPdf } from '../../files/read';
import type { Customer } from '../../model/customers';
import { ONE_PIECE, pieces } from '../../model/quantity';
import { expect, lend, newest, test, type App } from '../../testing';

/** The header of an invoice without discount, taxes and shipping. */
const header = (customer: Customer, total: number): PostedSale => ({
  date: '2024-3-05',
  customer_id: customer.id,
  currency_code: 'INR',
  rate: 1,
  discount_per: 0,
  discount_amt: 0,
  shipping_amt: '',
  grand_total: total,
  payable_amount: total,
  total_amount_paid: 0,
  total_amount_due: total,
  remarks: '',
  id: '',
});

type View = JewelleryAnswers['getSalesDetail'];
/**
 * Reads an invoice back by its number; the data can be undefined, which is why callers use
 * optional chaining on it.
 */
const view = async (app: App, invoice_no: string) =>
  (await app.get<View>('/jewellery_sale/view.json', { invoice_no })).sale_invoice_data;

/** A ring and a chain for Priya Nair, with discount, a tax and two terms, of which one is paid. */
const twoPieces = (customer: Customer, ring: Id, chain: Id): PostedJewellerySale => ({
  ...header(customer, 1000.35),
  discount_per: 33.33,
  discount_amt: 333.33,
  shipping_amt: 333.68,
  JewellerySaleItem: [
    { JewelleryStock: { id: ring, selling_price: '600.10' } },
    { JewelleryStock: { id: chain, selling_price: '399.90' } },
  ],
  JewellerySaleDue: [
    { days: 0, percnt: 50, amt: 500.18, paidAmt: '0', customer_terms_id: '' },
    {
      days: 30,
      percnt: 50,
      amt: 500.17,
      paidAmt: '200.15',
      payment_method: 'upi',
      customer_terms_id: '',
    },
  ],
  JewellerySaleTax: [{ Tax: { id: 1, tax: 'CGST', tax_per: 1.5, isChecked: false } }],
});

test('a sale takes the goods, and its figures come back to the last hundredth', async ({
  app,
  running: { shop },
}) => {
  const customer = shop.customers.named('Priya Nair');
  const [ring, chain] = [shop.jewellery.withNumber('J1122'), shop.jewellery.withNumber('J1115')];
  // The ring is out on approval when it is sold, so the sale has to take it from the customer and
  // not from stock.
  lend(shop, ring, ONE_PIECE);
  // Asked before the sale, this names the number that the coming invoice will get, by which it is
  // found afterwards.
  const next = await app.get<{ default_invoice_no: string }>('/jewellery_sale/add.json');
  const sell = () =>
    app.post('/jewellery_sale/add.json', jewelleryForm(twoPieces(customer, ring.id, chain.id)));
  expect(await sell()).toMatchObject({ response: 'success' });
  const number = next.default_invoice_no;
  const sale = await view(app, number);
  // The prices add up to 600.10 + 399.90 = 1000. Less 333.33 and plus 333.68 that is 1000.35, as
  // the unchecked tax adds nothing. The second term pays 200.15 at once, which leaves 800.20.
  expect(sale).toMatchObject({
    JewellerySale: {
      date: '2024-03-05',
      items_total: 1000,
      discount_amt: 333.33,
      shipping_amt: 333.68,
      payable_amount: 1000.35,
      total_amount_paid: 200.15,
      total_amount_due: 800.2,
    },
    JewellerySaleDue: [{ paid_amount: 0 }, { paid_amount: 200.15, payment_method: 'upi' }],
    JewellerySaleItem: [{ price: 600.1 }, { price: 399.9 }],
  });

  // Both pieces are sold by now, and a single answer names them both, in the order of the lines.
  expect(await sell()).toMatchObject({
    errors: ['J1122 is not in stock.', 'J1115 is not in stock.'],
  });
  const cancel = () => app.get('/jewellery_sale/deactivate.json', { invoice_no: number });
  expect(await cancel()).toMatchObject({ response: 'success' });
  expect((await view(app, number))?.JewellerySale.status).toBe(2);
  // After the cancel the ring is in stock, although it was with a customer before the sale.
  expect(shop.goods.at(ring, 'stock').pcs).toBe(1);
  // A second cancel must fail and must not put the goods back again: the count stays at 1, not 2.
  expect(await cancel()).toMatchObject({ response: 'error' });
  expect(shop.goods.at(ring, 'stock').pcs).toBe(1);
});

test('a changed invoice keeps its payments, also in another currency', async ({
  app,
  running: { shop },
}) => {
  const customer = shop.customers.named('Priya Nair');
  const [ring, chain] = [shop.jewellery.withNumber('J1122'), shop.jewellery.withNumber('J1115')];
  const posted = twoPieces(customer, ring.id, chain.id);
  await app.post('/jewellery_sale/add.json', jewelleryForm(posted));
  // The first document in the list is the invoice just saved. The default merely gives number a
  // value, should the list be empty.
  const [{ number } = { number: '' }] = shop.documents.list('jewellery', 'sale');

  const query = { invoice_no: number };
  // With an invoice number the add route answers the stored invoice for editing. The ids of its
  // header, lines and terms are needed below, because a row sent without its id would not be
  // matched to the stored one.
  const { sale_issue_data: stored, stock_data } = await app.get<
    JewelleryAnswers['getInoiceDataForEdit']
  >('/jewellery_sale/add.json', query);
  const [kept] = stock_data ?? [];
  // Changes customer and currency together, and drops the chain by sending the ring's line alone.
  // At a rate of 0.0125 the 200.15 already paid becomes 2.50 and the ring's 600.10 becomes 7.50.
  // The terms are sent without a payment method, so the stored one has to survive.
  const changed: PostedJewellerySale = {
    ...posted,
    id: stored?.JewellerySale.id ?? '',
    customer_id: shop.customers.named('Adil Merchant').id,
    currency_code: 'USD',
    rate: '0.0125',
    payable_amount: '7.50',
    JewellerySaleItem: [
      {
        id: kept?.JewellerySaleItem?.id,
        JewelleryStock: { id: ring.id, selling_price: '7.50' },
      },
    ],
    JewellerySaleDue: (stored?.JewellerySaleDue ?? []).map(({ id, term_days, terms_per }) => ({
      id,
      days: term_days,
      percnt: terms_per,
      amt: 3.75,
      paidAmt: 2.5,
      customer_terms_id: '',
    })),
  };
  const answer = await app.post('/jewellery_sale/add.json', jewelleryForm(changed));
  expect(answer).toMatchObject({ response: 'success' });
  // Both terms were sent with 2.5 as paid, yet the first still shows 0: a changed invoice takes
  // its payments from the shop and not from the form. Due is 7.50 - 2.50 = 5.
  expect(await view(app, number)).toMatchObject({
    Customer: { customer_name: 'Adil Merchant' },
    JewellerySale: { total_amount_paid: 2.5, total_amount_due: 5 },
    JewellerySaleDue: [{ paid_amount: 0 }, { paid_amount: 2.5, payment_method: 'upi' }],
  });
  // The ring remains sold, while the dropped chain is back in stock.
  expect([shop.goods.at(ring, 'sold').pcs, shop.goods.at(chain, 'stock').pcs]).toEqual([1, 1]);
});

test('a printed invoice adds up when another amount is asked for', async ({
  app,
  running: { shop },
}) => {
  const [ring, chain] = [shop.jewellery.withNumber('J1122'), shop.jewellery.withNumber('J1115')];
  const posted = twoPieces(shop.customers.named('Priya Nair'), ring.id, chain.id);
  // The posted figures add up to 1000.35, but 990 is asked for.
  await app.post('/jewellery_sale/add.json', jewelleryForm({ ...posted, payable_amount: 990 }));
  const invoice_no = newest(shop, 'jewellery', 'sale').number;
  const file = await app.get<FileAnswer>('/jewellery_sale/pdfView.json', { invoice_no });
  // The printed column needs a line for the gap, 990 - 1000.35 = -10.35, or its figures would not
  // lead to the payable amount.
  expect((await readPdf(file.file_full_http_path))[0]).toContain(
    'Items 1,000.00\nDiscount -333.33\nShipping 333.68\nAdjustment -10.35\nPayable amount 990.00',
  );
});

test('an invoice with a return stays with who is credited for it', async ({
  app,
  running: { shop },
}) => {
  const [ring, chain] = [shop.jewellery.withNumber('J1122'), shop.jewellery.withNumber('J1115')];
  const posted = twoPieces(shop.customers.named('Priya Nair'), ring.id, chain.id);
  await app.post('/jewellery_sale/add.json', jewelleryForm(posted));
  const sale = newest(shop, 'jewellery', 'sale');
  // Returns the second line alone, the chain. An id of 0 stands for a line that is yet to be
  // stored, and takes names the sold line from which the goods come back.
  const lines = sale.lines.slice(1).map(line => ({ ...line, id: 0, takes: [line.id] }));
  // The return is saved straight through the model. The sale's amounts are cleared, since they
  // belong to the invoice and not to its return.
  shop.trade.save(shop.users.all[0], { ...sale, id: 0, kind: 'return', sale: undefined, lines });

  // Sends the invoice again under the given name. Each line carries its stored id; without it the
  // returned chain would count as dropped, and that fault would blur what is tested here.
  const saveFor = (name: string) =>
    app.post(
      '/jewellery_sale/add.json',
      jewelleryForm({
        ...posted,
        id: sale.id,
        customer_id: shop.customers.named(name).id,
        JewellerySaleItem: posted.JewellerySaleItem.map((line, n) => ({
          ...line,
          id: sale.lines[n]?.id,
        })),
      }),
    );
  expect(await saveFor('Adil Merchant')).toMatchObject({
    errors: [`${sale.number} stays with Priya Nair, who has returned some of it.`],
  });
  // The same form passes for the customer who holds the credit, so the refusal above comes from
  // the name alone.
  expect(await saveFor('Priya Nair')).toMatchObject({ response: 'success' });
});

test('divided prices add up to what is left after the division', async ({
  app,
  running: { shop },
}) => {
  const customer = shop.customers.named('Priya Nair');
  const three = ['J1122', 'J1115', 'J1114'].map(number => shop.jewellery.withNumber(number));
  // Each costs 14.814 and is sold for a third, 4.94.
  const sale: PostedJewellerySale = {
    ...header(customer, 14.82),
    discount_per: 3,
    discount_amt: 29.62,
    JewellerySaleItem: three.map(({ id }) => ({
      JewelleryStock: { id, selling_price: '4.94', currency_change_selling_price: 14.814 },
    })),
    JewellerySaleDue: [],
    JewellerySaleTax: [],
  };
  await app.post('/jewellery_sale/add.json', jewelleryForm(sale));
  const [{ number } = { number: '' }] = shop.documents.list('jewellery', 'sale');
  // The total is rounded once, after adding: 3 x 14.814 = 44.442 gives 44.44, where adding three
  // rounded prices of 14.81 would give 44.43. Less the discount of 29.62 that is 14.82, which is
  // also 3 x 4.94.
  expect((await view(app, number))?.JewellerySale).toMatchObject({
    items_total: 44.44,
    discount_amt: 29.62,
    grand_total: 14.82,
  });
  // The empty objects accept whatever the first two lines hold. The third shows its own discount,
  // 14.814 - 4.94 = 9.874, rounded to 9.87.
  expect(await app.get('/jewellery_sale/add.json', { invoice_no: number })).toMatchObject({
    stock_data: [{}, {}, { JewellerySaleItem: { sales_amt: 4.94, discount_amt: 9.87 } }],
  });
});

test('silver is sold from its approvals first, and stays there when the invoice is changed', async ({
  app,
  running: { shop },
}) => {
  const item = shop.silver.withNumber('S1076');
  const bought = item.stock.pcs;
  // Lends two pieces and then one, on separate approvals, at a weight of 38.5 for each piece. What
  // is kept are the ids of the approval lines.
  const lines = [2, 1].map(pcs => {
    const approval = lend(shop, item, { pcs, wt: 38.5 * pcs, nwt: 38.5 * pcs });
    return approval.lines[0]?.id ?? 0;
  });
  const customer = shop.customers.named('Priya Nair');
  // Without id and line this posts a new invoice; with both it changes the stored one. The
  // approvals are sent as one text of ids joined by commas. The price goes by weight, so one piece
  // comes to 142 x 38.5 = 5467.
  const sell = (pcs: number, memo_issued_item_ids: string, id: Id = '', line?: Id) =>
    app.post(
      '/sj/sales/add.json',
      silverForm({
        ...header(customer, 142 * 38.5 * pcs),
        id,
        SilverJewellerySaleItem: [
          {
            id: line,
            SilverStock: {
              id: item.id,
              issued_pcs: pcs,
              issued_gw_per_pcs: 38.5 * pcs,
              issued_nw_per_pcs: 38.5 * pcs,
              price_unit: 'gwt',
              selling_per_unit: '142.00',
              selling_total: 142 * 38.5 * pcs,
              salse_it: true,
              is_on_memo: true,
              memo_issued_item_ids,
            },
          },
        ],
        SilverJewellerySaleDue: [],
        SilverJewellerySaleTax: [],
      }),
    );
  // Pieces in stock, lent to customers and sold, in that order; the checks below rely on it.
  const where = () =>
    (['stock', 'customer', 'sold'] as const).map(at => shop.goods.at(item, at).pcs);
  // Some pieces may have been sold before this test, so the expected counts start from there. The
  // lending above does not alter the sold count.
  const before = where()[2] ?? 0;
  // Of the four pieces, three come from the approvals and one from stock, so nothing is left with
  // the customer.
  expect(await sell(4, lines.join())).toMatchObject({ response: 'success' });
  expect(where()).toEqual([bought - 4 - before, 0, 4 + before]);

  const [sale] = shop.documents.list('silver', 'sale');
  const query = { invoice_no: sale?.number };
  const { stock_data } = await app.get<SilverAnswers['getInoiceDataForEdit']>(
    '/sj/sales/add.json',
    query,
  );
  const sold = stock_data?.[0]?.SilverJewellerySoldItem;
  // The two approvals account for 2 + 1 pieces. The fourth piece came from stock and is not
  // listed.
  expect(sold).toMatchObject({
    memo_sale_checkbox: 'yes',
    memo_sold_items: [{ silver_memo_issued_item_id: lines[0], pcs: 2 }, { pcs: 1 }],
  });
  // The form only keeps the first approval.
  expect(await sell(3, String(lines[0]), sale?.id, sold?.id)).toMatchObject({
    response: 'success',
  });
  // One piece fewer is sold and it goes back to stock. The piece from the second approval stays on
  // the invoice, although the form no longer names that approval; otherwise the middle count would
  // be 1.
  expect(where()).toEqual([bought - 3 - before, 0, 3 + before]);

  // One piece comes back from the sold line, which is named by its id in takes.
  const returned = {
    id: 0,
    item,
    quantity: pieces(1, 38.5, 38.5),
    price: 1,
    takes: [Number(sold?.id)],
  };
  // Read again, because the invoice was saved anew since the last look and the return has to build
  // on its present state.
  const [changed] = shop.documents.list('silver', 'sale');
  if (changed) {
    shop.trade.save(shop.users.all[0], { ...changed, id: 0, kind: 'return', lines: [returned] });
  }
  // The stored invoice with no lines at all, which would drop the line that has a return.
  const emptied = silverForm({
    ...header(customer, 0),
    id: sale?.id ?? '',
    SilverJewellerySaleItem: [],
    SilverJewellerySaleDue: [],
    SilverJewellerySaleTax: [],
  });
  expect((await app.post('/sj/sales/add.json', emptied)).errors).toContain(
    'S1076: what is returned stays on the invoice.',
  );
});

test('a packet can be sold again on its own invoice, up to what is there', async ({
  app,
  running: { shop },
}) => {
  const item = shop.gems.withNumber('G1077');
  const customer = shop.customers.named('Priya Nair');
  // Taken before the lending, so the expected figures below subtract the lent 40 pieces and 0.4 of
  // weight themselves.
  const { pcs, wt } = shop.goods.at(item, 'stock');
  const [approval] = lend(shop, item, { pcs: 40, wt: 0.4, nwt: 0 }).lines;
  // Posts a new invoice every time, since the header's id is empty. The approval is named in both
  // cases; isMemoSale decides whether the sale draws on it.
  const sell = (carats: number, isMemoSale: boolean) =>
    app.post(
      '/gems_sales/add.json',
      gemsForm({
        ...header(customer, 42000 * carats),
        total_price: 42000 * carats,
        GemsSoldItem: [
          {
            default_description: null,
            GemsStock: { id: item.id, isMemoSale, memo_issued_item_ids: String(approval?.id) },
            TempValueObject: { pcs: 50, wt: carats, selling_price: 42000, value: 42000 * carats },
          },
        ],
        GemsSaleDue: [],
        GemsSaleTax: [],
      }),
    );
  // Reads the latest gems invoice as the edit form gets it, and returns its first line.
  const stored = async () => {
    const [sale] = shop.documents.list('gems', 'sale');
    const query = { invoice_no: sale?.number };
    type Answer = GemsAnswers['getInoiceDataForEdit'];
    return (await app.get<Answer>('/gems_sales/add.json', query)).stock_data?.[0];
  };
  // The full weight is too much, because 0.4 of it is lent and this sale does not draw on the
  // approval.
  expect(await sell(wt, false)).toMatchObject({ errors: ['G1077 is not there in that quantity.'] });
  expect(await sell(0.5, false)).toMatchObject({ response: 'success' });
  // The invoice's own 0.5 counts as available while it is edited, so only the lent part is missing
  // from the stock shown.
  expect(await stored()).toMatchObject({ GemsStock: { stock_wt: wt - 0.4, stock_pcs: pcs - 40 } });
  expect(await stored()).not.toHaveProperty('memo_wt');

  // The approval gives its 0.4 first and stock gives the remaining 0.3.
  expect(await sell(0.7, true)).toMatchObject({ response: 'success' });
  expect(await stored()).toMatchObject({ memo_wt: 0.4, GemsSoldItem: { wt: 0.7 } });
  // Less the lent 0.4, the first sale's 0.5 and the 0.3 just taken. Compared loosely because these
  // decimals are not exact in floating point.
  expect(shop.goods.at(item, 'stock').wt).toBeCloseTo(wt - 0.4 - 0.5 - 0.3, 3);
});

test('a payment counts in the currency of the invoice', async ({ app, running: { shop } }) => {
  // The due amount must exceed 100, so that the payment below does not overpay the invoice.
  const invoice = shop.documents
    .list('gems', 'sale')
    .find(sale => sale.currency_code === 'AED' && shop.payments.due(sale) > 100);
  const query = { invoice_no: invoice?.number };
  const load = () =>
    app.get<GemsAnswers['getPaymentInfo_Gems']>('/gems_sales/receivePayment.json', query);
  // The invoice is named in the address, while the payment goes in the body under keys such as
  // SalesPayment[currency_code].
  const pay = (payment: Record<string, Id>) =>
    app.post(
      `/gems_sales/receivePayment.json?invoice_no=${invoice?.number ?? ''}`,
      Object.entries(payment).map(([key, value]) => [`SalesPayment[${key}]`, value]),
    );
  const { invoice_data, currency_data } = await load();
  const due = Number(invoice_data?.GemsSale.total_amount_due);
  const rupee = currency_data?.find(({ Currency }) => Currency.currency_code === 'INR')?.Currency;
  // Dividing the two rates gives rupees for one unit of the invoice's currency. The empty base
  // amount makes the route work it out, and 2272.73 rupees are to come to 100.
  const payment = {
    currency_code: 'INR',
    exchange_rate: Number(rupee?.rate) / (invoice?.rate ?? NaN), // The app does so.
    payment_method: 'cash',
    payment_type: 'cr',
    amount_in_currency: '2272.73',
    amount_in_base: '',
    description: 'At the counter',
  };
  // The missing method and the zero amount are reported together.
  expect(
    (await pay({ ...payment, payment_method: '', amount_in_currency: 0 })).errors,
  ).toHaveLength(2);
  expect(await pay(payment)).toMatchObject({ response: 'success' });
  const paid = await load();
  expect(paid.invoice_data?.GemsSale.total_amount_due).toBeCloseTo(due - 100, 2);
  // A new payment is the last of the list, and its method comes back as the label 'Cash', not as
  // the code 'cash' that was sent.
  expect(paid.invoice_data?.SalesPayment?.at(-1)).toMatchObject({
    created: '2024-03-05',
    amount_in_base: 100,
    payment_method: 'Cash',
  });
  // A base amount that is sent is used as it is, and 'dr' adds to what is due: 100 paid less 30
  // leaves the invoice 70 below the start.
  await pay({ ...payment, payment_type: 'dr', amount_in_base: 30 });
  expect((await load()).invoice_data?.GemsSale.total_amount_due).toBeCloseTo(due - 70, 2);
});

test('invoices are found by customer, day, number and name', async ({ app, running: { shop } }) => {
  const all = shop.documents.list('silver', 'sale');
  // This local name hides the imported helper newest within the test.
  const [newest, ...older] = all;
  const other = older.find(({ customer }) => customer !== newest?.customer);
  const find = async (query: Record<string, string | number>) => {
    const answer = await app.get<SilverAnswers['getSalesList']>('/sj/sales/index.json', query);
    return answer.sale_invoices?.map(row => row.SilverJewellerySale.invoice_no);
  };
  // Works out the expected numbers from the model with a plain filter, in the order of the list.
  const numbers = (isWanted: (sale: (typeof all)[number]) => boolean) =>
    all.filter(isWanted).map(({ number }) => number);
  const customers = [newest?.customer.id, other?.customer.id];
  expect(await find({ customer_id: customers.join() })).toEqual(
    numbers(({ customer }) => customers.includes(customer.id)),
  );
  // Days sent without leading zeros must still match, and both ends of the range are included.
  // Stored dates compare correctly as text because they have the form 2024-01-05.
  expect(await find({ start_date: '2024-1-05', end_date: '2024-2-09' })).toEqual(
    numbers(({ date }) => date >= '2024-01-05' && date <= '2024-02-09'),
  );
  expect(await find({ general_search: newest?.number ?? '' })).toEqual([newest?.number]);
  const name = other?.customer.customer_name ?? '';
  // Upper case shows that the search ignores case. The customer may have other invoices too, so
  // the result needs only to contain this one.
  expect(await find({ general_search: name.toUpperCase() })).toContain(other?.number);
  // A page holds 20 invoices, so the second runs from index 20 to 39.
  expect(await find({ page: 2 })).toEqual(numbers(() => true).slice(20, 40));
});
