import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { SilverRecord } from '../../api/silver/records';
import { TextPipe } from '../../core/texts';
import { wholePieces } from '../../core/values/numbers';
import { NumberField } from '../../ui/fields/number-field';
import { silverEntryTotal } from '../cart/cart-amounts';

/** Silver in the cart: how much of it a document takes, priced by the piece or by the gram. */
@Component({
  selector: 'cart-entry',
  templateUrl: './cart-entry.html',
  imports: [FormsModule, IonInput, IonSelect, IonSelectOption, NumberField, TextPipe],
})
export class CartEntry {
  protected readonly silverEntryTotal = silverEntryTotal;

  @Input({ required: true }) entry!: SilverRecord;
  /** Of the base currency. */
  @Input({ required: true }) symbol!: string;
  @Output() readonly changed = new EventEmitter<void>();

  /** Pieces count once their field is left. */
  protected validationStockPcs(field: IonInput): void {
    field.value = this.entry.SilverStock.cart_pcs = wholePieces(field.value);
    this.changed.emit();
  }
}
