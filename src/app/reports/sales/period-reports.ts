import type { TotalsOf } from '../../api/report-records';
import type { TextKey } from '../../core/texts';
import { hasNextPage, type Page } from '../../ui/list/paged-list';
import type { SummaryRow } from '../frame/summary-table';
import type { Group } from '../groups';
import { Day, DayRange, Month, type Period } from '../period/period';
import type {
  Cells,
  Figures,
  SalesReportAnswer,
  SalesReportKind,
  Setting,
} from './sales-report-kind';
import type { SoldItem } from './sold-item';

/** One of the sales reports of a business. */
export interface PeriodReport<A> {
  title: TextKey;
  period: Period<A>;
  read: (answer: A, setting: Setting) => Page<SoldItem, SummaryRow[]>;
  headings: TextKey[];
  /** The label of a card's two numbers; without it they have none. */
  numberLabel?: TextKey;
  skeletons: number;
  /** Stands below the summary's headings while nothing is found. */
  none: TextKey;
  /** Another period can be chosen on the page itself. */
  offersPeriod: boolean;
  showsEmptySummary: boolean;
  /** The part that a first load must bring, or nothing is found. */
  needs: 'items' | 'summary';
  isBusyFiltering: boolean;
  goesBackAtOnce: boolean;
}

const USUAL = {
  skeletons: 8,
  none: 'Records not found of the selected date.',
  offersPeriod: true,
  showsEmptySummary: true,
  needs: 'items',
  isBusyFiltering: false,
  goesBackAtOnce: true,
} satisfies Partial<PeriodReport<unknown>>;

export function daily<T, P, I>(
  kind: SalesReportKind<T, P, I>,
): PeriodReport<SalesReportAnswer<T, I>> {
  return {
    ...USUAL,
    title: 'DAILY SALES',
    period: new Day(kind.askDay),
    read: reader(kind, (totals, setting) => complete(kind.dayCells(totals as Figures<T>, setting))),
    headings: kind.dayHeadings,
    numberLabel: kind.numberLabel,
    showsEmptySummary: kind.showsEmptyDay,
    isBusyFiltering: true,
  };
}

export function monthly<T, P, I>(
  kind: SalesReportKind<T, P, I>,
): PeriodReport<SalesReportAnswer<TotalsOf<P, T>, I>> {
  return {
    ...USUAL,
    title: 'MONTHLY SALES',
    period: new Month(kind.askMonth),
    read: reader(kind, (row, setting) => complete(groupCells(kind, row, setting))),
    headings: kind.groupHeadings,
    numberLabel: kind.numberLabel,
    none: 'Records not found of the selected month.',
    goesBackAtOnce: false,
  };
}

/** A range of days, whose summary leads to the items of one category or stone. */
export function groupWise<T, P, I>(
  kind: SalesReportKind<T, P, I>,
): PeriodReport<SalesReportAnswer<TotalsOf<P, T>, I>> {
  return {
    ...USUAL,
    title: kind.rangeTitle,
    period: new DayRange(kind.askRange, kind.choiceTitle),
    read: reader(kind, (row, setting) => {
      const group = kind.group(row);
      return complete(groupCells(kind, row, setting), group.id === '' ? undefined : group);
    }),
    headings: kind.groupHeadings,
    skeletons: 3,
    offersPeriod: false,
    needs: kind.rangeNeeds,
  };
}

function reader<T, P, I, Row>(
  kind: SalesReportKind<T, P, I>,
  summarise: (row: Row, setting: Setting) => SummaryRow[],
): PeriodReport<SalesReportAnswer<Row, I>>['read'] {
  return (answer, setting) => {
    const items = (answer.sales_items ?? []).map(item => kind.sold(item, setting));
    const summary = (answer.summary_report ?? []).flatMap(row => summarise(row, setting));
    return { items, summary, hasMore: hasNextPage(items, answer[kind.paging]) };
  };
}

function groupCells<T, P, I>(
  kind: SalesReportKind<T, P, I>,
  row: TotalsOf<P, T>,
  setting: Setting,
) {
  return kind.groupCells(kind.group(row).name, row[0] ?? {}, setting);
}

/** The row, unless one of its cells could not be made. */
function complete(cells: Cells, group?: Group): SummaryRow[] {
  return cells.every(cell => cell !== undefined) ? [{ cells, group }] : [];
}
