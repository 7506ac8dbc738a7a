/*
 * Lists jewellery invoices with the shared list page; `salesList` gets the service, the pages for
 * form, detail and filter, and the way to make a row.
 */
import { Component, inject } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { listedSale, salesList } from '../sales-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'SalesListPage' },
})
export class SalesListPage extends DocumentListPage {
  protected readonly kind = salesList(inject(ApiServiceProvider), {
    form: pages.SalesAddPage,
    detail: pages.SalesDetailPage,
    filter: pages.SalesFilterPage,
    // Takes the sale's own record out; what is left beside it goes on as the parties.
    row: ({ JewellerySale, ...parties }) =>
      listedSale(JewellerySale, JewellerySale.total_items, parties),
  });
}
