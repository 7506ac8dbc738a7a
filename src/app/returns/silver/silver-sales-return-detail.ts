/*
 * Shows one stored sales return of silver on the shared detail page. The answer of `detailApi`
 * goes through `documentOf`, which adds the common field names to each line and leaves the total
 * to `shownReturn`.
 */
import { Component, inject } from '@angular/core';
import type { SilverAnswers } from '../../api/silver/answers';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { DocumentDetailPage, documentDetailParts } from '../../documents/detail/document-detail';
import type { ItemisedDocument } from '../../documents/detail/shown-document';
import { SilverDetailCard, type ShownSilver } from '../../documents/silver/silver-detail-card';
import { RETURN_DETAIL, shownReturn } from '../return-detail-kind';

type Answer = SilverAnswers['getSalesReturnInvoiceDetail'];

@Component({
  selector: 'invoice-detail',
  templateUrl: '../../documents/detail/document-detail.html',
  imports: [documentDetailParts, SilverDetailCard],
  host: { 'data-twin': 'SilverSalesReturnDetailPage' },
})
export class SilverSalesReturnDetailPage extends DocumentDetailPage<
  Answer,
  ItemisedDocument<ShownSilver>
> {
  protected readonly kind = RETURN_DETAIL;
  protected readonly detailApi = inject(SilverApiServiceProvider).getSalesReturnInvoiceDetail;

  protected documentOf({ sales_return_invoice_data: invoice }: Answer) {
    if (!invoice) {
      return undefined;
    }
    // The spread must keep `price`, because `shownReturn` adds up that field and not its copy in
    // `amount`. Without items `lines` is undefined, which `shownReturn` turns into an empty list
    // with a total of 0. A unit other than 'gwt' is worded as pieces.
    const lines = invoice.SilverSalesReturnItem?.map(line => ({
      ...line,
      number: line.SilverStock?.stock_no,
      subcategory: line.SubCategory?.category_name,
      gallery: line.gallery_data,
      unitWord: line.price_unit === 'gwt' ? ('Gms' as const) : ('Pcs ' as const),
      amount: line.price,
    }));
    return shownReturn(invoice, invoice.SilverSalesReturn, lines);
  }
}
