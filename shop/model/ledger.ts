import { dayOf } from './clock';
import type { Customer } from './customers';
import { linesTotal, type Kind, type ShopDocument } from './documents';
import { BASE_CURRENCY, money, PAYMENT_METHODS } from './money';
import type { Payment } from './payments';
import type { Shop } from './shop';
import type { User } from './users';

export interface Entry {
  /** The id of the document or payment, which orders the entries of a day. */
  id: number;
  day: string;
  title: string;
  remarks: string;
  /** The amount in the base currency: a credit is above zero, a debit below. */
  amount: number;
}

export const balanceOf = (entries: readonly Entry[]) =>
  entries.reduce((sum, { amount }) => money(sum + amount), 0);

/** A customer's account with the user's house, which sells gems too. Oldest first. */
export function ledger(shop: Shop, { jewelleryType }: User, customer: Customer): Entry[] {
  const written = (kind: Kind) =>
    [...shop.documents.list(jewelleryType, kind), ...shop.documents.list('gems', kind)].filter(
      document => document.customer.id === customer.id,
    );
  const payments = shop.payments.by(customer);
  const paidOn = (id?: number) => payments.filter(({ invoice }) => invoice === id);
  return [
    ...written('sale').flatMap(invoice => [
      ...charged(invoice),
      ...paid(paidOn(invoice.id), invoice),
    ]),
    ...written('return').flatMap(document => credited(shop, document)),
    ...paid(paidOn(undefined)),
  ].sort((a, b) => a.day.localeCompare(b.day) || a.id - b.id);
}

function charged(invoice: ShopDocument): Entry[] {
  const payable = invoice.sale?.payable_amount ?? 0;
  return invoice.isCancelled ? [] : [documentEntry(invoice, 'Invoice', -payable)];
}

/** The credit for a return, less what came from an invoice that is cancelled since. */
function credited({ documents }: Shop, document: ShopDocument): Entry[] {
  const lines = document.lines.filter(({ takes }) => !documents.ofLine(takes?.[0])?.isCancelled);
  return document.isCancelled || lines.length === 0
    ? []
    : [documentEntry(document, 'Sales return', linesTotal(lines))];
}

function documentEntry(document: ShopDocument, name: string, amount: number): Entry {
  const { id, date: day, number, currency_code, rate, remarks } = document;
  return {
    id,
    day,
    title: `${name} ${number}`,
    remarks: joined(abroad(currency_code, Math.abs(amount)), remarks),
    amount: money(amount / rate),
  };
}

/** The payments of an invoice. Their sum so far is converted, not each, so that no cent is left. */
function paid(payments: Payment[], invoice?: ShopDocument): Entry[] {
  const inBase = (amount: number) => money(amount / (invoice?.rate ?? 1));
  let sum = 0;
  return payments.map(payment => {
    const { id, payment_type, payment_method, currency_code, amount_in_currency } = payment;
    const before = sum;
    sum = money(sum + payment.amount_in_base * (payment_type === 'cr' ? 1 : -1));
    const name = payment_type === 'cr' ? 'Payment' : 'Debit';
    return {
      id,
      day: dayOf(payment.created),
      title: `${name} on ${invoice?.number ?? 'account'}`,
      remarks: joined(
        abroad(currency_code, amount_in_currency),
        PAYMENT_METHODS[payment_method],
        payment.description,
      ),
      amount: money(inBase(sum) - inBase(before)),
    };
  });
}

const abroad = (code: string, amount: number) =>
  code === BASE_CURRENCY ? '' : `${code} ${amount.toFixed(2)}`;

const joined = (...texts: (string | undefined)[]) => texts.filter(Boolean).join(' · ');
