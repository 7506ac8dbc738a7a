import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { TextPipe } from '../../core/texts';
import { statusPictures } from '../../goods/jewellery/status-pictures';
import { NumberField } from '../../ui/fields/number-field';

/** A piece in the cart, with the price that its documents begin with. */
@Component({
  selector: 'cart-entry',
  templateUrl: './cart-entry.html',
  imports: [FormsModule, IonInput, NumberField, TextPipe],
})
export class CartEntry {
  protected readonly statusPictures = statusPictures;

  @Input({ required: true }) entry!: JewelleryRecord;
  /** The symbol of the base currency. */
  @Input({ required: true }) symbol!: string;
  @Output() readonly changed = new EventEmitter<void>();
}
