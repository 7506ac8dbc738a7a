import { inject } from '@angular/core';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { DocumentListFilter } from '../../api/queries';
import type { PagedAnswer } from '../../api/records';
import { Navigation } from '../../core/pages/navigation';
import { FilteredList } from '../../ui/list/filtered-list';
import { PagedList, pageOf, readPage, type Page } from '../../ui/list/paged-list';
import type { DocumentListKind, ListedDocument } from './list-kind';

const UNFILTERED = { customer_id: '', start_date: '', end_date: '' };

/** The documents that a list shows. */
export class ListedDocuments<A extends PagedAnswer> extends FilteredList<
  ListedDocument,
  typeof UNFILTERED
> {
  private readonly navigation = inject(Navigation);

  readonly list = new PagedList(page => this.listApi(page), new Panel('alert'));
  readonly refusal = new Panel('alert');

  constructor(private readonly kind: () => DocumentListKind<A>) {
    super(UNFILTERED);
  }

  /** Loads the list as it is now. What the kind says is forgotten first. */
  readonly open = (): void => {
    const { entryClears } = this.kind();
    if (entryClears.includes('search')) {
      this.searchQuery = '';
    }
    if (entryClears.includes('filter')) {
      this.chosen = UNFILTERED;
    }
    this.generalSearch();
  };

  /** Only the user's new question cancels others: the list itself leaves the filter's names alone. */
  override generalSearch(): void {
    this.kind().api.abortAllHttpRequest();
    super.generalSearch();
  }

  /** A search or filter that got no answer is asked for again as it is. */
  readonly retry = (): void => {
    this.generalSearch();
  };

  async advanceSearch(): Promise<void> {
    const { isFilterSelected, filterObj } = this;
    const kind = this.kind();
    const filterObject = kind.filterObject?.(filterObj) ?? filterObj;
    const selected = await this.navigation.modal(kind.filter, { isFilterSelected, filterObject });
    if (selected) {
      const { customer_id, date_from, date_to } = selected.filter;
      this.chosen = { customer_id, start_date: date_from, end_date: date_to };
      if (kind.filterEndsSearch) {
        this.searchQuery = '';
      }
      this.generalSearch();
    }
  }

  private get filterObj(): DocumentListFilter {
    return { general_search: this.searchQuery, ...this.chosen };
  }

  private async listApi(page: number): Promise<Outcome<Page<ListedDocument>>> {
    const { ask, listed } = this.kind();
    const outcome = await this.answers.ask(ask(page, this.filterObj), this.list.panel);
    return readPage(outcome, answer => pageOf(listed(answer), answer.paging_option));
  }
}
