import type { Id } from '../../api/records';
import { isBlank } from '../../core/values/records';
import { sameKey } from '../../core/values/same-key';
import type { StoredRow } from './rows';

/**
 * The rows of a list as they were last sent. When the answer to that is lost, the server may have
 * stored new ones: these get their ids, so that the next save changes them and makes no second
 * ones.
 */
export class SentRows<T extends StoredRow> {
  private sent: { row: T; as: T }[] = [];

  constructor(
    private readonly rows: readonly T[],
    private readonly removedIds: Id[],
    private readonly isSame: (row: T, other: T) => boolean,
  ) {}

  keep(): void {
    this.sent = this.rows.map(row => ({ row, as: { ...row } }));
  }

  /** Takes the ids of `stored`, the rows that the server has now. Others are dropped. */
  recognise(stored: readonly T[]): void {
    const has = (list: readonly T[], { id }: T) => list.some(other => sameKey(other.id, id));
    for (const row of this.rows.filter(one => !has(stored, one))) {
      row.id = '';
    }
    const made = new Set(stored.filter(row => !has(this.rows, row)));
    for (const { row, as } of this.sent.filter(({ as: { id } }) => isBlank(id))) {
      const its = [...made].find(other => this.isSame(as, other));
      if (its?.id) {
        made.delete(its);
        row.id = its.id;
        this.removedIds.push(...(this.rows.includes(row) ? [] : [its.id]));
      }
    }
  }
}
