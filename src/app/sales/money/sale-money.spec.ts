import { expect, it } from 'vitest';
import type { TaxHeading } from '../../api/document-records';
import { JEWELS_MONEY } from './habits';
import { SaleMoney, type StoredMoney } from './sale-money';
import { firstPaidWithoutMethod, type TermRow } from './terms';
import { invoiceTaxes } from './totals';

const tax = (tax_per: number, isChecked = true): TaxHeading => ({
  Tax: { id: tax_per, tax: `Tax ${tax_per}`, tax_per, isChecked },
});
const term = (percnt: number | string, paidAmt: number | string = ''): TermRow => ({
  days: 30,
  percnt,
  amt: 0,
  paidAmt,
  customer_terms_id: '',
});

function sale(totalPrice: number, habits = JEWELS_MONEY): { money: SaleMoney; currency: Currency } {
  const currency = { code: 'INR', rate: 1 };
  return { money: Object.assign(new SaleMoney(habits, () => currency), { totalPrice }), currency };
}
interface Currency {
  code: string;
  rate: number;
}

it.each([
  // total, typed, expected percentage, amount, after discount, capped
  [1000, { disPer: '10' }, '10', 100, 900, false],
  [1000, { disPer: '150' }, 100, 1000, 0, true],
  [1000, { disPer: '-5' }, 0, 0, 1000, false],
  [1000, { disAmt: '333.33' }, '33.33', '333.33', 666.67, false],
  [300, { disAmt: '100' }, '33.33', 100, 200, false],
  [1000, { disAmt: '1200' }, 100, 1000, 0, true],
  [1_000_000, { disAmt: '40' }, 0, 40, 999_960, false],
  [0, { disAmt: '5' }, 100, 0, 0, true],
])('a total of %d with %o', (total, typed, disPer, disAmt, after, isCapped) => {
  const { money } = sale(total);
  Object.assign(money.disShipObj, typed);
  expect(money.updateSubTotal('disAmt' in typed ? 'amount' : 'percent')).toBe(isCapped);
  expect(money.disShipObj).toEqual({ disPer, disAmt, ship: 0 });
  expect(money.amtAfterDiscount).toBe(after);
});

it('keeps a typed discount amount when a tax is ticked, until a percentage is typed', () => {
  const { money } = sale(300);
  money.tax_headings = [tax(5)];
  money.disShipObj.disAmt = '100';
  money.updateSubTotal('amount');
  money.updateSubTotal();
  expect(money.disShipObj.disAmt).toBe(100);
  money.disShipObj.disPer = '33.3';
  money.updateSubTotal();
  expect(money.disShipObj.disAmt).toBe('99.90');
});

it('takes every tax on the amount after discount, then adds the shipping', () => {
  const { money } = sale(1000);
  money.tax_headings = [tax(5), tax(12, false), tax(3)];
  Object.assign(money.disShipObj, { disPer: '10', ship: '28' });
  money.updateSubTotal();
  expect(money.tax_headings.map(({ Tax }) => Tax.tax_amt)).toEqual([45, '0', 27]);
  expect(money).toMatchObject({ amtAfterTaxation: 972, grandTotal: 1000, payableAmt: 1000 });
  money.disShipObj.ship = '';
  money.updateFromShipping();
  expect(money.payableAmt).toBe(972);
});

it('spreads what is payable over the terms, as far as 100 %', () => {
  const { money } = sale(1000);
  money.paymntTerms = [term(60, '700'), term('33.33'), term(10), term(10)];
  money.updateSubTotal();
  expect(money.paymntTerms.map(({ amt, paidAmt }) => [amt, paidAmt])).toEqual([
    [600, 600],
    ['333.30', ''],
    [100, ''],
    [0, 0],
  ]);
  expect(money).toMatchObject({ paidAmt: 600, dueAmt: 400 });
});

it('a percentage that is typed and taken back leaves the amount that was agreed', () => {
  const { money } = sale(9999);
  money.disShipObj.disAmt = '500';
  money.updateSubTotal('amount');
  expect(money.disShipObj.disPer).toBe(5);
  money.disShipObj.disPer = '5'; // A field has texts.
  money.updateSubTotal('percent');
  expect(money.disShipObj.disAmt).toBe(500);
});

