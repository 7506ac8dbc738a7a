import type { Item } from '../model/items';
import { inParts, type Lately } from './lately';
import type { OldStock } from './old-stock';
import { refunded } from './past';

const BUSINESSES = ['jewellery', 'silver'] as const;

/** A customer with more than a page of goods to bring back, and a return of several lines. */
export function addReturns(lately: Lately, old: OldStock): void {
  for (const business of BUSINESSES) {
    const customer = 'Shreya Banerjee';
    const [plain = [], abroad = [], reduced = []] = inParts(
      lately.lines(old.take(business, 12), 2),
      4,
    );
    const [first, second] = old.take(business, 2);
    const three: Item[] = first && second ? [first, old.like(first), second] : [];
    const [sale] = lately.series(business, 'sale', [
      { customer: 'Nisha Agarwal', lines: lately.lines(three, 2), discount: 0 },
      { customer, lines: plain, discount: 0 },
      { customer, lines: abroad, discount: 0, currency: 'USD' },
      { customer, lines: reduced, discount: 5 },
    ]);
    lately.afterwards(() =>
      lately.write(business, 'return', {
        customer: 'Nisha Agarwal',
        lines: sale?.lines.map(sold => refunded(sale, sold)) ?? [],
        remarks: 'Bought as presents that were not needed. All unworn and in their boxes.',
      }),
    );
  }
}

/** A customer who has bought five hundred items in each business, to measure with. */
export function addManySold(lately: Lately): void {
  for (const business of BUSINESSES) {
    const items: Item[] = lately.shop[business].all.slice(2200, 2700);
    const customer = 'Golden Lotus Exports';
    const invoices = inParts(lately.lines(items, 1), 25).map(lines => ({ customer, lines }));
    lately.series(business, 'sale', invoices);
  }
}
