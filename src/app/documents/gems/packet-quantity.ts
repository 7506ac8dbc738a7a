import { Component, EventEmitter, inject, Input, Output, ViewChild } from '@angular/core';
import { FormsModule, NgModel } from '@angular/forms';
import type { ToastOptions } from '@ionic/angular';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonInput } from '@ionic/angular/ion-input';
import { Dialogs } from '../../core/messages/dialogs';
import { OneAtATime } from '../../core/messages/one-at-a-time';
import { Texts, type TextKey } from '../../core/texts';
import { amountOf } from '../../core/values/numbers';
import { NumberField } from '../../ui/fields/number-field';
import { parts } from '../../ui/parts';
import { Refusals } from '../form/refusals';
import {
  changeItemValue,
  event_IsMemoSales,
  hasMemo,
  validateWt,
  type Missing,
  type PickedPacket,
} from './picked-packet';

/** How a document shows and checks what it takes of a packet. */
export interface QuantityWay {
  /** The captions of what there is, and of its weight. */
  stock: TextKey;
  stockWeight: TextKey;
  /** The heading of what is taken. */
  heading: TextKey;
  /** Said at once when the weight is left at 0. */
  refusal?: TextKey;
  /** Too much is lowered at every key, and not only when the field is left. */
  isCappedAtOnce?: boolean;
}

/** How much of a packet goes into a document, out of what, and at which price for a carat. */
@Component({
  selector: 'packet-quantity',
  templateUrl: './packet-quantity.html',
  imports: [FormsModule, IonCheckbox, IonInput, NumberField, parts],
})
export class PacketQuantity {
  private readonly dialogs = inject(Dialogs);
  private readonly refusals = inject(Refusals);
  private readonly texts = inject(Texts);

  @Input({ required: true }) packet!: PickedPacket;
  @Input({ required: true }) way!: QuantityWay;
  /** The currency of the prices. */
  @Input({ required: true }) symbol!: string;
  @Input() isLocked = false;
  /** The value has followed a change of weight or price. */
  @Output() readonly typed = new EventEmitter<void>();

  @ViewChild('weight') private readonly wt!: IonInput;
  @ViewChild('weight', { read: NgModel }) private readonly typedWeight!: NgModel;
  @ViewChild('price') private readonly selling_price!: IonInput;
  private readonly toast = new OneAtATime();
  protected readonly hasMemo = hasMemo;
  protected missing?: Missing;

  /** Takes the user to the field, which stays marked until something is typed there. */
  showFocus(missing: Missing): Promise<void> {
    this.missing = missing;
    return this[missing].setFocus();
  }

  protected ionChangeItemValue(): void {
    this.missing = undefined;
    changeItemValue(this.packet);
    this.typed.emit();
  }

  protected event_IsMemoSales(): void {
    this.missing = undefined;
    event_IsMemoSales(this.packet);
    this.typed.emit();
  }

  protected weightTyped(): void {
    if (this.way.isCappedAtOnce) {
      this.validateWt();
    }
    this.ionChangeItemValue();
  }

  protected weightLeft(): void {
    if (this.way.refusal && amountOf(this.packet.TempValueObject.wt) <= 0) {
      this.missing = 'wt';
      this.refusals.toast(this.way.refusal);
    }
  }

  protected weightEntered(): void {
    if (this.validateWt()) {
      this.ionChangeItemValue();
    }
  }

  /** Lowers a weight above what there is, and says whether it had to. */
  private validateWt(): boolean {
    const isAbove = validateWt(this.packet);
    if (isAbove) {
      // The weight may be what it was before the key, and the binding would see no change.
      const { wt } = this.packet.TempValueObject;
      this.typedWeight.control.setValue(wt, { emitViewToModelChange: false });
      const words = this.texts.message('valid wt message', this.packet.GemsStock.lot_no ?? '');
      this.toast.open(() => this.dialogs.toast({ words }, VALIDATION_TOAST));
    }
    return isAbove;
  }
}

/** Says what is wrong with an entry, above the keyboard. */
export const VALIDATION_TOAST: ToastOptions = {
  duration: 3000,
  position: 'top',
  cssClass: 'toast-validation-msg',
  buttons: [{ text: '×', role: 'cancel' }],
};
