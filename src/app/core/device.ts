import { Capacitor } from '@capacitor/core';

export type DevicePlatform = 'android' | 'ios' | 'web';

/** What the app runs on: a page in a phone's browser is "web" too. */
export function devicePlatform(): DevicePlatform {
  return Capacitor.getPlatform() as DevicePlatform;
}

export function isPhone(): boolean {
  return devicePlatform() !== 'web';
}