it.each([
  [
    [440, 20],
    [1000, 0],
  ],
  [
    [60, 50],
    [600, 400],
  ],
  [
    [30, 20],
    [300, 200],
  ],
])("a customer's terms of %o per cent ask for no more than the invoice", (percents, amounts) => {
  const { money } = sale(1000);
  money.updateSubTotal();
  money.takeTermsOf(percents.map((amt_percent, id) => ({ id, term_days: 15, amt_percent })));
  expect(money.paymntTerms.map(({ amt }) => amt)).toEqual(amounts);
});

it('lowers a percentage or a paid amount that goes too far', () => {
  const { money } = sale(1000);
  const rows = [term(30), term(80, '800')];
  money.paymntTerms = rows;
  money.payableAmt = 1000;
  expect(money.updateAmount(rows[1])).toBe(true);
  expect(rows[1]).toMatchObject({ percnt: 70, amt: 700, paidAmt: 700 });
  Object.assign(rows[0] ?? {}, { paidAmt: '500' });
  expect(money.amtPaidBlur(rows[0])).toBe(true);
  expect(money).toMatchObject({ paidAmt: 1000, dueAmt: 0 });
});

it('no longer counts what was paid in a deleted term, and keeps the last one', () => {
  const { money } = sale(1000);
  const [first, last] = [term(50, 500), term(50, 100)];
  money.paymntTerms = [first, last];
  money.updateSubTotal();
  expect(money.deletePayTerm(first)).toBe(true);
  expect(money).toMatchObject({ paidAmt: 100, dueAmt: 900 });
  expect(money.deletePayTerm(last)).toBe(false);
});

it('carries shipping and paid amounts of a stored invoice from currency to currency', () => {
  const { money, currency } = sale(1000);
  Object.assign(currency, { code: 'USD', rate: 2 });
  const stored = { ...STORED, items_total: 1000, discount_per: 0, discount_amt: 0 };
  const due = { id: 1, term_days: 0, terms_per: 100, amount: 1000, payment_method: 'cash' };
  money.load({ ...stored, shipping_amt: 0 }, [{ ...due, paid_amount: 100 }]);
  const [row] = money.paymntTerms;
  Object.assign(currency, { code: 'EUR', rate: 4 });
  money.currencyChanged();
  money.disShipObj.ship = '100';
  Object.assign(currency, { code: 'GBP', rate: 8 });
  money.currencyChanged();
  expect(money.disShipObj.ship).toBe(200);
  money.updateSubTotal();
  expect(row?.paidAmt).toBe('400.00');
  Object.assign(currency, { code: 'GBP', rate: 0 });
  money.currencyChanged();
  expect(money.disShipObj.ship).toBe(200);
  currency.rate = 2;
  money.currencyChanged();
  expect(money.disShipObj.ship).toBe(50);
});

const STORED: StoredMoney = {
  items_total: 60_000,
  discount_per: 5,
  discount_amt: 3000,
  shipping_amt: 60,
  grand_total: 58_770,
  payable_amount: 58_800,
  total_amount_paid: 10_000,
};

/** A stored invoice of 60000, less 5 %, with a tax of 3 % and shipping, of which 10000 is paid. */
function stored(more: Partial<StoredMoney> = {}) {
  const { money, currency } = sale(0);
  const taxes = [{ id: 4, tax_id: 3, tax_per: 3, tax_amt: 1710 }];
  money.tax_headings = invoiceTaxes([tax(3), tax(5)], taxes);
  const due = { term_days: 0, amount: 0, payment_method: 'cash' };
  const dues = [
    { ...due, id: 1, terms_per: 60, amount: 35_280, paid_amount: 10_000 },
    { ...due, id: 2, terms_per: 40, amount: 23_520, paid_amount: 0 },
  ];
  money.load({ ...STORED, ...more }, dues);
  return { money, currency };
}

