/*
 * Shows one silver approval with its lines and a table of weights by category. The shared detail
 * page fetches the answer, and documentOf turns it into what the template draws. The lines are
 * prepared first, since both the document and the table are made from them.
 */
import { Component, inject } from '@angular/core';
import type { SilverAnswers } from '../../api/silver/answers';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { DocumentDetailPage, documentDetailParts } from '../../documents/detail/document-detail';
import type { ItemisedDocument } from '../../documents/detail/shown-document';
import {
  shownSilver,
  SilverDetailCard,
  type ShownSilver,
} from '../../documents/silver/silver-detail-card';
import { APPROVAL_DETAIL, shownApproval } from '../approval-detail-kind';
import { grams, weightsByCategory } from './silver-weights';

type Answer = SilverAnswers['getPendingDetail'];

@Component({
  selector: 'invoice-detail',
  templateUrl: '../../documents/detail/document-detail.html',
  imports: [documentDetailParts, SilverDetailCard],
  host: { 'data-twin': 'SilverPendingDetailPage' },
})
export class SilverPendingDetailPage extends DocumentDetailPage<
  Answer,
  ItemisedDocument<ShownSilver>
> {
  protected readonly kind = APPROVAL_DETAIL;
  protected readonly detailApi = inject(SilverApiServiceProvider).getPendingDetail;

  protected documentOf({ memo_invoice_data: memo, status_des }: Answer) {
    // No memo in the answer means that there is no document to show.
    if (!memo) {
      return undefined;
    }
    // The weights come after the spread to replace those of shownSilver: 12.5 becomes "12.500".
    // The table reads these strings back as numbers, so it adds up what the cards show.
    const lines = (memo.SilverMemoIssuedItem ?? []).map(line => ({
      ...shownSilver(line),
      gwt: grams(line.gwt),
      nwt: grams(line.nwt),
    }));
    const categories = weightsByCategory(lines);
    return { ...shownApproval(memo, memo.SilverMemoIssue, lines, status_des), categories };
  }
}
