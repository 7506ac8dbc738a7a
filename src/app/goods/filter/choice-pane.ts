import { Component, Input } from '@angular/core';
import type { Figure } from '../../api/records';
import { TextPipe, type TextKey } from '../../core/texts';
import { PricePane } from '../../ui/filter/price-pane';
import type { PriceRange } from '../../ui/filter/price-range';

/** Options of which one can be chosen, or none. */
export interface Choice {
  key: string;
  options: readonly { value: string; name: TextKey }[];
  none: string;
  value: string;
}

export interface PriceFilter {
  /** The beginning of the names of both bounds. */
  prefix: '' | 'pcs_wise_' | 'wt_wise_';
  max?: Figure;
  range: PriceRange;
  /** The choice beside the prices for which they are shown; without it, always. */
  unit?: string;
}

/** A pane of a stock filter with a choice, prices, or both, into which it writes. */
@Component({
  selector: 'choice-pane',
  template: `
    @if (choice) {
      @for (option of choice.options; track option.value) {
        <label class="tick">
          <input
            [checked]="choice.value === option.value"
            (change)="choice.value = option.value"
            name="choice"
            type="radio"
          />
          {{ option.name | text }}
        </label>
      }
    }
    @for (price of prices; track price.prefix) {
      @if (!price.unit || price.unit === choice?.value) {
        <price-pane [max]="price.max" [range]="price.range" />
      }
    }
  `,
  imports: [PricePane, TextPipe],
})
export class ChoicePane {
  @Input() choice?: Choice;
  @Input() prices?: PriceFilter[];
}
