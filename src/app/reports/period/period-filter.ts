/*
 * Lets the user change the dates and the group of a period. The choice is written into the period
 * object passed in, and changed is emitted without a value, so a listener reads the new state from
 * that same object.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { singly } from '../../core/pages/singly';
import { TextPipe, type TextKey } from '../../core/texts';
import { sameKey } from '../../core/values/same-key';
import { DateButton } from '../../ui/fields/date-button';
import type { DayRange, Period } from './period';

/** The controls of a period. No picker has a last day: a later one is refused with its reason. */
@Component({
  selector: 'period-filter',
  templateUrl: './period-filter.html',
  imports: [DateButton, TextPipe],
})
export class PeriodFilter {
  private readonly dialogs = inject(Dialogs);
  private readonly pro = inject(ProSpecificLib);

  @Input({ required: true }) period!: Period;
  @Output() readonly changed = new EventEmitter<void>();

  /**
   * With a refusal the reason is told and changed is not emitted, so the listener does not act on
   * a refused date.
   */
  protected picked(refusal?: TextKey): void {
    if (refusal) {
      this.pro.tell(refusal);
    } else {
      this.changed.emit();
    }
  }

  protected readonly chooseGroup = singly(async (range: DayRange<unknown>) => {
    const { groups } = range;
    const entries = groups.map(({ id, name }) => ({ text: { words: name }, value: id }));
    // A range without a group starts on the empty id, which is also the value of the All entry.
    const now = range.group?.id ?? '';
    const id = await this.dialogs.choose(
      { title: range.choiceTitle, entries: [{ text: 'All', value: '' }, ...entries] },
      now,
    );
    // An undefined id or the id already set leaves the range alone and emits nothing.
    if (id !== undefined && !sameKey(id, now)) {
      // Choosing All looks for the empty id; when no group has it, the group becomes undefined and
      // the range is no longer narrowed.
      range.group = groups.find(group => group.id === id);
      this.changed.emit();
    }
  });
}
