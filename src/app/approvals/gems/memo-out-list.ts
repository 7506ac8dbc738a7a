/*
 * Supplies the inherited document list with the gems API, the pages it leads to and a mapping from
 * an answer's row to a listed one. The labels that come with the answer decide which status counts
 * as cancelled, so the mapping needs them beside the row.
 */
import { Component, inject } from '@angular/core';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { Labels } from '../../api/records';
import { sameKey } from '../../core/values/same-key';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { listedDocument } from '../../documents/list/list-kind';
import { pages } from '../../pages';
import { approvalList } from '../approval-list-kind';

/** The status of cancelled approvals, by the answer's labels. Without one, none is cancelled. */
const canceledCode = (labels: Labels) =>
  Object.keys(labels).findLast(code => labels[code] === 'Deleted');

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'MemoOutListPage' },
})
export class MemoOutListPage extends DocumentListPage {
  protected readonly kind = approvalList(inject(GemsApiServiceProvider), {
    form: pages.MemoOutAddPage,
    detail: pages.MemoOutDetailPage,
    filter: pages.MemoOutFilterPage,
    itemWords: ['Item ', 'Items '],
    isBusyFetching: false,
    // With labels { 1: 'Open', 5: 'Deleted' } a memo of status 5 is cancelled. The code found is
    // an object key and so a string, hence sameKey() in place of a strict comparison.
    row: ({ GemsMemoIssue: memo, ...parties }, labels) => ({
      ...listedDocument(memo, memo.total_price, parties),
      isCanceled: sameKey(memo.status, canceledCode(labels)),
    }),
  });
}
