/*
 * Gives the template what it needs for two lists of stone rows on one draft: stones typed by name
 * and stones taken from gems lots. Each list comes as a maker of blank rows with its field
 * descriptions. The lots also get takeLot and a lookup that suggests lots for the draft's stock
 * id.
 */
import { Component, inject, Input } from '@angular/core';
import { map } from 'rxjs';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { TextPipe } from '../../core/texts';
import { SelectField } from '../../ui/fields/select-field';
import { EntryFields } from '../fields/entry-fields';
import { RowCards } from '../rows/row-cards';
import { stoneRow } from '../rows/rows';
import type { JewelleryDraft } from './jewellery-draft';
import { hasQuantity, LOT_FIELDS, stoneFields } from './jewellery-fields';
import { lotRow, takeLot } from './lots';

/** The stones of a piece: by name, and from the gems stock. */
@Component({
  selector: 'entry-rows',
  templateUrl: './jewellery-rows.html',
  imports: [EntryFields, RowCards, SelectField, TextPipe],
})
export class JewelleryRows {
  private readonly api = inject(ApiServiceProvider);

  @Input({ required: true }) draft!: JewelleryDraft;

  /**
   * Reads api while the instance is being set up, so api has to stay declared above it.
   */
  protected readonly stones = { blank: stoneRow, fields: stoneFields(this.api) };
  protected readonly lots = { blank: lotRow, fields: LOT_FIELDS, hasQuantity, take: takeLot };

  /** All lots come at once: there is no second page to ask for. */
  protected readonly getLotNoListApi = (page: number, text: string) => {
    this.api.abortAllHttpRequest();
    // The spread comes first, so that false wins over whatever the answer says of more.
    return this.api
      .getLotNoForJewellery(page, text, this.draft.stock_id, 'no')
      .pipe(map(answer => ({ ...answer, more: false })));
  };
}
