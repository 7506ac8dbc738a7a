/*
 * Shows a number field and two buttons in one row and reports to the parent through outputs,
 * without looking up an item itself. The parent supplies the words and the source of suggestions,
 * and a chosen entry leaves through `picked` once the select field has closed. The two buttons
 * emit without a value.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Observable } from 'rxjs';
import type { SuggestionAnswer, SuggestionEntry } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { SelectField } from '../../ui/fields/select-field';
import { parts } from '../../ui/parts';

/**
 * `heading` serves twice: for the select field and as the label of the button that opens the list.
 */
export interface StockFieldTexts {
  hint: TextKey;
  heading: TextKey;
  searchHint: TextKey;
  none: TextKey;
}

/** Three ways to an item: by its number, from the stock list, or by its code. */
@Component({
  selector: 'stock-field',
  template: `
    <div class="row search">
      <select-field
        #field
        [heading]="texts.heading"
        [hint]="texts.hint"
        [none]="texts.none"
        [searchHint]="texts.searchHint"
        [source]="source"
        (closed)="hand(field)"
      />
      <button class="square" [attr.aria-label]="texts.heading | text" (click)="listOpened.emit()">
        <img class="icon" alt="" src="assets/imgs/advnce-serch-white.png" />
      </button>
      <button class="square" [attr.aria-label]="'Scan' | text" (click)="scanned.emit()">
        <img class="icon" alt="" src="assets/imgs/qr-code.png" />
      </button>
    </div>
  `,
  imports: [parts, SelectField],
})
export class StockField {
  @Input({ required: true }) texts!: StockFieldTexts;
  @Input({ required: true }) source!: (page: number, text: string) => Observable<SuggestionAnswer>;
  @Output() readonly picked = new EventEmitter<SuggestionEntry>();
  @Output() readonly listOpened = new EventEmitter<void>();
  @Output() readonly scanned = new EventEmitter<void>();

  /** The field is empty again for the next item. */
  protected hand(field: SelectField): void {
    // Read before the field is emptied, which would lose it. Emptying comes before `emit`, whose
    // handlers run at once and so find the field ready.
    const { value } = field;
    field.value = undefined;
    // Closing the field without a choice emits nothing.
    if (value) {
      this.picked.emit(value);
    }
  }
}
