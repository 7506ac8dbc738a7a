import { inject } from '@angular/core';
import { catchError, map, of, type Observable } from 'rxjs';
import { needed } from '../../api/needed';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { DocumentListFilter } from '../../api/queries';
import type { PagedAnswer } from '../../api/records';
import { Navigation } from '../../core/pages/navigation';
import { sameKey } from '../../core/values/same-key';
import { FilteredList } from '../../ui/list/filtered-list';
import { PagedList, pageOf, readPage, type Page } from '../../ui/list/paged-list';
import type { DocumentListKind, ListedDocument } from './list-kind';

/** What a row tells of its document, but for the status: that is for the server to refuse. */
const TOLD = [
  'customer_name',
  'date',
  'due_date',
  'total_items',
  'amount',
  'unicode',
] as const satisfies (keyof ListedDocument)[];
const UNFILTERED = { customer_id: '', start_date: '', end_date: '' };

/** The documents that a list shows. */
export class ListedDocuments<A extends PagedAnswer> extends FilteredList<
  ListedDocument,
  typeof UNFILTERED
> {
  private readonly navigation = inject(Navigation);

  readonly list = new PagedList(page => this.listApi(page), new Panel('alert'));
  readonly refusal = new Panel('alert');
  /** Numbers of cancelled documents, since a list asked for before may bring them as they were. */
  private readonly canceled = new Set<string>();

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

  /** Marks a document as cancelled, also where its row has been loaded anew since. */
  cancel(invoiceNo: string): void {
    this.canceled.add(invoiceNo);
    this.markCanceled(this.list.items);
  }

  /** Whether others have changed a document since it was listed, as far as its row tells. */
  hasChanged(row: ListedDocument): Observable<boolean> {
    const { id, invoice_no } = row;
    const { ask, listed } = this.kind();
    return needed(ask(1, { ...UNFILTERED, general_search: invoice_no })).pipe(
      map(answer => {
        const rows = answer.response === 'success' ? listed(answer) : [];
        const now = rows.find(one => sameKey(one.id, id));
        return now !== undefined && TOLD.some(fact => now[fact] !== row[fact]);
      }),
      catchError(() => of(false)),
    );
  }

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
    return readPage(outcome, answer =>
      pageOf(this.markCanceled(listed(answer)), answer.paging_option),
    );
  }

  private markCanceled(rows: ListedDocument[]): ListedDocument[] {
    for (const row of rows) {
      if (this.canceled.has(row.invoice_no)) {
        row.isCanceled = true;
      }
    }
    return rows;
  }
}
