import fc from 'fast-check';
import { expect, it } from 'vitest';
import type { PaymentTermRow } from '../../api/document-forms';
import type { SaleDue, TaxHeading } from '../../api/document-records';
import type { Figure } from '../../api/records';
import { SaleMoney } from './sale-money';
import { firstPaidWithoutMethod } from './terms';

const tax = (tax_per: number, isChecked = true): TaxHeading => ({
  Tax: { id: tax_per, tax: '', tax_per, isChecked },
});
const term = (percnt: Figure, paidAmt: Figure = ''): PaymentTermRow => ({
  days: 30,
  percnt,
  amt: 0,
  paidAmt,
  customer_terms_id: '',
});

function sale(totalPrice: number, terms: PaymentTermRow[] = []) {
  const currency = { code: 'INR', rate: 1 };
  const money = new SaleMoney('0', () => ({ ...currency }));
  Object.assign(money, { totalPrice, paymntTerms: terms });
  const choose = (code: string, rate: number, total = money.totalPrice) => {
    Object.assign(currency, { code, rate });
    money.totalPrice = total;
    money.updateSubTotal();
  };
  return { money, choose };
}

/** A stored invoice with these figures, on which nothing else is paid, taken off or added. */
function stored(totalPrice: number, more: object, dues: Partial<SaleDue>[] = []): SaleMoney {
  const { money } = sale(totalPrice);
  const none = { discount_per: 0, discount_amt: 0, shipping_amt: 0 };
  const paid = { payable_amount: totalPrice, total_amount_paid: 0 };
  money.load({ ...none, ...paid, ...more }, dues as SaleDue[]);
  return money;
}

it.each([
  // total, typed, expected percentage, amount, after discount, capped
  [1000, { disPer: '10' }, '10', 100, 900, false],
  [1000, { disPer: '150' }, 100, 1000, 0, true],
  [1000, { disPer: '-5' }, 0, 0, 1000, false],
  [1000, { disAmt: '150' }, 15, 150, 850, false],
  [1000, { disAmt: '333.33' }, '33.33', '333.33', 666.67, false],
  [300, { disAmt: '100' }, '33.33', 100, 200, false],
  [1000, { disAmt: '1200' }, 100, 1000, 0, true],
  [0, { disAmt: '5' }, 100, 0, 0, true],
])('a total of %d with %o', (total, typed, disPer, disAmt, after, isCapped) => {
  const { money } = sale(total);
  Object.assign(money.disShipObj, typed);
  expect(money.updateSubTotal('disAmt' in typed ? 'amount' : 'percent')).toBe(isCapped);
  expect(money).toMatchObject({ disShipObj: { disPer, disAmt }, amtAfterDiscount: after });
});

it('an amount that was cleared comes back from its percentage', () => {
  const { money } = sale(1000);
  money.disShipObj.disPer = '10';
  money.updateSubTotal('percent');
  money.disShipObj.disAmt = '';
  money.updateSubTotal('amount');
  expect(money.disShipObj).toMatchObject({ disPer: 10, disAmt: 100 });
});

it.each([
  ['10', [5, 3], [45, 27], '28', 972, 1000],
  ['15', [10, 5], [85, 42.5], '50', 977.5, 1027.5],
  ['10', [5, 2.5], [45, 22.5], '32.5', 967.5, 1000],
])('1000 less %s %%, with taxes of %o', (disPer, taxes, amounts, ship, taxed, payable) => {
  const { money } = sale(1000);
  money.tax_headings = [...taxes.map(per => tax(per)), tax(12, false)];
  Object.assign(money.disShipObj, { disPer, ship });
  money.updateSubTotal('percent');
  expect(money.tax_headings.map(({ Tax }) => Tax.tax_amt)).toEqual([...amounts, '0']);
  expect(money).toMatchObject({
    amtAfterTaxation: taxed,
    grandTotal: payable,
    payableAmt: payable,
  });
  money.disShipObj.ship = '';
  money.updateFromShipping();
  expect(money.payableAmt).toBe(taxed);
});

it.each([
  // percentages, payable, expected percentages and amounts
  [[30, 70], 1000, [30, 70], [300, 700]],
  [[60, 40, 10], 1000, [60, 40, 0], [600, 400, 0]],
  [[60, 50], 1000, [60, 40], [600, 400]],
  [['33.33'], 1000, ['33.33'], ['333.30']],
  [[50, 50], 1000.01, [50, 50], [500, '500.01']],
  [[49.88, 18.42, '31.70'], 1000, [49.88, 18.42, '31.70'], ['498.80', '184.20', 317]],
])('terms of %o per cent of %d', (percents, payable, shares, amounts) => {
  const { money } = sale(
    payable,
    percents.map(percnt => term(percnt)),
  );
  money.updateSubTotal();
  expect(money.paymntTerms.map(({ percnt }) => percnt)).toEqual(shares);
  expect(money.paymntTerms.map(({ amt }) => amt)).toEqual(amounts);
});

