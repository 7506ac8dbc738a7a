/*
 * Lists the gems quotations on the shared document list. The class holds no logic of its own
 * beyond `kind`, which names the service to ask, the pages to open from here, the texts for
 * cancelling and the way a record becomes a row.
 */
import { Component, inject } from '@angular/core';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { listedQuotation, quotationList } from '../quotation-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'GemsQuotationListPage' },
})
export class GemsQuotationListPage extends DocumentListPage {
  protected readonly kind = quotationList(inject(GemsApiServiceProvider), {
    form: pages.GemsQuotationAddPage,
    detail: pages.GemsQuotationDetailPage,
    filter: pages.GemsQuotationFilterPage,
    itemWords: ['Item ', 'Items '],
    isBusyFetching: false,
    cancels: {
      question: (invoiceNo, texts) => texts.message('cancel Invoice Message', invoiceNo),
      showsRefusal: false,
      toastOnEdit: 'Invoice canceled. Editing not allowed.',
    },
    // Whatever the record holds beside its header is passed on as the parties. A record without a
    // header yields no row.
    row: ({ GemsQuotation: header, ...parties }) =>
      header && listedQuotation(header, header.total_price, parties),
  });
}
