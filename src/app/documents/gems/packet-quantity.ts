import { Component, EventEmitter, inject, Input, Output, ViewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import type { ToastOptions } from '@ionic/angular';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonInput } from '@ionic/angular/ion-input';
import { Dialogs } from '../../core/dialogs';
import { amountOf } from '../../core/numbers';
import { Texts, type TextKey } from '../../core/texts';
import { NumberField } from '../../ui/fields/number-field';
import { parts } from '../../ui/parts';
import {
  changeItemValue,
  event_IsMemoSales,
  hasMemo,
  validateWt,
  type Missing,
  type PickedPacket,
} from './picked-packet';

/** How much of a packet goes into a document, out of what, and at which price for a carat. */
@Component({
  selector: 'packet-quantity',
  templateUrl: './packet-quantity.html',
  imports: [FormsModule, IonCheckbox, IonInput, NumberField, parts],
})
export class PacketQuantity {
  private readonly dialogs = inject(Dialogs);
  private readonly texts = inject(Texts);

  @Input({ required: true }) packet!: PickedPacket;
  /** Stands above what is taken. */
  @Input({ required: true }) heading!: TextKey;
  /** The currency of the prices. */
  @Input({ required: true }) symbol!: string;
  /** Said at once when the weight is left at 0. */
  @Input() refusal?: TextKey;
  /** The value has followed a change of weight or price. */
  @Output() readonly typed = new EventEmitter<void>();

  @ViewChild('weight') private readonly wt!: IonInput;
  @ViewChild('price') private readonly selling_price!: IonInput;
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

  protected validateWt(): void {
    const { GemsStock: stock, TempValueObject: taken } = this.packet;
    if (this.refusal && amountOf(taken.wt) <= 0) {
      this.missing = 'wt';
      void this.dialogs.toast(this.refusal, {
        duration: 3000,
        position: 'middle',
        cssClass: 'custome_toast_theme_3',
      });
    } else if (validateWt(this.packet)) {
      const words = this.texts.message('valid wt message', stock.lot_no ?? '');
      void this.dialogs.toast({ words }, VALIDATION_TOAST);
      this.ionChangeItemValue();
    }
  }
}

/** Says what is wrong with an entry, above the keyboard. */
export const VALIDATION_TOAST: ToastOptions = {
  duration: 3000,
  position: 'top',
  cssClass: 'toast-validation-msg',
  buttons: [{ text: '×', role: 'cancel' }],
};