it('lowers a percentage or a paid amount that goes too far', () => {
  const [first, second] = [term(60), term(50, '700')];
  const { money } = sale(1000, [first, second]);
  money.updateSubTotal();
  second.percnt = '80';
  expect(money.updateAmount(second)).toBe(true);
  expect(second).toMatchObject({ percnt: 40, amt: 400, paidAmt: 400 });
  first.paidAmt = '700';
  expect(money.amtPaidBlur(first)).toBe(true);
  expect(money).toMatchObject({ paidAmt: 1000, dueAmt: 0 });
  second.percnt = '20';
  expect(money.updateAmount(second)).toBe(false);
  expect(money).toMatchObject({ paidAmt: 800, dueAmt: 200 });
  expect(money.deletePayTerm(second)).toBe(true);
  expect(money).toMatchObject({ paidAmt: 600, dueAmt: 400 });
  expect(money.deletePayTerm(first)).toBe(false);
});

it('a discount that was typed as an amount stays when a tax is ticked', () => {
  const { money } = sale(175_550);
  money.tax_headings = [tax(3)];
  money.disShipObj.disAmt = '5000';
  money.updateSubTotal('amount');
  money.updateSubTotal();
  expect(money.disShipObj).toMatchObject({ disPer: '2.85', disAmt: 5000 });
  const { disPer, disAmt } = money.disShipObj;
  const later = stored(175_550, { discount_per: disPer, discount_amt: disAmt });
  expect(later.disShipObj).toMatchObject({ disPer: '2.85', disAmt: 5000 });
});

it('a stored percentage is that of any total', () => {
  const money = stored(1500.12, { discount_per: 5, discount_amt: '75.01' });
  money.totalPrice = 100_000;
  money.updateSubTotal();
  expect(money.disShipObj).toMatchObject({ disPer: 5, disAmt: 5000 });
});

it('an agreed payable amount holds until the grand total changes, and is not just deleted', () => {
  const money = stored(1000, { payable_amount: 900 });
  money.updateSubTotal();
  expect(money.payableAmt).toBe(900);
  money.payableAmt = '';
  money.onPayableAmtBlur();
  expect(money.payableAmt).toBe(1000);
  money.payableAmt = '950';
  money.onPayableAmtBlur();
  money.updateSubTotal();
  expect(money.payableAmt).toBe('950');
  money.disShipObj.ship = '10';
  money.updateFromShipping();
  expect(money.payableAmt).toBe(1010);
});

it.each([
  ['no terms', 400, []],
  ['terms that change', 400, [{ terms_per: 100, paid_amount: 400 }]],
  ['no sum of its own', undefined, [{ terms_per: 100, paid_amount: 400 }]],
])('what was paid of a stored invoice with %s stays paid', (_, total_amount_paid, dues) => {
  const money = stored(1000, { total_amount_paid }, dues);
  money.totalPrice = 300;
  money.updateSubTotal();
  expect(money).toMatchObject({ payableAmt: 300, paidAmt: 400, dueAmt: -100 });
  money.takeTermsOf([]);
  expect(money.paidAmt).toBe(400);
});

it('shipping and what is paid go along into another currency', () => {
  const row = term(100, '50000');
  const { money, choose } = sale(80_000, [row]);
  money.disShipObj.ship = '100';
  choose('INR', 1);
  choose('USD', 0.012, 960);
  expect(money).toMatchObject({ disShipObj: { ship: '1.20' }, paidAmt: 600, dueAmt: 361.2 });
  choose('USD', 0.024, 1920); // A corrected rate: what was typed in dollars stays.
  choose('EUR', 0); // Without a rate it waits.
  expect(money.disShipObj.ship).toBe('1.20');
  choose('INR', 1, 80_000);
  expect(money.disShipObj.ship).toBe(50);
  expect(row.paidAmt).toBe(25_000);
});

