import type { Id } from '../../api/records';
import type { MessageKey, TextKey } from '../../core/texts';
import { rounded } from '../../core/values/numbers';
import type { InCurrency } from './document-currency';

/** Keeps a stored line that was returned or sold on as it is, and where it is. */
export interface LineLock {
  label?: TextKey;
  /** The price of the locked line can be changed all the same. */
  isPriceOpen?: boolean;
}

/** A line on the form: the item as it was picked, with what the form adds. */
export interface DocumentLine {
  /** The id of a stored line; a new one has none. */
  id?: Id;
  thumbnail?: string;
  lock?: LineLock;
}

/**
 * What keeps a line from being saved, with the number by which the user knows its item. An alert
 * ends with that number; a toast names it, while the card shows the field.
 */
export type LineFault<L> = { line: L; number: string } & (
  { alert: TextKey } | { toast: MessageKey; field: string }
);

/** How a document prices its lines. The rules write into the line they are given. */
export interface LineRules<L> {
  stockId: (line: L) => Id;
  /** The price in the document's currency, from the one in the base currency. */
  price: (line: L, money: InCurrency) => void;
  /** A figure was typed on the line's card. */
  typed?: (line: L, money: InCurrency) => void;
  amount: (line: L) => number;
  faultOf?: (lines: readonly L[]) => LineFault<L> | undefined;
}

/** New lines stand on top, the last one taken in first; stored ones below them. */
export class DocumentLines<L extends DocumentLine> {
  receptItemsList: L[] = [];

  constructor(
    private readonly rules: LineRules<L>,
    /** The document's currency as it is now. */
    private readonly money: () => InCurrency,
  ) {}

  get totalItems(): number {
    return this.receptItemsList.length;
  }

  get totalPrice(): number {
    return this.totalOf(this.rules.amount);
  }

  get selected_StockIds(): Id[] {
    return this.receptItemsList.map(line => this.rules.stockId(line));
  }

  get fault(): LineFault<L> | undefined {
    return this.rules.faultOf?.(this.receptItemsList);
  }

  /** Takes lines in. A stored one keeps the price that it comes with. */
  showReceiptItemsList(lines: readonly L[]): void {
    const added = lines.filter(({ id }) => !id);
    for (const line of added) {
      this.rules.price(line, this.money());
    }
    this.receptItemsList = [
      ...added.reverse(),
      ...this.receptItemsList,
      ...lines.filter(({ id }) => id),
    ];
  }

  remove(line: L): void {
    this.receptItemsList = this.receptItemsList.filter(other => other !== line);
  }

  /** The lines go with their customer. */
  removeAll(): void {
    this.receptItemsList = [];
  }

  /** Prices all lines anew, after a change of the currency or its rate. */
  cal_Price_iteration(): void {
    for (const line of this.receptItemsList) {
      this.rules.price(line, this.money());
    }
  }

  typed(line: L): void {
    this.rules.typed?.(line, this.money());
  }

  totalOf(amount: (line: L) => number): number {
    return rounded(this.receptItemsList.reduce((sum, line) => sum + amount(line), 0));
  }
}
