import type { Figure } from '../../api/records';
import { amountOf, rounded } from '../../core/numbers';
import { inBase, type InCurrency } from '../../documents/form/document-currency';

/**
 * The base price behind a line's shown one. A typed price lasts into another currency; one that was
 * only rounded for showing leaves its base as exact as it was.
 */
export function baseBehind(shown: Figure, base: number, money: InCurrency): number {
  return amountOf(shown) === rounded(base * money.rate) ? base : inBase(shown, money);
}
