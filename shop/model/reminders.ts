import { daysAfter } from './clock';
import type { Customer } from './customers';
import type { ShopDocument } from './documents';
import type { Business } from './items';
import { balanceOf, ledger } from './ledger';
import { money } from './money';
import type { Shop } from './shop';
import type { User } from './users';

export interface Reminder {
  /** The id of the instalment or the approval. */
  id: number;
  document: ShopDocument;
  due_date: string;
  /** What is unpaid of the instalment, or how many items are out. */
  open: number;
}

const byDueDate = (a: Reminder, b: Reminder) => a.due_date.localeCompare(b.due_date);

/** Instalments that are due and not paid, or approvals whose goods should be back. Oldest first. */
export function reminders(
  shop: Shop,
  user: User,
  business: Business,
  kind: 'sale' | 'approval',
): Reminder[] {
  const { today } = shop.clock;
  const { read, putOffTo } = shop.reminderMarks;
  const due = shop.documents
    .list(business, kind)
    .flatMap(document => (kind === 'sale' ? unpaid(shop, document) : unreturned(shop, document)))
    .filter(({ due_date }) => due_date <= today)
    .filter(({ id }) => !read.has(id) && (putOffTo.get(id) ?? '') <= today)
    .sort(byDueDate);
  return kind === 'sale' ? lessCredit(shop, user, due) : due;
}

function unpaid(shop: Shop, document: ShopDocument): Reminder[] {
  const paid = shop.payments.paidByTerm(document);
  const terms = document.isCancelled ? [] : (document.sale?.terms ?? []);
  return terms.flatMap(({ id, amount, term_days }, n) => {
    const open = money(amount - (paid[n] ?? 0));
    const due_date = daysAfter(document.date, term_days);
    return open > 0 ? [{ id, document, due_date, open }] : [];
  });
}

/** Leaves out what a customer's credit covers: nobody is asked for more than their account owes. */
function lessCredit(shop: Shop, user: User, due: Reminder[]): Reminder[] {
  const accounts = new Map<Customer, Map<number, number>>();
  return due.flatMap(reminder => {
    const { customer } = reminder.document;
    const owed = accounts.get(customer) ?? owedByTerm(shop, user, customer);
    accounts.set(customer, owed);
    const open = owed.get(reminder.id) ?? 0;
    return open > 0 ? [{ ...reminder, open }] : [];
  });
}

/**
 * What is open of a customer's instalments, by their ids, once the oldest are paid with what the
 * customer has paid on account or brought back.
 */
function owedByTerm(shop: Shop, user: User, customer: Customer): Map<number, number> {
  const open = [user.jewelleryType, 'gems' as const]
    .flatMap(business => shop.documents.list(business, 'sale'))
    .filter(document => document.customer.id === customer.id)
    .flatMap(document => unpaid(shop, document))
    .sort(byDueDate);
  const inBase = (reminder: Reminder) => money(reminder.open / reminder.document.rate);
  const asked = open.reduce((sum, reminder) => sum + inBase(reminder), 0);
  let credit = money(asked + balanceOf(ledger(shop, user, customer)));
  return new Map(
    open.map(reminder => {
      // A credit of less than 1 comes from converting.
      const covered = credit < 1 ? 0 : Math.min(credit, inBase(reminder));
      credit = money(credit - covered);
      return [reminder.id, money(reminder.open - covered * reminder.document.rate)];
    }),
  );
}

function unreturned(shop: Shop, document: ShopDocument): Reminder[] {
  const { id, due_date, isCancelled, lines } = document;
  const { length: open } = lines.filter(
    line => line.item && shop.goods.has(line.item, 'customer', line.id),
  );
  return open > 0 && due_date && !isCancelled ? [{ id, document, due_date, open }] : [];
}
