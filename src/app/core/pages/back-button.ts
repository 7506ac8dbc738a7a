import { ElementRef, inject, Injectable } from '@angular/core';
import { MenuController } from '@ionic/angular/menu-controller';
import { Platform } from '@ionic/angular/platform';
import { Dialogs } from '../messages/dialogs';
import { LoaderProvider } from '../messages/loader';
import { Navigation } from './navigation';

/** Windows of the user and questions. None stays behind while what lies beneath it goes. */
const WINDOWS = 'ion-modal, ion-alert, ion-popover, ion-action-sheet';
/** The kinds of things that one press closes, in this order; within a kind, the newest first. */
const KINDS = ['ion-loading', WINDOWS, 'ion-toast'];

/** The open overlays of this kind, newest first. */
const openOverlays = (kind: string): HTMLIonModalElement[] =>
  [
    ...document.querySelectorAll<HTMLIonModalElement>(`:is(${kind}):not(.overlay-hidden)`),
  ].reverse();

/** Whether the overlay lies above the page, which may lie in one itself. The newest comes last. */
const isAbove = (overlay: HTMLElement, page: HTMLElement): boolean =>
  page.compareDocumentPosition(overlay) === Node.DOCUMENT_POSITION_FOLLOWING;

export const windowsAbove = (page: HTMLElement): HTMLElement[] =>
  openOverlays(WINDOWS).filter(overlay => isAbove(overlay, page));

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
    const page = await this.navigation.current();
    const menu = await this.menus.getOpen();
    const own = page && this.taken.get(page);
    // The page may lie in a modal, which stays while there is a way back in it.
    const staysInModal = Boolean(own) || (await this.navigation.canGoBack());
    const overlay = (own ? [own.closesFirst] : KINDS)
      .flatMap(openOverlays)
      .find(open => !page || !staysInModal || isAbove(open, page));
    if (overlay) {
      await overlay.dismiss(); // One that is closing already takes the press, too.
    } else if (menu) {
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
