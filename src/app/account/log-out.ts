import { inject, Injectable } from '@angular/core';
import { Answers } from '../api/answers';
import { GlobalApiService } from '../api/company/global-api-service';
import { Dialogs } from '../core/messages/dialogs';
import { LoaderProvider } from '../core/messages/loader';
import { atHand, Navigation } from '../core/pages/navigation';
import { singly } from '../core/pages/singly';
import { LoginUserSessionProvider } from '../core/session/session';
import { Texts } from '../core/texts';
import { LoginPage } from './login';

/** How long the login waits for the server to answer, in milliseconds. */
const PATIENCE = 5000;

/** The user leaves: from the side menu, the profile or after a new password. */
@Injectable({ providedIn: 'root' })
export class LogOut {
  private readonly answers = inject(Answers);
  private readonly api = inject(GlobalApiService);
  private readonly dialogs = inject(Dialogs);
  private readonly loader = inject(LoaderProvider);
  private readonly navigation = inject(Navigation);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly texts = inject(Texts);

  readonly ask = singly(async () => {
    const title = 'LOGOUT!';
    const message = 'Are you sure you want to logout?';
    if (await this.dialogs.ask({ title, message, no: 'Cancel' })) {
      void this.now();
    }
  });

  /** Logs out. The session on this device ends at once, whatever the server says, and when. */
  async now(): Promise<void> {
    this.loader.startLoader(this.texts._translateLang('Processing for logout...'));
    const answered = this.answers.settle(this.api.logoutUser()); // Takes the session's token along.
    this.session.removeUserSession();
    await Promise.race([answered, new Promise(resolve => setTimeout(resolve, PATIENCE))]);
    this.loader.stopLoader();
    await this.navigation.setRoot(atHand(LoginPage));
  }
}
