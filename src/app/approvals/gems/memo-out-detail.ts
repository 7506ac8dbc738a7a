/*
 * Shows one approval of gems in the shared detail page. The page asks through detailApi, and
 * documentOf turns the answer into the document, with what came back of each packet gathered for
 * its card.
 */
import { Component, inject } from '@angular/core';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { DocumentDetailPage, documentDetailParts } from '../../documents/detail/document-detail';
import type { ItemisedDocument } from '../../documents/detail/shown-document';
import { GemsDetailCard, type ShownPacket } from '../../documents/gems/gems-detail-card';
import { APPROVAL_DETAIL, shownApproval } from '../approval-detail-kind';

type Answer = GemsAnswers['getPendingDetail'];

@Component({
  selector: 'invoice-detail',
  templateUrl: '../../documents/detail/document-detail.html',
  imports: [documentDetailParts, GemsDetailCard],
  host: { 'data-twin': 'MemoOutDetailPage' },
})
export class MemoOutDetailPage extends DocumentDetailPage<Answer, ItemisedDocument<ShownPacket>> {
  protected readonly kind = APPROVAL_DETAIL;
  /**
   * Handed on as a bare function, so it must work without its service.
   */
  protected readonly detailApi = inject(GemsApiServiceProvider).getPendingDetail;

  protected documentOf({ memo_invoice_data: memo, status_des }: Answer) {
    // Without an approval in the answer there is no document to show.
    if (!memo) {
      return undefined;
    }
    // Pieces and weight that came back are put together under one name; an approval without items
    // gives no lines.
    const lines = (memo.GemsMemoIssuedItem ?? []).map(line => ({
      ...line,
      returned: { pcs: line.return_pcs, wt: line.return_wt },
    }));
    // The memo serves as the parties too, as it holds them beside its header.
    return shownApproval(memo, memo.GemsMemoIssue, lines, status_des);
  }
}
