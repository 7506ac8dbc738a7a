import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { GemsRecord } from '../../api/gems/records';
import type { Figure } from '../../api/records';
import { TextPipe } from '../../core/texts';
import { twoDecimals } from '../../core/values/numbers';
import { follow, quotable, type Carats } from '../../documents/gems/packet-parts';
import { Marking } from '../../goods/quantity/parts';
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
  protected readonly marking = new Marking<keyof Carats>();
  private isEdited = false;

  /** The amount: 1875 as it was stored, 1875.00 while it is worked on. */
  protected get total(): number | string {
    const value = gemsEntryValue(this.entry.GemsStock);
    return this.isEdited ? twoDecimals(value) : value;
  }

  protected piecesTyped(pieces: Figure): void {
    const { GemsStock: stock } = this.entry;
    stock.cart_typed = this.marking.mark(stock.cart_typed, 'pcs', pieces, stock.cart_pcs);
    stock.cart_pcs = pieces;
    this.edit();
  }

  protected caratsTyped(wt: Figure): void {
    const { GemsStock: stock } = this.entry;
    stock.cart_typed = this.marking.mark(stock.cart_typed, 'wt', wt, stock.cart_wt);
    stock.cart_wt = wt;
    this.follow('wt');
  }

  protected follow(unit: keyof Carats): void {
    const { GemsStock: stock } = this.entry;
    const { cart_pcs: pcs = '', cart_wt: wt = '', cart_typed: typed } = stock;
    const wanted = { pcs, wt, typed };
    follow(wanted, unit, quotable(stock, wanted));
    Object.assign(stock, { cart_pcs: wanted.pcs, cart_wt: wanted.wt });
    this.edit();
  }

  protected edit(): void {
    this.isEdited = true;
    this.changed.emit();
  }
}
