import { daysAfter, daysBetween } from '../model/clock';
import type { DocumentLine, Kind, ShopDocument } from '../model/documents';
import type { Business, Item } from '../model/items';
import type { Shop } from '../model/shop';
import { Deals, type Wishes } from './deals';
import { Dice } from './dice';
import { pay, sellerOf } from './past';

export interface Deal extends Wishes {
  customer: string;
  lines: DocumentLine[];
  remarks?: string;
  due_date?: string;
}

/**
 * Writes the documents that are wanted for show, after the past is played. It leaves the reminders
 * as the past left them: its invoices are paid, and its approvals are to be due after today.
 */
export class Lately {
  readonly today: string;
  readonly deals: Deals;

  constructor(readonly shop: Shop) {
    this.today = shop.clock.today;
    this.deals = new Deals(shop, new Dice(23));
  }

  /** Spreads documents over the days since the last of their kind: numbers and days agree. */
  series(business: Business, kind: Kind, deals: Deal[]): ShopDocument[] {
    const yesterday = daysAfter(this.today, -1);
    const since = this.shop.documents.list(business, kind)[0]?.date ?? yesterday;
    const days = daysBetween(since, yesterday);
    return deals.map((deal, n) => {
      const day = daysAfter(since, Math.ceil((days * (n + 1)) / deals.length));
      return this.at(day, '19:00', () => this.write(business, kind, deal));
    });
  }

  /** Does what follows from a series on its last evening. */
  afterwards<T>(action: () => T): T {
    return this.at(daysAfter(this.today, -1), '19:30', action);
  }

  write(business: Business, kind: Kind, deal: Deal): ShopDocument {
    const { shop } = this;
    const { customer, lines, remarks = '', due_date } = deal;
    const draft = this.deals.draft(business, kind, lines, shop.customers.named(customer), deal);
    const document = shop.trade.save(sellerOf(shop, business), { ...draft, remarks, due_date });
    for (const term of document.sale?.terms ?? []) {
      pay(shop, document, term, 'bank_transfer');
    }
    return document;
  }

  cancel(document: ShopDocument): void {
    this.afterwards(() => {
      this.shop.trade.cancel(sellerOf(this.shop, document.business), document);
    });
  }

  /** Lines for a number of pieces of each of these items. */
  lines(items: Item[], pcs: number): DocumentLine[] {
    return items.map(item => this.deals.part(item, pcs));
  }

  private at<T>(day: string, time: string, action: () => T): T {
    const { clock } = this.shop;
    clock.travel(day, time);
    const result = action();
    clock.travel();
    return result;
  }
}

const SHOPS = [
  'Bluebell Boutique',
  'Neel Jewels',
  'Meera Shah',
  'Rajputana Jewels',
  'Tara Wadia',
  'Vikram Singh Rathore',
];

/** A customer who comes often, one after the other. */
export const regular = (n: number) => SHOPS[n % SHOPS.length] ?? '';

/** Cuts a list into parts of a size, the last of which may be smaller. */
export function inParts<T>(list: T[], size: number): T[][] {
  return Array.from({ length: Math.ceil(list.length / size) }, (_, n) =>
    list.slice(n * size, (n + 1) * size),
  );
}
