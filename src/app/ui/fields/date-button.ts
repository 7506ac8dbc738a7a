import { Component, EventEmitter, inject, Input, Output, ViewChild } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { IonModal } from '@ionic/angular/ion-modal';
import { Texts, type TextKey } from '../../core/texts';
import { isoDate, postedDate, shownDate, shownMonth, today } from '../../core/values/dates';
import { Icon } from '../icon';
import { parts } from '../parts';

const FIRST_YEAR = 2000;

/**
 * Shows a day and lets the user pick another. Days are texts as the server has them, in either
 * form; a picked one reads "2024-3-05". A page that refuses a day leaves `value` as it was.
 * With `picks="month"` it is a month, "2024-03", from 2000 to the end of this year.
 */
@Component({
  selector: 'date-button',
  templateUrl: './date-button.html',
  imports: [Icon, IonDatetime, IonModal, parts],
})
export class DateButton {
  protected readonly texts = inject(Texts);

  @Input({ required: true }) caption!: TextKey;
  /** The title of the picker, where it is not the caption. */
  @Input() heading?: TextKey;
  @Input() picks: 'day' | 'month' = 'day';
  /** The day on which the picker opens while none is chosen; today, unless one is given. */
  @Input() opensOn?: string;
  @Input() required = false;
  /** Shown while there is no day. */
  @Input() hint: TextKey = 'DD/MMM/YYYY';
  /** How many years after this one are offered. */
  @Input() yearsAhead = 0;
  /** A picked day can be taken out again, which gives the empty text. */
  @Input() clearable = false;
  @Input() disabled = false;
  @Input() value = '';
  @Output() readonly valueChange = new EventEmitter<string>();

  @ViewChild(IonModal) protected readonly modal!: IonModal;

  protected get isMonth(): boolean {
    return this.picks === 'month';
  }

  protected get shown(): string {
    return this.isMonth ? shownMonth(this.value) : shownDate(this.value);
  }

  /** What the picker offers, and where it opens. */
  protected get calendar(): { min?: string; max?: string; years: string; start: string } {
    const thisYear = new Date().getFullYear();
    const start = [this.value, this.opensOn, today()].map(isoDate).find(Boolean) ?? '';
    const shownYear = Number(start.slice(0, 4));
    const first = Math.min(FIRST_YEAR, shownYear);
    const last = Math.max(thisYear + this.yearsAhead, shownYear);
    const years = Array.from({ length: last - first + 1 }, (_, past) => first + past).join();
    return this.isMonth
      ? {
          min: `${FIRST_YEAR}-01-01`,
          max: `${thisYear}-12-31`,
          years,
          start: `${start.slice(0, 7)}-01`,
        }
      : { years, start };
  }

  protected get isClearable(): boolean {
    return this.clearable && !!this.value;
  }

  protected pick(day: IonDatetime['value']): void {
    void this.modal.dismiss();
    if (typeof day === 'string') {
      const [year = 0, month = 0, date] = day.slice(0, 10).split('-').map(Number);
      const picked = this.isMonth ? day.slice(0, 7) : postedDate(new Date(year, month - 1, date));
      this.valueChange.emit(picked);
    }
  }
}