it('always adds up, and nobody pays more of a term than it asks for', () => {
  const cents = (most: number) => fc.integer({ min: 0, max: most * 100 }).map(n => String(n / 100));
  const row = fc.nat(5);
  const doing = fc.oneof(
    fc.record({ total: fc.integer({ min: 1, max: 20_000_000 }).map(n => n / 100) }),
    fc.record({ disPer: cents(120) }),
    fc.record({ disAmt: cents(200_000) }),
    fc.record({ ship: fc.oneof(cents(900), fc.constant('')) }),
    fc.record({ payable: fc.oneof(cents(200_000), fc.constant('')) }),
    fc.record({ tax: fc.nat(1) }),
    fc.record({ row, percnt: cents(120) }),
    fc.record({ row, paidAmt: cents(200_000) }),
    fc.record({ gone: row }),
    fc.constant({ more: true }),
    fc.record({ code: fc.constantFrom('INR', 'USD'), rate: fc.constantFrom(0, 0.012, 1, 80) }),
  );
  const sum = (amounts: (Figure | undefined)[]) =>
    amounts.reduce<number>((all, amount) => all + Number(amount), 0);
  fc.assert(
    fc.property(fc.array(doing, { maxLength: 30 }), fc.boolean(), (doings, isStored) => {
      const { money, choose } = sale(1000);
      money.tax_headings = [tax(3, false), tax(12.5, false)];
      money.updateSubTotal();
      if (isStored) {
        const dues = [{ terms_per: 60 }, { terms_per: 40 }] as SaleDue[];
        const none = { discount_per: 0, discount_amt: 0, shipping_amt: 0 };
        money.load({ ...none, payable_amount: 900, total_amount_paid: 400 }, dues);
      }
      for (const entry of doings) {
        const edited = 'row' in entry ? money.paymntTerms[entry.row] : undefined;
        if ('total' in entry) {
          money.totalPrice = entry.total;
          money.updateSubTotal();
        } else if ('disPer' in entry || 'disAmt' in entry) {
          Object.assign(money.disShipObj, entry);
          money.updateSubTotal('disPer' in entry ? 'percent' : 'amount');
        } else if ('ship' in entry) {
          Object.assign(money.disShipObj, entry);
          money.updateFromShipping();
        } else if ('payable' in entry) {
          money.payableAmt = entry.payable;
          money.onPayableAmtBlur();
        } else if ('tax' in entry) {
          const heading = money.tax_headings[entry.tax];
          Object.assign(heading?.Tax ?? {}, { isChecked: !heading?.Tax.isChecked });
          money.updateSubTotal();
        } else if ('percnt' in entry && edited) {
          edited.percnt = entry.percnt;
          money.updateAmount(edited);
        } else if ('paidAmt' in entry && edited) {
          edited.paidAmt = entry.paidAmt;
          money.amtPaidBlur(edited);
        } else if ('gone' in entry && money.paymntTerms[entry.gone]) {
          money.deletePayTerm(money.paymntTerms[entry.gone] ?? term(0));
        } else if ('more' in entry) {
          money.addPayTerm();
        } else if ('code' in entry) {
          choose(entry.code, entry.rate);
        }
        const { disShipObj, paymntTerms: terms, paidAmt, dueAmt } = money;
        const payable = Number(money.payableAmt);
        expect(money.amtAfterDiscount).toBeCloseTo(money.totalPrice - Number(disShipObj.disAmt));
        const taxes = sum(money.tax_headings.map(({ Tax }) => Tax.tax_amt));
        expect(money.amtAfterTaxation).toBeCloseTo(money.amtAfterDiscount + taxes);
        expect(money.grandTotal).toBeCloseTo(money.amtAfterTaxation + Number(disShipObj.ship));
        expect(paidAmt + dueAmt).toBeCloseTo(payable);
        const asked = sum(terms.map(({ amt }) => amt));
        if (Math.abs(sum(terms.map(({ percnt }) => percnt)) - 100) < 0.001) {
          expect(asked).toBeCloseTo(payable);
        }
        expect(asked).toBeLessThan(payable + 0.01);
        if (!isStored) {
          expect(paidAmt).toBeCloseTo(sum(terms.map(row => row.paidAmt)));
          expect(terms.filter(row => Number(row.paidAmt) > Number(row.amt))).toEqual([]);
        }
      }
    }),
    { numRuns: 500 },
  );
});

it('names the first new term that is paid without a method', () => {
  const rows = [term(50, ''), { ...term(10, '5'), id: 7 }, term(40, '5')];
  expect(firstPaidWithoutMethod(rows)).toBe(3);
  expect(firstPaidWithoutMethod(rows.slice(0, 2))).toBeUndefined();
});
