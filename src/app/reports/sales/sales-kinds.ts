import type { TotalsOf } from '../../api/report-records';
import type { TextKey } from '../../core/texts';
import { hasNextPage, type Page } from '../../ui/list/paged-list';
import type { SummaryRow } from '../frame/summary-table';
import type { Group } from '../groups';
import { DateRange, Day, Month, type Period } from '../period/period';
import type { Cells, Figures, SalesAnswer, SalesLine, Setting } from './sales-line';
import type { SoldItem } from './sold-item';

/** One of the sales reports of one line of business. */
export interface SalesKind<A> {
  title: TextKey;
  period: Period<A>;
  read: (answer: A, setting: Setting) => Page<SoldItem, SummaryRow[]>;
  headings: TextKey[];
  /** Without it a card's two numbers have no labels. */
  numberLabel?: TextKey;
  skeletons: number;
  /** Stands below the summary's headings while nothing is found. */
  none: TextKey;
  /** Another period can be chosen right there. */
  offersPeriod: boolean;
  showsEmptySummary: boolean;
  /** What a first load must bring, or nothing is found. */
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
} satisfies Partial<SalesKind<unknown>>;

export function daily<T, P, I>(line: SalesLine<T, P, I>): SalesKind<SalesAnswer<T, I>> {
  return {
    ...USUAL,
    title: 'DAILY SALES',
    period: new Day(line.askDay),
    read: reader(line, (totals, setting) => complete(line.dayCells(totals as Figures<T>, setting))),
    headings: line.dayHeadings,
    numberLabel: line.numberLabel,
    showsEmptySummary: line.showsEmptyDay,
    isBusyFiltering: true,
  };
}

export function monthly<T, P, I>(
  line: SalesLine<T, P, I>,
): SalesKind<SalesAnswer<TotalsOf<P, T>, I>> {
  return {
    ...USUAL,
    title: 'MONTHLY SALES',
    period: new Month(line.askMonth),
    read: reader(line, (row, setting) => complete(groupCells(line, row, setting))),
    headings: line.groupHeadings,
    numberLabel: line.numberLabel,
    none: 'Records not found of the selected month.',
    goesBackAtOnce: false,
  };
}

/** A range of days, whose summary leads to the items of one category or stone. */
export function groupWise<T, P, I>(
  line: SalesLine<T, P, I>,
): SalesKind<SalesAnswer<TotalsOf<P, T>, I>> {
  return {
    ...USUAL,
    title: line.rangeTitle,
    period: new DateRange(line.askRange, line.choiceTitle),
    read: reader(line, (row, setting) => {
      const group = line.group(row);
      return complete(groupCells(line, row, setting), group.id === '' ? undefined : group);
    }),
    headings: line.groupHeadings,
    skeletons: 3,
    offersPeriod: false,
    needs: line.rangeNeeds,
  };
}

function reader<T, P, I, Row>(
  line: SalesLine<T, P, I>,
  summarise: (row: Row, setting: Setting) => SummaryRow[],
): SalesKind<SalesAnswer<Row, I>>['read'] {
  return (answer, setting) => {
    const items = (answer.sales_items ?? []).map(item => line.sold(item, setting));
    const summary = (answer.summary_report ?? []).flatMap(row => summarise(row, setting));
    return { items, summary, hasMore: hasNextPage(items, answer[line.paging]) };
  };
}

function groupCells<T, P, I>(line: SalesLine<T, P, I>, row: TotalsOf<P, T>, setting: Setting) {
  return line.groupCells(line.group(row).name, row[0] ?? {}, setting);
}

/** The row, unless one of its cells could not be made. */
function complete(cells: Cells, group?: Group): SummaryRow[] {
  return cells.every(cell => cell !== undefined) ? [{ cells, group }] : [];
}
