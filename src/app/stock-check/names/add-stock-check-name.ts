import { Component, inject, type OnInit } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonInput } from '@ionic/angular/ion-input';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { Answers } from '../../api/answers';
import type { SavedStockCheck } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { NewestAnswer } from '../../api/newest-answer';
import { bringing } from '../../api/outcome';
import { Dialogs } from '../../core/messages/dialogs';
import { takeBackButton } from '../../core/pages/back-button';
import { closesWith } from '../../core/pages/navigation';
import { singly } from '../../core/pages/singly';
import { CloseButton } from '../../ui/close-button';
import { parts } from '../../ui/parts';
import { SaveActions } from '../../ui/save-actions';

/** Begins a run. What is missing for that, the server tells. */
@Component({
  selector: 'page-add-stock-check-name',
  templateUrl: './add-stock-check-name.html',
  imports: [CloseButton, FormsModule, IonFooter, IonInput, IonTextarea, parts, SaveActions],
})
export class AddStockCheckNamePage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly newest = new NewestAnswer();
  /** `perhapsMade` names a run that may be there by now, though no answer has brought it. */
  readonly close = closesWith<{ newStockCheckName?: SavedStockCheck; perhapsMade?: string }>();

  protected name = '';
  protected lockCheck = false;
  protected description = '';
  protected active_count: number | '…' = '…';
  private saving?: Promise<void>;
  private perhapsMade?: string;

  constructor() {
    // Taken, or the button would close this modal under the alert of its success.
    takeBackButton(() => this.closePage());
  }

  ngOnInit(): void {
    void this.getActiveStockCount();
  }

  protected readonly save = singly(async () => {
    this.saving = this.add();
    await this.saving;
    this.saving = undefined;
  });

  /** Closes the page, once a run on its way to the server is there: the opener must hear of it. */
  protected async closePage(): Promise<void> {
    await this.saving;
    const { perhapsMade } = this;
    await this.close(perhapsMade === undefined ? undefined : { perhapsMade });
  }

  private async getActiveStockCount(): Promise<void> {
    const request = bringing('active_count', this.api.getActiveStockCount());
    const { answer } = await this.newest.load(request, 'alert');
    this.active_count = answer?.active_count ?? this.active_count;
  }

  private async add(): Promise<void> {
    const request = this.api.addNewStockCheckName({
      check_name: this.name,
      lock_active_stock: this.lockCheck ? 1 : 0,
      description: this.description,
      id: '',
    });
    const { answer } = await this.answers.load(request, 'list');
    if (!answer) {
      this.perhapsMade = this.name; // The answer was lost, or a colleague has begun a run of this name.
    } else {
      await this.dialogs.success({ words: answer.message ?? '' });
      await this.close(answer.saved_data && { newStockCheckName: answer.saved_data });
    }
  }
}
