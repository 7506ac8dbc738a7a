/*
 * Builds the settings from which a shared list page shows, searches and cancels sales invoices. A
 * business brings its API, its own settings and a `row` function; the rest is filled in here.
 * `listedSale` helps such a `row` to turn an invoice into what a card shows.
 */
import type { Observable } from 'rxjs';
import type { InList, Parties, SalesAnswer } from '../api/document-records';
import type { DocumentListFilter, FileRequest } from '../api/queries';
import type { AnswerEnvelope, Figure, FileAnswer } from '../api/records';
import { DOCUMENT_STATUS, hasStatus } from '../api/status';
import {
  cancelQuestion,
  listedDocument,
  type DocumentListKind,
  type ListedDocument,
  type OwnListKind,
} from '../documents/list/list-kind';

/**
 * What the API of a business must offer here. The methods are passed on as plain functions, so
 * they mustn't depend on `this`.
 */
interface SalesListRequests<R> {
  abortAllHttpRequest: () => void;
  getSalesList: (page: number, filter: DocumentListFilter) => Observable<SalesAnswer<R>>;
  getInvoicePdf: (file: FileRequest) => Observable<FileAnswer>;
  cancelInvoice: (invoiceNo: string) => Observable<AnswerEnvelope>;
}

/** The list of a business's sales invoices; `R` is one as its server lists it. */
export function salesList<R>(
  api: SalesListRequests<R>,
  { row, ...own }: OwnListKind<SalesAnswer<R>> & { row: (invoice: R) => ListedDocument },
): DocumentListKind<SalesAnswer<R>> {
  // `own` is spread last, so a business can replace any setting given before it. `row` is taken
  // out beforehand and serves `listed` alone.
  return {
    heading: 'INVOICE LIST',
    searchHint: 'Search by invoice no., customer',
    itemWords: ['item', 'items'],
    entryClears: ['search'],
    isBusyFetching: true,
    api,
    ask: api.getSalesList,
    // An answer without invoices counts as an empty page.
    listed: ({ sale_invoices = [] }) => sale_invoices.map(row),
    cancelling: {
      question: cancelQuestion('Do you want to cancel invoice('),
      request: api.cancelInvoice,
      toastOnEdit: 'Invoice canceled. Editing not allowed.',
    },
    pdf: api.getInvoicePdf,
    ...own,
  };
}

/** An invoice for its card, of which the businesses name the parts in their own way. */
export function listedSale(
  sale: InList<'status' | 'payable_amount'>,
  total_items: Figure,
  parties: Parties,
): ListedDocument {
  const isCanceled = hasStatus(sale.status, DOCUMENT_STATUS.canceled);
  // `isCanceled` comes after the spread, so it wins over a field of that name in the listed
  // document.
  return { ...listedDocument({ ...sale, total_items }, sale.payable_amount, parties), isCanceled };
}
