import { NgTemplateOutlet } from '@angular/common';
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { Icon } from '../../ui/icon';
import { DayPipe } from '../../ui/pipes';
import type { ShownDocument } from './shown-document';

/** Below the bar of a document's detail: its customer and day, then what it comes to. */
@Component({
  selector: 'document-summary',
  template: `
    <ng-template #whose>
      <img class="icon" alt="" src="assets/imgs/customer-white.png" />
      <b class="grow">{{ document.customer?.customer_name }}</b>
      <time>
        <img class="icon" alt="" src="assets/imgs/calendr_time.png" />
        {{ document.header.date | day }}
      </time>
    </ng-template>
    @if (hasContact) {
      <button class="row go" (click)="customerTapped.emit()" type="button">
        <ng-container *ngTemplateOutlet="whose" />
      </button>
    } @else {
      <div class="row"><ng-container *ngTemplateOutlet="whose" /></div>
    }
    <ng-content />
  `,
  imports: [DayPipe, Icon, NgTemplateOutlet],
})
export class DocumentSummary {
  @Input({ required: true }) document!: ShownDocument;
  /** Whether a tap on the customer tells how to reach them; else the name is plain text. */
  @Input({ required: true }) hasContact!: boolean;
  @Output() readonly customerTapped = new EventEmitter<void>();
}
