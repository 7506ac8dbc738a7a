import { inject, Injectable } from '@angular/core';
import { AlertController, ToastController, type ToastOptions } from '@ionic/angular';
import { Texts, type TextKey } from './texts';

/** A text of the app by its key, or words that are ready to be shown: filled in, or the server's. */
export type Wording = TextKey | { words: string };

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

  /** True for the "Yes" button; false however else the question is closed. */
  async ask({ title, message, yes = 'Yes', no = 'No' }: Question): Promise<boolean> {
    const alert = await this.alerts.create({
      header: this.texts._translateLang(title),
      message: this.words(message),
      cssClass: 'alert-custom',
      buttons: [
        {
          text: this.texts._translateLang(no),
          role: 'cancel',
          cssClass: 'alert-cancel-btn-custom',
        },
        { text: this.texts._translateLang(yes), role: 'yes', cssClass: 'alert-yes-btn-custom' },
      ],
    });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'yes';
  }

  /** Something is saved. Resolves however the alert is closed: what is saved is saved. */
  async success(message: Wording): Promise<void> {
    const alert = await this.alerts.create({
      header: this.texts._translateLang('SUCCESS!'),
      message: this.words(message),
      cssClass: 'alert-custom_3',
      backdropDismiss: false,
      buttons: [{ text: this.texts._translateLang('Ok'), cssClass: 'alert-cancel-btn-custom' }],
    });
    await alert.present();
    await alert.onDidDismiss();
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

  private words(message: Wording): string {
    return typeof message === 'string' ? this.texts._translateLang(message) : message.words;
  }
}
