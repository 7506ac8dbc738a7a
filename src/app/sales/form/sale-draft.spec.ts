/*
 * Pins down how a sale's payment terms follow its customer. Each test drives a real draft through
 * the same cycle: asksTermsOf names the customer and tells whether a request is needed, then
 * takeTerms delivers the answer, or undefined when none came. Between the two, the tests check
 * what the form shows and what survives.
 */
import { expect, it } from 'vitest';
import { DocumentCurrency } from '../../documents/form/document-currency';
import { DocumentLines } from '../../documents/form/document-lines';
import type { PieceLine } from '../../documents/jewellery/piece-lines';
import { JEWELLERY_SALE_RULES } from '../jewellery/jewellery-sale-lines';
import { JEWELS_MONEY } from '../money/habits';
import { SaleDraft } from './sale-draft';
import type { StoredSale } from './sales-form-kind';

/**
 * The shares add up to 100, and the differing days, 0 and 30, let a test recognise these terms by
 * their days alone.
 */
const TERMS = [
  { id: 1, term_days: 0, amt_percent: 30 },
  { id: 2, term_days: 30, amt_percent: 70 },
];

function newSale() {
  const currency = new DocumentCurrency();
  const lines = new DocumentLines(JEWELLERY_SALE_RULES, () => currency.now);
  return new SaleDraft(currency, lines, JEWELS_MONEY);
}

/** For customer 5, whose terms have come. */
function saleWithTerms() {
  const sale = newSale();
  expect(sale.asksTermsOf(5)).toBe(true);
  sale.takeTerms(TERMS);
  return sale;
}

it.each([
  // whether the terms of the next customer come, typed meanwhile, days on the form before and after
  [true, false, [''], [0, 30]],
  [false, false, [''], ['']],
  [true, true, [7], [7]],
  [false, true, [7], [7]],
])('another customer, whose terms come: %s, typed meanwhile: %s', (comes, isTyped, early, late) => {
  // Starts with customer 5's days, 0 and 30. Asking for customer 6 replaces them with one blank
  // row, which is the [''] expected early.
  const sale = saleWithTerms();
  const { money } = sale;
  const days = () => money.paymntTerms.map(term => term.days);
  expect(sale.asksTermsOf(6)).toBe(true);
  // Typing happens while the request is under way; the 7 has to outlast the answer, whether it
  // brings terms or not.
  if (isTyped) {
    money.hasOwnTerms = true;
    Object.assign(money.paymntTerms[0] ?? {}, { days: 7 });
  }
  expect(days()).toEqual(early);
  sale.takeTerms(comes ? TERMS : undefined);
  expect(days()).toEqual(late);
  // A second failed attempt must leave the rows as the first one did.
  if (!comes) {
    sale.asksTermsOf(6);
    sale.takeTerms();
    expect(days()).toEqual(late);
  }
});

it.each([true, false])('what was entered as paid stays with the customer: %s', isSame => {
  const sale = saleWithTerms();
  Object.assign(sale.money.paymntTerms[0] ?? {}, { paidAmt: '5000', payment_method: 'cash' });
  sale.money.amtPaidBlur();
  const next = isSame ? 5 : 6;
  // For the same customer no request is due, so the paid 5000 stays; for customer 6 new terms come
  // in and the paid total is 0.
  if (sale.asksTermsOf(next)) {
    sale.takeTerms(TERMS);
  }
  expect(sale.money.paidAmt).toBe(isSame ? 5000 : 0);
});

it('asks again for terms that could not be fetched', () => {
  const sale = newSale();
  sale.asksTermsOf(5);
  // No argument stands for a failed request, so customer 5 is not yet settled and the next call
  // has to ask again.
  sale.takeTerms();
  expect(sale.asksTermsOf(5)).toBe(true);
  sale.takeTerms(TERMS);
  expect(sale.asksTermsOf(5)).toBe(false);
});

it('lacks the terms of a customer until these come, others are typed, or the stored ones are back', () => {
  const sale = newSale();
  sale.load({
    header: {},
    customer: { id: 4 },
    lines: () => [],
    options: { response: 'success' },
    dues: [{ id: 1, term_days: 9, terms_per: 100, amount: 0, paid_amount: 0, payment_method: '' }],
  } as unknown as StoredSale<PieceLine>);
  expect(sale.lacksTerms).toBe(false);
  sale.asksTermsOf(5);
  expect(sale.lacksTerms).toBe(true);
  // Going back to customer 4 restores the stored terms, so nothing is lacking although no answer
  // was taken in.
  sale.asksTermsOf(4);
  expect(sale.lacksTerms).toBe(false);
  sale.asksTermsOf(5);
  sale.takeTerms();
  expect(sale.lacksTerms).toBe(true);
  sale.money.addPayTerm();
  expect(sale.lacksTerms).toBe(false);
  sale.asksTermsOf(6);
  // An empty list is an answer too: customer 6 has no terms, which differs from not knowing them.
  sale.takeTerms([]);
  expect(sale.lacksTerms).toBe(false);
});
