import type { Item } from '../model/items';
import { inParts, type Lately } from './lately';
import type { OldStock } from './old-stock';
import { refunded } from './past';

const LINES = ['jewellery', 'silver'] as const;

/** A customer with more than a page of goods to bring back, and a return of several lines. */
export function addReturns(lately: Lately, old: OldStock): void {
  for (const line of LINES) {
    const customer = 'Shreya Banerjee';
    const [plain = [], abroad = [], reduced = []] = inParts(lately.lines(old.take(line, 12), 2), 4);
    const [first, second] = old.take(line, 2);
    const three: Item[] = first && second ? [first, old.like(first), second] : [];
    const [sale] = lately.series(line, 'sale', [
      { customer: 'Nisha Agarwal', lines: lately.lines(three, 2), discount: 0 },
      { customer, lines: plain, discount: 0 },
      { customer, lines: abroad, discount: 0, currency: 'USD' },
      { customer, lines: reduced, discount: 5 },
    ]);
    lately.afterwards(() =>
      lately.write(line, 'return', {
        customer: 'Nisha Agarwal',
        lines: sale?.lines.map(sold => refunded(sale, sold)) ?? [],
        remarks: 'Bought as presents that were not needed. All unworn and in their boxes.',
      }),
    );
  }
}

/** A customer who has bought five hundred items in each line, to measure with. */
export function addManySold(lately: Lately): void {
  for (const line of LINES) {
    const items: Item[] = lately.shop[line].all.slice(2200, 2700);
    const customer = 'Golden Lotus Exports';
    const invoices = inParts(lately.lines(items, 1), 25).map(lines => ({ customer, lines }));
    lately.series(line, 'sale', invoices);
  }
}
