import { ElementRef, inject } from '@angular/core';
import { windowsAbove } from './back-button';

/**
 * Whether the user still has a page before him, for what ends later than it was asked for. Made as
 * a field of the page.
 */
export class Presence {
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** No other page has taken its place. */
  isHere = true;

  constructor() {
    this.page.addEventListener('ionViewWillEnter', () => (this.isHere = true));
    this.page.addEventListener('ionViewWillLeave', () => (this.isHere = false));
  }

  /** Nor has he opened a window above it, or been asked something. */
  get isFree(): boolean {
    return this.isHere && windowsAbove(this.page).length === 0;
  }
}
