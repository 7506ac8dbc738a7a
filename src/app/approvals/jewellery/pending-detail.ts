/*
 * Shows one approval of jewellery on the inherited detail page. The base class gets a kind and the
 * request, and documentOf() turns the answer into what is shown: the common approval fields with
 * the lines, and a category counter over those same lines.
 */
import { Component, inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { categoryCounter } from '../../documents/detail/category-table';
import { DocumentDetailPage, documentDetailParts } from '../../documents/detail/document-detail';
import type { ItemisedDocument } from '../../documents/detail/shown-document';
import {
  JewelleryDetailCard,
  type ShownPiece,
} from '../../documents/jewellery/jewellery-detail-card';
import { APPROVAL_DETAIL, shownApproval } from '../approval-detail-kind';

type Answer = JewelleryAnswers['getPendingDetail'];

@Component({
  selector: 'invoice-detail',
  templateUrl: '../../documents/detail/document-detail.html',
  imports: [documentDetailParts, JewelleryDetailCard],
  host: { 'data-twin': 'PendingDetailPage' },
})
export class PendingDetailPage extends DocumentDetailPage<Answer, ItemisedDocument<ShownPiece>> {
  protected readonly kind = APPROVAL_DETAIL;
  protected readonly detailApi = inject(ApiServiceProvider).getPendingDetail;

  protected documentOf({ memo_invoice_data: memo, status_des }: Answer) {
    if (!memo) {
      return undefined;
    }
    // A memo without issued items still gives a document: its lines default to an empty array,
    // which both shownApproval() and categoryCounter() receive.
    const { JewelleryMemoIssue: header, JewelleryMemoIssuedItem: lines = [] } = memo;
    return {
      ...shownApproval(memo, header, lines, status_des),
      categories: categoryCounter(lines),
    };
  }
}
