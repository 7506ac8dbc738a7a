/*
 * Lists the silver sales on the shared document list. `kind` joins the silver requests with the
 * pages for form, detail and filter, and an edit begun elsewhere arrives as the event
 * 'editFromDetail'.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { AppEvents } from '../../core/events';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { listedSale, salesList } from '../sales-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'SilverSalesListPage' },
})
export class SilverSalesListPage extends DocumentListPage {
  protected readonly kind = salesList(inject(SilverApiServiceProvider), {
    form: pages.SilverSalesAddPage,
    detail: pages.SilverSalesDetailPage,
    filter: pages.SilverSalesFilterPage,
    itemWords: ['Item ', 'Items '],
    // The sale itself is taken out of the record, and whatever remains beside it goes on as the
    // parties.
    row: ({ SilverJewellerySale, ...parties }) =>
      listedSale(SilverJewellerySale, SilverJewellerySale.total_sold_items_count, parties),
  });

  constructor() {
    super();
    // Belongs in the constructor: takeUntilDestroyed without an argument needs the injection
    // context.
    inject(AppEvents)
      .on('editFromDetail')
      .pipe(takeUntilDestroyed())
      .subscribe(this.documents.open);
  }
}
