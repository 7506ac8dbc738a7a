import { inject } from '@angular/core';
import { Answers } from '../../api/answers';
import type { StockCheckPiece } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { bringing, type Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { Id } from '../../api/records';
import { PagedList, readPage, type Page } from '../../ui/list/paged-list';
import { piecesIn, rangeOf } from './row-range';
import type { Restriction } from './stock-check-filter';

/**
 * What is still to be found in a run, and what the user has found of it. The ticks outlive every
 * search, filter and page, until they are saved. Made as a field of the page.
 */
export class UncheckedPieces {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);

  readonly list = new PagedList(page => this.getStockList(page), new Panel('alert'));
  /** Why the last save was refused. The rows stay below it. */
  readonly refusal = new Panel('alert');
  /** Ids, in the order of ticking. */
  readonly ticked = new Set<number>();
  searchQuery = '';
  restriction: Restriction = { category_id: '', sub_category_id: '' };
  /** All that are not checked, and those that search and restriction leave of them. */
  recordsTotal = 0;
  recordsFiltered = 0;
  /** The search text was scanned: what it finds is found. */
  private isScan = false;
  private isUnanswered = false;

  constructor(private readonly runId: () => Id) {}

  get isFilterSelected(): boolean {
    return Object.values(this.restriction).some(Boolean);
  }

  /** The list is missing for a reason that the server or the phone has named. */
  get isRefused(): boolean {
    return this.list.panel.reason !== undefined && !this.isUnanswered;
  }

  generalSearch(text: string, { isScan = false } = {}): void {
    this.searchQuery = text;
    this.isScan = isScan;
    this.refusal.clear();
    void this.list.reload();
  }

  restrict(restriction: Restriction): void {
    this.restriction = restriction;
    this.generalSearch(this.searchQuery);
  }

  isTicked(piece: StockCheckPiece): boolean {
    return this.ticked.has(piece.JewelleryStock.id);
  }

  toggle({ JewelleryStock: { id } }: StockCheckPiece): void {
    if (!this.ticked.delete(id)) {
      this.ticked.add(id);
    }
  }

  /** These have left the list. What was ticked while they were on their way stays ticked. */
  saved(ids: readonly number[]): void {
    for (const id of ids) {
      this.ticked.delete(id);
    }
    this.generalSearch('');
  }

  private async getStockList(page: number): Promise<Outcome<Page<StockCheckPiece>>> {
    const range = rangeOf(page);
    const request = this.api.getUncheckStockList({
      stock_check_id: this.runId(),
      ...this.restriction,
      ...range,
      general_search: this.searchQuery,
    });
    const outcome = await this.answers.ask(bringing('data', request), this.list.panel);
    this.isUnanswered = outcome.failed === true;
    return readPage(outcome, answer => {
      this.recordsTotal = answer.recordsTotal ?? this.recordsTotal;
      this.recordsFiltered = answer.recordsFiltered ?? this.recordsFiltered;
      const found = piecesIn(answer, range, this.recordsFiltered);
      if (this.isScan && page === 1) {
        for (const { JewelleryStock } of found.items) {
          this.ticked.add(JewelleryStock.id);
        }
      }
      return found;
    });
  }
}
