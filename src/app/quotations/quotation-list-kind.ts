/*
 * Describes a list of quotations for any business that has the needed requests. `quotationList`
 * joins the shared wording, requests and cancelling with what the business passes in, and its
 * `row` function turns each quotation into a listed one. `listedQuotation` does the common part of
 * that work once the business has found its header and amount.
 */
import type { Observable } from 'rxjs';
import type { InList, Parties, QuotationsAnswer } from '../api/document-records';
import type { DocumentListFilter } from '../api/queries';
import type { AnswerEnvelope, Figure } from '../api/records';
import { DOCUMENT_STATUS, hasStatus } from '../api/status';
import {
  cancelQuestion,
  listedDocument,
  type Cancelling,
  type DocumentListKind,
  type ListedDocument,
  type MakesFile,
  type OwnListKind,
} from '../documents/list/list-kind';

interface QuotationListRequests<R> {
  abortAllHttpRequest: () => void;
  getQuotationList: (page: number, filter: DocumentListFilter) => Observable<QuotationsAnswer<R>>;
  getQuotationPdf: MakesFile;
  /**
   * May be missing, in which case `excel` below is undefined.
   */
  getQuotationExcel?: MakesFile;
  cancelQuotation: (invoiceNo: string) => Observable<AnswerEnvelope>;
}

type OwnQuotationList<R> = OwnListKind<QuotationsAnswer<R>> & {
  /** Nothing for a quotation without its header, which is left out. */
  row: (quotation: Partial<R>) => ListedDocument | undefined;
  /** What is different about cancelling in this business. */
  cancels?: Partial<Cancelling>;
};

/** The list of a business's quotations; `R` is one as its server lists it. */
export function quotationList<R>(
  api: QuotationListRequests<R>,
  { row, cancels, ...own }: OwnQuotationList<R>,
): DocumentListKind<QuotationsAnswer<R>> {
  // `own` is spread last, so its entries win over the defaults; `cancels` does the same inside
  // `cancelling`, entry by entry.
  return {
    heading: 'QUOTATION LIST',
    searchHint: 'Search by quotation no., customer',
    itemWords: ['item', 'items'],
    entryClears: [],
    api,
    ask: api.getQuotationList,
    // An empty array vanishes when flattened: three quotations of which one has no header give two
    // rows. An answer without the list gives none.
    listed: ({ quotation_invoices = [] }) =>
      quotation_invoices.flatMap(quotation => row(quotation) ?? []),
    cancelling: {
      question: cancelQuestion('Do want to cancel quotation('),
      request: api.cancelQuotation,
      showsRefusal: true,
      toastOnEdit: 'Invoice canceled. Deletion not allowed.',
      alertOnEdit: 'Invoice deleted. You can not edit it.',
      ...cancels,
    },
    pdf: api.getQuotationPdf,
    excel: api.getQuotationExcel,
    isBusyFetching: true,
    ...own,
  };
}

export function listedQuotation(
  quotation: InList<'status' | 'total_items'>,
  amount: Figure,
  parties: Parties,
): ListedDocument {
  // Any status other than active counts as cancelled.
  const isCanceled = !hasStatus(quotation.status, DOCUMENT_STATUS.active);
  return { ...listedDocument(quotation, amount, parties), isCanceled };
}
