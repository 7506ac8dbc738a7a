import { inject, Injectable, Injector } from '@angular/core';
import { offeredVersion } from './account/offered-version';
import { Answers } from './api/answers';
import { GlobalApiService } from './api/company/global-api-service';
import { devicePlatform, isPhone } from './core/device';
import { ProSpecificLib } from './core/messages/pro-specific-lib';
import { BackButton } from './core/pages/back-button';
import { Navigation } from './core/pages/navigation';
import { idle } from './core/pages/pauses';
import { SideMenu } from './core/pages/side-menu';
import { InternetServiceProvider } from './core/phone/internet-service';
import { PushService } from './core/phone/push-service';
import { pages } from './pages';

/** What happens once the user sees the first page. */
@Injectable({ providedIn: 'root' })
export class StartUp {
  private readonly answers = inject(Answers);
  private readonly api = inject(GlobalApiService);
  private readonly backButton = inject(BackButton);
  private readonly injector = inject(Injector);
  private readonly internet = inject(InternetServiceProvider);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  private readonly push = inject(PushService);
  private readonly sideMenu = inject(SideMenu);

  async run(): Promise<void> {
    void this.sideMenu.make();
    void this.push.chekcNotificationPermission();
    if (isPhone()) {
      this.backButton.listen();
      // The network comes before the version: that request tells the user if there is none.
      await this.internet.startTriger().catch(reportError);
    }
    void this.popoverToShowNewVersion();
    void fetchPages();
  }

  private async popoverToShowNewVersion(): Promise<void> {
    if (devicePlatform() === 'android') {
      // The permission comes first, so that the user gets one question after the other.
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

/** What opens above the pages: action sheets, scanner and photographs. */
const windows = [
  () => import('@ionic/angular/action-sheet-controller'),
  () => import('./core/scanner/scan-page'),
  () => import('@capacitor/camera'),
  () => import('./core/photos/crop-page'),
];

/** Fetches the other pages while nothing else is to do, so that each opens at once. */
async function fetchPages(): Promise<void> {
  try {
    for (const fetchCode of [...windows, ...Object.values(pages)]) {
      await idle();
      await fetchCode();
    }
  } catch {
    // The line has dropped. Some browsers never ask again for code that once didn't come.
  }
}
