/*
 * Draws a toolbar with a close button, a title and, if allowed, a button to add the item. It keeps
 * no state of its own: taps leave as `closed` and `added`, and what follows is up to the parent.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { parts } from '../ui/parts';

/** What stands in the ion-header of an item that is shown above a form, a list or a document. */
@Component({
  selector: 'item-detail-bar',
  template: `
    <ion-toolbar>
      <ion-buttons slot="start">
        <ion-button [attr.aria-label]="'Close' | text" (click)="closed.emit()">
          <img class="icon" slot="icon-only" alt="" src="assets/imgs/cancel-white.png" />
        </ion-button>
      </ion-buttons>
      <ion-title class="start">{{ 'ITEM DETAIL' | text }}</ion-title>
      @if (canAdd) {
        <ion-buttons slot="end">
          <ion-button (click)="added.emit()">
            <img class="icon" slot="start" alt="" src="assets/imgs/add_item.png" />
            {{ 'Add Item' | text }}
          </ion-button>
        </ion-buttons>
      }
    </ion-toolbar>
  `,
  imports: [parts],
})
export class ItemDetailBar {
  /**
   * While this is false the button is not rendered, so `added` cannot fire.
   */
  @Input() canAdd = false;
  /**
   * Carries no value, so the listener has to know which item is shown.
   */
  @Output() readonly added = new EventEmitter<void>();
  @Output() readonly closed = new EventEmitter<void>();
}
