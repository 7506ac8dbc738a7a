import { daysAfter } from '../model/clock';
import type { DocumentLine, ShopDocument, Term } from '../model/documents';
import type { Line } from '../model/items';
import { BASE_CURRENCY } from '../model/money';
import type { Shop } from '../model/shop';
import type { User } from '../model/users';
import { Deals, METHODS } from './deals';
import { Dice } from './dice';

const DAYS = 190;
/** How likely a line sells, lends and quotes on a day. */
const CHANCES: [Line, sale: number, approval: number, quotation: number][] = [
  ['jewellery', 0.17, 0.06, 0.08],
  ['silver', 0.2, 0.05, 0.07],
  ['gems', 0.16, 0.07, 0.06],
];

/** Plays the last months of the shop day by day, always in the same way. */
export class Past {
  private readonly dice = new Dice(11);
  private readonly deals: Deals;
  /** What is to happen on a day. */
  private readonly plans = new Map<string, (() => void)[]>();

  constructor(private readonly shop: Shop) {
    this.deals = new Deals(shop, this.dice);
  }

  play(): void {
    const { clock } = this.shop;
    const opening = daysAfter(clock.today, -DAYS);
    for (let n = 0; n < DAYS; n++) {
      const day = daysAfter(opening, n);
      clock.travel(day, `1${this.dice.between(0, 8)}:${this.dice.between(10, 59)}`);
      for (const action of this.plans.get(day) ?? []) {
        action();
      }
      for (const [line, sale, approval, quotation] of CHANCES) {
        const chance = this.dice.throw();
        if (chance < sale) {
          this.sell(line, this.deals.choose(line));
        } else if (chance < sale + approval) {
          this.lend(line, this.deals.choose(line));
        } else if (chance < sale + approval + quotation) {
          this.quote(line);
        }
      }
    }
    clock.travel();
  }

  private sell(line: Line, lines: DocumentLine[], approval?: ShopDocument): void {
    if (lines.length === 0) {
      return;
    }
    const user = sellerOf(this.shop, line);
    const draft = this.deals.draft(line, 'sale', lines, approval?.customer);
    const sale = this.shop.trade.save(user, draft);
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
          pay(this.shop, sale, term, this.dice.pick(METHODS));
        });
      }
    }
    if (fate < 0.18 && line !== 'gems') {
      this.plan(this.dice.between(3, 20), () => {
        this.takeBack(user, sale);
      });
    }
  }

  /** The customer returns the first thing that he bought. */
  private takeBack(user: User, sale: ShopDocument): void {
    const [sold] = sale.lines;
    if (sold) {
      const { customer, line } = sale;
      const lines = [refunded(sale, sold)];
      const draft = this.deals.draft(line, 'return', lines, customer, { currency: BASE_CURRENCY });
      this.shop.trade.save(user, draft);
    }
  }

  private lend(line: Line, lines: DocumentLine[]): void {
    if (lines.length === 0) {
      return;
    }
    const user = sellerOf(this.shop, line);
    const days = this.dice.pick([7, 14, 21]);
    const due_date = daysAfter(this.shop.clock.today, days);
    const draft = { ...this.deals.draft(line, 'approval', lines), due_date };
    const approval = this.shop.trade.save(user, draft);
    const fate = this.dice.throw();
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
        const kept = lines.map((lent, n) => ({ ...lent, takes: [approval.lines[n]?.id ?? 0] }));
        this.sell(line, kept, approval);
      }
    });
  }

  private quote(line: Line): void {
    const lines = line === 'silver' ? this.deals.designs() : this.deals.choose(line);
    if (lines.length > 0) {
      this.shop.trade.save(sellerOf(this.shop, line), this.deals.draft(line, 'quotation', lines));
    }
  }

  private plan(days: number, action: () => void): void {
    const day = daysAfter(this.shop.clock.today, days);
    if (days === 0) {
      action();
    } else {
      this.plans.set(day, [...(this.plans.get(day) ?? []), action]);
    }
  }
}

export function sellerOf({ users }: Shop, line: Line): User {
  return users.all.find(({ jewelleryType }) => jewelleryType === line) ?? users.all[0];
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

/** The line of a return that takes a sold one back at its price, in the base currency. */
export function refunded({ rate }: ShopDocument, sold: DocumentLine): DocumentLine {
  const { id, price, price_per_unit } = sold;
  return {
    ...sold,
    id: 0,
    takes: [id],
    price: price / rate,
    price_per_unit: price_per_unit && price_per_unit / rate,
  };
}
