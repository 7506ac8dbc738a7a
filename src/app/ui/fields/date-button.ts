import { Component, EventEmitter, inject, Input, Output, ViewChild } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { IonModal } from '@ionic/angular/ion-modal';
import { isoDate, postedDate } from '../../core/dates';
import { Texts, type TextKey } from '../../core/texts';
import { Icon } from '../icon';
import { parts } from '../parts';
import { DayPipe } from '../pipes';

/**
 * Shows a day and lets the user pick another. Days are texts as the server has them, in either
 * form; a picked one reads "2024-3-05". A page that refuses a day leaves `value` as it was.
 */
@Component({
  selector: 'date-button',
  templateUrl: './date-button.html',
  imports: [DayPipe, Icon, IonDatetime, IonModal, parts],
})
export class DateButton {
  protected readonly texts = inject(Texts);

  @Input({ required: true }) caption!: TextKey;
  @Input() required = false;
  /** Shown while there is no day. */
  @Input() hint: TextKey = 'DD/MMM/YYYY';
  /** The first and the last day that can be picked. */
  @Input() min?: string;
  @Input() max?: string;
  /** A picked day can be taken out again, which gives the empty text. */
  @Input() clearable = false;
  @Input() disabled = false;
  @Input() value = '';
  @Output() readonly valueChange = new EventEmitter<string>();

  @ViewChild(IonModal) protected readonly modal!: IonModal;
  protected readonly isoDate = isoDate;
  protected readonly today = isoDate(postedDate(new Date()));

  protected get isClearable(): boolean {
    return this.clearable && !!this.value;
  }

  protected pick(day: IonDatetime['value']): void {
    void this.modal.dismiss();
    if (typeof day === 'string') {
      const [year = 0, month = 0, date] = day.slice(0, 10).split('-').map(Number);
      this.valueChange.emit(postedDate(new Date(year, month - 1, date)));
    }
  }
}
