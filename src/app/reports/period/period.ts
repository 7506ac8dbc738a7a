import type { Observable } from 'rxjs';
import type {
  DailyReportFilter,
  MonthlyReportFilter,
  RangeReportFilter,
  ReportPage,
  ReportType,
} from '../../api/queries';
import type { Id } from '../../api/records';
import type { TextKey } from '../../core/texts';
import { isLater, isoDate, today } from '../../core/values/dates';
import type { Group } from '../groups';

/**
 * The time that a report is about: what is chosen, what may be chosen, and the request for it. A
 * `pick` answers with the reason if it refuses, and then changes nothing.
 */
export type Period<A = unknown> = Day<A> | Month<A> | DayRange<A>;

export class Day<A> {
  readonly name = 'day';
  date = today();

  constructor(
    private readonly request: (filter: DailyReportFilter, page: ReportPage) => Observable<A>,
  ) {}

  ask(type: ReportType, page: ReportPage): Observable<A> {
    return this.request({ date: this.date, type }, page);
  }

  pick(day: string): TextKey | undefined {
    if (isLater(day, today())) {
      return 'Filter date must be less than equal to today.';
    }
    this.date = day;
    return undefined;
  }
}

export class Month<A> {
  readonly name = 'month';
  /** The month, as "2024-03". Months that are still to come can be chosen too. */
  month = isoDate(today()).slice(0, 7);

  constructor(
    private readonly request: (filter: MonthlyReportFilter, page: ReportPage) => Observable<A>,
  ) {}

  ask(type: ReportType, page: ReportPage): Observable<A> {
    return this.request({ month: this.month, type }, page);
  }
}

/** A range of days, for all groups or for one. An empty end is no bound. */
export class DayRange<A> {
  readonly name = 'range';
  start = '';
  end = today();
  group?: Group;
  /** The groups of the last summary that came, of which one can be chosen. */
  groups: Group[] = [];

  constructor(
    private readonly request: (
      filter: RangeReportFilter,
      groupId: Id,
      page: ReportPage,
    ) => Observable<A>,
    readonly choiceTitle: TextKey,
  ) {}

  ask(type: ReportType, page: ReportPage): Observable<A> {
    const filter = { start_date: this.start, end_date: this.end, type };
    return this.request(filter, this.group?.id ?? '', page);
  }

  /** Takes the first day, which needs a last one. */
  pickStart(day: string): TextKey | undefined {
    if (day && (!this.end || isLater(day, this.end))) {
      return 'Start date must be less than equal to End date.';
    }
    this.start = day;
    return undefined;
  }

  /** Takes the last day, which may lie before the first. */
  pickEnd(day: string): TextKey | undefined {
    if (day && isLater(day, today())) {
      return 'End date must be less than equal to today.';
    }
    this.end = day;
    return undefined;
  }
}
