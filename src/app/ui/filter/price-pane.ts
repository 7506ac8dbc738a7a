import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonRange } from '@ionic/angular/ion-range';
import { TextPipe } from '../../core/texts';
import { NumberField } from '../fields/number-field';
import { MoneyPipe } from '../pipes';
import { boundsOf, raiseUpper, type PriceRange } from './price-range';

/** A price from 0 to `max`: two knobs to drag, two fields to type. Both write into `range`. */
@Component({
  selector: 'price-pane',
  templateUrl: './price-pane.html',
  imports: [FormsModule, IonInput, IonRange, MoneyPipe, NumberField, TextPipe],
})
export class PricePane {
  @Input({ required: true }) range!: PriceRange;
  /** The end of the scale; without it, or at 0, there is no scale to drag on. */
  @Input({ required: true }) max: number | string | undefined;
  protected readonly boundsOf = boundsOf;
  protected readonly raiseUpper = raiseUpper;

  /** The knobs go in whole steps: a scale up to 95.4 would end at 95, below the dearest item. */
  protected get scale(): number {
    return Math.ceil(Number(this.max ?? 0));
  }

  protected drag(value: IonRange['value']): void {
    if (typeof value === 'object') {
      this.range.lower = value.lower;
      this.range.upper = Math.min(value.upper, Number(this.max));
    }
  }
}
