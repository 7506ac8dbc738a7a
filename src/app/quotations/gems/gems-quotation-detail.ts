/*
 * Shows one stored gems quotation on the shared detail page. The base class gets the request as
 * `detailApi`, and `documentOf` makes the document to show out of its answer, with the particulars
 * of each stone worked out beforehand.
 */
import { Component, inject } from '@angular/core';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { DocumentDetailPage, documentDetailParts } from '../../documents/detail/document-detail';
import { itemised, type ItemisedDocument } from '../../documents/detail/shown-document';
import { GemsDetailCard, type ShownPacket } from '../../documents/gems/gems-detail-card';
import { QUOTATION_DETAIL } from '../quotation-detail-kind';
import { particularsOf } from './particulars';

type Answer = GemsAnswers['getQuotationDetail'];

@Component({
  selector: 'invoice-detail',
  templateUrl: '../../documents/detail/document-detail.html',
  imports: [documentDetailParts, GemsDetailCard],
  host: { 'data-twin': 'GemsQuotationDetailPage' },
})
export class GemsQuotationDetailPage extends DocumentDetailPage<
  Answer,
  ItemisedDocument<ShownPacket>
> {
  /**
   * The entries after the spread win over the shared ones, so every gems quotation may be edited,
   * whatever its state.
   */
  protected readonly kind = { ...QUOTATION_DETAIL, isEditable: () => true, countsFirst: false };
  protected readonly detailApi = inject(GemsApiServiceProvider).getQuotationDetail;

  /**
   * An answer without a quotation gives undefined instead of an empty document.
   */
  protected documentOf({ quotation_data: quotation }: Answer) {
    if (!quotation) {
      return undefined;
    }
    // A quotation that comes without lines gets an empty list, so that `map` below has something
    // to work on.
    const { GemsQuotation: header, GemsQuotationItem: lines = [] } = quotation;
    return {
      ...itemised(quotation, header),
      total: header.total_price,
      lines: lines.map(line => ({ ...line, particulars: particularsOf(line) })),
    };
  }
}
