/*
 * Plays 190 days of trade up to yesterday, moving the shop's clock to each day so that documents
 * and payments get the date on which they happen. A day first carries out what earlier days have
 * planned, such as payments, cancellations and returns, and then throws dice for new sales,
 * approvals and quotations. One Dice with a fixed seed serves both this class and its Deals, so an
 * added, dropped or reordered throw changes everything that comes after it. The functions at the
 * end are shared with the code that writes later documents.
 */
import { daysAfter } from '../model/clock';
import { isSale, type DocumentLine, type ShopDocument, type Term } from '../model/documents';
import type { Business } from '../model/items';
import { BASE_CURRENCY, money } from '../model/money';
import type { Shop } from '../model/shop';
import { soldFor } from '../model/sold';
import type { User } from '../model/users';
import { Deals, METHODS } from './deals';
import { Dice } from './dice';
import { unitsOf } from './prices';

const DAYS = 190;
/** How likely a business sells, lends and quotes on a day. */
const CHANCES: [Business, sale: number, approval: number, quotation: number][] = [
  ['jewellery', 0.17, 0.06, 0.08],
  ['silver', 0.2, 0.05, 0.07],
  ['gems', 0.16, 0.07, 0.06],
];

/** Plays the last months of the shop day by day, always in the same way. */
export class Past {
  private readonly dice = new Dice(11);
  private readonly deals: Deals;
  /** The plans for each day. */
  private readonly plans = new Map<string, (() => void)[]>();

  /**
   * Deals gets the same dice, not a second set, so its choices and the throws here form one
   * sequence.
   */
  constructor(private readonly shop: Shop) {
    this.deals = new Deals(shop, this.dice);
  }

  play(): void {
    const { clock } = this.shop;
    // The last day played is yesterday. Plans for today or later are kept but not carried out,
    // which leaves some invoices unpaid and some approvals open.
    const opening = daysAfter(clock.today, -DAYS);
    for (let n = 0; n < DAYS; n++) {
      const day = daysAfter(opening, n);
      // Hours run from 10 on, and minutes start at 10 so that they have two digits without
      // padding.
      clock.travel(day, `1${this.dice.between(0, 8)}:${this.dice.between(10, 59)}`);
      for (const action of this.plans.get(day) ?? []) {
        action();
      }
      for (const [business, sale, approval, quotation] of CHANCES) {
        // One throw decides between the three, so a business starts at most one of them a day. For
        // jewellery, below 0.17 is a sale, below 0.23 an approval, below 0.31 a quotation, and the
        // rest is a quiet day.
        const chance = this.dice.throw();
        if (chance < sale) {
          this.sell(business, this.deals.choose(business));
        } else if (chance < sale + approval) {
          this.lend(business, this.deals.choose(business));
        } else if (chance < sale + approval + quotation) {
          this.quote(business);
        }
      }
    }
    // Ends the journey; Lately, made after this, reads today from the same clock.
    clock.travel();
  }

  private sell(business: Business, lines: DocumentLine[], approval?: ShopDocument): void {
    if (lines.length === 0) {
      return;
    }
    const user = sellerOf(this.shop, business);
    const draft = this.deals.draft(business, 'sale', lines, approval?.customer);
    const sale = this.shop.trade.save(user, draft);
    // One throw settles the fate: below 0.05 the sale is cancelled the next day, with no payments
    // or return planned, and from there to 0.18 it has a return, except for gems.
    const fate = this.dice.throw();
    if (fate < 0.05) {
      this.plan(1, () => {
        this.shop.trade.cancel(user, sale);
      });
      return;
    }
    for (const term of sale.sale?.terms ?? []) {
      // Most customers pay in time.
      if (term.term_days === 0 || this.dice.throw() < 0.8) {
        this.plan(term.term_days, () => {
          // The method is thrown when the payment is made, not when it is planned.
          pay(this.shop, sale, term, this.dice.pick(METHODS));
        });
      }
    }
    if (fate < 0.18 && business !== 'gems') {
      this.plan(this.dice.between(3, 20), () => {
        this.takeBack(user, sale);
      });
    }
  }

  /** Returns the first thing that the customer bought. */
  private takeBack(user: User, sale: ShopDocument): void {
    const [sold] = sale.lines;
    if (sold) {
      const { customer, business } = sale;
      // The refund is in the base currency, so the draft must be too, whatever the sale was in.
      const lines = [refunded(sale, sold)];
      const draft = this.deals.draft(business, 'return', lines, customer, {
        currency: BASE_CURRENCY,
      });
      this.shop.trade.save(user, draft);
    }
  }

  private lend(business: Business, lines: DocumentLine[]): void {
    if (lines.length === 0) {
      return;
    }
    const user = sellerOf(this.shop, business);
    const days = this.dice.pick([7, 14, 21]);
    const due_date = daysAfter(this.shop.clock.today, days);
    const draft = { ...this.deals.draft(business, 'approval', lines), due_date };
    const approval = this.shop.trade.save(user, draft);
    const fate = this.dice.throw();
    // Settled on the day before it is due: below 0.45 all comes back, below 0.75 all is sold, and
    // otherwise it stays out and becomes overdue.
    this.plan(days - 1, () => {
      if (fate < 0.45) {
        this.shop.goods.together(() => {
          for (const { id, item, quantity } of approval.lines) {
            if (item) {
              this.shop.trade.takeBack(user, { id, item }, quantity);
            }
          }
        });
      } else if (fate < 0.75) {
        // Matches lent lines to saved ones by position, so that the sale takes its goods from the
        // approval.
        const kept = lines.map((lent, n) => ({ ...lent, takes: [approval.lines[n]?.id ?? 0] }));
        this.sell(business, kept, approval);
      }
    });
  }

  private quote(business: Business): void {
    const lines = business === 'silver' ? this.deals.designs() : this.deals.choose(business);
    if (lines.length > 0) {
      this.shop.trade.save(
        sellerOf(this.shop, business),
        this.deals.draft(business, 'quotation', lines),
      );
    }
  }

  private plan(days: number, action: () => void): void {
    const day = daysAfter(this.shop.clock.today, days);
    // Done at once, as the list for the current day has already been fetched and would not be read
    // again.
    if (days === 0) {
      action();
    } else {
      this.plans.set(day, [...(this.plans.get(day) ?? []), action]);
    }
  }
}

export function sellerOf({ users }: Shop, business: Business): User {
  return users.all.find(({ jewelleryType }) => jewelleryType === business) ?? users.all[0];
}

/** Pays an instalment, by this method unless another was agreed. */
export function pay({ payments }: Shop, sale: ShopDocument, term: Term, method: string): void {
  payments.add({
    customer: sale.customer,
    invoice: sale.id,
    term: term.id,
    payment_type: 'cr',
    payment_method: term.payment_method || method,
    description: '',
    currency_code: sale.currency_code,
    exchange_rate: 1,
    amount_in_currency: term.amount,
    amount_in_base: term.amount,
  });
}

/** The line of a return that takes a sold one back for what was paid, in the base currency. */
export function refunded(sale: ShopDocument, sold: DocumentLine): DocumentLine {
  const { id, quantity, price_per_unit } = sold;
  const paid = isSale(sale) ? soldFor(sale, sold, quantity) : sold.price;
  // Dividing by the rate undoes the conversion: 12 paid at a rate of 0.012 is 1,000.
  const price = money(paid / sale.rate);
  return {
    ...sold,
    id: 0,
    takes: [id],
    price,
    price_per_unit: price_per_unit && price / unitsOf(sold),
  };
}
