import { inject, Injectable, Injector } from '@angular/core';
import type { AlertButton, AlertOptions, ToastOptions } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { ToastController } from '@ionic/angular/toast-controller';
import { Texts, type TextKey } from '../texts';

/** A text of the app by its key, or words that are ready to be shown: filled in, or the server's. */
export type Wording = TextKey | { words: string };

export interface Notice extends Pick<AlertOptions, 'backdropDismiss' | 'cssClass' | 'inputs'> {
  title: Wording;
  message?: Wording;
  buttons: (Omit<AlertButton, 'text'> & { text: Wording })[];
}

export interface Question {
  title: TextKey;
  message: Wording;
  yes?: TextKey;
  no?: TextKey;
  /** Whether a tap beside the question closes it, as by default. */
  backdropDismiss?: boolean;
  /** The question closes when this is over, since there is no point in it any more. */
  until?: Promise<unknown>;
}

/** Entries of which the user takes one; the answer is its `value`. */
export interface Offer<T> {
  title: Wording;
  entries: readonly { text: Wording; value: T }[];
}

/** The list closes without an answer once `signal` is aborted. */
type Choice<T> = Offer<T> & { signal?: AbortSignal };

/** The looks of a toast, for its `cssClass`. */
export const TOAST = {
  done: 'custome_toast_theme_1',
  added: 'custome_toast_theme_2',
  failed: 'custome_toast_theme_3',
  notice: 'custome_toast_theme_4',
};

/**
 * How the app speaks to the user. Of its ways to tell something, take
 * - `success` once something is saved, and `failure` where something that was asked for can't be done:
 *   the user has to confirm them;
 * - `toast` for what may be missed: something small is done, or could be tried again;
 * - `ProSpecificLib.tell` for what keeps a page from going on, such as a missing entry. It is shown one
 *   at a time; `showAlert` is the same with words of the server;
 * - `GlobalCustomLib.showErrorAlert` for several faults at once, as a refused save has them;
 * - `alert` only for what has buttons of its own.
 *
 * `Answers` tells by itself what has become of a request.
 */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  private readonly alerts = inject(AlertController);
  private readonly injector = inject(Injector);
  private readonly toasts = inject(ToastController);
  private readonly texts = inject(Texts);

  /** The questions that are open or about to be. */
  private readonly asked = new Set<string>();
  /** An alert waits until those before it are gone: it would hide what has to be read first. */
  private gone: Promise<unknown> = Promise.resolve();

  /** Shows an alert with buttons of its own, and resolves with it. Prefer the ways named above. */
  async alert(notice: Notice): Promise<HTMLIonAlertElement> {
    return (await this.show(notice)).alert;
  }

  /**
   * Asks the user. True for the "Yes" button; false however else the question is closed. A double tap
   * comes before the question covers its button: the second tap asks nothing, and is answered false.
   */
  async ask({ yes = 'Yes', no = 'No', until, ...question }: Question): Promise<boolean> {
    const words = this.words(question.message);
    if (this.asked.has(words)) {
      return false;
    }
    this.asked.add(words);
    const { alert, closing } = await this.show({
      ...question,
      cssClass: 'alert-custom',
      buttons: [
        { text: no, role: 'cancel', cssClass: 'alert-cancel-btn-custom' },
        { text: yes, role: 'yes', cssClass: 'alert-yes-btn-custom' },
      ],
    });
    void until?.then(() => alert.dismiss());
    const { role } = await closing;
    this.asked.delete(words);
    return role === 'yes';
  }

  /** Offers a list with the `marked` value in its middle. Answers what is confirmed, or nothing. */
  async choose<T>({ title, entries, signal }: Choice<T>, marked?: T): Promise<T | undefined> {
    const { alert, closing } = await this.show({
      title,
      inputs: entries.map(({ text, value }, place) => ({
        type: 'radio',
        label: this.words(text),
        value: place,
        checked: value === marked,
      })),
      buttons: [
        { text: 'Cancel', role: 'cancel' },
        { text: 'Ok', role: 'ok' },
      ],
    });
    alert.querySelector('[aria-checked=true]')?.scrollIntoView({ block: 'center' });
    signal?.addEventListener('abort', () => void alert.dismiss());
    if (signal?.aborted) {
      void alert.dismiss();
    }
    const { data, role } = await closing;
    return role === 'ok' ? entries[data?.values ?? -1]?.value : undefined;
  }

  /** Offers actions and "Cancel" at the foot of the screen. Answers the tapped one, or nothing. */
  async sheet<T>({ title, entries }: Offer<T>, subtitle?: Wording): Promise<T | undefined> {
    // Few pages have an action sheet, so the first load goes without it.
    const { ActionSheetController } = await import('@ionic/angular/action-sheet-controller');
    const sheet = await this.injector.get(ActionSheetController).create({
      header: this.words(title),
      subHeader: subtitle && this.words(subtitle),
      buttons: [
        ...entries.map(({ text }, place) => ({ text: this.words(text), data: place })),
        { text: this.words('Cancel'), role: 'cancel' },
      ],
    });
    await sheet.present();
    const { data = -1 } = await sheet.onDidDismiss<number>();
    return entries[data]?.value;
  }

  /** Tells that something is saved, and resolves however the alert is closed: saved is saved. */
  success(message: Wording, title: TextKey = 'SUCCESS!'): Promise<void> {
    return this.outcome(title, message, 'alert-custom_3');
  }

  /** Tells why something can't be done. Resolves once the user has seen it. */
  failure(message: Wording, title: TextKey = 'ALERT!'): Promise<void> {
    return this.outcome(title, message, 'alert-failed');
  }

  /** Shows a toast, and resolves with it, so that a newer one can take its place. */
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

  /**
   * `closing` tells how the alert is closed as it begins to fade: the page below takes taps from then
   * on, and what follows mustn't undo them.
   */
  private async show({ title, message, buttons, ...options }: Notice) {
    const { gone } = this;
    let end: (event?: unknown) => void = () => undefined;
    this.gone = new Promise(resolve => (end = resolve));
    await gone;
    const alert = await this.alerts.create({
      ...options,
      header: this.words(title),
      message: message && this.words(message),
      buttons: buttons.map(button => ({ ...button, text: this.words(button.text) })),
    });
    // Heard from before the alert is shown, since a quick tap may close it at once.
    const closing = alert.onWillDismiss<{ values?: number } | undefined>();
    void alert.onDidDismiss().then(end);
    await alert.present();
    return { alert, closing };
  }

  private async outcome(title: TextKey, message: Wording, cssClass: string): Promise<void> {
    const { closing } = await this.show({
      title,
      message,
      cssClass,
      backdropDismiss: false,
      buttons: [{ text: 'Ok', cssClass: 'alert-cancel-btn-custom' }],
    });
    await closing;
  }

  private words(message: Wording): string {
    return typeof message === 'string' ? this.texts._translateLang(message) : message.words;
  }
}
