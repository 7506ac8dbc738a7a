import { inject, Injectable } from '@angular/core';
import type { ConnectionStatus } from '@capacitor/network';
import { delay, of, type Observable } from 'rxjs';
import { Dialogs } from '../messages/dialogs';
import { OneAtATime } from '../messages/one-at-a-time';
import { ProSpecificLib } from '../messages/pro-specific-lib';

/** Takes the place of a server's answer while the device is offline. */
export interface NetworkStatusAnswer {
  response: 'internet';
  status: boolean;
}

/**
 * Whether the shop can be reached. Android calls a network connected once it has reached the
 * internet, but the shop's server may stand in the building. A cable is of no kind that it knows.
 */
function isOnline({ connected, connectionType }: ConnectionStatus): boolean {
  return connected || connectionType === 'wifi' || connectionType === 'cellular';
}

/** Knows whether the device is online, and tells the user when that changes. */
@Injectable({ providedIn: 'root' })
export class InternetServiceProvider {
  private readonly dialogs = inject(Dialogs);
  private readonly pro = inject(ProSpecificLib);

  isConnected = true;
  private readonly alertObj = new OneAtATime();
  private readonly netConnectionToast = new OneAtATime();

  /** Watches the network of a phone; a page in a browser sends every request. */
  async startTriger(): Promise<void> {
    const { Network } = await import('@capacitor/network');
    await Network.addListener('networkStatusChange', status => {
      this.changed(isOnline(status));
    });
    this.isConnected = isOnline(await Network.getStatus());
  }

  /** The answer comes after the caller's turn; with `alertWish` the user is told at once. */
  whatIsStatus(alertWish: boolean): Observable<NetworkStatusAnswer> {
    const answer: NetworkStatusAnswer = { response: 'internet', status: this.isConnected };
    if (alertWish) {
      this.pro.onInternetDisconnect(answer);
    }
    return of(answer).pipe(delay(0));
  }

  /** Also called when the phone changes from one network to another. */
  private changed(connected: boolean): void {
    const isBack = connected && !this.isConnected;
    this.isConnected = connected;
    if (!connected) {
      this.netConnectionToast.close();
      this.alertObj.open(() => this.showOffline());
    } else if (isBack) {
      this.alertObj.close();
      this.netConnectionToast.open(() => this.showOnline());
    }
  }

  private showOffline(): Promise<HTMLIonAlertElement> {
    return this.dialogs.alert({
      title: 'INTERNET!',
      message: 'Internet connection closed. Please check your internet connection.',
      backdropDismiss: false,
      cssClass: ['alert-custom', 'outlasts-pages'],
      buttons: [{ text: 'Ok', cssClass: 'alert-yes-btn-custom' }],
    });
  }

  /** Shows a toast until it is tapped, the back button closes it or the connection drops again. */
  private async showOnline(): Promise<HTMLIonToastElement> {
    const toast = await this.dialogs.toast('Internet connected!', {
      duration: 0,
      cssClass: 'custome-tost-onnetconnect',
    });
    toast.addEventListener('click', () => void toast.dismiss());
    return toast;
  }
}
