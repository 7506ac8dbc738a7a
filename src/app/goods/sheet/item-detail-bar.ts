import { Component, EventEmitter, Input, Output } from '@angular/core';
import { CloseButton } from '../../ui/close-button';
import { parts } from '../../ui/parts';

/** What stands in the ion-header of an item that is shown above a form, a list or a document. */
@Component({
  selector: 'item-detail-bar',
  template: `
    <ion-toolbar>
      <ion-buttons slot="start"><close-button (click)="closed.emit()" /></ion-buttons>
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
  imports: [CloseButton, parts],
})
export class ItemDetailBar {
  @Input() canAdd = false;
  @Output() readonly added = new EventEmitter<void>();
  @Output() readonly closed = new EventEmitter<void>();
}
