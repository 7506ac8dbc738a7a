import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { TextPipe } from '../../core/texts';
import { NumberField } from '../../ui/fields/number-field';
import { JoinedPipe, MoneyPipe, SymbolPipe } from '../../ui/pipes';
import { LineCard } from '../form/line-card';
import { LineHead } from '../form/line-head';
import type { PieceLine } from './piece-lines';

/** A piece on any document's form, with its price. */
@Component({
  selector: 'line-card',
  templateUrl: './jewellery-line-card.html',
  imports: [
    FormsModule,
    IonInput,
    JoinedPipe,
    LineHead,
    MoneyPipe,
    NumberField,
    SymbolPipe,
    TextPipe,
  ],
})
export class JewelleryLineCard extends LineCard<PieceLine> {}
