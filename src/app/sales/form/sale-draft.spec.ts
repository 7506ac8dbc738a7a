import { expect, it } from 'vitest';
import { DocumentCurrency } from '../../documents/form/document-currency';
import { DocumentLines } from '../../documents/form/document-lines';
import { JEWELLERY_SALE_RULES } from '../jewellery/jewellery-sale-lines';
import { JEWELS_MONEY } from '../money/habits';
import { SaleDraft } from './sale-draft';

const TERMS = [
  { id: 1, term_days: 0, amt_percent: 30 },
  { id: 2, term_days: 30, amt_percent: 70 },
];

function newSale() {
  const currency = new DocumentCurrency();
  const lines = new DocumentLines(JEWELLERY_SALE_RULES, () => currency.now);
  return new SaleDraft(currency, lines, JEWELS_MONEY);
}

it.each([
  // next customer, whether this one's terms come, typed meanwhile, days on the form
  [6, true, false, [0, 30]],
  [6, false, false, ['']],
  [6, true, true, [7]],
  [6, false, true, [7]],
])(
  'after customer 5 comes %d, whose terms come: %s, typed meanwhile: %s',
  (customer, comes, isTyped, days) => {
    const sale = newSale();
    const { money } = sale;
    sale.takeTerms(5, TERMS);
    expect(sale.asksTermsOf(customer)).toBe(true);
    if (isTyped) {
      money.paymntTerms = [];
      money.addPayTerm();
      Object.assign(money.paymntTerms[0] ?? {}, { days: 7 });
    }
    const terms = comes ? TERMS : undefined;
    sale.takeTerms(customer, terms);
    expect(money.paymntTerms.map(term => term.days)).toEqual(days);
    if (isTyped) {
      sale.asksTermsOf(customer);
      sale.takeTerms(customer, undefined);
      expect(money.paymntTerms.map(term => term.days)).toEqual(days);
    }
  },
);

it.each([true, false])('what was entered as paid stays with the customer: %s', isSame => {
  const sale = newSale();
  sale.takeTerms(5, TERMS);
  Object.assign(sale.money.paymntTerms[0] ?? {}, { paidAmt: '5000', payment_method: 'cash' });
  sale.money.amtPaidBlur();
  const next = isSame ? 5 : 6;
  if (sale.asksTermsOf(next)) {
    sale.takeTerms(next, TERMS);
  }
  expect(sale.money.paidAmt).toBe(isSame ? 5000 : 0);
});

it('asks again for terms that could not be fetched', () => {
  const sale = newSale();
  sale.takeTerms(5);
  expect(sale.asksTermsOf(5)).toBe(true);
  sale.takeTerms(5, TERMS);
  expect(sale.asksTermsOf(5)).toBe(false);
});
