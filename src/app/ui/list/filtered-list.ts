import { inject } from '@angular/core';
import { Answers } from '../../api/answers';
import type { Panel } from '../../api/panel';
import type { SearchedList } from './list-bar';
import type { PagedList } from './paged-list';

/** A paged list with a search text and a chosen filter. Made as a field of the page. */
export abstract class FilteredList<Row, Filter extends object> implements SearchedList {
  protected readonly answers = inject(Answers);

  abstract readonly list: PagedList<Row>;
  /** Why something done to the rows was refused. It stands beside them until they are loaded anew. */
  abstract readonly refusal: Panel;
  searchQuery = '';

  /** `chosen` is the filter: at first one that chooses nothing. */
  constructor(protected chosen: Filter) {}

  get isSearching(): boolean {
    return this.list.waiting && this.searchQuery !== '';
  }

  get isFilterSelected(): boolean {
    return Object.values(this.chosen).some(Boolean);
  }

  /** Loads the rows anew for the search text, on its every change, and for the chosen filter. */
  generalSearch(): void {
    this.refusal.clear();
    void this.list.reload();
  }

  /** Lets the user choose a filter, and loads the rows for it. */
  abstract advanceSearch(): Promise<void>;
}
