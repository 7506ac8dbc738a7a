import type { Observable } from 'rxjs';
import type {
  DailyReportFilter,
  MonthlyReportFilter,
  RangeReportFilter,
  ReportPage,
} from '../../api/queries';
import type { Id, PagingOption, Sent } from '../../api/records';
import type { SalesReport, TotalsOf } from '../../api/report-records';
import type { BaseCurrency } from '../../core/session/session';
import type { TextKey } from '../../core/texts';
import type { Loose } from '../figures';
import type { Cell } from '../frame/summary-table';
import type { Group } from '../groups';
import type { Period } from '../period/period';
import type { SoldItem } from './sold-item';

export type SalesReportAnswer<Totals, Item> = SalesReport<Totals, Item> & {
  paging_option?: PagingOption;
  paginator?: PagingOption;
};

/** What a business needs to know to put its rows into words. */
export interface Setting {
  period: Period['name'];
  base: BaseCurrency;
  say: (key: TextKey) => string;
}

/** A row of which one cell can't be made is left out. */
export type Cells = (Cell | undefined)[];

export type Figures<Totals> = Partial<Record<keyof Totals, Sent>>;

/**
 * What is true of the sales reports of one business. `Totals` are those of a day or of a
 * group, `Part` names the group in its row, and `Item` is one that was sold.
 */
export interface SalesReportKind<Totals, Part, Item> {
  askDay: (
    filter: DailyReportFilter,
    page: ReportPage,
  ) => Observable<SalesReportAnswer<Totals, Item>>;
  askMonth: (
    filter: MonthlyReportFilter,
    page: ReportPage,
  ) => Observable<SalesReportAnswer<TotalsOf<Part, Totals>, Item>>;
  askRange: (
    filter: RangeReportFilter,
    groupId: Id,
    page: ReportPage,
  ) => Observable<SalesReportAnswer<TotalsOf<Part, Totals>, Item>>;
  paging: 'paging_option' | 'paginator';

  rangeTitle: TextKey;
  choiceTitle: TextKey;
  /** The part that the first load of a range must bring, or nothing is found. */
  rangeNeeds: 'items' | 'summary';
  /** The totals of a day show even if no item does. */
  showsEmptyDay: boolean;

  dayHeadings: TextKey[];
  dayCells: (totals: Figures<Totals>, setting: Setting) => Cells;
  groupHeadings: TextKey[];
  group: (row: Loose<Part>) => Group;
  groupCells: (name: string, totals: Figures<Totals>, setting: Setting) => Cells;

  numberLabel: TextKey;
  sold: (item: Loose<Item>, setting: Setting) => SoldItem;
}
