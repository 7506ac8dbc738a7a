import { inject } from '@angular/core';
import type { Id } from '../api/records';
import { ProSpecificLib } from '../core/pro-specific-lib';
import { sameKey } from '../core/same-key';

/** What a picker has added to the document form below it, and may take back. */
export class Picks<R extends object> {
  private readonly pro = inject(ProSpecificLib);

  /** Other goods may have been left there by a form of another line: they have no such part. */
  constructor(private readonly stockOf: (record: R) => { id: Id } | undefined) {}

  holds(record: R): boolean {
    return this.find(record) >= 0;
  }

  /** False when it isn't there. */
  remove(record: R): boolean {
    const index = this.find(record);
    if (index >= 0) {
      this.pro.currentAddedIvoiceItems.splice(index, 1);
    }
    return index >= 0;
  }

  private find(record: R): number {
    const id = this.stockOf(record)?.id;
    const picks = this.pro.currentAddedIvoiceItems as R[];
    return picks.findLastIndex(pick => sameKey(this.stockOf(pick)?.id, id));
  }
}
