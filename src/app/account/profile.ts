/*
 * Pairs labels with the fields of the shop's details, and opens the password page as a modal. The
 * details are taken from the session once, when the page is created, so a session stored later
 * doesn't reach a page that is already open.
 */
import { Component, inject } from '@angular/core';
import { Navigation } from '../core/pages/navigation';
import { LoginUserSessionProvider, type SiteInfo } from '../core/session/session';
import type { TextKey } from '../core/texts';
import { pages } from '../pages';
import { MenuButton } from '../ui/menu-button';
import { parts } from '../ui/parts';
import { LogOut } from './log-out';

/** The shop's details as the login brought them. */
@Component({
  selector: 'page-profile',
  templateUrl: 'profile.html',
  imports: [MenuButton, parts],
})
export class ProfilePage {
  private readonly navigation = inject(Navigation);
  protected readonly logOut = inject(LogOut);

  /**
   * Undefined without a session or without site info, so whatever reads it has to allow for that.
   */
  protected readonly site_info = inject(LoginUserSessionProvider).getUserSessionData()?.site_info;
  protected readonly rows: [label: TextKey, field: keyof SiteInfo][] = [
    ['Company Title', 'company_title'],
    ['Contact Email', 'email'],
    ['Address', 'address'],
    ['Zip/Postal Code', 'zip'],
    ['Phone', 'phone'],
    ['Fax', 'fax'],
    ['Tin No.', 'tin'],
    ['CST No.', 'cst'],
  ];

  protected resetPaswordEevent(): void {
    void this.navigation.modal(pages.ResetPasswordPage);
  }
}
