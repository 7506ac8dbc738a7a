import { inject, Injectable } from '@angular/core';
import { AlertController } from '@ionic/angular';
import { delay, of, type Observable } from 'rxjs';
import { Dialogs } from './dialogs';
import { ProSpecificLib } from './pro-specific-lib';
import { Texts } from './texts';

/** Takes the place of a server's answer while the device is offline. */
export interface NetworkStatusAnswer {
  response: 'internet';
  status: boolean;
}

/** Knows whether the device is online, and tells the user when that changes. */
@Injectable({ providedIn: 'root' })
export class InternetServiceProvider {
  private readonly alerts = inject(AlertController);
  private readonly dialogs = inject(Dialogs);
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  isConnected = true;
  private alertObj?: HTMLIonAlertElement;
  private netConnectionToast?: HTMLIonToastElement;

  /** On phones only: a page in a browser sends every request. */
  async startTriger(): Promise<void> {
    const { Network } = await import('@capacitor/network');
    // The network's kind tells less: a connection of unknown kind can work.
    await Network.addListener('networkStatusChange', ({ connected }) => {
      void (connected ? this.online() : this.offline());
    });
    this.isConnected = (await Network.getStatus()).connected;
  }

  /** The answer comes after the caller's turn; with `alertWish` the user is told at once. */
  whatIsStatus(alertWish: boolean): Observable<NetworkStatusAnswer> {
    const answer: NetworkStatusAnswer = { response: 'internet', status: this.isConnected };
    if (alertWish) {
      this.pro.onInternetDisconnect(answer);
    }
    return of(answer).pipe(delay(0));
  }

  private async offline(): Promise<void> {
    this.isConnected = false;
    await this.netConnectionToast?.dismiss();
    if (this.alertObj) {
      return;
    }
    const alert = await this.alerts.create({
      header: this.texts._translateLang('INTERNET!'),
      message: this.texts._translateLang(
        'Internet connection closed. Please check your internet connection.',
      ),
      backdropDismiss: false,
      cssClass: ['alert-custom', 'outlasts-pages'],
      buttons: [{ text: this.texts._translateLang('Ok'), cssClass: 'alert-yes-btn-custom' }],
    });
    this.alertObj = alert;
    await alert.present();
    await alert.onDidDismiss();
    this.alertObj = undefined;
  }

  /** Also fires when the phone changes from one network to another. */
  private async online(): Promise<void> {
    const wasOffline = !this.isConnected;
    this.isConnected = true;
    await this.alertObj?.dismiss();
    if (!wasOffline || this.netConnectionToast) {
      return;
    }
    const toast = await this.dialogs.toast('Internet connected!', {
      duration: 0,
      cssClass: 'custome-tost-onnetconnect',
    });
    this.netConnectionToast = toast;
    toast.addEventListener('click', () => void toast.dismiss());
    await toast.onDidDismiss();
    this.netConnectionToast = undefined;
  }
}
