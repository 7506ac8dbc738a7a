import { provideHttpClient, withFetch } from '@angular/common/http';
import { provideAppInitializer, provideZoneChangeDetection } from '@angular/core';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { ModalController } from '@ionic/angular/modal-controller';
import { PopoverController } from '@ionic/angular/popover-controller';
import { initialize } from '@ionic/core/components';
import { pageSlide } from './core/pages/page-slide';

const config = {
  mode: 'ios',
  navAnimation: pageSlide,
  backButtonText: '',
  scrollAssist: false,
  hardwareBackButton: true,
} as const;

/** What `provideIonicAngular` gives, less a router that the first page would have to wait for. */
const ionic = [
  { provide: ConfigToken, useValue: config },
  AngularDelegate,
  ModalController,
  PopoverController,
  provideAppInitializer(() => {
    document.documentElement.classList.add('ion-ce');
    initialize(config);
  }),
];

/** What the tests share with the app. */
export const providers = [
  provideZoneChangeDetection({ eventCoalescing: true }),
  ionic,
  // With `fetch`, answers are read as UTF-8 whatever an old server claims, and `cache` is heeded.
  provideHttpClient(withFetch()),
];
