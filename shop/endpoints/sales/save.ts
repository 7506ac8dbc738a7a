/*
 * Turns a posted sale form into a stored invoice, whether new or changed. Posted lines, taxes and
 * terms are first matched to their stored rows, so that known rows keep their ids. Faults are
 * refused before the trade saves the document as a whole. Payments come last, because they need
 * the saved invoice's id: a new invoice adds what is paid at once, and a changed one has its
 * earlier payments follow it.
 */
import type { Ask } from '../../http/ask';
import type { Fields } from '../../http/sent';
import type { Customer } from '../../model/customers';
import {
  droppedLines,
  type DocumentLine,
  type SaleAmounts,
  type ShopDocument,
  type Term,
} from '../../model/documents';
import { isAny } from '../../model/goods';
import { isPaymentMethod, money } from '../../model/money';
import { refuse } from '../../model/refusal';
import type { Shop } from '../../model/shop';
import type { PostedKind } from '../documents/kind';
import { lineFaults, postedHeader, storedDocument, storedOf } from '../documents/posted';

/** Saves a new invoice with what is paid at once, or the new state of one. */
export function saveSale<L extends DocumentLine>(
  { shop, user, form }: Ask,
  { business, model, item, read }: PostedKind<L>,
): ShopDocument {
  const sent = form.record(model);
  const header = postedHeader(sent);
  const stored = storedDocument(shop, { business, kind: 'sale' }, header.id);
  const lines = form.lines(item).map(row => read(shop, row, storedOf(row, stored?.lines)));
  const dues = form.lines(`${model}Due`);
  const terms = dues.map(due => postedTerm(shop, due, stored?.sale));
  // A changed invoice repeats what was paid before: nothing is paid with it.
  const payments = stored ? [] : terms.map((term, n) => paidAtOnce(term, n, dues[n]));
  const customer = shop.customers.withId(sent.number('customer_id'));
  // Faults of the lines and of the change are gathered into one refusal, and nothing has been
  // saved up to here.
  refuse(...lineFaults(lines), ...(stored ? faultsOfChange(shop, stored, customer, lines) : []));

  const document = shop.trade.save(user, {
    ...header,
    business,
    kind: 'sale',
    customer,
    lines,
    sale: {
      discount_per: sent.number('discount_per'),
      discount_amt: money(sent.number('discount_amt')),
      shipping_amt: money(sent.number('shipping_amt')),
      grand_total: money(sent.number('grand_total')),
      payable_amount: money(sent.number('payable_amount')),
      taxes: form.lines(`${model}Tax`).map(tax => ({
        id: storedOf(tax, stored?.sale?.taxes)?.id ?? shop.newId(),
        tax_id: tax.number('tax_id'),
        tax_per: tax.number('tax_per'),
        tax_amt: money(tax.number('tax_amt')),
      })),
      terms,
    },
  });
  // Needs both states, the one before the save and the one after it, to carry the payments over.
  if (stored) {
    shop.payments.follow(stored, document);
  }
  const { id: invoice, currency_code } = document;
  // A term without payment yields an amount of 0, which must not become a payment record.
  for (const payment of payments.filter(({ amount_in_base }) => amount_in_base !== 0)) {
    shop.payments.add({ ...payment, invoice, customer, currency_code });
  }
  return document;
}

/** A term of the invoice. The form says only once how it was to be paid. */
function postedTerm({ newId }: Shop, sent: Fields, sale?: SaleAmounts): Term {
  // An empty method or a terms id of 0 counts as not sent, so the stored value is kept. A new term
  // falls back to '' and null.
  const stored = storedOf(sent, sale?.terms);
  return {
    id: stored?.id ?? newId(),
    term_days: sent.number('term_days'),
    terms_per: sent.number('terms_per'),
    amount: money(sent.number('amount')),
    payment_method: sent.text('payment_method') || (stored?.payment_method ?? ''),
    customer_terms_id: sent.number('customer_terms_id') || (stored?.customer_terms_id ?? null),
  };
}

/**
 * A method is demanded only where something is paid. The amount is in the invoice's own currency,
 * hence the rate of 1 and two equal amounts. Place counts from 0, so the message adds 1.
 */
function paidAtOnce({ id: term, payment_method }: Term, place: number, sent?: Fields) {
  const amount = money(sent?.number('paid_amount') ?? 0);
  refuse(
    amount !== 0 &&
      !isPaymentMethod(payment_method) &&
      `Please select payment method in term number ${place + 1} !`,
  );
  return {
    term,
    payment_type: 'cr' as const,
    payment_method,
    description: '',
    exchange_rate: 1,
    amount_in_currency: amount,
    amount_in_base: amount,
  };
}

/** Refuses changes to what is returned: the invoice's customer has a credit for goods of it. */
function faultsOfChange(
  { goods }: Shop,
  stored: ShopDocument,
  customer: Customer,
  lines: DocumentLine[],
) {
  // Lines of which at least some goods have come back; a partial return is enough.
  const returned = stored.lines.filter(
    ({ id, item }) => item && isAny(item, goods.fate(item, id).returned),
  );
  // Customers are compared as objects, so both must be the shop's own instance.
  return [
    returned.length > 0 &&
      customer !== stored.customer &&
      `${stored.number} stays with ${stored.customer.customer_name}, who has returned some of it.`,
    ...droppedLines(returned, lines).map(
      ({ item }) => `${item?.number ?? ''}: what is returned stays on the invoice.`,
    ),
  ];
}
