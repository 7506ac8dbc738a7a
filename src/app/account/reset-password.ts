import { Component, inject, type OnDestroy } from '@angular/core';
import { FormsModule, type NgModel } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonInput } from '@ionic/angular/ion-input';
import { IonInputPasswordToggle } from '@ionic/angular/ion-input-password-toggle';
import { MenuController } from '@ionic/angular/menu-controller';
import { Answers } from '../api/answers';
import { GlobalApiService } from '../api/company/global-api-service';
import { Dialogs, TOAST } from '../core/dialogs';
import { closesWith } from '../core/navigation';
import { singly } from '../core/singly';
import { CloseButton } from '../ui/close-button';
import { parts } from '../ui/parts';
import { LogOut } from './log-out';

@Component({
  selector: 'page-reset-password',
  templateUrl: 'reset-password.html',
  imports: [CloseButton, FormsModule, IonCheckbox, IonInput, IonInputPasswordToggle, parts],
})
export class ResetPasswordPage implements OnDestroy {
  private readonly answers = inject(Answers);
  private readonly api = inject(GlobalApiService);
  private readonly dialogs = inject(Dialogs);
  private readonly logOut = inject(LogOut);
  private readonly menus = inject(MenuController);
  protected readonly closePage = closesWith();

  protected old_password = '';
  protected new_password = '';
  protected confirm_password = '';
  protected will_Logout = false;

  constructor() {
    void this.menus.enable(false);
  }

  ngOnDestroy(): void {
    void this.menus.enable(true);
  }

  protected onFocus_confrm({ control }: NgModel): void {
    control.setErrors(null);
  }

  protected onBlur_confrm({ control }: NgModel): void {
    if (!this.isConfirmed()) {
      control.setErrors({ mismatch: true });
      void this.dialogs.toast('New Password not matched with Confirm Password.', {
        cssClass: TOAST.failed,
      });
    }
  }

  protected readonly save_NewPassword = singly(async () => {
    const message = 'Are you sure you want to save changed password?';
    if (this.isConfirmed() && (await this.dialogs.ask({ title: 'ALERT!', message }))) {
      await this.savePassword();
    }
  });

  private async savePassword(): Promise<void> {
    const request = this.api.changePassword({
      old_password: this.old_password,
      // The login trims what is typed, so a blank at an end would lock the user out.
      password: this.new_password.trim(),
      conforrmpassword: this.confirm_password.trim(),
    });
    const { answer } = await this.answers.load(request, 'list');
    if (answer) {
      await this.dialogs.success({ words: answer.message ?? '' });
      if (this.will_Logout) {
        await this.logOut.now();
      }
    }
  }

  private isConfirmed(): boolean {
    return this.new_password.trim() === this.confirm_password.trim();
  }
}
