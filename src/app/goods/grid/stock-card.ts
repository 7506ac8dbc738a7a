import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import type { GalleryImage } from '../../api/records';
import { LoginUserSessionProvider } from '../../core/session/session';
import { TextPipe } from '../../core/texts';
import { Icon } from '../../ui/icon';
import { Photo } from '../../ui/photos/photo';

/** Whether the account's catalogue names categories. For a field of a page: it injects. */
export function showsCategory(): boolean {
  const fields = inject(LoginUserSessionProvider).permsn_jwlry_catlog_flds();
  return fields.length === 0 || fields.includes('category_name');
}

/** An item by its photograph, two to a row. What is put into the card lies in its corners. */
@Component({
  selector: 'stock-card',
  template: `
    <figure class="photo">
      <img [photo]="photo?.medium_url" alt="" />
      <ng-content />
      @if (canPick && isPicked) {
        <button class="added" [attr.aria-label]="'Remove' | text" (click)="pickTapped.emit()">
          <img class="icon" alt="" src="assets/imgs/delete_white.png" />
        </button>
      } @else if (canPick) {
        <button class="add" [attr.aria-label]="'Add' | text" (click)="pickTapped.emit()">
          <img class="icon" alt="" src="assets/imgs/add_white.png" />
        </button>
      }
    </figure>
    @if (category) {
      <b>{{ category }}</b>
    }
    <small>{{ number }}</small>
    @if (canOpen) {
      <button class="cover" [attr.aria-label]="number" (click)="opened.emit()"></button>
    }
  `,
  imports: [Icon, Photo, TextPipe],
  host: { class: 'card' },
})
export class StockCard {
  @Input({ required: true }) photo?: GalleryImage;
  @Input() category?: string;
  @Input({ required: true }) number!: string;
  @Input() canOpen = true;
  /** A corner puts the item into the document form below, and takes it out again. */
  @Input() canPick = false;
  @Input() isPicked?: boolean;
  @Output() readonly opened = new EventEmitter<void>();
  @Output() readonly pickTapped = new EventEmitter<void>();
}
