/*
 * Lists jewellery returns on the shared list page, giving it the request, the pages that belong to
 * it and the way a row is read from the answer.
 */
import { Component, inject } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { listedReturn, returnList } from '../return-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'SalesReturnListPage' },
})
export class SalesReturnListPage extends DocumentListPage {
  /**
   * Must stay above `kind`, whose initializer reads it as soon as the page is made.
   */
  private readonly api = inject(ApiServiceProvider);
  protected readonly kind = returnList(this.api, {
    form: pages.SalesReturnPage,
    detail: pages.SalesReturnDetailPage,
    filter: pages.PendingFilterPage,
    searchHint: 'Search quotation...',
    ask: this.api.getSalesReturnInvoices,
    // The header comes under the name of its record, so it is renamed before it goes on with the
    // customer.
    row: ({ JewellerySalesReturn: header, Customer }) => listedReturn(header, Customer),
  });
}
