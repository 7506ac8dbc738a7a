import { ElementRef, inject } from '@angular/core';
import { windowsAbove } from './back-button';

/**
 * Whether the user still has a page in view, for what ends later than it was asked for. Made as a
 * field of the page.
 */
export class Presence {
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** No other page has taken the place of this one. */
  isHere = true;

  constructor() {
    this.page.addEventListener('ionViewWillEnter', () => (this.isHere = true));
    this.page.addEventListener('ionViewWillLeave', () => (this.isHere = false));
  }

  /** Besides, the user has opened no window above the page, and is asked nothing. */
  get isFree(): boolean {
    return this.isHere && windowsAbove(this.page).length === 0;
  }
}
