import { inject } from '@angular/core';
import { shareReplay, tap } from 'rxjs';
import { Answers } from '../../api/answers';
import type { StockCheckAnswer, StockCheckPiece } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { bringing, type Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { Id } from '../../api/records';
import { amountOf } from '../../core/values/numbers';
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
  /** The ids of the ticked pieces, in the order of ticking. */
  readonly ticked = new Set<number>();
  searchQuery = '';
  restriction: Restriction = { category_id: '', sub_category_id: '' };
  /** How many pieces are not checked, and how many of them search and restriction leave. */
  recordsTotal = 0;
  recordsFiltered = 0;
  /** Whether the search text was scanned, and its answer hasn't come: what that lists is found. */
  private isScan = false;
  private isUnanswered = false;
  /** How many pieces are found and saved. */
  checkedCount = 0;

  constructor(private readonly runId: () => Id) {}

  /** Begins a visit to a run of which `checked` pieces were found before. */
  begin(checked: number): void {
    this.checkedCount = checked;
    void this.list.reload();
  }

  get isFilterSelected(): boolean {
    return Object.values(this.restriction).some(Boolean);
  }

  /** Whether the list is missing for a reason that the server or the phone has named. */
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

  /** Goes on with all that is still to be found, once these pieces are saved. Newer ticks stay. */
  saved(ids: readonly number[]): void {
    this.checkedCount += ids.length;
    for (const id of ids) {
      this.ticked.delete(id);
    }
    this.generalSearch('');
  }

  private async getStockList(page: number): Promise<Outcome<Page<StockCheckPiece>>> {
    const range = rangeOf(page);
    const asked = this.api.getUncheckStockList({
      stock_check_id: this.runId(),
      ...this.restriction,
      ...range,
      general_search: this.searchQuery,
    });
    // A scan's request goes on when the next search takes its place: what it finds is ticked, too.
    const request = this.isScan ? asked.pipe(tap(this.tick), shareReplay(1)) : asked;
    // Nobody scans on before the piece is ticked.
    const outcome = await this.answers[this.isScan ? 'load' : 'ask'](
      bringing('data', request),
      this.list.panel,
    );
    this.isUnanswered = outcome.failed === true;
    return readPage(outcome, answer => {
      this.recordsFiltered = amountOf(answer.recordsFiltered ?? this.recordsFiltered);
      this.recordsTotal = amountOf(answer.recordsTotal ?? this.recordsTotal);
      this.isScan = false; // What the user unticks stays so when the list comes anew.
      return piecesIn(answer, range, this.recordsFiltered);
    });
  }

  private readonly tick = ({ data = [] }: StockCheckAnswer): void => {
    for (const { JewelleryStock } of data) {
      this.ticked.add(JewelleryStock.id);
    }
  };
}
