/** Rows of a stock form. Those that the server has stored carry an id, and a removal names it. */

import type { LotStone, NamedStone } from '../../api/jewellery/forms';
import type { Figure, Id, Sent, Stone, StoneQuantity } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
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

/** A row for a stone with whatever came of it; without anything, a blank one. */
export function stoneRow(quantity?: Partial<StoneQuantity>, stone?: Partial<Stone>): NamedStone {
  return {
    stone: stone?.stone ?? '',
    wt: quantity?.wt ?? '',
    psc: quantity?.pcs ?? '',
    id: quantity?.id ?? '',
  };
}

/** Whether two weights are the same, as the server may have rounded one. */
const isNear = (wt: Figure, other: Figure) => Math.abs(amountOf(wt) - amountOf(other)) < 0.01;

/** Whether a stored stone was made of a row that was sent. */
export function isSameStone(row: NamedStone, other: NamedStone): boolean {
  const plain = ({ stone }: NamedStone) => stone.trim().toLowerCase();
  return plain(row) === plain(other) && isNear(row.wt, other.wt);
}

/** Whether a stored stone from a lot was made of a row that was sent. */
export function isSameLot(row: LotStone, other: LotStone): boolean {
  return sameKey(row.lot_id, other.lot_id) && isNear(row.wt, other.wt);
}

/** Whether a name lacks its weight, or a weight its name. The pieces don't matter. */
export function isHalfFilled(row: NamedStone & StoredRow): boolean {
  return isBlank(row.stone) !== isBlank(row.wt) && !isKept(row, 'stone', 'wt');
}
