import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { SilverRecord } from '../../api/silver/records';
import { TextPipe } from '../../core/texts';
import { amountOf, wholePieces } from '../../core/values/numbers';
import { amounts, leftOf, weightOf } from '../../goods/quantity/silver';
import { NumberField } from '../../ui/fields/number-field';
import { silverEntryTotal } from '../cart/cart-amounts';

/** Silver in the cart: how much of it a document takes, priced by the piece or by the gram. */
@Component({
  selector: 'cart-entry',
  templateUrl: './cart-entry.html',
  imports: [FormsModule, IonInput, IonSelect, IonSelectOption, NumberField, TextPipe],
})
export class CartEntry {
  protected readonly leftOf = leftOf;
  protected readonly silverEntryTotal = silverEntryTotal;

  @Input({ required: true }) entry!: SilverRecord;
  /** The symbol of the base currency. */
  @Input({ required: true }) symbol!: string;
  @Output() readonly changed = new EventEmitter<void>();

  /** Takes pieces once their field is left. Beyond the stock they weigh what single ones do. */
  protected validationStockPcs(field: IonInput): void {
    const { SilverStock: stock } = this.entry;
    const pcs = wholePieces(field.value);
    const left = leftOf(this.entry);
    const more = Math.max(0, pcs - left.pcs);
    const [gross, net] = [amountOf(stock.gw_per_pcs), amountOf(stock.nw_per_pcs)];
    const { gwt, nwt } = weightOf(pcs, left, amounts(more, more * gross, more * net));
    Object.assign(stock, { cart_pcs: pcs, cart_gwt: gwt, cart_nwt: nwt });
    field.value = pcs;
    this.changed.emit();
  }
}
