/*
 * Shows the due days and the due date side by side, both working on the one Due that the form
 * hands in. Each change of the days moves the date, and a picked date sets the days or is refused
 * with a message.
 */
import { Component, inject, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { TextKey } from '../../core/texts';
import { amountOf } from '../../core/values/numbers';
import { Refusals } from '../../documents/form/refusals';
import { DateButton } from '../../ui/fields/date-button';
import { NumberField } from '../../ui/fields/number-field';
import type { Due } from './due';

@Component({
  selector: 'due-fields',
  template: `
    <ion-input
      [(ngModel)]="due.dueDays"
      (ionBlur)="onBlur_DuDays()"
      (ngModelChange)="due.onChange_DuDays()"
      required
      caption="Due Days"
      hint="Due days"
      number="whole"
    />
    <date-button
      [required]="true"
      [value]="due.dueDate"
      [yearsAhead]="10"
      (valueChange)="refusals.passes(due.takeDueDate($event))"
      caption="Due Date"
    />
  `,
  imports: [DateButton, FormsModule, IonInput, NumberField],
  host: { class: 'pair' },
})
export class DueFields {
  protected readonly refusals = inject(Refusals);

  @Input({ required: true }) due!: Due;
  /** Said when the field is left with a number below 0. */
  @Input() negative?: TextKey;

  /**
   * Blank days are named first. For -3 the result is the text of the business, or no refusal where
   * it has none. The number stays in the field, and the due date keeps its last good value.
   */
  protected onBlur_DuDays(): void {
    const { missing, dueDays } = this.due;
    this.refusals.passes(missing ?? (amountOf(dueDays) < 0 ? this.negative : undefined));
  }
}
