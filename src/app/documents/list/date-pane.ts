/*
 * Lets the user pick the two days that bound a filter, and refuses a day that breaks the kind's
 * rules. An accepted day is written straight into the `dates` object, which the filter page
 * shares: it reads its selection from there and empties the same object on clearing. Nothing is
 * emitted, so both sides must keep that one object.
 */
import { Component, inject, Input } from '@angular/core';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Texts } from '../../core/texts';
import { today } from '../../core/values/dates';
import { DateButton } from '../../ui/fields/date-button';
import { dateRefusal, type DateBounds } from './date-range';
import type { FilterKind } from './filter-kinds';

/** The first and the last day of a filter. It changes `dates` itself. */
@Component({
  selector: 'date-pane',
  template: `
    @for (bound of bounds; track bound) {
      <date-button
        [caption]="kind.captions[bound]"
        [clearable]="true"
        [heading]="kind.pickerTitles?.[bound]"
        [value]="dates[bound]"
        [yearsAhead]="kind.endsToday ? 0 : 10"
        (valueChange)="setDate(bound, $event)"
      />
    }
  `,
  imports: [DateButton],
  host: { class: 'fields' },
})
export class DatePane {
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  @Input({ required: true }) kind!: FilterKind;
  @Input({ required: true }) dates!: DateBounds;

  protected readonly bounds = ['from', 'to'] as const;

  /** A day that is refused leaves the bound as it was; the empty text takes it away. */
  protected setDate(bound: keyof DateBounds, day: string): void {
    const { isOrdered, endsToday } = this.kind;
    // Worked out at each pick, so it follows the clock while the page is open. Undefined means
    // that there is no last day.
    const lastDay = endsToday ? today() : undefined;
    // An empty `day` ends the check at once, so a bound can be taken away whatever the other one
    // is. Without `isOrdered` the limit of today is not checked either.
    const refusal = day && isOrdered && dateRefusal(this.dates, bound, day, lastDay);
    if (refusal) {
      // `refusal.day` is empty when today is the limit, and the text then stands alone.
      this.pro.showAlert('ALERT!', this.texts._translateLang(refusal.text) + refusal.day);
    } else {
      this.dates[bound] = day;
    }
  }
}
