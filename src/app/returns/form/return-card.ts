import { Directive, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { TextPipe } from '../../core/texts';
import { Thumb } from '../../goods/thumb';
import { NumberField } from '../../ui/fields/number-field';
import { JoinedPipe, SymbolPipe } from '../../ui/pipes';

export const returnCardParts = [
  FormsModule,
  IonInput,
  JoinedPipe,
  NumberField,
  SymbolPipe,
  TextPipe,
  Thumb,
];

/**
 * What the editor gives the `return-card` of a business, among the sold items and the selected ones
 * alike. A tick or a bin put into the card stands at the end of its head.
 */
@Directive()
// eslint-disable-next-line @typescript-eslint/no-unnecessary-type-parameters -- The cards read it.
export abstract class ReturnCard<L> {
  @Input({ required: true }) line!: L;
  /** The symbol of the base currency. */
  @Input({ required: true }) unicode!: string;
  /** Whether the item comes back: then its price can be changed. */
  @Input() isChecked = true;
  /** A price was typed and its field left: before that, no alert may take the focus. */
  @Output() readonly priced = new EventEmitter<void>();
}
