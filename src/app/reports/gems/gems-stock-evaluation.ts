/*
 * Lists gems packets page by page, filtered by a stone and a search text, and offers the same
 * selection as a file. Picking a stone or searching stores the filter and reloads the list, which
 * calls fetchPage; that asks the service and turns each row into an Evaluation. The filter and the
 * last page number are shared by the view and the file request, so both go through ask.
 */
import { Component, inject } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import type { Observable } from 'rxjs';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { Outcome } from '../../api/outcome';
import type { ReportType } from '../../api/queries';
import type { FileAnswer, Id, SuggestionEntry } from '../../api/records';
import { currencySymbol } from '../../core/values/currency';
import { leaveSearch } from '../../ui/fields/leave-field';
import { SuggestField, type SuggestionSource } from '../../ui/fields/suggest-field';
import { ListFrame } from '../../ui/list/list-frame';
import { PagedList, pageOf, readPage, type Page } from '../../ui/list/paged-list';
import { Row } from '../../ui/list/row';
import { parts } from '../../ui/parts';
import { ReportBar } from '../frame/report-bar';
import { ReportFramePage } from '../frame/report-frame';
import { evaluate, type Evaluation } from './evaluate';
import { EvaluationCard } from './evaluation-card';

/** Packet by packet, what the rest must bring to earn its cost. This report has no summary. */
@Component({
  selector: 'report-list',
  templateUrl: './gems-stock-evaluation.html',
  imports: [EvaluationCard, IonInput, ListFrame, parts, ReportBar, Row, SuggestField],
})
export class GemsStockEvaluationPage extends ReportFramePage {
  private readonly api = inject(GemsApiServiceProvider);

  protected readonly leaveSearch = leaveSearch;
  /**
   * The base class has run its constructor before these fields are set, so base and panel can be
   * read here.
   */
  protected readonly symbol = currencySymbol(this.base.unicode);
  protected readonly list = new PagedList(page => this.fetchPage(page), this.panel);
  protected readonly stones: SuggestionSource = text => this.api.getStoneList(1, text, 'no');
  private stone_id: Id = '';
  protected lot_sku_searchkey = '';
  /** The page that was asked for last. A file is asked for with the same one. */
  private pageNo = 1;

  constructor() {
    super({ panelStep: 1 });
  }

  protected get isRecordNotFound(): boolean {
    return this.list.nothingFound;
  }

  /**
   * An arrow field keeps its this when it is handed on as a plain function.
   */
  protected readonly load = (): Promise<void> => this.list.reload();

  /** Takes a tapped stone. Typing in its field, or clearing it, does not change the stone. */
  protected pickStone({ id }: SuggestionEntry): void {
    // The id must be stored before the reload, since ask reads it from the field.
    this.stone_id = id;
    void this.load();
  }

  protected search(text: string): void {
    this.lot_sku_searchkey = text;
    void this.load();
  }

  protected askFile(type: ReportType): Observable<FileAnswer> {
    return this.ask(type);
  }

  /**
   * Reads the filter and page at the moment of the call, so a file request follows the latest
   * values even if they were set after the list was loaded.
   */
  private ask(type: ReportType) {
    const { stone_id, lot_sku_searchkey, pageNo } = this;
    return this.api.getStockEvaluationReport(stone_id, lot_sku_searchkey, type, pageNo);
  }

  private async fetchPage(page: number): Promise<Outcome<Page<Evaluation>>> {
    // Has to be set before ask below, which takes the page from this field and not from the
    // parameter.
    this.pageNo = page;
    // Earlier requests are dropped before the new one is made; the other way round, the abort
    // could hit the new request too.
    this.api.abortAllHttpRequest();
    // An answer without gems_stocks_data counts as a page with no rows.
    return readPage(await this.getReport(this.ask('view'), page), answer =>
      pageOf((answer.gems_stocks_data ?? []).map(evaluate), answer.paginator),
    );
  }
}
