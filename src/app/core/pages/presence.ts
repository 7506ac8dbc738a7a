import { DestroyRef, ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { AppEvents } from '../events';
import { isClosing, isCovered, messagesRead } from './open-windows';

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
   * such as the end of an earlier save, is waited for.
   */
  async isFree(): Promise<boolean> {
    await messagesRead(this.page);
    return this.isHere && !isCovered(this.page);
  }
}

/**
 * For the constructor of a page that shows what others change: `load` brings what was saved after
 * its own page was left. A page below another one loads anyway when the user comes back to it, or
 * else `loadsOnEntry` is false.
 */
export function showLateSaves(load: () => unknown, { loadsOnEntry = true } = {}): void {
  const presence = new Presence();
  let isBehind = false;
  inject(AppEvents)
    .on('savedLate')
    .pipe(takeUntilDestroyed())
    .subscribe(() => {
      if (presence.isHere) {
        load();
      } else {
        isBehind = !loadsOnEntry;
      }
    });
  presence.entered.pipe(takeUntilDestroyed()).subscribe(() => {
    if (isBehind) {
      isBehind = false;
      load();
    }
  });
}
