import type { Observable } from 'rxjs';
import type { InList } from '../api/document-records';
import type { DocumentListFilter, FileRequest } from '../api/queries';
import type {
  AnswerEnvelope,
  Currency,
  Customer,
  Figure,
  FileAnswer,
  PagedAnswer,
} from '../api/records';
import type { DocumentListKind, ListedDocument } from '../documents/list/document-list';

type SalesAnswer<R> = PagedAnswer & { sale_invoices?: R[] };

interface SalesListRequests<R> {
  abortAllHttpRequest: () => void;
  getSalesList: (page: number, filter: DocumentListFilter) => Observable<SalesAnswer<R>>;
  getInvoicePdf: (file: FileRequest) => Observable<FileAnswer>;
  cancelInvoice: (invoiceNo: string) => Observable<AnswerEnvelope>;
}

/** What a line has of its own; `R` is an invoice as its server lists it. */
type SalesListLine<R> = Pick<DocumentListKind<SalesAnswer<R>>, 'form' | 'detail' | 'filter'> &
  Partial<DocumentListKind<SalesAnswer<R>>> & { row: (invoice: R) => ListedDocument };

/** The list of a line's sales invoices. */
export function salesList<R>(
  api: SalesListRequests<R>,
  { row, ...line }: SalesListLine<R>,
): DocumentListKind<SalesAnswer<R>> {
  return {
    heading: 'INVOICE LIST',
    searchHint: 'Search by invoice no., customer',
    cancelQuestion: 'Do you want to cancel invoice(',
    itemWords: ['item', 'items'],
    filterEndsSearch: false,
    isBusyFetching: true,
    abort: () => {
      api.abortAllHttpRequest();
    },
    ask: api.getSalesList,
    listed: ({ sale_invoices = [] }) => sale_invoices.map(row),
    cancel: api.cancelInvoice,
    file: api.getInvoicePdf,
    ...line,
  };
}

/** An invoice for its card, of which the lines name the parts in their own way. */
export function listedSale(
  sale: InList<'status' | 'payable_amount'>,
  total_items: Figure,
  {
    Customer: { customer_name },
    Currency: { unicode },
  }: { Customer: Customer; Currency: Currency },
): ListedDocument {
  const { id, invoice_no, date, payable_amount: amount, status } = sale;
  const isCanceled = Number(status) === 2;
  return { id, invoice_no, date, customer_name, total_items, amount, unicode, isCanceled };
}
