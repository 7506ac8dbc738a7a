import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import type { Figure } from '../../api/records';
import { TextPipe, type TextKey } from '../../core/texts';
import { NumberField } from '../../ui/fields/number-field';
import { MoneyPipe, SymbolPipe } from '../../ui/pipes';
import type { PricedSilver } from './priced-silver';

/** What a document calls the quantities. */
export interface SilverCaptions {
  heading: TextKey;
  net: TextKey;
  hints: Record<'pcs' | 'gross' | 'net', TextKey>;
  /** The captions of price and total end with the currency. */
  namesCurrency?: boolean;
}

/** How much silver a line holds, and at which price. */
@Component({
  selector: 'silver-fields',
  templateUrl: './silver-fields.html',
  imports: [
    FormsModule,
    IonInput,
    IonSelect,
    IonSelectOption,
    MoneyPipe,
    NumberField,
    SymbolPipe,
    TextPipe,
  ],
})
export class SilverFields {
  @Input({ required: true }) captions!: SilverCaptions;
  @Input({ required: true }) priced!: PricedSilver;
  @Input({ required: true }) gross!: Figure;
  @Output() readonly grossChange = new EventEmitter<Figure>();
  @Input({ required: true }) net!: Figure;
  @Output() readonly netChange = new EventEmitter<Figure>();
  @Input({ required: true }) unicode!: string;
  @Input() isLocked = false;
  /** Pieces are typed and their field left; `typed` follows. */
  @Output() readonly piecesTyped = new EventEmitter<void>();
  /** A figure was typed that changes the amount. */
  @Output() readonly typed = new EventEmitter<void>();
}
