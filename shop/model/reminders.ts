import { daysAfter } from './clock';
import type { ShopDocument } from './documents';
import type { Business } from './items';
import { money } from './money';
import type { Shop } from './shop';

export interface Reminder {
  /** Of the instalment or the approval that it is about. */
  id: number;
  document: ShopDocument;
  due_date: string;
  /** What is unpaid of the instalment, or how many items are out. */
  open: number;
}

/** Instalments that are due and not paid, or approvals whose goods should be back. Oldest first. */
export function reminders(shop: Shop, business: Business, kind: 'sale' | 'approval'): Reminder[] {
  const { today } = shop.clock;
  const { read, putOffTo } = shop.reminderMarks;
  return shop.documents
    .list(business, kind)
    .filter(({ isCancelled }) => !isCancelled)
    .flatMap(document => (kind === 'sale' ? unpaid(shop, document) : unreturned(shop, document)))
    .filter(({ due_date }) => due_date <= today)
    .filter(({ id }) => !read.has(id) && (putOffTo.get(id) ?? '') <= today)
    .sort((a, b) => a.due_date.localeCompare(b.due_date));
}

function unpaid(shop: Shop, document: ShopDocument): Reminder[] {
  const paid = shop.payments.paidByTerm(document);
  return (document.sale?.terms ?? []).flatMap(({ id, amount, term_days }, n) => {
    const open = money(amount - (paid[n] ?? 0));
    const due_date = daysAfter(document.date, term_days);
    return open > 0 ? [{ id, document, due_date, open }] : [];
  });
}

function unreturned(shop: Shop, document: ShopDocument): Reminder[] {
  const { id, due_date, lines } = document;
  const { length: open } = lines.filter(
    line => line.item && shop.goods.has(line.item, 'customer', line.id),
  );
  return open > 0 && due_date ? [{ id, document, due_date, open }] : [];
}
