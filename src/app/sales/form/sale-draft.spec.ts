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

it.each([
  // next customer, whether his terms come, typed meanwhile, days on the form
  [5, true, false, [0, 30]],
  [5, false, false, [0, 30]],
  [6, true, false, [0, 30]],
  [6, false, false, ['']],
  [6, true, true, [7]],
  [6, false, true, [7]],
])(
  'after customer 5 comes %d, whose terms come: %s, typed meanwhile: %s',
  (customer, comes, isTyped, days) => {
    const currency = new DocumentCurrency();
    const lines = new DocumentLines(JEWELLERY_SALE_RULES, () => currency.now);
    const sale = new SaleDraft(currency, lines, JEWELS_MONEY);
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
