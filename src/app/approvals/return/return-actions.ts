import { Component, EventEmitter, Output } from '@angular/core';
import { parts } from '../../ui/parts';

/** The foot of a return list while something is ticked. Goes into an ion-footer. */
@Component({
  selector: 'return-actions',
  template: `
    <ion-button (click)="cancelled.emit()" color="light">{{ 'Cancel' | text }}</ion-button>
    <ion-button (click)="returned.emit()">{{ 'Return Stock' | text }}</ion-button>
  `,
  imports: parts,
  host: { class: 'actions' },
})
export class ReturnActions {
  @Output() readonly cancelled = new EventEmitter<void>();
  @Output() readonly returned = new EventEmitter<void>();
}
