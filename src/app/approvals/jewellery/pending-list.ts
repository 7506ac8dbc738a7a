/*
 * Supplies the inherited document list with the jewellery API, the form, detail and filter pages,
 * and a mapping that splits each row into the memo and the rest, from which listedApproval() makes
 * the listed entry.
 */
import { Component, inject } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { DocumentListPage, documentListParts } from '../../documents/list/document-list';
import { pages } from '../../pages';
import { approvalList, listedApproval } from '../approval-list-kind';

@Component({
  selector: 'page-invoice',
  templateUrl: '../../documents/list/document-list.html',
  imports: documentListParts,
  host: { 'data-twin': 'PendingListPage' },
})
export class PendingListPage extends DocumentListPage {
  protected readonly kind = approvalList(inject(ApiServiceProvider), {
    form: pages.PendingAddPage,
    detail: pages.PendingDetailPage,
    filter: pages.PendingFilterPage,
    row: ({ JewelleryMemoIssue, ...parties }) => listedApproval(JewelleryMemoIssue, parties),
  });
}
