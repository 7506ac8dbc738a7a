/*
 * Lists the checked pieces of one run, ten rows at a time. The paged list turns a page number into
 * a row range, asks the server for it, and lets piecesIn decide by totalItems whether more
 * follows.
 */
import { Component, inject, Input, type OnInit } from '@angular/core';
import { Answers } from '../../api/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { bringing } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { Id } from '../../api/records';
import { ListFrame } from '../../ui/list/list-frame';
import { PagedList, readPage } from '../../ui/list/paged-list';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { PieceCard } from './piece-card';
import { piecesIn, rangeOf } from './row-range';

/** The pieces of a run that are found and saved. */
@Component({
  selector: 'page-stock-check',
  templateUrl: './checked-stock-items.html',
  imports: [ListFrame, parts, PieceCard, Row],
})
export class CheckedStockItemsPage implements OnInit {
  private readonly answers = inject(Answers);
  private readonly api = inject(ApiServiceProvider);

  @Input() stockcheckName_id: Id = '';
  /** How many pieces the run counts. */
  @Input() totalItems = 0;

  /**
   * Has to stand above `list`, whose initializer hands it on at once.
   */
  private readonly panel = new Panel('alert');
  /**
   * With totalItems 12, page 2 asks from row 10; as 10 + 10 is not below 12, the list ends there.
   */
  protected readonly list = new PagedList(async page => {
    const range = rangeOf(page);
    const request = this.api.getCheckedStockList(this.stockcheckName_id, range.start, range.length);
    const outcome = await this.answers.ask(bringing('data', request), this.panel);
    return readPage(outcome, answer => piecesIn(answer, range, this.totalItems));
  }, this.panel);

  /**
   * Loading waits until here because the inputs are not set while the fields are initialized.
   */
  ngOnInit(): void {
    void this.list.reload();
  }
}
