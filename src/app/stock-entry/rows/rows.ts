/** Rows of a stock form. Those that the server has stored carry an id, and are missed by it. */

import type { NamedStone } from '../../api/jewellery/forms';
import type { Id, Stone, StoneQuantity } from '../../api/records';
import { isBlank } from '../../core/values/records';

export interface StoredRow {
  id?: Id;
}

const idsOf = (rows: readonly StoredRow[]): Id[] =>
  rows.map(({ id }) => id ?? '').filter(id => !isBlank(id));

export function removeRow<T extends StoredRow>(rows: T[], row: T, removedIds: Id[] = []): void {
  const index = rows.indexOf(row);
  if (index >= 0) {
    removedIds.push(...idsOf(rows.splice(index, 1)));
  }
}

/** Rows are only replaced by at least one. */
export function replaceRows<T extends StoredRow>(rows: T[], by: T[], removedIds: Id[] = []): void {
  if (by.length > 0) {
    removedIds.push(...idsOf(rows.splice(0, rows.length, ...by)));
  }
}

/** A stone with whatever came of it; without anything, a blank one. */
export function stoneRow(quantity?: Partial<StoneQuantity>, stone?: Partial<Stone>): NamedStone {
  return {
    stone: stone?.stone ?? '',
    wt: quantity?.wt ?? '',
    psc: quantity?.pcs ?? '',
    id: quantity?.id ?? '',
  };
}

/** A name without a weight, or a weight without a name. The pieces don't matter. */
export function isHalfFilled({ stone, wt }: NamedStone): boolean {
  return isBlank(stone) !== isBlank(wt);
}
