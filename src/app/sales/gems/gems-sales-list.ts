/*
 * Lists gem invoices with the shared list page; `salesList` gets the service, the pages for form,
 * detail and filter, and the way to make a row.
 */
import { Component, inject } from '@angular/core';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { listedSale, salesList } from '../sales-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'GemsSalesListPage' },
})
export class GemsSalesListPage extends DocumentListPage {
  protected readonly kind = salesList(inject(GemsApiServiceProvider), {
    form: pages.GemsSalesAddPage,
    detail: pages.GemsSalesDetailPage,
    filter: pages.GemsInvoiceFilterPage,
    filterEndsSearch: true,
    isBusyFetching: false,
    // What remains beside `GemsSale` goes on as the parties; the item count is the stored
    // `total_items`, not a count made here.
    row: ({ GemsSale, ...parties }) => listedSale(GemsSale, GemsSale.total_items, parties),
  });
}
