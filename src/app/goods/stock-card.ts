import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { GalleryImage } from '../api/records';

/** An item by its photograph, two to a row. What lies in the photograph's corners is its content. */
@Component({
  selector: 'stock-card',
  template: `
    <figure class="photo">
      <img [src]="photo?.medium_url" alt="" decoding="async" loading="lazy" />
      <ng-content />
    </figure>
    @if (category) {
      <b>{{ category }}</b>
    }
    <small>{{ number }}</small>
    @if (canOpen) {
      <button class="cover" [attr.aria-label]="number" (click)="opened.emit()"></button>
    }
  `,
  host: { class: 'card' },
})
export class StockCard {
  @Input({ required: true }) photo?: GalleryImage;
  @Input() category?: string;
  @Input({ required: true }) number!: string;
  @Input() canOpen = true;
  @Output() readonly opened = new EventEmitter<void>();
}
