import { Component, EventEmitter, Input, Output } from '@angular/core';
import { Icon } from '../../ui/icon';
import { DayPipe } from '../../ui/pipes';
import type { ShownDocument } from './document-detail';

/** Below the bar of a document's detail: whose it is and of which day, then what it comes to. */
@Component({
  selector: 'document-summary',
  template: `
    <button class="row" (click)="customerTapped.emit()" type="button">
      <img class="icon" alt="" src="assets/imgs/customer-white.png" />
      <b class="grow">{{ document.customer.customer_name }}</b>
      <time>
        <img class="icon" alt="" src="assets/imgs/calendr_time.png" />
        {{ document.header.date | day }}
      </time>
    </button>
    <ng-content />
  `,
  imports: [DayPipe, Icon],
})
export class DocumentSummary {
  @Input({ required: true }) document!: ShownDocument;
  @Output() readonly customerTapped = new EventEmitter<void>();
}
