/*
 * Shows a text field for searching, with a spinner beside it while `busy` is set, or else a button
 * that empties the field once it holds text. Typing and clearing both run through `change`, so the
 * parent hears of them in the same way.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TextPipe, type TextKey } from '../../core/texts';
import { leaveSearch } from '../fields/leave-field';
import { Icon } from '../icon';

/** `[(text)]` holds what is typed; `typed` then tells of every change, clearing included. */
@Component({
  selector: 'search-bar',
  template: `
    <img class="icon" alt="" src="assets/imgs/search.png" />
    <input
      #input
      [attr.aria-label]="hint | text"
      [placeholder]="hint | text"
      [value]="text"
      (input)="change(input.value)"
      (keydown)="leaveSearch($event)"
      autocapitalize="off"
      autocomplete="off"
      autocorrect="off"
      enterkeyhint="search"
      spellcheck="false"
      type="search"
    />
    @if (busy) {
      <ion-spinner name="lines-small" />
    } @else if (text) {
      <button [attr.aria-label]="'Clear' | text" (click)="change(''); input.focus()" type="button">
        <img class="icon" alt="" src="assets/imgs/close_white.png" />
      </button>
    }
  `,
  imports: [Icon, IonSpinner, TextPipe],
})
export class SearchBar {
  @Input({ required: true }) hint!: TextKey;
  @Input() text = '';
  /** The answer to the search is on its way. */
  @Input() busy = false;
  @Output() readonly textChange = new EventEmitter<string>();
  @Output() readonly typed = new EventEmitter<string>();

  /**
   * A template reaches only members of its class, so the imported function is put on it here.
   */
  protected readonly leaveSearch = leaveSearch;

  protected change(text: string): void {
    this.text = text;
    // Goes before `typed`, so that a parent bound with `[(text)]` already holds the new words when
    // its handler for `typed` runs.
    this.textChange.emit(text);
    this.typed.emit(text);
  }
}
