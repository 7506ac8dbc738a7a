import type { CapacitorConfig } from '@capacitor/cli';
import { dependencies } from './package.json';
import { chosenSettings, clearTextHosts, googleServices } from './scripts/environment';

const withoutEncryption = clearTextHosts.size > 0;

/** All plugins but these. */
const pluginsWithout = (...leftOut: string[]) =>
  Object.keys(dependencies).filter(name => name.includes('capacitor') && !leftOut.includes(name));

const config: CapacitorConfig = {
  appId: chosenSettings.androidStoreId,
  appName: 'LustreLink',
  webDir: 'dist',
  // Debug builds would log the forms that are sent, the login's password with them.
  loggingBehavior: 'none',
  server: {
    cleartext: withoutEncryption,
    // Shown in place of the app by a web view older than the least one. An iPhone would also show
    // it whenever a link leads out of the app.
    errorPath: process.argv.includes('android') ? 'assets/old-web-view.html' : undefined,
  },
  android: {
    // As old as the browsers that the build is made for.
    minWebViewVersion: 111,
    // The page itself is "https:", and would show no photograph of such a server.
    allowMixedContent: withoutEncryption,
    includePlugins: pluginsWithout(
      '@capacitor/status-bar', // Would work against SystemBars.
      googleServices ? '' : '@capacitor/push-notifications', // Would end the app without its file.
    ),
  },
  ios: {
    // Has private addresses of the iPhone's settings, for which Apple may refuse an app.
    includePlugins: pluginsWithout('capacitor-native-settings'),
  },
  plugins: {
    // The shop's server need not know the web view's origin.
    CapacitorHttp: { enabled: true },
    // The app shows a message itself while it is open.
    PushNotifications: { presentationOptions: ['badge'] },
    // Until the first page stands.
    SplashScreen: { launchAutoHide: false },
    // The page lies under the phone's bars. Android's lower buttons are dark, on light pages.
    SystemBars: { initialViewportFitValueHint: 'cover', style: 'LIGHT' },
    // For iPhones alone: tells the page of a tap on the clock, which scrolls up.
    StatusBar: { style: 'DARK' },
  },
};

export default config;
