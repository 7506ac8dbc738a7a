/*
 * Lists the silver approvals on the shared document list. The kind built here joins the silver API
 * with the pages for form, detail and filter.
 */
import { Component, inject } from '@angular/core';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { approvalList, listedApproval } from '../approval-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'SilverPendingListPage' },
})
export class SilverPendingListPage extends DocumentListPage {
  protected readonly kind = approvalList(inject(SilverApiServiceProvider), {
    form: pages.SilverPendingAddPage,
    detail: pages.SilverPendingDetailPage,
    filter: pages.SilverPendingFilterPage,
    // Takes the approval's own data out of the row; whatever is left is passed on as the parties.
    row: ({ SilverMemoIssue, ...parties }) => listedApproval(SilverMemoIssue, parties),
  });
}
