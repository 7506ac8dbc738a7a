import { inject, Injectable, Injector } from '@angular/core';
import { LoginPage } from './account/login';
import { offeredVersion } from './account/offered-version';
import { Answers } from './api/answers';
import { GlobalApiService } from './api/company/global-api-service';
import { BusinessLines } from './business-lines';
import { BackButton } from './core/back-button';
import { devicePlatform, isPhone } from './core/device';
import { InternetServiceProvider } from './core/internet-service';
import { atHand, Navigation } from './core/navigation';
import { idle, painted } from './core/pauses';
import { ProSpecificLib } from './core/pro-specific-lib';
import { PushService } from './core/push-service';
import { LoginUserSessionProvider } from './core/session';
import { SideMenu } from './core/side-menu';
import { pages } from './pages';

/** What happens between the first tick and a page that the user can work with, and right after. */
@Injectable({ providedIn: 'root' })
export class StartUp {
  private readonly answers = inject(Answers);
  private readonly api = inject(GlobalApiService);
  private readonly backButton = inject(BackButton);
  private readonly injector = inject(Injector);
  private readonly internet = inject(InternetServiceProvider);
  private readonly lines = inject(BusinessLines);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  private readonly push = inject(PushService);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly sideMenu = inject(SideMenu);

  async run(): Promise<void> {
    if (isPhone()) {
      void showApp();
    }
    await this.openFirstPage().catch(reportError);
    await painted();
    void this.sideMenu.make();
    void this.push.chekcNotificationPermission();
    if (isPhone()) {
      this.backButton.listen();
      // Before the version is asked for: that request tells the user of a missing network.
      await this.internet.startTriger().catch(reportError);
    }
    void this.popoverToShowNewVersion();
    void fetchPages();
  }

  private async openFirstPage(): Promise<void> {
    if (this.session.isUserLogedIn()) {
      await this.lines.open('jewels');
    } else {
      await this.navigation.setRoot(atHand(LoginPage));
    }
  }

  private async popoverToShowNewVersion(): Promise<void> {
    if (devicePlatform() === 'android') {
      // One question to the user after the other.
      const { ImagePickerService } = await import('./core/photos/image-picker-service');
      await this.injector.get(ImagePickerService).checkPermission_android();
    }
    // The user has asked for nothing yet, and misses nothing when no answer comes.
    const shows = { failed: 'nowhere', others: 'alert' } as const;
    const { answer } = await this.answers.ask(this.api.checkVersion(), shows);
    const latestVersion = answer && offeredVersion(answer, devicePlatform(), this.pro.APP_VERSION);
    if (latestVersion && !this.pro.showUpdateSkiped) {
      const cssClass = 'update-popover';
      await this.navigation.popover(pages.UpdatePopoverPage, { latestVersion }, { cssClass });
    }
  }
}

/** Takes away what the phone shows while the app loads. */
async function showApp(): Promise<void> {
  const [{ StatusBar, Style }, { SplashScreen }, { Keyboard }] = await Promise.all([
    import('@capacitor/status-bar'),
    import('@capacitor/splash-screen'),
    import('@capacitor/keyboard'),
  ]);
  await Promise.all([
    StatusBar.setStyle({ style: Style.Dark }),
    SplashScreen.hide(),
    devicePlatform() === 'ios' && Keyboard.setAccessoryBarVisible({ isVisible: true }),
  ]);
}

/** Fetches the other pages while nothing else is to do, so that each opens at once. */
async function fetchPages(): Promise<void> {
  for (const page of Object.values(pages)) {
    await idle();
    await page().catch(() => undefined); // It is fetched again when it is opened.
  }
}
