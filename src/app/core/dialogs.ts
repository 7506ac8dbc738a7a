import { inject, Injectable } from '@angular/core';
import type { AlertButton, AlertOptions, ToastOptions } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { ToastController } from '@ionic/angular/toast-controller';
import { Texts, type TextKey } from './texts';

/** A text of the app by its key, or words that are ready to be shown: filled in, or the server's. */
export type Wording = TextKey | { words: string };

export interface Notice extends Pick<AlertOptions, 'backdropDismiss' | 'cssClass'> {
  title: Wording;
  message: Wording;
  buttons: (Omit<AlertButton, 'text'> & { text: Wording })[];
}

export interface Question {
  title: TextKey;
  message: Wording;
  yes?: TextKey;
  no?: TextKey;
}

/** Alerts and toasts that a page opens itself. Several may stand above one another. */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  private readonly alerts = inject(AlertController);
  private readonly toasts = inject(ToastController);
  private readonly texts = inject(Texts);

  /** Resolves with the alert that is shown. The two below are made for most of what pages say. */
  async alert({ title, message, buttons, ...options }: Notice): Promise<HTMLIonAlertElement> {
    const alert = await this.alerts.create({
      ...options,
      header: this.words(title),
      message: this.words(message),
      buttons: buttons.map(button => ({ ...button, text: this.words(button.text) })),
    });
    await alert.present();
    return alert;
  }

  /** True for the "Yes" button; false however else the question is closed. */
  async ask({ title, message, yes = 'Yes', no = 'No' }: Question): Promise<boolean> {
    const alert = await this.alert({
      title,
      message,
      cssClass: 'alert-custom',
      buttons: [
        { text: no, role: 'cancel', cssClass: 'alert-cancel-btn-custom' },
        { text: yes, role: 'yes', cssClass: 'alert-yes-btn-custom' },
      ],
    });
    return (await alert.onDidDismiss()).role === 'yes';
  }

  /** Something is saved. Resolves however the alert is closed: what is saved is saved. */
  success(message: Wording): Promise<void> {
    return this.outcome('SUCCESS!', message, 'alert-custom_3');
  }

  /** Something can't be done. Resolves once the user has seen why. */
  failure(message: Wording): Promise<void> {
    return this.outcome('ALERT!', message, 'alert-failed');
  }

  /** Resolves with the toast that is shown, so that a newer one can take its place. */
  async toast(message: Wording, options: ToastOptions = {}): Promise<HTMLIonToastElement> {
    const toast = await this.toasts.create({
      message: this.words(message),
      duration: 2000,
      position: 'bottom',
      ...options,
    });
    await toast.present();
    return toast;
  }

  private async outcome(title: TextKey, message: Wording, cssClass: string): Promise<void> {
    const alert = await this.alert({
      title,
      message,
      cssClass,
      backdropDismiss: false,
      buttons: [{ text: 'Ok', cssClass: 'alert-cancel-btn-custom' }],
    });
    await alert.onDidDismiss();
  }

  private words(message: Wording): string {
    return typeof message === 'string' ? this.texts._translateLang(message) : message.words;
  }
}
