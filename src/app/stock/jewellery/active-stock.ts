/*
 * Lists jewellery stock page by page and gives the shared browser page what is particular to
 * jewellery. The grid gets an answer through `request`, picks its records with `rows`, and has
 * `takeIn` write a status text onto each. `status` reads that text back from the record, so it
 * depends on `takeIn` having run. `lookUp` fetches a single piece by its stock number.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { Panel } from '../../api/panel';
import type { JewelleryListType, JewelleryStockFilter } from '../../api/queries';
import { emptyJewelleryFilter } from '../../goods/filter/stock-filter-record';
import { StockGrid } from '../../goods/grid/stock-grid';
import { statusPictures } from '../../goods/jewellery/status-pictures';
import { pages } from '../../pages';
import { JewelsBrowserPage, jewelsParts } from '../browser/stock-browser-jewels';
import { JEWELLERY_STOCK } from './jewellery-stock';

@Component({
  selector: 'stock-list',
  templateUrl: '../browser/stock-browser-jewels.html',
  imports: jewelsParts,
  host: { 'data-twin': 'ActiveStockPage' },
})
export class ActiveStockPage extends JewelsBrowserPage<JewelleryRecord, JewelleryListType> {
  private readonly api = inject(ApiServiceProvider);

  protected readonly kind = JEWELLERY_STOCK;
  protected readonly allTypes = 'all';
  protected readonly hint = 'Category, Design No., Stock No.';
  protected readonly none = 'Searching record not found!';
  /**
   * Undefined for a status without a picture, even when the piece has a status text.
   */
  protected override readonly status = ({ JewelleryStock }: JewelleryRecord) => {
    const picture = statusPictures[JewelleryStock.status];
    return picture ? { picture, text: JewelleryStock.statusText } : undefined;
  };
  /**
   * The options read `this.api` while the page is being constructed, so `api` has to stay declared
   * above.
   */
  protected readonly grid = new StockGrid<
    JewelleryRecord,
    JewelleryStockFilter,
    JewelleryAnswers['getStockList']
  >({
    api: this.api,
    filter: emptyJewelleryFilter(),
    searchKey: 'universal_search',
    panel: new Panel('alert'),
    // List type and customer are read anew at every request, so a change counts from the next one
    // on.
    request: (page, filter) =>
      this.api.getStockList(page, filter, this.recordListType, this.customer_id),
    rows: answer => answer.jewellery_stock,
    // The labels come beside the rows: with `stats_des` { sold: 'Sold' }, a row of status 'sold'
    // gets 'Sold', and one without an entry gets undefined.
    takeIn: (rows, first) => {
      for (const row of rows) {
        row.JewelleryStock.statusText = first.stats_des?.[row.JewelleryStock.status];
      }
      this.mark(rows);
    },
    openFilter: (now, first) =>
      this.navigation.modal(pages.ActiveStockFilterPage, {
        ...now,
        max_price: first?.max_selling_price,
      }),
  });

  protected designNo({ JewelleryStock }: JewelleryRecord) {
    return JewelleryStock.design_no;
  }

  /**
   * Without `stock_data` the record stays empty too, instead of being an object that holds only a
   * gallery.
   */
  protected lookUp({ JewelleryStock }: JewelleryRecord) {
    return this.api.getStockItemDetail(JewelleryStock.stock_no).pipe(
      map(({ stock_data, gallery_data, ...answer }) => ({
        ...answer,
        record: stock_data && { ...stock_data, gallery: gallery_data },
      })),
    );
  }
}
