import { DestroyRef, ElementRef, inject } from '@angular/core';
import { fromEvent } from 'rxjs';
import { areKeysComing, typingEnds } from '../messages/typing';
import { isClosing, isCovered, messagesRead } from './open-windows';

/** The time, in milliseconds, that a question or a window needs to open after a tap. */
const TAP = 200;

/**
 * Whether the user still has a page in view, for what ends later than it was asked for. Made as a
 * field of the page.
 */
export class Presence {
  private readonly life = inject(DestroyRef);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly entered = fromEvent(this.page, 'ionViewWillEnter');
  /** Another page takes the place of this one. */
  readonly left = fromEvent(this.page, 'ionViewWillLeave');
  private isEntered = true;

  constructor() {
    this.page.addEventListener('ionViewWillEnter', () => (this.isEntered = true));
    this.page.addEventListener('ionViewWillLeave', () => (this.isEntered = false));
  }

  /** The page is still there: no other has taken its place, and its window doesn't close. */
  get isHere(): boolean {
    return this.isEntered && !this.life.destroyed && !isClosing(this.page);
  }

  /** The user has opened a window above the page, and reads or types there. */
  get isBelowWindow(): boolean {
    return isCovered(this.page, 'ion-modal, ion-popover');
  }

  /**
   * Whether the page is in front, with no window or question above it. A message that comes by itself,
   * such as the end of an earlier save, is waited for, and so is the end of a figure that is being
   * typed: the user hasn't gone on.
   */
  async isFree(): Promise<boolean> {
    await messagesRead(this.page);
    if (areKeysComing()) {
      await typingEnds();
      // What has ended it may be a tap that opens something else.
      await new Promise(resolve => setTimeout(resolve, TAP));
    }
    return this.isHere && !isCovered(this.page);
  }
}
