import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonInputPasswordToggle } from '@ionic/angular/ion-input-password-toggle';
import { MenuController } from '@ionic/angular/menu-controller';
import { Answers } from '../api/answers';
import { GlobalApiService } from '../api/company/global-api-service';
import { BusinessLines } from '../business-lines';
import { GlobalCustomLib } from '../core/global-custom-lib';
import { ProSpecificLib } from '../core/pro-specific-lib';
import { PushService } from '../core/push-service';
import { LoginUserSessionProvider } from '../core/session';
import { singly } from '../core/singly';
import { Texts } from '../core/texts';
import { parts } from '../ui/parts';
import { sessionFrom } from './session-from';

@Component({
  selector: 'authentication-page',
  templateUrl: 'login.html',
  imports: [FormsModule, IonInput, IonInputPasswordToggle, parts],
})
export class LoginPage {
  private readonly answers = inject(Answers);
  private readonly api = inject(GlobalApiService);
  private readonly lib = inject(GlobalCustomLib);
  private readonly lines = inject(BusinessLines);
  private readonly push = inject(PushService);
  private readonly session = inject(LoginUserSessionProvider);
  private readonly texts = inject(Texts);
  protected readonly pro = inject(ProSpecificLib);

  protected username = '';
  protected password = '';

  constructor() {
    void inject(MenuController).enable(false);
  }

  protected readonly loginUser = singly(async () => {
    this.username = this.username.trim();
    this.password = this.password.trim();
    if (!this.username) {
      this.pro.showAlert('ALERT!', 'Please enter username!');
    } else if (!this.password) {
      this.pro.showAlert('ALERT!', 'Please enter password!');
    } else {
      await this.send();
    }
  });

  private async send(): Promise<void> {
    const request = this.api.loginUser({
      username: this.username,
      password: this.password,
      device_type: this.lib.getDeviceOsType(),
      device_id: await this.lib.getDeviceId(),
      device_token: this.push.registerDeviceFcmToken,
    });
    const wait = this.texts._translateLang('Please wait...');
    const { answer } = await this.answers.load(request, 'list', wait);
    const session = answer && sessionFrom(answer);
    if (session) {
      this.session.setUserSessionData(session);
      await this.lines.open('jewels');
    } else if (answer) {
      this.pro.tellNoAnswer();
    }
  }
}
