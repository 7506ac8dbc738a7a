import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import type { PushNotificationSchema } from '@capacitor/push-notifications';
import { AppEvents } from '../events';
import { Dialogs } from '../messages/dialogs';
import { OneAtATime } from '../messages/one-at-a-time';
import { additionalData, type PushNotificationData } from '../push-data';

/** Reminders that the shop's server sends to the phone. */
@Injectable({ providedIn: 'root' })
export class PushService {
  private readonly dialogs = inject(Dialogs);
  private readonly events = inject(AppEvents);

  /** The token by which the server knows this phone, from the next login on. */
  registerDeviceFcmToken: string | null = null;
  private readonly notificAlertObj = new OneAtATime();

  /** Registers the phone at every start, also where the user has refused to see messages. */
  async chekcNotificationPermission(): Promise<void> {
    // A browser has no push messages, nor has an Android app built without the shop's push account.
    if (!Capacitor.isPluginAvailable('PushNotifications')) {
      return;
    }
    const { PushNotifications } = await import('@capacitor/push-notifications');
    await PushNotifications.addListener('registration', ({ value }) => {
      this.registerDeviceFcmToken = value;
    });
    await PushNotifications.addListener('registrationError', ({ error }) => {
      console.debug('No push messages', error);
    });
    await PushNotifications.addListener('pushNotificationReceived', message => {
      this.onNotification(message, true);
    });
    await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) => {
      this.onNotification(notification, false);
    });
    await PushNotifications.requestPermissions();
    await PushNotifications.register();
  }

  private onNotification(message: PushNotificationSchema, foreground: boolean): void {
    const data = additionalData(message.data as object | undefined, foreground);
    if (data?.foreground) {
      this.notificAlertObj.close();
      this.notificAlertObj.open(() => this.tell(data));
    } else if (data) {
      this.view(data);
    }
  }

  private tell(data: PushNotificationData): Promise<HTMLIonAlertElement> {
    return this.dialogs.alert({
      title: { words: 'NOTIFICATION!!' },
      message: { words: data.activity.title ?? 'One more new reminder.' },
      cssClass: 'alert-custom',
      buttons: [
        { text: 'Close', role: 'cancel', cssClass: 'alert-cancel-btn-custom' },
        {
          text: 'View',
          cssClass: 'alert-yes-btn-custom',
          handler: () => {
            this.view(data);
          },
        },
      ],
    });
  }

  private view(additionalData: PushNotificationData): void {
    this.events.publish('notification_event', { status: true, additionalData });
  }
}
