/*
 * Takes a user name and password, sends them with details of the device, and opens the jewellery
 * business once the answer yields a session. Input is checked first, so an empty field costs no
 * request. The session is stored before the business opens, so that what opens finds the user
 * logged in.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { GlobalApiService } from '../api/company/global-api-service';
import { NewestAnswer } from '../api/newest-answer';
import { BusinessSwitch } from '../business-switch';
import { GlobalCustomLib } from '../core/messages/global-custom-lib';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { SideMenu } from '../core/pages/side-menu';
import { PushService } from '../core/phone/push-service';
import { LoginUserSessionProvider } from '../core/session/session';
import { TextPipe, Texts } from '../core/texts';
import { Icon } from '../ui/icon';
import { AccountField } from './account-field';
import { sessionFrom } from './session-from';

@Component({
  selector: 'authentication-page',
  templateUrl: 'login.html',
  imports: [AccountField, Icon, IonContent, TextPipe],
})
export class LoginPage {
  private readonly api = inject(GlobalApiService);
  private readonly lib = inject(GlobalCustomLib);
  private readonly newest = new NewestAnswer();
  private readonly businesses = inject(BusinessSwitch);
  private readonly push = inject(PushService);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly texts = inject(Texts);
  protected readonly pro = inject(ProSpecificLib);

  protected username = '';
  protected password = '';

  constructor() {
    // Runs whenever the page is created, so also after a logout; the page itself doesn't turn the
    // menu on again.
    inject(SideMenu).isEnabled = false;
  }

  protected async loginUser(): Promise<void> {
    // The trimmed text goes back into the fields, so a name of mere spaces counts as empty, and
    // spaces around a password are never sent.
    this.username = this.username.trim();
    this.password = this.password.trim();
    if (!this.username) {
      this.pro.showAlert('ALERT!', 'Please enter username!');
    } else if (!this.password) {
      this.pro.showAlert('ALERT!', 'Please enter password!');
    } else {
      await this.send();
    }
  }

  private async send(): Promise<void> {
    // The request is made only after the device's id has arrived.
    const request = this.api.loginUser({
      username: this.username,
      password: this.password,
      device_type: this.lib.getDeviceOsType(),
      device_id: await this.lib.getDeviceId(),
      device_token: this.push.registerDeviceFcmToken,
    });
    const wait = this.texts._translateLang('Please wait...');
    const { answer } = await this.newest.load(request, 'list', wait);
    // An answer that yields no session gets a message below; with no answer at all, nothing more
    // is said here.
    const session = answer && sessionFrom(answer);
    if (session) {
      this.session.setUserSessionData(session);
      await this.businesses.open('jewels');
    } else if (answer) {
      this.pro.tellNoAnswer();
    }
  }
}
