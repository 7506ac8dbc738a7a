/*
 * Checks that the amounts of a sale follow from one another, from the total down to what is due. A
 * form is built with `sale`, or with `stored`, which loads a saved invoice on top of it; a test
 * then writes into a field and calls the method that belongs to it, as leaving the field would.
 * Until such a method has run, the amounts that follow are out of date. Tables and single cases
 * fix exact figures, and a property test at the end runs random series of the same entries and
 * checks the sums after each step.
 */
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

/**
 * The getter hands out a copy, because `SaleMoney` keeps the last currency to convert from. With
 * the shared object itself, `choose` would change the old currency along with the new one, and no
 * difference would be seen.
 */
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
function stored(totalPrice: number, more: object, dues: Partial<SaleDue>[] = []) {
  // The total has to be there before `load`, which works out the discount's exact percentage from
  // it.
  const form = sale(totalPrice);
  const none = { discount_per: 0, discount_amt: 0, shipping_amt: 0 };
  // An explicit `total_amount_paid: undefined` in `more` replaces this 0, and then `load` adds up
  // the paid amounts of the terms instead.
  const paid = { payable_amount: totalPrice, total_amount_paid: 0 };
  form.money.load({ ...none, ...paid, ...more }, dues as SaleDue[]);
  return form;
}

// A percentage within its limits stays the string that was typed, while one that is lowered or
// derived is written anew. The discount is taken at the unrounded percentage: 100 of 300 shows as
// 33.33 but still takes off 100, where 33.33 % would give 99.99. On a total of 0 an amount counts
// as infinitely many per cent, so it is capped.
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

// A blank amount leaves the remembered 10 % alone, so 1000 gives 100 again. Both fields are
// rewritten, hence numbers instead of the typed string.
it('an amount that was cleared comes back from its percentage', () => {
  const { money } = sale(1000);
  money.disShipObj.disPer = '10';
  money.updateSubTotal('percent');
  money.disShipObj.disAmt = '';
  money.updateSubTotal('amount');
  expect(money.disShipObj).toMatchObject({ disPer: 10, disAmt: 100 });
});

// Both taxes are taken on the discounted amount, not on each other: 1000 less 10 % is 900, 5 % and
// 3 % of that are 45 and 27, which makes 972, and 28 for shipping makes 1000. The unticked tax of
// 12 % must come out as '0'.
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

// The row that brings the sum to 100 % takes what is left, not its own product: of 1000.01 the
// first half is 500, so the second is 500.01. A single 33.33 % doesn't reach 100, so the remainder
// stays unassigned. Percentages beyond 100 are cut in row order, which leaves 0 for a third term
// after 60 and 40.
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
  // This first pass already lowers the second term to 40 % and its paid 700 to 400, the most that
  // the term asks for.
  money.updateSubTotal();
  second.percnt = '80';
  expect(money.updateAmount(second)).toBe(true);
  expect(second).toMatchObject({ percnt: 40, amt: 400, paidAmt: 400 });
  first.paidAmt = '700';
  expect(money.amtPaidBlur(first)).toBe(true);
  expect(money).toMatchObject({ paidAmt: 1000, dueAmt: 0 });
  second.percnt = '20';
  // The answer is about the percentage alone. 20 % fits, so it is false, though the term now asks
  // for 200 and its paid 400 is lowered to that.
  expect(money.updateAmount(second)).toBe(false);
  expect(money).toMatchObject({ paidAmt: 800, dueAmt: 200 });
  expect(money.deletePayTerm(second)).toBe(true);
  expect(money).toMatchObject({ paidAmt: 600, dueAmt: 400 });
  expect(money.deletePayTerm(first)).toBe(false);
});

// 5000 of 175,550 is about 2.848 %, shown as 2.85. Calculating again from the shown figure would
// give about 5003, so the exact share must survive both a recalculation and a reload from the two
// stored fields.
it('a discount that was typed as an amount stays when a tax is ticked', () => {
  const { money } = sale(175_550);
  money.tax_headings = [tax(3)];
  money.disShipObj.disAmt = '5000';
  money.updateSubTotal('amount');
  money.updateSubTotal();
  expect(money.disShipObj).toMatchObject({ disPer: '2.85', disAmt: 5000 });
  const { disPer, disAmt } = money.disShipObj;
  const { money: later } = stored(175_550, { discount_per: disPer, discount_amt: disAmt });
  expect(later.disShipObj).toMatchObject({ disPer: '2.85', disAmt: 5000 });
});

// Here the stored 5 % does give the stored amount: 75.006, rounded to 75.01. So it is kept as it
// is; a percentage derived from the rounded amount would take 5000.27 off 100,000.
it('a stored percentage is that of any total', () => {
  const { money } = stored(1500.12, { discount_per: 5, discount_amt: '75.01' });
  money.totalPrice = 100_000;
  money.updateSubTotal();
  expect(money.disShipObj).toMatchObject({ disPer: 5, disAmt: 5000 });
});

it('an agreed payable amount holds until the grand total changes, and is not just deleted', () => {
  const { money } = stored(1000, { payable_amount: 900 });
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
  // Once the total falls to 300, the 400 received is more than is payable, so the amount due turns
  // negative. Replacing the terms with none doesn't touch the sum received either.
  const { money } = stored(1000, { total_amount_paid }, dues);
  money.totalPrice = 300;
  money.updateSubTotal();
  expect(money).toMatchObject({ payableAmt: 300, paidAmt: 400, dueAmt: -100 });
  money.takeTermsOf([]);
  expect(money.paidAmt).toBe(400);
});

