import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { Figure } from '../../api/records';
import type { SilverRecord } from '../../api/silver/records';
import { TextPipe } from '../../core/texts';
import { amountOf, wholePieces } from '../../core/values/numbers';
import { marked, Marking } from '../../goods/quantity/parts';
import { leftOf, piecesOf, weightsOf, type SilverUnit } from '../../goods/quantity/silver';
import { NumberField } from '../../ui/fields/number-field';
import { silverEntryTotal } from '../cart/cart-amounts';

/** Silver in the cart: how much of it a document takes, priced by the piece or by the gram. */
@Component({
  selector: 'cart-entry',
  templateUrl: './cart-entry.html',
  imports: [FormsModule, IonInput, IonSelect, IonSelectOption, NumberField, TextPipe],
})
export class CartEntry {
  protected readonly marking = new Marking<SilverUnit>();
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
    const more = piecesOf(Math.max(0, pcs - left.pcs), stock.gw_per_pcs, stock.nw_per_pcs);
    const shown = { gwt: stock.cart_gwt ?? '', nwt: stock.cart_nwt ?? '' };
    if (pcs !== amountOf(stock.cart_pcs)) {
      stock.cart_typed = marked(stock.cart_typed, 'pcs', pcs);
    }
    const { gwt, nwt } = weightsOf(pcs, [left, more], shown, stock.cart_typed);
    Object.assign(stock, { cart_pcs: pcs, cart_gwt: gwt, cart_nwt: nwt });
    field.value = pcs;
    this.changed.emit();
  }

  protected weightTyped(unit: SilverUnit, weight: Figure): void {
    const { SilverStock: stock } = this.entry;
    const field = unit === 'gwt' ? 'cart_gwt' : 'cart_nwt';
    stock.cart_typed = this.marking.mark(stock.cart_typed, unit, weight, stock[field]);
    stock[field] = weight;
    this.changed.emit();
  }
}
