import { inject, Injectable } from '@angular/core';
import { SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core';
import { LoginPage } from './account/login';
import { BusinessSwitch } from './business-switch';
import { devicePlatform, isPhone } from './core/device';
import { atHand, Navigation } from './core/pages/navigation';
import { painted } from './core/pages/pauses';
import { LoginUserSessionProvider } from './core/session/session';

/** The least that brings a page to work with. What can wait until it is seen is `StartUp`'s. */
@Injectable({ providedIn: 'root' })
export class FirstPage {
  private readonly businesses = inject(BusinessSwitch);
  private readonly navigation = inject(Navigation);
  private readonly session = inject(LoginUserSessionProvider);

  async show(): Promise<void> {
    if (isPhone()) {
      void showApp();
    }
    if (this.session.isUserLogedIn()) {
      await this.businesses.open('jewels');
    } else {
      await this.navigation.setRoot(atHand(LoginPage));
    }
    await painted();
  }
}

/** Takes away what the phone shows while the app loads. */
async function showApp(): Promise<void> {
  const [{ SplashScreen }, { Keyboard }] = await Promise.all([
    import('@capacitor/splash-screen'),
    import('@capacitor/keyboard'),
  ]);
  await Promise.all([
    SystemBars.setStyle({ style: SystemBarsStyle.Dark, bar: SystemBarType.StatusBar }),
    SplashScreen.hide(),
    devicePlatform() === 'ios' && Keyboard.setAccessoryBarVisible({ isVisible: true }),
  ]);
}