// 100 of shipping becomes 1.20 at 0.012. The corrected rate converts nothing but is remembered, so
// the way back divides by 0.024: 1.20 gives 50 and 600 gives 25,000. The currency without a rate
// in between is skipped as a source.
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

/** What a user does in any order, with an amount, a percentage and one of the terms at hand. */
const doings: Record<
  string,
  (form: ReturnType<typeof sale>, amount: string, percent: string, row?: PaymentTermRow) => unknown
> = {
  // The total is passed along with the currency, since `SaleMoney` converts shipping and payments
  // but not `totalPrice`. A blank amount makes it 0.
  currency: ({ choose }, amount) => {
    choose('USD', 0.012, Number(amount));
  },
  'back again': ({ choose }, amount) => {
    choose('INR', 1, Number(amount));
  },
  'no rate': ({ choose }) => {
    choose('EUR', 0, 0);
  },
  tax: ({ money }) => {
    for (const { Tax } of money.tax_headings) {
      Tax.isChecked = !Tax.isChecked;
    }
    money.updateSubTotal();
  },
  'discount in %': ({ money }, _, percent) => {
    money.disShipObj.disPer = percent;
    money.updateSubTotal('percent');
  },
  discount: ({ money }, amount) => {
    money.disShipObj.disAmt = amount;
    money.updateSubTotal('amount');
  },
  shipping: ({ money }, amount) => {
    money.disShipObj.ship = amount;
    money.updateFromShipping();
  },
  payable: ({ money }, amount) => {
    money.payableAmt = amount;
    money.onPayableAmtBlur();
  },
  'more terms': ({ money }) => {
    money.addPayTerm();
  },
  'term in %': ({ money }, _, percnt, row) =>
    money.updateAmount(row && Object.assign(row, { percnt })),
  paid: ({ money }, paidAmt, _, row) => money.amtPaidBlur(row && Object.assign(row, { paidAmt })),
  'term removed': ({ money }, _, __, row) => row && money.deletePayTerm(row),
};

it.each([
  ['new', () => sale(1000, [term(60), term(40)])],
  [
    'stored',
    () => stored(1000, { payable_amount: 900, total_amount_paid: 400 }, [{ terms_per: 60 }]),
  ],
])(
  'a %s invoice always adds up, and nobody pays more of a term than it asks for',
  (kind, begin) => {
    // Strings of whole cents from 0 up to `most`, as a field would hold them. Percentages are
    // drawn up to 120 so that the cap at 100 is reached too.
    const cents = (most: number) => fc.nat(most * 100).map(n => String(n / 100));
    // The last number picks a term by its index, which may lie beyond the list; the doings then
    // get no row and have to cope with that.
    const doing = fc.tuple(
      fc.constantFrom(...Object.keys(doings)),
      fc.oneof(cents(200_000), fc.constant('')),
      cents(120),
      fc.nat(3),
    );
    // A blank counts as 0, but an amount that is undefined gives NaN, which makes the comparisons
    // below fail.
    const sum = (amounts: (Figure | undefined)[]) =>
      amounts.reduce<number>((all, amount) => all + Number(amount), 0);
    const property = fc.property(fc.array(doing), all => {
      // Each run needs a form of its own, because the doings change it in place.
      const form = begin();
      const { money } = form;
      money.tax_headings = [tax(3, false), tax(12.5)];
      money.updateSubTotal();
      for (const [what, amount, percent, row] of all) {
        doings[what]?.(form, amount, percent, money.paymntTerms[row]);
        const { disShipObj, paymntTerms: terms } = money;
        const taxes = sum(money.tax_headings.map(({ Tax }) => Tax.tax_amt));
        expect(money.amtAfterDiscount).toBeCloseTo(money.totalPrice - Number(disShipObj.disAmt));
        expect(money.amtAfterTaxation).toBeCloseTo(money.amtAfterDiscount + taxes);
        expect(money.grandTotal).toBeCloseTo(money.amtAfterTaxation + Number(disShipObj.ship));
        expect(money.paidAmt + money.dueAmt).toBeCloseTo(Number(money.payableAmt));
        const [asked, share] = [
          sum(terms.map(({ amt }) => amt)),
          sum(terms.map(row => row.percnt)),
        ];
        expect(share).toBeLessThan(100.001);
        // Only terms that reach 100 % must ask for the whole payable amount. The margins around
        // 100 allow for floating-point sums.
        if (share > 99.999) {
          expect(asked).toBeCloseTo(Number(money.payableAmt));
        }
        // On a stored invoice the sum received stands apart from the terms, so neither check
        // applies to it.
        if (kind === 'new') {
          expect(money.paidAmt).toBeCloseTo(sum(terms.map(({ paidAmt }) => paidAmt)));
          expect(terms.filter(({ paidAmt, amt }) => Number(paidAmt) > Number(amt))).toEqual([]);
        }
      }
    });
    fc.assert(property, { numRuns: 1000 });
  },
);

// The first row has nothing paid and the second has an id, so it isn't new. That leaves the third,
// counted from 1.
it('names the first new term that is paid without a method', () => {
  const rows = [term(50, ''), { ...term(10, '5'), id: 7 }, term(40, '5')];
  expect(firstPaidWithoutMethod(rows)).toBe(3);
  expect(firstPaidWithoutMethod(rows.slice(0, 2))).toBeUndefined();
});
