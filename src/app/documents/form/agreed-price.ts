import type { Figure } from '../../api/records';
import { amountOf, twoDecimals } from '../../core/values/numbers';
import { inBase, type InCurrency } from './document-currency';

export interface AgreedLine {
  /** The line's price in the base currency, unrounded: so it lasts into any other currency. */
  base: number;
}

/** The line's price for its card. */
export const priceIn = ({ base }: AgreedLine, { rate }: InCurrency): string =>
  twoDecimals(base * rate);

/** Takes the price on the card, unless it is what the card was given: that stays as exact as it is. */
export function takeTypedPrice(line: AgreedLine, typed: Figure, money: InCurrency): void {
  if (amountOf(typed) !== amountOf(priceIn(line, money))) {
    line.base = inBase(typed, money);
  }
}