/** All that is posted of the invoice's money. */
const posted = ({ disShipObj, tax_headings, ...money }: SaleMoney) => ({
  ...disShipObj,
  taxes: tax_headings.map(({ Tax }) => Tax.tax_amt),
  terms: money.paymntTerms.map(({ days, percnt, amt, paidAmt }) => [days, percnt, amt, paidAmt]),
  totals: [money.grandTotal, money.payableAmt, money.paidAmt, money.dueAmt].map(Number),
});

it.each<[string, Partial<StoredMoney>]>([
  ['as the form works it out', { payable_amount: 58_770 }],
  ['with an agreed amount in place of the total', {}],
  ['with a discount of three decimals', { discount_amt: 3000.125 }],
])('a stored invoice keeps its figures when step 3 is opened: %s', (_, more) => {
  const { money } = stored(more);
  money.updateSubTotal();
  expect(posted(money)).toMatchObject({
    disPer: 5,
    disAmt: more.discount_amt ?? 3000,
    ship: 60,
    taxes: [1710, '0'],
    terms: [
      [0, 60, 35_280, 10_000],
      [0, 40, 23_520, 0],
    ],
  });
  expect(money.payableAmt).toBe(more.payable_amount ?? 58_800);
});

it.each([
  ['on both terms', false, [12_000, 3000.125]],
  ['also on one that was removed', true, [15_000.13]],
])('what others are paid meanwhile counts %s', (_, isRemoved, paid) => {
  const { money } = stored();
  const [first, last] = money.paymntTerms;
  if (isRemoved && last) {
    money.deletePayTerm(last);
  }
  const due = { term_days: 0, terms_per: 50, amount: 0, payment_method: 'cash' };
  money.receive({ total_amount_paid: 15_000.125, currency_code: 'INR', rate: 1 }, [
    { ...due, id: 1, paid_amount: 12_000 },
    { ...due, id: 2, paid_amount: 3000.125 },
  ]);
  expect(money.paidAmt).toBe(15_000.125);
  expect(money.paymntTerms.map(({ paidAmt }) => paidAmt)).toEqual(paid);
  expect(money.paymntTerms[0]).toBe(first);
});

it('what is paid and due on a stored invoice keeps the third decimal of its currency', () => {
  const { money } = stored({ payable_amount: '2.637', total_amount_paid: '1.234' });
  money.updateSubTotal();
  expect(money).toMatchObject({ payableAmt: '2.637', paidAmt: 1.234, dueAmt: 1.403 });
});

it.each([
  ['', 3000],
  [0, '3000.00'],
  [5, ''],
])('a discount that is stored by half holds: %j per cent, the amount %j', (per, amount) => {
  const { money } = stored({ discount_per: per, discount_amt: amount });
  money.updateSubTotal();
  expect(money).toMatchObject({ amtAfterDiscount: 57_000, payableAmt: 58_800 });
  money.totalPrice = 30_000;
  money.updateSubTotal();
  expect(money.disShipObj).toMatchObject({ disPer: 5, disAmt: 1500 });
});

type Typing = (form: ReturnType<typeof stored>, text: string) => void;
const typing: Record<string, Typing> = {
  payable: ({ money }, text) => {
    money.payableAmt = text;
    money.onPayableAmtBlur();
  },
  shipping: ({ money }, text) => {
    money.disShipObj.ship = text;
    money.updateFromShipping();
  },
  percent: ({ money }, text) => {
    money.disShipObj.disPer = text;
    money.updateSubTotal('percent');
  },
  amount: ({ money }, text) => {
    money.disShipObj.disAmt = text;
    money.updateSubTotal('amount');
  },
  total: ({ money }, text) => {
    money.totalPrice = Number(text);
    money.updateSubTotal();
  },
  term: ({ money }, text) => {
    const [row] = money.paymntTerms;
    Object.assign(row ?? {}, { percnt: text });
    money.updateAmount(row);
  },
  rate: ({ money, currency }, text) => {
    Object.assign(currency, { code: 'USD', rate: Number(text) });
    money.currencyChanged();
    money.updateSubTotal();
  },
  tax: ({ money }, text) => {
    const heading = money.tax_headings[1] ?? tax(5);
    heading.Tax.isChecked = text === 'on';
    money.updateSubTotal();
  },
};

