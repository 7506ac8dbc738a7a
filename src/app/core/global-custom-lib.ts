import { inject, Injectable } from '@angular/core';
import { AlertController } from '@ionic/angular';
import { devicePlatform } from './device';
import { Dialogs } from './dialogs';
import { AppEvents } from './events';
import { Texts } from './texts';

/** The helpers that need the running app. Conversions are plain functions beside it. */
@Injectable({ providedIn: 'root' })
export class GlobalCustomLib {
  private readonly alerts = inject(AlertController);
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);
  private readonly texts = inject(Texts);

  /** The screen's height, known once the platform is ready. */
  deviceHeight = 0;
  /** Set while the root ends the session, so that this does not start a second end. */
  isForceFullyLogoutCall = false;
  private isComingSoonShowing = false;

  /** The server no longer knows the session. */
  forceFullyLogout(): void {
    if (!this.isForceFullyLogoutCall) {
      this.isForceFullyLogoutCall = true;
      this.events.publish('forceFullyLogout', true);
    }
  }

  /** Lists what is wrong, each text as it is. */
  async showErrorAlert(errors: readonly string[]): Promise<void> {
    const alert = await this.alerts.create({
      header: this.texts._translateLang('FAILED!'),
      message: errors.map(error => `*\u00a0${error}`).join('\n'),
      cssClass: 'error-list-alert',
      backdropDismiss: false,
      buttons: [
        {
          text: '',
          cssClass: 'alert-cancel-btn-custom',
          htmlAttributes: { 'aria-label': this.texts._translateLang('Close') },
        },
      ],
    });
    await alert.present();
    await alert.onDidDismiss();
  }

  async invalid_api_auth_Alert(): Promise<void> {
    const alert = await this.alerts.create({
      header: this.texts._translateLang('ALERT!'),
      message: this.texts._translateLang('Server down.Plese try after some time.'),
      cssClass: 'alert-custom',
      buttons: [
        {
          text: this.texts._translateLang('Ok'),
          role: 'cancel',
          cssClass: 'alert-cancel-btn-custom',
        },
      ],
    });
    await alert.present();
  }

  async commingSoon(): Promise<void> {
    if (this.isComingSoonShowing) {
      return;
    }
    this.isComingSoonShowing = true;
    try {
      const toast = await this.dialogs.toast('Coming soon...', {
        duration: 1200,
        position: 'middle',
        cssClass: 'custome_toast_theme_4',
      });
      await toast.onDidDismiss();
    } finally {
      this.isComingSoonShowing = false;
    }
  }

  /** The device's own id. A browser has none: what its plugin invents changes with the storage. */
  async getDeviceId(): Promise<string> {
    if (devicePlatform() === 'web') {
      return 'not found';
    }
    const { Device } = await import('@capacitor/device');
    return (await Device.getId()).identifier || 'not found';
  }

  getDeviceOsType(): 'android' | 'ios' | 'not found' {
    const platform = devicePlatform();
    return platform === 'web' ? 'not found' : platform;
  }
}
