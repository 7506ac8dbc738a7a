/*
 * Shows the stones of a silver draft as cards, each with the fields from `stoneFields`. The card
 * list gets the draft's own arrays of rows and removed ids, not copies.
 */
import { Component, inject, Input } from '@angular/core';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { EntryFields } from '../fields/entry-fields';
import { RowCards } from '../rows/row-cards';
import { stoneRow } from '../rows/rows';
import type { SilverDraft } from './silver-draft';
import { stoneFields } from './silver-fields';

/** The stones that are set in a silver item. */
@Component({
  selector: 'entry-rows',
  template: `
    <row-cards
      [addsOnTop]="true"
      [blank]="blank"
      [removedIds]="draft.removed_stons_ids"
      [rows]="draft.item_stonesArray"
      addFirst="Add Stone"
      heading="Used Stones"
    >
      <ng-template let-row><entry-fields [record]="row" [rows]="fields" /></ng-template>
    </row-cards>
  `,
  imports: [EntryFields, RowCards],
})
export class SilverRows {
  @Input({ required: true }) draft!: SilverDraft;

  /**
   * The function itself, not a row made by it: one shared object would tie new rows together.
   */
  protected readonly blank = stoneRow;
  /**
   * `inject` works here because field initialisers run while the component is constructed.
   */
  protected readonly fields = stoneFields(inject(SilverApiServiceProvider));
}
