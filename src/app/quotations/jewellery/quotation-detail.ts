/*
 * Shows one jewellery quotation on the shared detail page. The page supplies the request and the
 * settings, and `documentOf` reshapes the answer into the header, categories, total and lines that
 * the shared template works with.
 */
import { Component, inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { categoryCounter } from '../../documents/detail/category-table';
import { DocumentDetailPage, documentDetailParts } from '../../documents/detail/document-detail';
import { itemised, type ItemisedDocument } from '../../documents/detail/shown-document';
import {
  JewelleryDetailCard,
  withSubcategory,
  type ShownPiece,
} from '../../documents/jewellery/jewellery-detail-card';
import { QUOTATION_DETAIL } from '../quotation-detail-kind';

type Answer = JewelleryAnswers['getQuotationDetail'];

@Component({
  selector: 'invoice-detail',
  templateUrl: '../../documents/detail/document-detail.html',
  imports: [documentDetailParts, JewelleryDetailCard],
  host: { 'data-twin': 'QuotationDetailPage' },
})
export class QuotationDetailPage extends DocumentDetailPage<Answer, ItemisedDocument<ShownPiece>> {
  protected readonly kind = QUOTATION_DETAIL;
  protected readonly detailApi = inject(ApiServiceProvider).getQuotationDetail;

  protected documentOf({ quotation_invoice_data: quotation }: Answer) {
    // Without a quotation there is nothing to show, and reading the header below would throw.
    if (!quotation) {
      return undefined;
    }
    // A missing item list becomes an empty one, so counting and mapping still work. The total is
    // the header's, not a sum over these lines.
    const { JewelleryQuotation: header, JewelleryQuotationItem: lines = [] } = quotation;
    return {
      ...itemised(quotation, header),
      total: header.total_price,
      categories: categoryCounter(lines),
      lines: lines.map(withSubcategory),
    };
  }
}
