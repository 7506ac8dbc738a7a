import { inject } from '@angular/core';
import { Answers } from '../../api/answers';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { PagedAnswer } from '../../api/records';
import type { SearchedList } from '../../ui/list/list-bar';
import { hasNextPage, PagedList, readPage, type Page } from '../../ui/list/paged-list';
import type { LentLine } from './lent-line';
import type { StillOutFilter, StillOutKind } from './still-out-kind';
import { TickedLines } from './ticked-lines';

const NO_FILTER = { customer_id: '', stone_id: '', due_date_start: '', due_date_end: '' };

/** The lines that are out: searched, narrowed and ticked. Only a return or "Cancel" unticks them. */
export class StillOutList<Unit extends string, A extends PagedAnswer> implements SearchedList {
  private readonly answers = inject(Answers);

  readonly list = new PagedList(page => this.fetchPage(page), new Panel('list'));
  readonly selection = new TickedLines<Unit>();
  /** Why a return got no proper answer. It stands above the lines until they are loaded anew. */
  readonly returnPanel = new Panel();
  searchQuery = '';
  /** Only the ticked lines are listed. */
  showAllSelected = false;
  private chosen = NO_FILTER;

  constructor(readonly kind: StillOutKind<Unit, A>) {}

  get isSearching(): boolean {
    return this.list.waiting && this.searchQuery !== '';
  }

  get isFilterSelected(): boolean {
    return Object.values(this.chosen).some(Boolean);
  }

  restart(): void {
    this.returnPanel.clear();
    void this.list.reload();
  }

  generalSearch(): void {
    this.restart();
  }

  async advanceSearch(): Promise<void> {
    const { isFilterSelected, filterObj: filterObject } = this;
    const selected = await this.kind.openFilter({ isFilterSelected, filterObject });
    if (selected) {
      const { customer_id, stone_id = '', date_from, date_to } = selected.filter;
      this.chosen = { customer_id, stone_id, due_date_start: date_from, due_date_end: date_to };
      this.restart();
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
    this.restart();
  }

  /** After a return: everything as it was when the page was opened. */
  reset(): void {
    this.selection.clear();
    this.showAllSelected = false;
    this.searchQuery = '';
    this.chosen = NO_FILTER;
    this.restart();
  }

  private get filterObj(): StillOutFilter {
    return { ...this.chosen, general_search: this.searchQuery };
  }

  private followSelection(): void {
    if (this.showAllSelected) {
      this.showAllSelected = this.selection.count > 0;
      this.restart();
    }
  }

  private async fetchPage(page: number): Promise<Outcome<Page<LentLine<Unit>>>> {
    const { kind, list, selection } = this;
    const request = kind.request(page, this.filterObj);
    return readPage(await this.answers.ask(request, list.panel), answer => {
      const lines = kind.linesIn(answer);
      for (const line of lines) {
        selection.renew(line);
      }
      const items = this.showAllSelected ? lines.filter(line => selection.has(line)) : lines;
      // With the last ticked line there is nothing more to look for.
      const hasAll = this.showAllSelected && list.items.length + items.length >= selection.count;
      return { items, hasMore: !hasAll && hasNextPage(lines, answer.paging_option) };
    });
  }
}
