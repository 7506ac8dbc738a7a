/*
 * Loads the lent lines page by page and keeps search text, filter and ticks in step with them.
 * Each change of these ends in generalSearch, which starts the list anew; fetchPage then asks the
 * kind for a page and matches it with the selection. The ticks live outside the list, so they
 * survive its reloads.
 */
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { PagedAnswer } from '../../api/records';
import { FilteredList } from '../../ui/list/filtered-list';
import { hasNextPage, PagedList, readPage, type Page } from '../../ui/list/paged-list';
import type { LentLine } from './lent-line';
import type { StillOutFilter, StillOutKind } from './still-out-kind';
import { TickedLines } from './ticked-lines';

const NO_FILTER = { customer_id: '', stone_id: '', due_date_start: '', due_date_end: '' };

/** The lines that are out: searched, narrowed and ticked. Only a return or "Cancel" unticks them. */
export class StillOutList<Unit extends string, A extends PagedAnswer> extends FilteredList<
  LentLine<Unit>,
  typeof NO_FILTER
> {
  readonly list = new PagedList(page => this.fetchPage(page), new Panel('list'));
  readonly selection = new TickedLines<Unit>();
  readonly refusal = new Panel();
  /** Whether only the ticked lines are listed. */
  showAllSelected = false;

  constructor(readonly kind: StillOutKind<Unit, A>) {
    super(NO_FILTER);
  }

  async advanceSearch(): Promise<void> {
    const { isFilterSelected, filterObj: filterObject } = this;
    // A filter page that is closed without a choice gives undefined, and the present filter stays.
    const selected = await this.kind.openFilter({ isFilterSelected, filterObject });
    if (selected) {
      // The silver filter knows no stones, hence the empty default. The dates change names here,
      // from those of the filter page to those of the request.
      const { customer_id, stone_id = '', date_from, date_to } = selected.filter;
      this.chosen = { customer_id, stone_id, due_date_start: date_from, due_date_end: date_to };
      this.generalSearch();
    }
  }

  toggle(line: LentLine<Unit>): void {
    this.selection.toggle(line);
    this.followSelection();
  }

  untickAll(): void {
    this.selection.clear();
    this.followSelection();
  }

  toggleView(): void {
    this.showAllSelected = !this.showAllSelected;
    this.generalSearch();
  }

  /** After a return everything is as when the page was opened. */
  reset(): void {
    this.selection.clear();
    this.showAllSelected = false;
    this.searchQuery = '';
    this.chosen = NO_FILTER;
    // Comes last, because the request is built from the fields set above.
    this.generalSearch();
  }

  private get filterObj(): StillOutFilter {
    return { ...this.chosen, general_search: this.searchQuery };
  }

  /**
   * While only ticked lines are shown, a changed tick changes the list as well. With no tick left
   * the view falls back to all lines, or it would stay empty.
   */
  private followSelection(): void {
    if (this.showAllSelected) {
      this.showAllSelected = this.selection.count > 0;
      this.generalSearch();
    }
  }

  private async fetchPage(page: number): Promise<Outcome<Page<LentLine<Unit>>>> {
    const { kind, list, selection } = this;
    const request = kind.request(page, this.filterObj);
    return readPage(await this.answers.ask(request, list.panel), answer => {
      const lines = kind.linesIn(answer);
      // Must run before the lines are filtered: renewing carries typed values over, and may untick
      // a line that then no longer belongs in the narrowed view.
      for (const line of lines) {
        selection.renew(line);
      }
      if (selection.count === 0) {
        this.followSelection(); // The last ticked line has come back.
      }
      const items = this.showAllSelected ? lines.filter(line => selection.has(line)) : lines;
      // Once all ticked lines are listed there is nothing more to look for.
      const listed = page === 1 ? 0 : list.items.length;
      // With 3 ticked lines and one of them on page 1, 0 + 1 is too few; two more on page 2 make 1
      // + 2 = 3, and no further page is offered.
      const hasAll = this.showAllSelected && listed + items.length >= selection.count;
      return { items, hasMore: !hasAll && hasNextPage(lines, answer.paging_option) };
    });
  }
}
