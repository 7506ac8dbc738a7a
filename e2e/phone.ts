import type { Page } from '@playwright/test';
import { settings } from '../src/app/core/settings';
import { test } from './fixtures';

/** What the app asked of the phone, and what it listens to. */
interface Phone {
  calls: string[];
  /** What a plugin's method answers, by "Plugin.method". */
  answers: Record<string, object>;
  heard: Record<string, (event: object) => void>;
}

declare global {
  interface Window {
    phone: Phone;
  }
}

/** Takes the place of the phone that the app finds around its page. A plugin not listed is missing. */
export function pretendPhone(server: string): void {
  const plugins = {
    App: ['exitApp'],
    Device: ['getId'],
    Network: ['getStatus'],
    PushNotifications: ['requestPermissions', 'register'],
    SystemBars: ['setStyle'],
    SplashScreen: ['hide'],
    Keyboard: ['setAccessoryBarVisible'],
    Camera: ['getPhoto'],
    CapacitorBarcodeScanner: ['scanBarcode'],
    Filesystem: ['checkPermissions', 'writeFile', 'deleteFile'],
    FileViewer: ['openDocumentFromLocalPath'],
    Share: ['share'],
  };
  const answers: Record<string, object> = {
    'Device.getId': { identifier: 'phone-7' },
    'Camera.getPhoto': { webPath: 'assets/imgs/logo.png' },
    'Filesystem.checkPermissions': { publicStorage: 'granted' },
    'Filesystem.writeFile': { uri: 'file:///written' },
    'Network.getStatus': { connected: true },
  };
  const phone: Phone = { calls: [], answers, heard: {} };
  localStorage.setItem('authUrl', server);
  Object.assign(window, {
    phone,
    androidBridge: {},
    Capacitor: {
      PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
        name,
        methods: [
          { name: 'addListener' },
          ...methods.map(method => ({ name: method, rtype: 'promise' })),
        ],
      })),
      nativePromise: (plugin: string, method: string, options: Record<string, string> = {}) => {
        phone.calls.push([plugin, method, ...Object.values(options)].join(' '));
        return Promise.resolve(answers[`${plugin}.${method}`] ?? {});
      },
      nativeCallback: (
        plugin: string,
        _method: string,
        { eventName }: { eventName: string },
        callback: (event: object) => void,
      ) => {
        phone.heard[`${plugin}.${eventName}`] = callback;
        return Promise.resolve('');
      },
    },
  });
}

export const ANDROID =
  'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/130 Mobile Safari/537.36';

/** The tests of this file or group run on an Android phone. */
export function onPhone(): void {
  test.use({ userAgent: ANDROID });
  test.beforeEach(async ({ page, baseURL }) => {
    await page.route(`${settings.defaultServer}/**`, route =>
      route.fulfill({ json: { response: 'success' } }),
    );
    await page.addInitScript(pretendPhone, `${baseURL}/api`);
  });
}

/** Presses the phone's back button. Only on a phone do the pages have a say in it. */
export const pressBack = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
