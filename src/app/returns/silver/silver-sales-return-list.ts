/*
 * Lists the sales returns of silver by giving the shared list page a `kind` from `returnList`.
 * What it adds is silver's own: the pages to open, the request for one page of the list and the
 * way a row is read.
 */
import { Component, inject } from '@angular/core';
import type { DocumentListFilter } from '../../api/queries';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { withDueKeys } from '../../documents/list/list-kind';
import { pages } from '../../pages';
import { listedReturn, returnList } from '../return-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'SilverSalesReturnListPage' },
})
export class SilverSalesReturnListPage extends DocumentListPage {
  /**
   * Must stand above `kind`, whose initialiser reads it: fields are set in the order in which they
   * are written.
   */
  private readonly api = inject(SilverApiServiceProvider);
  protected readonly kind = returnList(this.api, {
    form: pages.SilverSalesReturnPage,
    detail: pages.SilverSalesReturnDetailPage,
    filter: pages.SilverPendingFilterPage,
    searchHint: 'Search sales return...',
    ask: (page: number, filter: DocumentListFilter) =>
      this.api.getSalesReturnInvoices(page, withDueKeys(filter)),
    row: ({ SilverSalesReturn: header, Customer }) => listedReturn(header, Customer),
  });
}
