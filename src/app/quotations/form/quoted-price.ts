import type { Figure } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
import { inBase, type InCurrency } from '../../documents/form/document-currency';

/** A price as it was last worked out, and the base price behind it. */
interface WorkedOut {
  shown: string;
  base: number;
}

/** A line whose price was worked out. A stored one has its own. */
export interface QuotedLine {
  price?: WorkedOut;
}

/**
 * The base price behind a line's shown one. A typed price lasts into another currency; one that was
 * only rounded for showing, or is typed as it was, leaves its base as exact as it was.
 */
export function baseBehind(shown: Figure, { price }: QuotedLine, money: InCurrency): number {
  return price && amountOf(shown) === amountOf(price.shown) ? price.base : inBase(shown, money);
}
