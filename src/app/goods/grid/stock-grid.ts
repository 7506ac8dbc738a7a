import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { PagedAnswer } from '../../api/records';
import type { RequestService } from '../../api/request-service';
import { PagedList, pageOf, readPage, type Page } from '../../ui/list/paged-list';
import { applySelection, narrows, type Selection } from '../filter/stock-filter-record';

/** How a kind of stock is asked for, read and narrowed. */
export interface StockSource<R, F extends object, A extends PagedAnswer> {
  api: RequestService;
  /** The filter of the list's requests. The page may fill it before the first one. */
  filter: F;
  searchKey: 'universal_search' | 'general_search';
  /** The active filter icon tells of a search text, too. */
  isSearchAFilter?: boolean;
  /** Whether the icon is active, where not every choice in the filter narrows the list. */
  narrows?(filter: F): boolean;
  panel: Panel;
  request(page: number, filter: F): Observable<A>;
  rows(answer: A): R[] | undefined;
  /** Makes new rows ready to be shown. `first` came first since the page was entered. */
  takeIn?(rows: R[], first: A): void;
  openFilter(
    now: { isFilterSelected: boolean; filterObject: F },
    first?: A,
  ): Promise<{ filter: Selection } | undefined>;
}

/**
 * Stock that is searched, narrowed and loaded page by page. A page of the app owns one; carts and
 * picks are the page's own affair.
 */
export class StockGrid<R, F extends object, A extends PagedAnswer> {
  private readonly answers = inject(Answers);

  readonly list: PagedList<R>;
  searchQuery = '';
  isFilterSelected = false;
  /** The first answer, which knows what is true of the whole list, such as the highest price. */
  private first?: A;
  private isBusy = false;

  constructor(readonly source: StockSource<R, F, A>) {
    this.list = new PagedList(page => this.fetchPage(page), source.panel);
  }

  get isSearching(): boolean {
    return this.list.waiting && !this.isBusy;
  }

  /** Loads the list when the page is entered. The filter stays as it is, mostly the search too. */
  open({ emptiesSearch = false } = {}): Promise<void> {
    if (emptiesSearch) {
      this.searchQuery = '';
      this.takeSearch();
    }
    // With a filter or a search, the highest price that comes is only that of what they leave.
    if (!this.isFilterSelected && !this.searchQuery) {
      this.first = undefined;
    }
    return this.load(true);
  }

  /** "Retry" of the `list-frame`. */
  readonly retry = (): Promise<void> => this.open();

  /** Loads the list for the search text, on its every change. An indicator would take the next key. */
  generalSearch(): void {
    this.takeSearch();
    void this.load(false);
  }

  async advanceSearch(): Promise<void> {
    const { filter, isSearchAFilter } = this.source;
    const now = { isFilterSelected: this.isFilterSelected, filterObject: filter };
    const selected = await this.source.openFilter(now, this.first);
    if (selected) {
      applySelection(filter, selected.filter);
      this.isFilterSelected =
        (this.source.narrows?.(filter) ?? narrows(selected.filter)) ||
        (isSearchAFilter === true && this.searchQuery !== '');
      await this.load(true, { keepItems: true });
    }
  }

  private takeSearch(): void {
    Object.assign(this.source.filter, { [this.source.searchKey]: this.searchQuery });
  }

  /** The busy indicator of a question that was cancelled ends with the newer one's answer. */
  private async load(isBusy: boolean, options?: { keepItems: boolean }): Promise<void> {
    this.isBusy = isBusy;
    // Only the user's new question cancels others: the list itself leaves the filter's names alone.
    this.source.api.abortAllHttpRequest();
    await this.list.reload(options);
    this.isBusy &&= this.list.loading;
  }

  private async fetchPage(page: number): Promise<Outcome<Page<R>>> {
    const { filter, panel } = this.source;
    const request = this.source.request(page, filter);
    const outcome = this.isBusy
      ? await this.answers.load(request, panel)
      : await this.answers.ask(request, panel);
    return readPage(outcome, answer => {
      this.first ??= answer;
      const items = this.source.rows(answer) ?? [];
      this.source.takeIn?.(items, this.first);
      return pageOf(items, answer.paging_option);
    });
  }
}
