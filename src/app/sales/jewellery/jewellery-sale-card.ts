import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { NumberField } from '../../ui/fields/number-field';
import { parts } from '../../ui/parts';
import { SymbolPipe } from '../../ui/pipes';
import type { JewellerySaleLine } from './jewellery-sale-lines';

/** A piece on the invoice, with its price. Each line of business has a `sale-card` of its own. */
@Component({
  selector: 'sale-card',
  templateUrl: './jewellery-sale-card.html',
  imports: [FormsModule, IonInput, NumberField, parts, SymbolPipe],
})
export class JewellerySaleCard {
  @Input({ required: true }) line!: JewellerySaleLine;
  @Input({ required: true }) unicode!: string;
  @Output() readonly typed = new EventEmitter<void>();
  @Output() readonly removed = new EventEmitter<void>();

  /** A stored line that was returned or sold on stays where it is. */
  protected get isRemovable(): boolean {
    const { JewellerySaleItem: stored } = this.line;
    return !stored || Number(stored.status) === 1;
  }

  protected get isReturned(): boolean {
    return Number(this.line.JewellerySaleItem?.status) === 3;
  }
}
