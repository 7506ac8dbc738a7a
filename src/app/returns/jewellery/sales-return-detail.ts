/*
 * Shows one jewellery return on the shared detail page. The subclass supplies the request and
 * `documentOf`, which picks the return out of the answer and hands its header and pieces to
 * `shownReturn`.
 */
import { Component, inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { DocumentDetailPage, documentDetailParts } from '../../documents/detail/document-detail';
import type { ItemisedDocument } from '../../documents/detail/shown-document';
import {
  JewelleryDetailCard,
  withSubcategory,
  type ShownPiece,
} from '../../documents/jewellery/jewellery-detail-card';
import { RETURN_DETAIL, shownReturn } from '../return-detail-kind';

type Answer = JewelleryAnswers['getSalesReturnInvoiceDetail'];

@Component({
  selector: 'invoice-detail',
  templateUrl: '../../documents/detail/document-detail.html',
  imports: [documentDetailParts, JewelleryDetailCard],
  host: { 'data-twin': 'SalesReturnDetailPage' },
})
export class SalesReturnDetailPage extends DocumentDetailPage<
  Answer,
  ItemisedDocument<ShownPiece>
> {
  protected readonly kind = RETURN_DETAIL;
  /**
   * Held as a bare function: a call through this field doesn't bring the service along as `this`.
   */
  protected readonly detailApi = inject(ApiServiceProvider).getSalesReturnInvoiceDetail;

  protected documentOf({ sales_return_invoice_data: invoice }: Answer) {
    // An answer without the return gives no document; the lines below rely on it being there.
    if (!invoice) {
      return undefined;
    }
    // Stays undefined, rather than an empty list, if the answer has no items.
    const lines = invoice.JewellerySalesReturnItem?.map(withSubcategory);
    return shownReturn(invoice, invoice.JewellerySalesReturn, lines);
  }
}
