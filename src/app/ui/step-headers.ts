import { Component, EventEmitter, Input, Output } from '@angular/core';
import { TextPipe, type TextKey } from '../core/texts';

/**
 * The steps of a long form, as far as the user has come: one number says which are passed and
 * which is open. A tap leads back; the steps after it have to be passed again. It goes into the
 * page's ion-header.
 */
@Component({
  selector: 'step-headers',
  template: `
    @for (title of titles.slice(0, open); track title) {
      <button
        class="step"
        [attr.aria-current]="$index + 1 === open ? 'step' : null"
        [class.open]="$index + 1 === open"
        (click)="openChange.emit($index + 1)"
        type="button"
      >
        <i>{{ $index + 1 }}</i>
        {{ title | text }}
        @if ($index + 1 < open && summaries[$index]) {
          <small>{{ summaries[$index] }}</small>
        }
      </button>
    }
  `,
  imports: [TextPipe],
})
export class StepHeaders {
  @Input({ required: true }) titles!: readonly TextKey[];
  /** What was entered, in a few words, beside each step that is passed. */
  @Input() summaries: readonly (string | undefined)[] = [];
  @Input({ required: true }) open!: number;
  @Output() readonly openChange = new EventEmitter<number>();
}
