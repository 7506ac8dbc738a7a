import { inject } from '@angular/core';
import { Answers } from '../../api/answers';
import type { Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { Id } from '../../api/records';
import { PagedList, pageOf, readPage, type Page } from '../../ui/list/paged-list';
import type { SoldItemsRequest } from './return-kind';

/** What one customer has bought and can bring back. Made as a field of the page. */
export class SoldItems<L> {
  private readonly answers = inject(Answers);

  readonly list = new PagedList(page => this.getItems(page), new Panel('list'));
  searchQuery = '';
  private customer_id: Id = '';
  /** Whether the next request runs under the busy indicator. */
  private isBusy = false;

  /** `loaded` hears of all rows that are listed, whenever some have come. */
  constructor(
    private readonly request: SoldItemsRequest<L>,
    private readonly loaded: (rows: L[]) => void,
  ) {}

  /** Lists the items of a customer from the first page, without a search text. */
  open(customer_id: Id, { isBusy = false } = {}): void {
    this.customer_id = customer_id;
    this.isBusy = isBusy;
    this.generalSearch('');
  }

  /** Lists what the text finds. Without a customer there is nothing to ask for. */
  generalSearch(text: string): void {
    this.searchQuery = text;
    if (this.customer_id !== '') {
      void this.list.reload();
    }
  }

  private async getItems(page: number): Promise<Outcome<Page<L>>> {
    const { customer_id, searchQuery: general_search, list, isBusy } = this;
    const request = this.request(page, { customer_id, notInvalues: '', general_search });
    this.isBusy = false;
    const outcome = await this.answers[isBusy ? 'load' : 'ask'](request, list.panel);
    return readPage(outcome, ({ rows, paging_option }) => {
      this.loaded([...list.items, ...rows]);
      return pageOf(rows, paging_option);
    });
  }
}
