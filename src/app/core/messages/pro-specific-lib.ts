import { inject, Injectable } from '@angular/core';
import { devicePlatform } from '../device';
import { settings } from '../settings';
import { Texts, type TextKey } from '../texts';
import { versions } from '../versions';
import { Dialogs } from './dialogs';
import { OneAtATime } from './one-at-a-time';

const AUTH_URL = 'authUrl';

/** The standard alert, one at a time, and what the pages share while the app runs. */
@Injectable({ providedIn: 'root' })
export class ProSpecificLib {
  private readonly dialogs = inject(Dialogs);
  private readonly texts = inject(Texts);

  readonly APP_VERSION = devicePlatform() === 'android' ? versions.android : versions.ios;
  /** These two texts stay English, whatever language is chosen. */
  readonly noInternetMsg = 'Please check your internet Connection.';
  readonly serverNotRespMsg = 'Server could not response. Please try later.';
  /** The user has put the update off for this run. */
  showUpdateSkiped = false;
  /**
   * Stock picked for the document form that is open. Pickers append to it; the form takes all of
   * it in and empties it each time it becomes the active page again.
   */
  currentAddedIvoiceItems: object[] = [];
  private readonly showAlertObj = new OneAtATime();

  constructor() {
    // An app that is made anew for another server must not go on asking the old one.
    if (settings.shopServer) {
      this.setAuthenticateURL(settings.shopServer);
    }
  }

  /** Shows `message` as it is. While this alert is open, further calls are dropped. */
  showAlert(title: TextKey, message: string): void {
    this.showAlertObj.open(() =>
      this.dialogs.alert({
        title,
        message: { words: message },
        cssClass: ['alert-custom', 'outlasts-pages'],
        buttons: [{ text: 'Close', role: 'cancel', cssClass: 'alert-yes-btn-custom_theme_2' }],
      }),
    );
  }

  /** Shows a text of the app in the same alert, in the user's language. */
  tell(message: TextKey, title: TextKey = 'ALERT!'): void {
    this.showAlert(title, this.texts._translateLang(message));
  }

  /** Tells that the server gave no answer, where `Answers` has left the telling to the page. */
  tellNoAnswer(): void {
    this.showAlert('ALERT!', this.serverNotRespMsg);
  }

  /** Resolves once the user has read what there was to say. */
  alertClosed(): Promise<void> {
    return this.showAlertObj.closed();
  }

  /** Takes any answer; only that of a device without a network shows something. */
  onInternetDisconnect(answer: { response?: string }): void {
    if (answer.response === 'internet') {
      this.showAlert('INTERNET!', this.noInternetMsg);
    }
  }

  /** The server's base address, without a "/" at its end. */
  setAuthenticateURL(address: string): void {
    localStorage.setItem(AUTH_URL, address);
  }

  getAuthenticateURL(): string | null {
    return localStorage.getItem(AUTH_URL);
  }

  /** Reserved. */
  clearAuthenticateURL(): void {
    localStorage.removeItem(AUTH_URL);
  }

  /** Reserved. */
  isAuthUrlFixed(): boolean {
    return this.getAuthenticateURL() !== null;
  }
}
