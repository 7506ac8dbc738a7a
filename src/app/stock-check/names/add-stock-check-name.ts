/*
 * Collects the name, the lock and the description of a new run and posts them. The modal closes
 * with the saved record, which the page of names adds to its list and chooses. Beside this, the
 * count of active stock is loaded on opening.
 */
import { Component, inject, type OnInit } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonInput } from '@ionic/angular/ion-input';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import type { SavedStockCheck } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { NewestAnswer } from '../../api/newest-answer';
import { bringing } from '../../api/outcome';
import { Dialogs } from '../../core/messages/dialogs';
import { closesWith } from '../../core/pages/navigation';
import { CloseButton } from '../../ui/close-button';
import { parts } from '../../ui/parts';
import { SaveActions } from '../../ui/save-actions';
import { Saving } from '../../ui/saving';

/** Begins a run. What is missing for that, the server tells. */
@Component({
  selector: 'page-add-stock-check-name',
  templateUrl: './add-stock-check-name.html',
  imports: [CloseButton, FormsModule, IonFooter, IonInput, IonTextarea, parts, SaveActions],
})
export class AddStockCheckNamePage implements OnInit {
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly newest = new NewestAnswer();
  private readonly saving = new Saving();
  readonly close = closesWith<{ newStockCheckName: SavedStockCheck }>();

  protected name = '';
  protected lockCheck = false;
  protected description = '';
  protected active_count = 0;

  ngOnInit(): void {
    void this.getActiveStockCount();
  }

  /**
   * Saving runs the two steps: `post` builds the request from the fields as they are at that
   * moment, and `ends` takes the answer.
   */
  protected save(): Promise<void> {
    return this.saving.run({
      post: () =>
        this.api.addNewStockCheckName({
          check_name: this.name,
          lock_active_stock: this.lockCheck ? 1 : 0,
          description: this.description,
          id: '',
        }),
      ends: async ({ message = '', saved_data }) => {
        // The modal stays until the message is dealt with, and closes after it.
        await this.dialogs.success({ words: message });
        // Without saved_data the modal closes without a record, and the page of names adds
        // nothing.
        await this.close(saved_data && { newStockCheckName: saved_data });
      },
    });
  }

  private async getActiveStockCount(): Promise<void> {
    const request = bringing('active_count', this.api.getActiveStockCount());
    const { answer } = await this.newest.load(request, 'alert');
    // Without an answer the count stays as it was, which is 0 after a first failure.
    this.active_count = answer?.active_count ?? this.active_count;
  }
}
