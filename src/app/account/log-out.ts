import { inject, Injectable } from '@angular/core';
import { Answers } from '../api/answers';
import { GlobalApiService } from '../api/company/global-api-service';
import { Dialogs } from '../core/messages/dialogs';
import { LoaderProvider } from '../core/messages/loader';
import { Navigation } from '../core/pages/navigation';
import { RunningSaves } from '../core/pages/running-saves';
import { singly } from '../core/pages/singly';
import { LoginUserSessionProvider } from '../core/session/session';
import { Texts } from '../core/texts';
import { pages } from '../pages';

/** The user leaves: from the side menu, the profile or after a new password. */
@Injectable({ providedIn: 'root' })
export class LogOut {
  private readonly answers = inject(Answers);
  private readonly api = inject(GlobalApiService);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly running = inject(RunningSaves);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly texts = inject(Texts);

  readonly ask = singly(async () => {
    const title = 'LOGOUT!';
    const message = 'Are you sure you want to logout?';
    if (await this.dialogs.ask({ title, message, no: 'Cancel' })) {
      void this.now();
    }
  });

  /**
   * Logs out. The session on this device ends whatever the server says. A user who doesn't want to
   * wait for that can log out again: the late answer then leaves the next session alone.
   */
  async now(): Promise<void> {
    const token = this.session.getUserAuthToken();
    this.loader.startLoader(this.texts._translateLang('Processing for logout...'));
    await this.running.rest(); // The shop takes nothing from a session that has ended.
    await this.answers.settle(this.api.logoutUser());
    this.loader.stopLoader();
    if (this.session.getUserAuthToken() === token) {
      this.session.removeUserSession();
      await this.navigation.setRoot(pages.LoginPage);
    }
  }
}
