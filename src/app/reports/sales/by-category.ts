/*
 * Fits a request that takes its category inside the filter to the three arguments that a range of
 * days passes, and adds the labels and grouping that go with it.
 */
import type { Observable } from 'rxjs';
import type { RangeReportFilter, ReportPage } from '../../api/queries';
import type { Id } from '../../api/records';
import { categoryOf } from '../groups';

type RangeRequest<A> = (
  filter: RangeReportFilter & { category_id: Id },
  page: ReportPage,
) => Observable<A>;

/** What jewellery and silver have in common: numbered stock, grouped by category. */
export function byCategory<A>(request: RangeRequest<A>) {
  return {
    // While no group is chosen, the period passes an empty id, which is sent as category_id.
    askRange: (filter: RangeReportFilter, category_id: Id, page: ReportPage) =>
      request({ ...filter, category_id }, page),
    paging: 'paging_option',
    rangeTitle: 'CATEGORY WISE SALES',
    choiceTitle: 'CATEGORY',
    group: categoryOf,
    numberLabel: 'Stock No.',
  } as const;
}
