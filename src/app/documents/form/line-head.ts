import { Component, EventEmitter, Input, Output } from '@angular/core';
import { Thumb } from '../../goods/thumb';
import { parts } from '../../ui/parts';
import type { DocumentLine } from './document-lines';

/** The top of a line's card: its picture, what it is, and its lock or the way to remove it. */
@Component({
  selector: 'line-head',
  template: `
    <img [thumbOf]="line.thumbnail" alt="" />
    <div class="grow">
      <ng-content />
      @if (line.lock?.label; as label) {
        <span class="chip warn">{{ label | text }}</span>
      }
    </div>
    @if (!line.lock) {
      <button class="remove" [attr.aria-label]="'Delete' | text" (click)="removed.emit()">
        <img class="icon" alt="" src="assets/imgs/delete_red.png" />
      </button>
    }
  `,
  imports: [parts, Thumb],
  host: { class: 'row' },
})
export class LineHead {
  @Input({ required: true }) line!: DocumentLine;
  @Output() readonly removed = new EventEmitter<void>();
}
