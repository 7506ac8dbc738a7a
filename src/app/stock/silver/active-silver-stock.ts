/*
 * Lists the silver stock in a grid and gives the shared browser page what is particular to silver.
 * The grid loads through `request` with the current list type and customer, and takes its records
 * from `stock_data`. The filter opens with the filter in use plus the highest prices from an
 * answer, and `lookUp` finds a single item by its id.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { Panel } from '../../api/panel';
import type { SilverListType, SilverStockFilter } from '../../api/queries';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverRecord } from '../../api/silver/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { emptySilverFilter } from '../../goods/filter/stock-filter-record';
import { StockGrid } from '../../goods/grid/stock-grid';
import { pages } from '../../pages';
import { JewelsBrowserPage, jewelsParts } from '../browser/stock-browser-jewels';
import { SILVER_STOCK } from './silver-stock';

@Component({
  selector: 'stock-list',
  templateUrl: '../browser/stock-browser-jewels.html',
  imports: jewelsParts,
  host: { 'data-twin': 'ActiveSilverStockPage' },
})
export class ActiveSilverStockPage extends JewelsBrowserPage<SilverRecord, SilverListType> {
  private readonly api = inject(SilverApiServiceProvider);

  protected readonly kind = SILVER_STOCK;
  /**
   * One comma-separated string, not a list, and without spaces between the names.
   */
  protected readonly allTypes =
    'active,pending,sold,onStockCheck,lost,broken,repair,activeNSelectCustomerPending';
  protected readonly hint = 'Category, Design No, Stock No';
  protected readonly none = 'Records not found!';
  protected override readonly opensInPicker = false;
  /**
   * Built during construction, so `api` has to be declared above it.
   */
  protected readonly grid = new StockGrid<
    SilverRecord,
    SilverStockFilter,
    SilverAnswers['getStockList']
  >({
    api: this.api,
    filter: emptySilverFilter(),
    searchKey: 'universal_search',
    panel: new Panel('alert', '!'),
    request: (page, filter) =>
      this.api.getStockList(page, filter, this.recordListType, this.customer_id),
    rows: answer => answer.stock_data,
    takeIn: this.mark,
    // The prices are optional because there may be no answer yet; the filter then opens without
    // them.
    openFilter: (now, first) =>
      this.navigation.modal(pages.ActiveSilverStockFilterPage, {
        ...now,
        pcs_max_price: first?.pcs_wise_max_selling_price,
        wt_max_price: first?.wt_wise_max_selling_price,
      }),
  });

  /**
   * The design is a record beside `SilverStock` and may be missing, which gives undefined.
   */
  protected designNo({ Design }: SilverRecord) {
    return Design?.design_no;
  }

  /**
   * The answer holds a list, of which only the first record counts. An empty list gives an
   * undefined `record`, while the other fields of the answer are still passed on.
   */
  protected lookUp({ SilverStock }: SilverRecord) {
    return this.api.getSalesItemDetail(SilverStock.id, 'id', this.customer_id ?? '').pipe(
      map(({ stock_data, gallery_data, ...answer }) => ({
        ...answer,
        record: stock_data?.[0] && { ...stock_data[0], gallery: gallery_data },
      })),
    );
  }
}
