/*
 * Shows silver designs in a grid from which a quotation form picks. The ids already on the form go
 * into the filter first, and entering the view then opens the grid, so that its requests can carry
 * them. Rows are marked as they are taken in, from the form's ids and from the picks made here. A
 * row that is not yet added leads through a lookup to the design's detail page, and the result of
 * that page decides whether the pick is confirmed.
 */
import { Component, inject, Input, type OnInit } from '@angular/core';
import { NewestAnswer } from '../../../api/newest-answer';
import { Panel } from '../../../api/panel';
import type { SilverStockFilter } from '../../../api/queries';
import type { Id } from '../../../api/records';
import type { SilverAnswers } from '../../../api/silver/answers';
import type { DesignRecord } from '../../../api/silver/records';
import { SilverApiServiceProvider } from '../../../api/silver/silver-api-service';
import { Navigation } from '../../../core/pages/navigation';
import { sameKey } from '../../../core/values/same-key';
import { emptySilverFilter } from '../../../goods/filter/stock-filter-record';
import { Picks } from '../../../goods/grid/picks';
import { showsCategory, StockCard } from '../../../goods/grid/stock-card';
import { StockGrid } from '../../../goods/grid/stock-grid';
import { firstPhoto } from '../../../goods/thumbnail';
import { pages } from '../../../pages';
import { ListBar } from '../../../ui/list/list-bar';
import { ListFrame } from '../../../ui/list/list-frame';
import { Row } from '../../../ui/list/row';
import { parts } from '../../../ui/parts';
import { designIn } from './design-facts';
import { designFilter, narrowsDesigns } from './design-filter';

/** All designs by their photographs, for the quotation below to pick from. */
@Component({
  selector: 'stock-list',
  templateUrl: './silver-design-stock.html',
  imports: [ListBar, ListFrame, parts, Row, StockCard],
})
export class SilverDesignStockPage implements OnInit {
  private readonly api = inject(SilverApiServiceProvider);
  private readonly newest = new NewestAnswer();
  private readonly navigation = inject(Navigation);

  /** Whether the designs can be picked. */
  @Input() invoiceFilter = false;
  /** The designs on the form, which the server leaves out. */
  @Input() selected_StockIds: readonly Id[] = [];

  protected readonly category_visiblity = showsCategory();
  protected readonly firstPhoto = firstPhoto;
  private readonly picks = new Picks<DesignRecord>(record => record.Design);
  protected readonly grid = new StockGrid<
    DesignRecord,
    SilverStockFilter,
    SilverAnswers['getDesignList_ForQuotation']
  >({
    api: this.api,
    filter: emptySilverFilter(),
    searchKey: 'universal_search',
    narrows: narrowsDesigns,
    panel: new Panel('alert'),
    // The request and `narrows` both go through designFilter, so a price entered for a unit that
    // is not chosen neither reaches the server nor counts as narrowing.
    request: (page, filter) => this.api.getDesignList_ForQuotation(page, designFilter(filter)),
    rows: answer => answer.designs_data,
    takeIn: rows => {
      for (const row of rows) {
        // The mark is worked out for rows as they are taken in, so a design picked earlier shows
        // as added when a later answer brings it again.
        const isOnForm = this.selected_StockIds.some(id => sameKey(id, row.Design.id));
        row.isAdded = isOnForm || this.picks.holds(row);
      }
    },
    // `first` may be missing, and then both maxima go to the filter page as undefined.
    openFilter: (now, first) =>
      this.navigation.modal(pages.ActiveSilverStockFilterPage, {
        ...now,
        pcs_max_price: first?.max_selling_price,
        wt_max_price: first?.max_selling_price,
      }),
  });

  ngOnInit(): void {
    // The ids 12 and 15 become '12,15'. narrowsDesigns blanks this field, so leaving out the
    // form's designs does not count as a narrowed list.
    this.grid.source.filter.not_in_ids = this.selected_StockIds.join(',');
  }

  ionViewWillEnter(): void {
    void this.grid.open();
  }

  /**
   * A pick is confirmed in the design's detail, and taken back at once. A design that is gone opens
   * nothing.
   */
  protected async showDetailForAddToReceipt(row: DesignRecord): Promise<void> {
    if (row.isAdded) {
      this.picks.takeBack(row);
      return;
    }
    const request = this.api.getQuotationItemDetail(row.Design.id, 'design_id');
    const { answer } = await this.newest.load(request, 'alert');
    // Falsy both when the load gave no answer and when designIn finds no design in it, so no page
    // opens in either case.
    const itemDetail = answer && designIn(answer);
    if (itemDetail) {
      const params = { itemDetail, isForAddEdit: true, receiptItemDetail: true };
      // The detail page closes with true only after it has added the design. Closed in another
      // way, it leaves the pick unconfirmed.
      if (await this.navigation.modal(pages.SilverQuotationItemDetailPage, params)) {
        this.picks.confirm(row, 'Show Detailes Stock Added Message', row.Design.design_no);
      }
    }
  }
}
