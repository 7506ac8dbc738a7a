import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { TextKey } from '../../core/texts';
import { parts } from '../../ui/parts';

/** The bar of a document's detail, for its ion-header. Further buttons stand before "Edit". */
@Component({
  selector: 'detail-bar',
  template: `
    <ion-toolbar>
      <ion-buttons slot="start">
        <ion-button [attr.aria-label]="'Close' | text" (click)="closed.emit(undefined)">
          <img class="icon" slot="icon-only" alt="" src="assets/imgs/cancel-white.png" />
        </ion-button>
      </ion-buttons>
      <ion-title>
        {{ heading | text }}
        @if (invoiceNo) {
          <small>({{ invoiceNo }})</small>
        }
      </ion-title>
      <ion-buttons slot="end">
        <ng-content />
        @if (isEditable) {
          <ion-button (click)="closed.emit('edit')">
            <img class="icon" slot="start" alt="" src="assets/imgs/edit-white.png" />
            {{ 'Edit' | text }}
          </ion-button>
        }
      </ion-buttons>
    </ion-toolbar>
  `,
  imports: [parts],
})
export class DetailBar {
  @Input({ required: true }) heading!: TextKey;
  /** Once the document has come. */
  @Input() invoiceNo?: string;
  @Input() isEditable = false;
  @Output() readonly closed = new EventEmitter<'edit' | undefined>();
}
