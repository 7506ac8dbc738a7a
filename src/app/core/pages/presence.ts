import { ElementRef, inject } from '@angular/core';
import { fromEvent } from 'rxjs';
import { isCovered } from './open-windows';

/**
 * Whether the user still has a page before him, for what ends later than it was asked for. Made as
 * a field of the page.
 */
export class Presence {
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** Another page takes its place. */
  readonly left = fromEvent(this.page, 'ionViewWillLeave');
  /** No other page has taken its place. */
  isHere = true;

  constructor() {
    this.page.addEventListener('ionViewWillEnter', () => (this.isHere = true));
    this.page.addEventListener('ionViewWillLeave', () => (this.isHere = false));
  }

  /** The page is in front, with no window or question above it. */
  get isFree(): boolean {
    return this.isHere && !isCovered(this.page);
  }
}
