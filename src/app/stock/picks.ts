import { inject } from '@angular/core';
import type { Id } from '../api/records';
import { sameKey } from '../core/keys';
import { ProSpecificLib } from '../core/pro-specific-lib';

/** What a picker has added to the document form below it, and may take back. */
export class Picks<R extends object> {
  private readonly pro = inject(ProSpecificLib);

  constructor(private readonly idOf: (record: R) => Id) {}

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
    const id = this.idOf(record);
    const picks = this.pro.currentAddedIvoiceItems as R[];
    return picks.findLastIndex(pick => sameKey(this.idOf(pick), id));
  }
}
