/*
 * Lets the user change the password, with the side menu disabled for as long as the page lives.
 * Leaving the confirmation field and saving share one comparison, and `isMismatch` remembers
 * whether the user has been told of a difference. Saving hands the check, the question, the
 * request and the follow-up to `Saving`.
 */
import { Component, inject, type OnDestroy } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { GlobalApiService } from '../api/company/global-api-service';
import { Dialogs, TOAST } from '../core/messages/dialogs';
import { closesWith } from '../core/pages/navigation';
import { SideMenu } from '../core/pages/side-menu';
import { CloseButton } from '../ui/close-button';
import { parts } from '../ui/parts';
import { Saving } from '../ui/saving';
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
  private readonly saving = new Saving();
  private readonly sideMenu = inject(SideMenu);
  protected readonly closePage = closesWith();

  protected old_password = '';
  protected new_password = '';
  protected confirm_password = '';
  protected will_Logout = false;
  protected isMismatch = false;

  constructor() {
    this.sideMenu.isEnabled = false;
  }

  /**
   * Tied to the page's destruction and not to a save, so the menu also comes back when the user
   * leaves without changing anything.
   */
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

  protected save_NewPassword(): Promise<void> {
    return this.saving.run({
      passes: () => this.passes(),
      question: { title: 'ALERT!', message: 'Are you sure you want to save changed password?' },
      post: () =>
        this.api.changePassword({
          old_password: this.old_password,
          // The login trims what is typed, so a blank at an end would lock the user out.
          password: this.new_password.trim(),
          conforrmpassword: this.confirm_password.trim(),
        }),
      // The dialog is awaited first, so the logout doesn't start while the message is still being
      // shown. An answer without a message gives an empty text.
      ends: async ({ message = '' }) => {
        await this.dialogs.success({ words: message });
        if (this.will_Logout) {
          await this.logOut.now();
        }
      },
    });
  }

  /**
   * Tells of a mismatch only if that hasn't been done yet. Say both fields held "abc" and the new
   * password then became "abcd": `isMismatch` is still false, so the blur check runs here and
   * shows the toast. With the flag already set, saving is refused without a second toast.
   */
  private passes(): boolean {
    if (!this.isConfirmed() && !this.isMismatch) {
      this.onBlur_confrm(); // The new password was changed after it.
    }
    return this.isConfirmed();
  }

  /**
   * Compares the trimmed values because those are what is posted: "abc " and "abc" count as equal.
   */
  private isConfirmed(): boolean {
    return this.new_password.trim() === this.confirm_password.trim();
  }
}
