import { ElementRef, inject, Injectable } from '@angular/core';
import { MenuController } from '@ionic/angular/menu-controller';
import { Platform } from '@ionic/angular/platform';
import { Dialogs } from '../messages/dialogs';
import { LoaderProvider } from '../messages/loader';
import { Navigation } from './navigation';
import { isAbove, isUnread, openOverlays, WINDOWS, windowsSettled } from './open-windows';

/** The kinds of things that one press closes, in this order; within a kind, the newest first. */
const KINDS = ['ion-loading', WINDOWS, 'ion-toast'];

/**
 * For a page's constructor: while the user sees the page, the back button does this instead. What
 * lies above the page closes first; `atOnce` lets the press pass the busy indicator and toasts.
 */
export function takeBackButton(action: () => unknown, { atOnce = false } = {}): void {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  inject(BackButton).taken.set(page, { action, closesFirst: atOnce ? WINDOWS : KINDS.join() });
}

/** The hardware back button. */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(LoaderProvider);
  private readonly menus = inject(MenuController);
  private readonly navigation = inject(Navigation);
  private readonly platform = inject(Platform);

  readonly taken = new WeakMap<HTMLElement, { action: () => unknown; closesFirst: string }>();

  listen(): void {
    // Ionic's own 100 skips an overlay without backdropDismiss, and the page below would go.
    this.platform.backButton.subscribeWithPriority(101, () => this.press());
  }

  /** Ionic ignores the button until this settles, so nothing that may ask the user is awaited. */
  private async press(): Promise<void> {
    // A busy indicator that comes later isn't meant either: the press is for the page that brings it.
    const indicators = openOverlays('ion-loading');
    const pressedAt = performance.now();
    // A page or window on its way out isn't meant: the user sees what lies below it.
    await Promise.all([windowsSettled(), this.navigation.settled()]);
    const page = await this.navigation.current();
    const menu = await this.menus.getOpen();
    const own = page && this.taken.get(page);
    // The page may lie in a modal, which stays while there is a way back in it.
    const staysInModal = Boolean(own) || (await this.navigation.canGoBack());
    const overlays = (own ? [own.closesFirst] : KINDS)
      .flatMap(openOverlays)
      .filter(overlay => !page || !staysInModal || isAbove(overlay, page))
      .filter(overlay => !overlay.matches('ion-loading') || indicators.includes(overlay))
      .filter(overlay => !isUnread(overlay, pressedAt));
    for (const overlay of overlays) {
      // An overlay that is closing already answers false: only its shade is still there.
      if (await overlay.dismiss()) {
        return;
      }
    }
    if (menu) {
      await menu.close();
    } else if (own) {
      own.action();
    } else {
      this.loader.stopLoader();
      if (!(await this.navigation.pop())) {
        void this.endApp();
      }
    }
  }

  private async endApp(): Promise<void> {
    const end = await this.dialogs.ask({
      title: 'APP TERMINATION',
      message: 'Do you want to close the app?',
      yes: 'Close App',
      no: 'Cancel',
    });
    if (end) {
      const { App } = await import('@capacitor/app');
      await App.exitApp();
    }
  }
}
