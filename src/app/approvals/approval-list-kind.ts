/*
 * Builds the description from which the shared document list shows approvals. A business hands in
 * its service and a function that makes a card of one approval; texts, due dates and cancelling
 * are set here. An answer passes through "listed", which gives each approval to that function
 * together with the labels of the same answer.
 */
import type { Observable } from 'rxjs';
import type { ApprovalsAnswer, InList, Parties } from '../api/document-records';
import type { DueListFilter } from '../api/queries';
import type { AnswerEnvelope, Labels } from '../api/records';
import { DOCUMENT_STATUS, hasStatus } from '../api/status';
import {
  cancelQuestion,
  listedDocument,
  withDueKeys,
  type DocumentListKind,
  type ListedDocument,
  type MakesFile,
  type OwnListKind,
} from '../documents/list/list-kind';

/**
 * Two of these, for the PDF and for cancelling, are handed on as bare functions, so they must work
 * without being called on their service.
 */
interface ApprovalListRequests<R> {
  abortAllHttpRequest: () => void;
  getPendingList: (page: number, filter: DueListFilter) => Observable<ApprovalsAnswer<R>>;
  getPendingPdf: MakesFile;
  cancelPending: (invoiceNo: string) => Observable<AnswerEnvelope>;
}

interface ApprovalRow<R> {
  /** `labels`: what the answer calls each status. */
  row: (approval: R, labels: Labels) => ListedDocument;
}

/** The list of a business's approvals; `R` is one as its server lists it. */
export function approvalList<R>(
  api: ApprovalListRequests<R>,
  { row, ...own }: OwnListKind<ApprovalsAnswer<R>> & ApprovalRow<R>,
): DocumentListKind<ApprovalsAnswer<R>> {
  // What the business brings is spread last and wins over an entry of the same name. An entry is
  // replaced as a whole, not merged.
  return {
    heading: 'APPROVAL LIST',
    searchHint: 'Search by approval no., customer',
    itemWords: ['item', 'items'],
    hasDueDates: true,
    filterObject: withDueKeys,
    entryClears: [],
    api,
    ask: (page, filter) => api.getPendingList(page, withDueKeys(filter)),
    // An answer without approvals gives an empty list, and one without labels an empty table, so
    // "row" can look up a status without a check.
    listed: ({ memo_invoices = [], status_des }) =>
      memo_invoices.map(approval => row(approval, status_des ?? {})),
    cancelling: {
      question: cancelQuestion('Do you want to cancel approval('),
      request: api.cancelPending,
      toastOnEdit: 'Invoice canceled. Editing not allowed.',
    },
    pdf: api.getPendingPdf,
    isBusyFetching: true,
    ...own,
  };
}

/** An approval of jewellery or silver for its card. */
export function listedApproval(
  approval: InList<'status' | 'memo_amount' | 'total_items'> & { due_date: string },
  parties: Parties,
): ListedDocument {
  // Anything but active counts as cancelled, so 3 does as well as 2, while the text "1" is still
  // active.
  const isCanceled = !hasStatus(approval.status, DOCUMENT_STATUS.active);
  return { ...listedDocument(approval, approval.memo_amount, parties), isCanceled };
}
