import type { Observable } from 'rxjs';
import type { ApprovalReturnFilter } from '../../api/queries';
import type { AnswerEnvelope, PagedAnswer } from '../../api/records';
import type { MessageKey, TextKey } from '../../core/texts';
import type { CustomerDateSelection } from '../../documents/list/customer-date-filter';
import type { LentLine } from './lent-line';

/** A filter for both businesses; in silver the stones stay empty. */
export type StillOutFilter = ApprovalReturnFilter & { stone_id: string };

/** A quantity on the card: a column of its table, and a field while the line is ticked. */
export interface ReturnColumn<Unit extends string> {
  unit: Unit;
  heading: TextKey;
  /** The unit that follows a weight; pieces have none. */
  weighedIn?: TextKey;
  caption: TextKey;
  hint: TextKey;
}

/** What taking back silver or gems has of its own. `A` is the answer to a page of the list. */
export interface StillOutKind<Unit extends string, A extends PagedAnswer> {
  numberCaption: TextKey;
  columns: ReturnColumn<Unit>[];
  request(page: number, filter: StillOutFilter): Observable<A>;
  linesIn(answer: A): LentLine<Unit>[];
  openFilter(now: {
    isFilterSelected: boolean;
    filterObject: StillOutFilter;
  }): Promise<{ filter: CustomerDateSelection & { stone_id?: string } } | undefined>;
  /** Puts typed pieces right, once their field is left. */
  tidy?(line: LentLine<Unit>): void;
  /** What keeps these lines from being sent. */
  faultIn?(lines: LentLine<Unit>[]): { message: MessageKey; line: LentLine<Unit> } | undefined;
  post(lines: LentLine<Unit>[]): Observable<AnswerEnvelope>;
}
