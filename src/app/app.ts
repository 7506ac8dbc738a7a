/*
 * Draws the root of the app: the stack of pages, with a side menu beside it while that is wanted.
 * It also handles what concerns no single page. App events come in through the subscriptions of
 * the constructor, window events through the host bindings. A session that ends, here or in
 * another tab, leads to the login page as the new root; the forced end also removes the session
 * and shows an alert.
 */
import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { LoginPage } from './account/login';
import { AppEvents } from './core/events';
import { LoaderProvider } from './core/messages/loader';
import { ProSpecificLib } from './core/messages/pro-specific-lib';
import { atHand, Navigation } from './core/pages/navigation';
import { SideMenu } from './core/pages/side-menu';
import { reminderParams, type PushNotificationData } from './core/push-data';
import { LoginUserSessionProvider, SESSION } from './core/session/session';
import { Texts } from './core/texts';
import { MenuPanel } from './menu-panel';
import { pages } from './pages';

/** The side menu beside the stack of pages, and what happens to the app as a whole. */
@Component({
  selector: 'app-root',
  template: `
    <ion-app>
      @if (sideMenu.isWanted) {
        <menu-panel />
      }
      <ion-nav id="stack" [swipeGesture]="false" />
    </ion-app>
  `,
  imports: [IonApp, IonNav, MenuPanel],
  host: {
    '(window:resize)': 'keepFieldInSight()',
    '(window:storage)': 'followLogout($event)',
  },
})
export class MyApp {
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly texts = inject(Texts);
  protected readonly sideMenu = inject(SideMenu);

  constructor() {
    const events = inject(AppEvents);
    events.on('forceFullyLogout').subscribe(() => void this.endSession());
    events.on('notification_event').subscribe(({ additionalData }) => {
      void this.onNotificShowReminders(additionalData);
    });
  }

  /** Scrolls the field into sight when the keyboard has taken its room from the page. */
  protected keepFieldInSight(): void {
    // No match means that no editable field has the focus, and nothing moves. "nearest" scrolls as
    // little as possible, so a field already in full sight stays where it is.
    document.querySelector(':focus:read-write')?.scrollIntoView({ block: 'nearest' });
  }

  /** Ends a session that the user has ended in another tab of the browser, without a new login. */
  protected followLogout({ key }: StorageEvent): void {
    // Browsers send this event to the other tabs, not to the one that made the change. The key
    // also changes when a session is written, so the session itself is asked whether it is gone.
    if (key === SESSION && !this.session.isUserLogedIn()) {
      void this.navigation.setRoot(atHand(LoginPage));
    }
  }

  private async onNotificShowReminders(message: PushNotificationData): Promise<void> {
    this.loader.stopLoader();
    // Without a login the message is dropped, and nothing is kept to open the reminders later.
    if (this.session.isUserLogedIn()) {
      await this.navigation.push(pages.ReminderPage, reminderParams(message));
    }
  }

  /**
   * The session goes first, so the login page opens without one. The alert waits for the new root
   * and so appears over the login page.
   */
  private async endSession(): Promise<void> {
    this.session.removeUserSession();
    await this.navigation.setRoot(atHand(LoginPage));
    const message = this.texts._translateLang('Login session expired. Please login again.');
    this.pro.showAlert('ALERT!', message);
  }
}