it.each([
  ['payable', '58000', ['5', '58', '580', '5800']],
  ['shipping', '120', ['', '1', '12']],
  ['percent', '10', ['1', '100']],
  ['amount', '600', ['6', '60', '60000']],
  ['total', '50000', ['0', '5']],
  ['term', '50', ['0', '5']],
  ['rate', '80', ['8', '0', '0.0125']],
  ['tax', 'off', ['on']],
])('of the %s only the last value counts: %s after %o', (field, last, before) => {
  const [slow, quick] = [stored(), stored()];
  for (const text of [...before, last]) {
    typing[field]?.(slow, text);
  }
  typing[field]?.(quick, last);
  expect(posted(slow.money)).toEqual(posted(quick.money));
  expect(slow.money.paidAmt).toBeGreaterThan(0);
});

it('asks for the payable amount that was typed until the grand total changes', () => {
  const { money } = stored();
  money.updateSubTotal();
  typing['payable']?.({ money, currency: { code: 'INR', rate: 1 } }, '58000');
  money.updateSubTotal(); // The step was left, and is opened again.
  expect(money.payableAmt).toBe('58000');
  const ship = (isAmid: boolean, ...amounts: string[]) => {
    for (const amount of amounts) {
      money.disShipObj.ship = amount;
      money.updateFromShipping(isAmid);
    }
  };
  ship(true, '605', '60'); // A wrong key.
  expect(money.payableAmt).toBe('58000');
  ship(false, '100', '60');
  expect(money.payableAmt).toBe(58_770);
  money.payableAmt = '';
  money.onPayableAmtBlur();
  money.updateSubTotal();
  expect(money.payableAmt).toBe(58_770);
});

it('keeps the days of a term that comes too early', () => {
  const { money } = sale(1000);
  const [first, second] = [term(100), { ...term(0), days: '60' }];
  money.paymntTerms = [first, second];
  money.updateSubTotal();
  expect(second.days).toBe(0);
  first.percnt = '80';
  money.updateAmount(first);
  expect(second.days).toBe('60');
});

it('spreads nothing payable, too, and keeps what was entered as paid', () => {
  const { money } = sale(1000);
  money.paymntTerms = [term(30, '200'), term(70)];
  money.disShipObj.disPer = '100';
  money.updateSubTotal();
  expect(money.paymntTerms.map(({ amt, paidAmt }) => [amt, paidAmt])).toEqual([
    [0, '200'],
    [0, ''],
  ]);
  expect(money).toMatchObject({ paidAmt: 200, dueAmt: -200 });
});

it.each([
  ['150.50', 150.5],
  ['180', 150.5], // More than was due at that time, as the user was told.
])('of what is paid in a term the last amount counts: %s', (typed, taken) => {
  const { money } = sale(200);
  const row = term(100);
  money.paymntTerms = [row];
  money.updateSubTotal();
  for (const [paid, discount] of [
    ['200', '24.75'],
    [typed, '5'],
  ]) {
    row.paidAmt = paid ?? '';
    money.amtPaidBlur(row);
    money.disShipObj.disPer = discount ?? '';
    money.updateSubTotal();
  }
  expect(money).toMatchObject({ payableAmt: 190, paidAmt: taken });
});

it('takes percentages for 100 that come to a little more only by adding them up', () => {
  const { money } = sale(1000);
  money.paymntTerms = [term(49.88), term(18.42), term('31.70')];
  money.updateSubTotal();
  expect(money.updateAmount(money.paymntTerms[2])).toBe(false);
  expect(money.paymntTerms.map(({ amt }) => Number(amt))).toEqual([498.8, 184.2, 317]);
});

it('names the first new term that is paid without a method', () => {
  const rows = [term(50, ''), { ...term(10, '5'), id: 7 }, term(40, '5')];
  expect(firstPaidWithoutMethod(rows)).toBe(3);
  expect(firstPaidWithoutMethod(rows.slice(0, 2))).toBeUndefined();
});
