import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { GemsRecord } from '../../api/gems/records';
import { TextPipe } from '../../core/texts';
import { twoDecimals } from '../../core/values/numbers';
import { NumberField } from '../../ui/fields/number-field';
import { gemsEntryValue } from '../cart/cart-amounts';

/** A packet in the cart: how much of it a document takes, priced by the carat. */
@Component({
  selector: 'cart-entry',
  templateUrl: './cart-entry.html',
  imports: [FormsModule, IonInput, NumberField, TextPipe],
})
export class CartEntry {
  @Input({ required: true }) entry!: GemsRecord;
  /** The symbol of the base currency. */
  @Input({ required: true }) symbol!: string;
  @Output() readonly changed = new EventEmitter<void>();
  private isEdited = false;

  /** The amount: 1875 as it was stored, 1875.00 while it is worked on. */
  protected get total(): number | string {
    const value = gemsEntryValue(this.entry.GemsStock);
    return this.isEdited ? twoDecimals(value) : value;
  }

  protected edit(): void {
    this.isEdited = true;
    this.changed.emit();
  }
}
