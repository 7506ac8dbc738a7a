import type { CapacitorConfig } from '@capacitor/cli';
import { dependencies } from './package.json';
import { chosenSettings, googleServices } from './scripts/environment';

const { androidStoreId, defaultServer, shopServer } = chosenSettings;

const config: CapacitorConfig = {
  appId: androidStoreId,
  appName: 'LustreLink',
  webDir: 'dist',
  // Debug builds would log the forms that are sent, the login's password with them.
  loggingBehavior: 'none',
  // Without its file, the plugin for push messages would end the app on Android.
  includePlugins: Object.keys(dependencies).filter(
    name =>
      name.includes('capacitor') &&
      (Boolean(googleServices) || name !== '@capacitor/push-notifications'),
  ),
  server: { cleartext: [defaultServer, shopServer].some(address => address.startsWith('http:')) },
  plugins: {
    // The shop's server need not know the web view's origin.
    CapacitorHttp: { enabled: true },
    // The app shows a message itself while it is open.
    PushNotifications: { presentationOptions: ['badge'] },
    // Until the first page stands.
    SplashScreen: { launchAutoHide: false },
    // The line's colour lies behind the status bar, not the page.
    StatusBar: { overlaysWebView: false, style: 'DARK', backgroundColor: '#088bcf' },
  },
};

export default config;
