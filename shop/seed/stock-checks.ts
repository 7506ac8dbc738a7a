import type { Shop } from '../model/shop';

/** Two checks of all that is in stock, neither with a lock: one under way, one untouched. */
export function addStockChecks({ stockChecks }: Shop): void {
  const begun = stockChecks.begin({
    name: 'Showroom count',
    description: 'Counters and windows, before opening',
    isLocked: false,
  });
  const everyOther = [...begun.pieces.keys()].filter((_id, place) => place % 2 === 1);
  stockChecks.mark(begun, everyOther.slice(0, 25));
  stockChecks.begin({ name: 'Quarterly audit', description: '', isLocked: false });
}
