/*
 * Shows a document's heading and number between a close button and an optional "Edit". Both
 * buttons report through the one output closed, and the bar itself closes nothing: the page around
 * it has to act on the event.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { TextKey } from '../../core/texts';
import { CloseButton } from '../../ui/close-button';
import { parts } from '../../ui/parts';

/** The bar of a document's detail, for its ion-header. Further buttons stand before "Edit". */
@Component({
  selector: 'detail-bar',
  template: `
    <ion-toolbar>
      <ion-buttons slot="start"><close-button (click)="closed.emit(undefined)" /></ion-buttons>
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
  imports: [CloseButton, parts],
})
export class DetailBar {
  @Input({ required: true }) heading!: TextKey;
  /** The document's number, once the document has come. */
  @Input() invoiceNo?: string;
  /**
   * Off unless the page sets it, so "Edit" stays away while the page has no say yet.
   */
  @Input() isEditable = false;
  /**
   * Carries 'edit' from the "Edit" button and undefined from the close button.
   */
  @Output() readonly closed = new EventEmitter<'edit' | undefined>();
}
