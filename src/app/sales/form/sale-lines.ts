import type { Id } from '../../api/records';
import { rounded } from '../../core/numbers';
import type { InCurrency } from '../../documents/form/document-currency';

/** A line of an invoice on the form: the item as it was picked, with what the form adds. */
export interface SaleLine {
  /** Of a line that is stored. */
  id?: Id;
  thumbnail?: string;
}

/** The invoice's currency, and the number by which prices are divided where the shop does that. */
export interface InvoiceMoney extends InCurrency {
  divisor?: number;
}

/** How a business line prices what it sells. The rules write into the line they are given. */
export interface SaleRules<L> {
  stockId: (line: L) => Id;
  /** The price in the invoice's currency, from the one in the base currency. */
  price: (line: L, money: InvoiceMoney) => void;
  /** A figure was typed on the line's card. */
  typed: (line: L, money: InvoiceMoney) => void;
  amount: (line: L) => number;
  /** Where prices are divided: the amount before. */
  undivided?: (line: L) => number;
  /** Stored lines, too, come on top of one another: the last one is the first to be seen. */
  turnsStored?: boolean;
}

/** What is sold. New lines stand on top, the last one taken in first; stored ones below them. */
export class SaleLines<L extends SaleLine> {
  receptItemsList: L[] = [];

  constructor(
    private readonly rules: SaleRules<L>,
    private readonly money: () => InvoiceMoney,
  ) {}

  get totalItems(): number {
    return this.receptItemsList.length;
  }

  get selected_StockIds(): Id[] {
    return this.receptItemsList.map(line => this.rules.stockId(line));
  }

  showReceiptItemsList(lines: readonly L[]): void {
    for (const line of lines) {
      this.rules.price(line, this.money());
    }
    const isStored = ({ id }: L): boolean => !!id && !this.rules.turnsStored;
    this.receptItemsList = [
      ...lines.filter(line => !isStored(line)).reverse(),
      ...this.receptItemsList,
      ...lines.filter(isStored),
    ];
  }

  remove(line: L): void {
    this.receptItemsList = this.receptItemsList.filter(other => other !== line);
  }

  /** The currency, its rate or the divisor has changed. */
  cal_Price_iteration(): void {
    for (const line of this.receptItemsList) {
      this.rules.price(line, this.money());
    }
  }

  typed(line: L): void {
    this.rules.typed(line, this.money());
  }

  cal_TotalPrice(): number {
    return rounded(this.receptItemsList.reduce((sum, line) => sum + this.rules.amount(line), 0));
  }

  undividedTotal(): number {
    const { undivided = this.rules.amount } = this.rules;
    return rounded(this.receptItemsList.reduce((sum, line) => sum + undivided(line), 0));
  }
}
