import { Component, inject, type OnDestroy } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { GlobalApiService } from '../api/company/global-api-service';
import { NewestAnswer } from '../api/newest-answer';
import { Dialogs, TOAST } from '../core/messages/dialogs';
import { closesWith } from '../core/pages/navigation';
import { SideMenu } from '../core/pages/side-menu';
import { singly } from '../core/pages/singly';
import { CloseButton } from '../ui/close-button';
import { leaveField } from '../ui/fields/leave-field';
import { parts } from '../ui/parts';
import { MAYBE_SAVED } from '../ui/save-doubts';
import { AccountField } from './account-field';
import { LogOut } from './log-out';

@Component({
  selector: 'page-reset-password',
  templateUrl: 'reset-password.html',
  imports: [AccountField, CloseButton, FormsModule, IonCheckbox, parts],
})
export class ResetPasswordPage implements OnDestroy {
  private readonly api = inject(GlobalApiService);
  private readonly dialogs = inject(Dialogs);
  private readonly logOut = inject(LogOut);
  private readonly newest = new NewestAnswer();
  private readonly sideMenu = inject(SideMenu);
  protected readonly closePage = closesWith();

  protected old_password = '';
  protected new_password = '';
  protected confirm_password = '';
  protected will_Logout = false;
  protected isMismatch = false;
  /** Whether the new password may be valid already: then the old one is refused. */
  private isInDoubt = false;

  constructor() {
    this.sideMenu.isEnabled = false;
  }

  ngOnDestroy(): void {
    this.sideMenu.isEnabled = true;
  }

  protected onFocus_confrm(): void {
    this.isMismatch = false;
  }

  protected onBlur_confrm(): void {
    this.isMismatch = !this.isConfirmed();
    if (this.isMismatch) {
      void this.dialogs.toast('New Password not matched with Confirm Password.', {
        cssClass: TOAST.failed,
      });
    }
  }

  protected readonly save_NewPassword = singly(async () => {
    leaveField(); // Enter doesn't, and a mismatch is told on the way out of the confirmation.
    if (!this.isConfirmed()) {
      if (!this.isMismatch) {
        this.onBlur_confrm(); // The new password was changed after it.
      }
      return;
    }
    const message = this.isInDoubt
      ? MAYBE_SAVED
      : 'Are you sure you want to save changed password?';
    if (await this.dialogs.ask({ title: 'ALERT!', message })) {
      void this.savePassword();
    }
  });

  /** Unlike other saves, this one can be sent again before the first answer: it does the same. */
  private async savePassword(): Promise<void> {
    const request = this.api.changePassword({
      old_password: this.old_password,
      // The login trims what is typed, so a blank at an end would lock the user out.
      password: this.new_password.trim(),
      conforrmpassword: this.confirm_password.trim(),
    });
    const { answer, failed = false } = await this.newest.load(request, 'list');
    this.isInDoubt ||= failed;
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
