/** Rows of a stock form. Those that the server has stored carry an id, and a removal names it. */

import type { NamedStone } from '../../api/jewellery/forms';
import type { Id, Sent, Stone, StoneQuantity } from '../../api/records';
import { convertNullToStrin, isBlank } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';

export interface StoredRow {
  id?: Id;
  /** The row as it came from the server. */
  stored?: object;
}

export const asStored = <T extends StoredRow>(row: T): T => ({ ...row, stored: { ...row } });

/** Whether these fields are as they came: what a stored row lacks is a fault only if changed. */
export function isKept<T extends StoredRow>(row: T, ...names: (keyof T)[]): boolean {
  const textOf = (of: object, name: keyof T) => convertNullToStrin((of as T)[name] as Sent);
  const { stored } = row;
  return stored !== undefined && names.every(name => textOf(row, name) === textOf(stored, name));
}

const idsOf = (rows: readonly StoredRow[]): Id[] =>
  rows.map(({ id }) => id ?? '').filter(id => !isBlank(id));

export function removeRow<T extends StoredRow>(rows: T[], row: T, removedIds: Id[] = []): void {
  const index = rows.indexOf(row);
  if (index >= 0) {
    removedIds.push(...idsOf(rows.splice(index, 1)));
  }
}

/** Replaces all rows, if there is at least one in their place. */
export function replaceRows<T extends StoredRow>(rows: T[], by: T[], removedIds: Id[] = []): void {
  if (by.length > 0) {
    removedIds.push(...idsOf(rows.splice(0, rows.length, ...by)));
  }
}

/**
 * Removes what the server has stored beside these rows. A save whose answer got lost has left it there
 * under an id that the form doesn't know, and the next save brings it anew.
 */
export function removeUnknown(
  stored: readonly StoredRow[],
  rows: readonly StoredRow[],
  removedIds: Id[],
): void {
  const known = [...idsOf(rows), ...removedIds];
  removedIds.push(...idsOf(stored).filter(id => !known.some(other => sameKey(other, id))));
}

/** A row for a stone with whatever came of it; without anything, a blank one. */
export function stoneRow(quantity?: Partial<StoneQuantity>, stone?: Partial<Stone>): NamedStone {
  return {
    stone: stone?.stone ?? '',
    wt: quantity?.wt ?? '',
    psc: quantity?.pcs ?? '',
    id: quantity?.id ?? '',
  };
}

/** Whether a name lacks its weight, or a weight its name. The pieces don't matter. */
export function isHalfFilled(row: NamedStone & StoredRow): boolean {
  return isBlank(row.stone) !== isBlank(row.wt) && !isKept(row, 'stone', 'wt');
}
