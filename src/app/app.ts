import { Component, inject, ViewChild } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonContent } from '@ionic/angular/ion-content';
import { IonMenu } from '@ionic/angular/ion-menu';
import { IonMenuToggle } from '@ionic/angular/ion-menu-toggle';
import { IonNav } from '@ionic/angular/ion-nav';
import { LogOut } from './account/log-out';
import { GlobalApiService } from './api/company/global-api-service';
import { BusinessLines, type BusinessLine } from './business-lines';
import { AppEvents } from './core/events';
import { LoaderProvider } from './core/loader';
import { Navigation } from './core/navigation';
import { ProSpecificLib } from './core/pro-specific-lib';
import { reminderParams, type PushNotificationData } from './core/push-data';
import { LoginUserSessionProvider } from './core/session';
import { settings } from './core/settings';
import { TextPipe, Texts } from './core/texts';
import { openWebPage } from './core/web-page';
import { menuRows, type MenuEntry } from './menu';
import { pages } from './pages';
import { Icon } from './ui/icon';

/** The side menu beside the stack of pages, and what happens to the app as a whole. */
@Component({
  selector: 'app-root',
  templateUrl: 'app.html',
  imports: [IonApp, IonContent, IonMenu, IonMenuToggle, IonNav, Icon, TextPipe],
  host: { '(window:resize)': 'keepFieldInSight()' },
})
export class MyApp {
  private readonly api = inject(GlobalApiService);
  private readonly loader = inject(LoaderProvider);
  protected readonly logOut = inject(LogOut);
  private readonly navigation = inject(Navigation);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly texts = inject(Texts);
  protected readonly lines = inject(BusinessLines);
  protected readonly pro = inject(ProSpecificLib);

  @ViewChild('menuContent') private readonly menuContent?: IonContent;
  protected userName = '';
  protected logoPath?: string;
  protected menuListArray: MenuEntry[] = [];
  protected marked?: MenuEntry | 'profile';
  /** A menu that still slides in can't close: after a tap on the way it does so once it is there. */
  protected isChosen = false;

  constructor() {
    const events = inject(AppEvents);
    events.on('forceFullyLogout').subscribe(() => void this.endSession());
    events.on('notification_event').subscribe(({ additionalData }) => {
      this.onNotificShowReminders(additionalData);
    });
  }

  protected onMenuOpen(): void {
    this.isChosen = false;
    void this.menuContent?.scrollToTop();
    this.userName = this.session.getUserSessionData()?.user_data.User.username ?? '';
    this.logoPath = this.session.getApplicationLogo();
    this.menuListArray = menuRows(this.lines.activTheme, this.session.getJewelleryType());
    this.marked = this.menuListArray[0];
  }

  /** The keyboard has come up and taken its room from the page. */
  protected keepFieldInSight(): void {
    document.querySelector(':focus:read-write')?.scrollIntoView({ block: 'nearest' });
  }

  protected switchLine(line: BusinessLine): void {
    if (line !== this.lines.activTheme) {
      void this.lines.open(line);
    }
  }

  protected eventMenu(entry: MenuEntry, isHome: boolean): void {
    this.marked = entry;
    void (isHome
      ? this.lines.open(this.lines.activTheme)
      : this.navigation.push(entry.constractorName, entry.params));
  }

  protected openProfile(): void {
    this.marked = 'profile';
    void this.navigation.push(pages.ProfilePage);
  }

  protected changeLanguage(): void {
    void this.texts.use(this.texts.language === 'ja' ? 'en' : 'ja');
  }

  protected openContactPage(): void {
    void openWebPage(settings.contactPage);
  }

  protected openGuideline(): void {
    void openWebPage(`${this.pro.getAuthenticateURL() ?? this.api.baseApiUrl}/help`);
  }

  private onNotificShowReminders(message: PushNotificationData): void {
    this.loader.stopLoader();
    if (this.session.isUserLogedIn()) {
      void this.navigation.push(pages.ReminderPage, reminderParams(message));
    }
  }

  private async endSession(): Promise<void> {
    this.session.removeUserSession();
    await this.navigation.setRoot(pages.LoginPage);
    const message = this.texts._translateLang('Login session expired. Please login again.');
    this.pro.showAlert('ALERT!', message);
  }
}
