import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { NumberField } from '../../ui/fields/number-field';
import { parts } from '../../ui/parts';
import { MoneyPipe } from '../../ui/pipes';
import { onChangeCheckbox_SaleIt, validatePcs, type SilverSaleLine } from './silver-sale-lines';

/** Silver on the invoice: how much of it is sold, out of what, and at which price. */
@Component({
  selector: 'sale-card',
  templateUrl: './silver-sale-card.html',
  imports: [
    FormsModule,
    IonCheckbox,
    IonInput,
    IonSelect,
    IonSelectOption,
    MoneyPipe,
    NumberField,
    parts,
  ],
})
export class SilverSaleCard {
  @Input({ required: true }) line!: SilverSaleLine;
  @Input({ required: true }) unicode!: string;
  @Output() readonly typed = new EventEmitter<void>();
  @Output() readonly removed = new EventEmitter<void>();

  /** A stored line that was returned stays as it is. */
  protected get isEditItem(): boolean {
    const { SilverJewellerySoldItem: stored } = this.line;
    return !stored || Number(stored.status) === 1;
  }

  protected get isReturned(): boolean {
    return Number(this.line.SilverJewellerySoldItem?.status) === 3;
  }

  protected validatePcs(): void {
    validatePcs(this.line);
    this.typed.emit();
  }

  protected onChangeCheckbox_SaleIt(): void {
    onChangeCheckbox_SaleIt(this.line);
    this.typed.emit();
  }
}
