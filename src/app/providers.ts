import { provideHttpClient } from '@angular/common/http';
import { provideZoneChangeDetection } from '@angular/core';
import { provideIonicAngular } from '@ionic/angular/provide';

/** What the tests share with the app. */
export const providers = [
  provideZoneChangeDetection({ eventCoalescing: true }),
  provideIonicAngular({
    mode: 'ios',
    backButtonText: '',
    scrollAssist: false,
    hardwareBackButton: true,
  }),
  provideHttpClient(),
];
