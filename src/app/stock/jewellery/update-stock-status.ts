/*
 * Loads the statuses that a piece may change to, posts the chosen one with a remark, and closes
 * with the result. `ngOnInit` starts the loading, which fills the list and the label of the
 * present status. `updateStatusEvent` posts through `saving`, reports success and then hands the
 * choice and the loaded list to whoever opened the page.
 */
import { Component, DestroyRef, inject, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { Answers } from '../../api/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { bringing } from '../../api/outcome';
import { Dialogs } from '../../core/messages/dialogs';
import { closesWith } from '../../core/pages/navigation';
import { convertObjectToArray, type KeyValue } from '../../core/values/records';
import { CloseButton } from '../../ui/close-button';
import { parts } from '../../ui/parts';
import { SaveActions } from '../../ui/save-actions';
import { Saving } from '../../ui/saving';

/** The chosen status, and the labels of all that were offered. */
interface StatusChange {
  statusId: string;
  statusList: KeyValue[];
}

export const statusParts = [CloseButton, FormsModule, IonFooter, IonTextarea, parts, SaveActions];

/** Gives a piece another status. What is missing for that, the server tells. */
@Component({
  selector: 'page-update-stock-status',
  templateUrl: './update-stock-status.html',
  imports: statusParts,
  host: { 'data-twin': 'UpdateStockStatusPage' },
})
export class UpdateStockStatusPage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);
  private readonly dialogs = inject(Dialogs);
  private readonly life = inject(DestroyRef);
  private readonly saving = new Saving();
  /**
   * Closing through `closeSaved` passes a `StatusChange`, so the opener can show the new status by
   * its label without loading the list again.
   */
  readonly close = closesWith<StatusChange>();

  @Input() stock_no = '';
  protected previousStatus = '';
  protected stuatusList: KeyValue[] = [];
  protected selectedStatus_id = '';
  protected remakr = '';

  ngOnInit(): void {
    // Waits for `ngOnInit` because `stock_no` is an input and isn't set yet in the constructor.
    void this.getStatusData();
  }

  /**
   * Shows "()" until the status data has come, then for example "(Active)".
   */
  protected get currentStatus(): string {
    return `(${this.previousStatus})`;
  }

  protected updateStatusEvent(): Promise<void> {
    // Taken before posting, so that the status handed back is the one that was sent, even if the
    // field changes meanwhile.
    const { selectedStatus_id: update_status, remakr: remarks, stock_no } = this;
    return this.saving.run({
      post: () => this.api.updateStockStatus({ update_status, remarks }, stock_no),
      ends: async ({ message = '' }) => {
        // The page stays open until the success dialog's promise is fulfilled; only then does it
        // close.
        await this.dialogs.success({ words: message });
        await this.closeSaved({ statusId: update_status, statusList: this.stuatusList });
      },
    });
  }

  /**
   * A step of its own, so that a subclass can end differently after the same saving.
   */
  protected closeSaved(change: StatusChange): Promise<unknown> {
    return this.close(change);
  }

  private async getStatusData(): Promise<void> {
    const request = bringing('status_to_be_update', this.api.getStockStatusData(this.stock_no));
    // Needs `life` passed in, since this runs outside the injection context. An answer that comes
    // after the page is destroyed is dropped.
    const wanted = request.pipe(takeUntilDestroyed(this.life));
    const { answer } = await this.answers.ask(wanted, 'alert');
    // Without an answer, the list and the previous status keep their empty start values.
    if (answer) {
      const { stock_data, status_to_be_update = {}, all_status_des = {} } = answer;
      this.stuatusList = convertObjectToArray(status_to_be_update);
      // The answer holds the piece's status as a key and the labels in a map: 'active' with {
      // active: 'Active' } gives 'Active'.
      this.previousStatus = all_status_des[stock_data?.JewelleryStock.status ?? ''] ?? '';
    }
  }
}
