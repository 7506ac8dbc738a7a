/*
 * Shows one button to cancel and one to save, and only reports which was tapped: what follows is
 * left to the parent. Both captions are keys that the `text` pipe looks up, and either can be
 * replaced.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { TextKey } from '../core/texts';
import { parts } from './parts';

/** The two buttons in the `ion-footer` of a short form. */
@Component({
  selector: 'save-actions',
  template: `
    <ion-button (click)="cancelled.emit()" color="light">
      <img class="icon" slot="start" alt="" src="assets/imgs/cancel-white.png" />
      {{ cancelText | text }}
    </ion-button>
    <ion-button (click)="confirmed.emit()">{{ saveText | text }}</ion-button>
  `,
  imports: parts,
  host: { class: 'actions' },
})
export class SaveActions {
  @Input() cancelText: TextKey = 'Cancel';
  @Input() saveText: TextKey = 'Save';
  @Output() readonly cancelled = new EventEmitter<void>();
  @Output() readonly confirmed = new EventEmitter<void>();
}
