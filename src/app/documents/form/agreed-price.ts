import type { Figure } from '../../api/records';
import { amountOf, twoDecimals } from '../../core/values/numbers';
import { inBase, storedPrice, type InCurrency } from './document-currency';

/** The price of a line, as exactly as it is known. */
export interface AgreedPrice {
  /** The price in the base currency. */
  base: number;
  /** The text and rate of a price that was typed or stored, and not only worked out. */
  as?: { text: string; rate: number };
}

/** A line whose price lasts through every change of currency, and comes back as it was. */
export interface AgreedLine {
  agreed: AgreedPrice;
  /** What the card said when the price was last worked out. */
  shown?: { text: string; agreed: AgreedPrice };
}

/** A price in the document's currency, typed by the user or stored. */
export function priceAs(price: Figure, money: InCurrency): AgreedPrice {
  return { base: inBase(price, money), as: { text: storedPrice(price), rate: money.rate } };
}

/** The line's price for its card. */
export function showPrice(line: AgreedLine, { rate }: InCurrency): string {
  const { agreed } = line;
  const text = agreed.as?.rate === rate ? agreed.as.text : twoDecimals(agreed.base * rate);
  line.shown = { text, agreed };
  return text;
}

/** What is typed counts from now on, unless it is what the card said: that stays as exact as it was. */
export function takeTypedPrice(line: AgreedLine, typed: Figure, money: InCurrency): void {
  const { shown } = line;
  line.agreed =
    shown && amountOf(typed) === amountOf(shown.text) ? shown.agreed : priceAs(typed, money);
}
