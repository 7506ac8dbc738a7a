/*
 * Tells the user of a newer version, with a picture and a store link that fit the device.
 * Postponing leaves a mark in `ProSpecificLib`, which outlives the popover, and closes it;
 * following the link does neither.
 */
import { Component, inject, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { devicePlatform } from '../core/device';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { closesWith } from '../core/pages/navigation';
import { settings } from '../core/settings';
import { TextPipe, Texts } from '../core/texts';

/**
 * The addresses are put together once, when the module loads, from the store ids in the settings.
 */
const STORES = {
  android: {
    picture: 'assets/imgs/updateImg.png',
    page: `https://play.google.com/store/apps/details?id=${settings.androidStoreId}`,
  },
  others: {
    picture: 'assets/imgs/updateIosImg.png',
    page: `https://apps.apple.com/app/${settings.iosStoreId}`,
  },
};

/** Offers a newer version of the app. The offer stays open behind the store. */
@Component({
  selector: 'update-popover',
  template: `
    <img [src]="store.picture" alt="" />
    <h2>{{ 'New Update Available!' | text }}</h2>
    <p>{{ texts.message('Latest Version Message', latestVersion) }}</p>
    <div class="pair">
      <ion-button [href]="store.page" target="_blank">{{ 'Update' | text }}</ion-button>
      <ion-button (click)="updateLater()" color="light">{{ 'May be later' | text }}</ion-button>
    </div>
  `,
  imports: [IonButton, TextPipe],
})
export class UpdatePopoverPage {
  private readonly close = closesWith();
  private readonly pro = inject(ProSpecificLib);
  protected readonly texts = inject(Texts);
  /**
   * Every platform that isn't 'android' gets the entry `others`, so the lookup can't come out
   * undefined.
   */
  protected readonly store = STORES[devicePlatform() === 'android' ? 'android' : 'others'];

  @Input() latestVersion = '';

  /**
   * The mark is set before closing, so code that waits for the popover to close already finds it.
   */
  protected updateLater(): void {
    this.pro.showUpdateSkiped = true;
    void this.close();
  }
}
