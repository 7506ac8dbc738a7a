import { Component, DestroyRef, inject, Input, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { bringing } from '../../api/outcome';
import { hasStatus, STOCK_STATUS } from '../../api/status';
import { Dialogs } from '../../core/messages/dialogs';
import { closesWith } from '../../core/pages/navigation';
import { convertObjectToArray, type KeyValue } from '../../core/values/records';
import { MyCartProvider } from '../../goods/cart/carts';
import { CloseButton } from '../../ui/close-button';
import { Original } from '../../ui/original';
import { parts } from '../../ui/parts';
import { SaveActions } from '../../ui/save-actions';
import { Saving } from '../../ui/saving';

type StatusAnswer = JewelleryAnswers['getStockStatusData'];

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
  private readonly cart = inject(MyCartProvider).jewellery;
  private readonly dialogs = inject(Dialogs);
  private readonly life = inject(DestroyRef);
  private readonly saving = new Saving();
  private readonly original = new Original<StatusAnswer>({
    read: () => this.read(),
    part: ({ stock_data }) => stock_data?.JewelleryStock.status,
    renew: answer => {
      this.show(answer);
    },
  });
  readonly close = closesWith<StatusChange>();

  @Input() stock_no = '';
  protected previousStatus = '';
  protected stuatusList: KeyValue[] = [];
  protected selectedStatus_id = '';
  protected remakr = '';
  protected isWaiting = true;
  /** There is something to choose from. While that is late or lost, "Save" asks for it again. */
  private hasCome = false;

  ngOnInit(): void {
    void this.getStatusData('ask');
  }

  protected get currentStatus(): string {
    return this.hasCome ? `(${this.previousStatus})` : '…';
  }

  protected updateStatusEvent(): Promise<void> {
    if (!this.hasCome) {
      return this.getStatusData('load');
    }
    const { selectedStatus_id: update_status, remakr: remarks, stock_no } = this;
    return this.saving.run({
      original: this.original,
      post: () => this.api.updateStockStatus({ update_status, remarks }, stock_no),
      saved: () => {
        this.tellCart(update_status);
      },
      ends: async ({ message = '' }) => {
        await this.dialogs.success({ words: message });
        await this.closeSaved({ statusId: update_status, statusList: this.stuatusList });
      },
    });
  }

  /** A lost piece leaves the cart, and one that is broken or away can't be sold from it. */
  private tellCart(status: string): void {
    const record = this.cart.items.find(
      ({ JewelleryStock }) => JewelleryStock.stock_no === this.stock_no,
    );
    if (record && hasStatus(status, STOCK_STATUS.lost)) {
      this.cart.remove(record.JewelleryStock.id);
    } else if (record) {
      this.cart.replace({ ...record, JewelleryStock: { ...record.JewelleryStock, status } });
    }
  }

  protected closeSaved(change: StatusChange): Promise<unknown> {
    return this.close(change);
  }

  private async getStatusData(way: 'ask' | 'load'): Promise<void> {
    const wanted = this.read().pipe(takeUntilDestroyed(this.life));
    const { answer } = await this.answers[way](wanted, 'alert');
    this.isWaiting = false;
    if (answer) {
      this.hasCome = true;
      this.original.see(answer);
      this.show(answer);
    }
  }

  private read(): Observable<StatusAnswer> {
    return bringing('status_to_be_update', this.api.getStockStatusData(this.stock_no));
  }

  private show(answer: StatusAnswer): void {
    const { stock_data, status_to_be_update = {}, all_status_des = {} } = answer;
    this.stuatusList = convertObjectToArray(status_to_be_update);
    this.previousStatus = all_status_des[stock_data?.JewelleryStock.status ?? ''] ?? '';
    if (!this.stuatusList.some(({ key }) => key === this.selectedStatus_id)) {
      this.selectedStatus_id = ''; // It is no longer offered.
    }
  }
}
