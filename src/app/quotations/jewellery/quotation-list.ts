/*
 * Lists jewellery quotations by giving the shared list page its requests, the pages it leads to
 * and a way to read a row.
 */
import { Component, inject } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { listedQuotation, quotationList } from '../quotation-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'QuotationListPage' },
})
export class QuotationListPage extends DocumentListPage {
  protected readonly kind = quotationList(inject(ApiServiceProvider), {
    form: pages.QuotationAddPage,
    detail: pages.QuotationDetailPage,
    filter: pages.QuotationFilterPage,
    // What remains of the row beside its header goes on as the parties. Without a header the
    // result is undefined.
    row: ({ JewelleryQuotation: header, ...parties }) =>
      header && listedQuotation(header, header.quotation_amount, parties),
  });
}
