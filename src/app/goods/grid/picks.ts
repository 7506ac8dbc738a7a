import { inject } from '@angular/core';
import type { Id } from '../../api/records';
import { Dialogs, TOAST, type Wording } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Texts, type MessageKey } from '../../core/texts';
import { sameKey } from '../../core/values/same-key';

type Row<R> = R & { isAdded?: boolean };

/** What a picker has added to the document form below it, and may take back. */
export class Picks<R extends object> {
  private readonly dialogs = inject(Dialogs);
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  /** `stockOf` finds nothing in goods that a form of another business has left behind. */
  constructor(private readonly stockOf: (record: R) => { id: Id } | undefined) {}

  holds(record: R): boolean {
    return this.find(record) >= 0;
  }

  /** Marks the row of an item that its detail has added, and tells the user. */
  confirm(row: Row<R>, message: MessageKey, number: string): void {
    row.isAdded = true;
    this.tell({ words: this.texts.message(message, number) });
  }

  /** Takes the item back. What the form had before stays there. */
  takeBack(row: Row<R>): void {
    const index = this.find(row);
    if (index >= 0) {
      this.pro.currentAddedIvoiceItems.splice(index, 1);
      row.isAdded = false;
      this.tell('Removed sucessfully');
    }
  }

  private tell(message: Wording): void {
    const look = { duration: 1000, position: 'middle', cssClass: TOAST.added } as const;
    void this.dialogs.toast(message, look);
  }

  private find(record: R): number {
    const id = this.stockOf(record)?.id;
    const picks = this.pro.currentAddedIvoiceItems as R[];
    return picks.findLastIndex(pick => sameKey(this.stockOf(pick)?.id, id));
  }
}
