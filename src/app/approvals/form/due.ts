import type { ApprovalHeader } from '../../api/document-records';
import type { Figure } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { isoDate, postedDate } from '../../core/values/dates';
import { isBlank } from '../../core/values/records';
import type { BasicInfo } from '../../documents/form/basic-info';

const DAY = 86_400_000;
const TOO_EARLY = 'Due date must be greater than approval date.';

function partsOf(day: string): [year: number, month: number, date: number] {
  const [year = NaN, month = NaN, date = NaN] = isoDate(day)
    .split('-')
    .map(part => parseInt(part));
  return [year, month - 1, date];
}

/** Days of the calendar, of which not all have 24 hours. */
function daysBetween(first: string, last: string): number {
  return (Date.UTC(...partsOf(last)) - Date.UTC(...partsOf(first))) / DAY;
}

/** The day so many days later; none where that can't be written down. */
function daysAfter(day: string, days: number): string | undefined {
  const [year, month, date] = partsOf(day);
  const later = new Date(year, month, date + days);
  return later.getFullYear() <= 9999 ? postedDate(later) : undefined;
}

/** The end of a loan: a number of days and a date, each following the other. */
export class Due {
  dueDays: Figure = 10;
  dueDate = '';

  constructor(private readonly info: Pick<BasicInfo, 'currentDate' | 'takeDate'>) {
    this.onChange_DuDays();
  }

  load({ due_date, due_days }: Pick<ApprovalHeader, 'due_date' | 'due_days'>): void {
    this.dueDate = due_date;
    this.dueDays = due_days;
  }

  get missing(): TextKey | undefined {
    return isBlank(this.dueDays) ? 'Please enter due days.' : undefined;
  }

  /** Sets the due date by the days. Days that give none leave it as it is. */
  onChange_DuDays(): void {
    const days = parseFloat(String(this.dueDays));
    const date = days >= 0 ? daysAfter(this.info.currentDate, Math.trunc(days)) : undefined;
    this.dueDate = date ?? this.dueDate;
  }

  /** Takes the due date, or says why it is refused and keeps the old one. */
  takeDueDate(day: string): TextKey | undefined {
    if (daysBetween(this.info.currentDate, day) < 0) {
      return TOO_EARLY;
    }
    this.dueDate = day;
    this.countDays();
    return undefined;
  }

  /** Takes the creation date. The due date stays, and the days follow. */
  takeCreationDate(day: string): TextKey | undefined {
    const refusal = daysBetween(day, this.dueDate) < 0 ? TOO_EARLY : this.info.takeDate(day);
    if (!refusal) {
      this.countDays();
    }
    return refusal;
  }

  /** Counts the days, unless a stored approval has come without one of its dates. */
  private countDays(): void {
    const days = daysBetween(this.info.currentDate, this.dueDate);
    this.dueDays = Number.isNaN(days) ? this.dueDays : days;
  }
}
