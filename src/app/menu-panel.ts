/*
 * Keeps the state of the side menu and carries out its taps. Opening the menu reads the session
 * and the current business anew and builds the rows from them; a tap then marks its row and either
 * opens a business's home or pushes a page. What the rows are is decided by `menuRows`, while
 * `BusinessSwitch` holds which business is active.
 */
import { Component, inject, ViewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonMenu } from '@ionic/angular/ion-menu';
import { IonMenuToggle } from '@ionic/angular/ion-menu-toggle';
import { LogOut } from './account/log-out';
import { GlobalApiService } from './api/company/global-api-service';
import { BusinessSwitch, type JewelsOrGems } from './business-switch';
import { ProSpecificLib } from './core/messages/pro-specific-lib';
import { Navigation } from './core/pages/navigation';
import { SideMenu } from './core/pages/side-menu';
import { openWebPage } from './core/phone/web-page';
import { LoginUserSessionProvider } from './core/session/session';
import { settings } from './core/settings';
import { TextPipe, Texts } from './core/texts';
import { menuRows, type MenuEntry } from './menu';
import { pages } from './pages';
import { Icon } from './ui/icon';

/** What the side menu shows, and where its rows lead. */
@Component({
  selector: 'menu-panel',
  templateUrl: 'menu-panel.html',
  imports: [IonContent, IonMenu, IonMenuToggle, Icon, TextPipe],
})
export class MenuPanel {
  private readonly api = inject(GlobalApiService);
  private readonly navigation = inject(Navigation);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly texts = inject(Texts);
  protected readonly businesses = inject(BusinessSwitch);
  protected readonly logOut = inject(LogOut);
  protected readonly pro = inject(ProSpecificLib);
  protected readonly sideMenu = inject(SideMenu);

  /**
   * Undefined until the view has been rendered, hence the `?.` where it is scrolled.
   */
  @ViewChild('menuContent') private readonly menuContent?: IonContent;
  protected userName = '';
  protected logoPath?: string;
  protected menuListArray: MenuEntry[] = [];
  protected marked?: MenuEntry | 'profile';
  /** A menu that still slides in can't close: after a tap on the way it does so once it is there. */
  protected isChosen = false;

  /**
   * User, logo and business may have changed since the last opening, so nothing is carried over
   * from it.
   */
  protected onMenuOpen(): void {
    this.isChosen = false;
    void this.menuContent?.scrollToTop();
    this.userName = this.session.getUserSessionData()?.user_data.User.username ?? '';
    this.logoPath = this.session.getApplicationLogo();
    this.menuListArray = menuRows(this.businesses.activTheme, this.session.getJewelleryType());
    // The rows have just been made as new objects, so an entry marked earlier is no longer one of
    // them. The mark starts again at the dashboard.
    this.marked = this.menuListArray[0];
  }

  /**
   * A tap on the business that is already active does nothing.
   */
  protected switchBusiness(business: JewelsOrGems): void {
    if (business !== this.businesses.activTheme) {
      void this.businesses.open(business);
    }
  }

  /**
   * Home is opened by way of the business switch, as after a change of business; other rows are
   * pushed with their own parameters, such as `allStock` for 'All Stock'.
   */
  protected eventMenu(entry: MenuEntry, isHome: boolean): void {
    this.marked = entry;
    void (isHome
      ? this.businesses.open(this.businesses.activTheme)
      : this.navigation.push(entry.constractorName, entry.params));
  }

  /**
   * The profile is no row of the list, so a word marks it instead of an entry.
   */
  protected openProfile(): void {
    this.marked = 'profile';
    void this.navigation.push(pages.ProfilePage);
  }

  /**
   * Goes back and forth between two languages: from 'ja' to 'en', and from anything else to 'ja'.
   */
  protected changeLanguage(): void {
    void this.texts.use(this.texts.language === 'ja' ? 'en' : 'ja');
  }

  protected openContactPage(): void {
    void openWebPage(settings.contactPage);
  }

  protected openGuideline(): void {
    // The address of the API serves only when `getAuthenticateURL` gives null or undefined.
    void openWebPage(`${this.pro.getAuthenticateURL() ?? this.api.baseApiUrl}/help`);
  }
}
