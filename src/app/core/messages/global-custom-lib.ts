import { inject, Injectable } from '@angular/core';
import { devicePlatform } from '../device';
import { AppEvents } from '../events';
import { Texts } from '../texts';
import { Dialogs, TOAST } from './dialogs';
import { OneAtATime } from './one-at-a-time';

/** The helpers that need the running app. Conversions are plain functions beside it. */
@Injectable({ providedIn: 'root' })
export class GlobalCustomLib {
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);
  private readonly texts = inject(Texts);

  private readonly cmgSonTostObj = new OneAtATime();

  /** Ends a session that the server no longer knows. */
  forceFullyLogout(): void {
    this.events.publish('forceFullyLogout', true);
  }

  /** Lists what is wrong, each text as it is. */
  async showErrorAlert(errors: readonly string[]): Promise<void> {
    const closeMark = { 'aria-label': this.texts._translateLang('Close') };
    const alert = await this.dialogs.alert({
      title: 'FAILED!',
      message: { words: errors.map(error => `*\u00a0${error}`).join('\n') },
      cssClass: 'error-list-alert',
      backdropDismiss: false,
      buttons: [
        { text: { words: '' }, cssClass: 'alert-cancel-btn-custom', htmlAttributes: closeMark },
      ],
    });
    await alert.onDidDismiss();
  }

  /** Reserved. */
  async invalid_api_auth_Alert(): Promise<void> {
    await this.dialogs.alert({
      title: 'ALERT!',
      message: 'Server down.Plese try after some time.',
      cssClass: 'alert-custom',
      buttons: [{ text: 'Ok', role: 'cancel', cssClass: 'alert-cancel-btn-custom' }],
    });
  }

  commingSoon(): void {
    this.cmgSonTostObj.open(() =>
      this.dialogs.toast('Coming soon...', {
        duration: 1200,
        position: 'middle',
        cssClass: TOAST.notice,
      }),
    );
  }

  /** The device's own id. A browser has none: what its plugin invents changes with the storage. */
  async getDeviceId(): Promise<string> {
    if (devicePlatform() === 'web') {
      return 'not found';
    }
    const { Device } = await import('@capacitor/device');
    const { identifier } = await Device.getId().catch(() => ({ identifier: '' }));
    return identifier || 'not found'; // A phone that doesn't tell can still log in.
  }

  getDeviceOsType(): 'android' | 'ios' | 'not found' {
    const platform = devicePlatform();
    return platform === 'web' ? 'not found' : platform;
  }
}
