/*
 * Lists silver quotations on the shared list page, by naming the pages for form, detail and filter
 * and telling how a row of the answer becomes a listed quotation.
 */
import { Component, inject } from '@angular/core';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { listedQuotation, quotationList } from '../quotation-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'SilverQuotationListPage' },
})
export class SilverQuotationListPage extends DocumentListPage {
  protected readonly kind = quotationList(inject(SilverApiServiceProvider), {
    form: pages.SilverQuotationAddPage,
    detail: pages.SilverQuotationDetailPage,
    filter: pages.SilverQuotationFilterPage,
    // The header is split off and the rest of the row goes on as the parties. A row without a
    // header gives no listed quotation.
    row: ({ SilverJewelleryQuotation: header, ...parties }) =>
      header && listedQuotation(header, header.quotation_amount, parties),
  });
}
