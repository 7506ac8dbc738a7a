import type { Observable } from 'rxjs';
import type { PostedReturn } from '../../api/document-forms';
import type { NewDocumentAnswer, ReturnHeader } from '../../api/document-records';
import type { Paging, SoldItemsFilter } from '../../api/queries';
import type {
  AnswerEnvelope,
  Customer,
  Figure,
  Id,
  PagedAnswer,
  SuggestionAnswer,
} from '../../api/records';
import type { PageRef } from '../../core/pages/navigation';
import type { StoredLines } from '../../documents/form/stored-lines';

/** Something that was sold: a row of what the customer bought, or a line of the return. */
export interface ReturnLine {
  /** The id of a line that was saved with the return before; others have none. */
  id?: Id;
  thumbnail: string;
}

/** How a business reads and prices what comes back. */
export interface ReturnRules<L extends ReturnLine> {
  /** The stock item, by whose id rows and lines belong together. */
  stockOf: (line: L) => { id: Id; stock_no: string };
  /** The sale, too, where a customer can have bought one item in several parts. */
  saleOf?: (line: L) => Id | undefined;
  /** The amount that is refunded, in the base currency. */
  amount: (line: L) => Figure;
  /** Called when a row becomes a line. */
  ticked?: (row: L) => void;
  /** The number of the invoice to look at, for a line that can't be saved at its price. */
  mispriced?: (line: L) => string | undefined;
}

export interface StoredReturn<L> extends StoredLines<L> {
  header: ReturnHeader;
  customer?: Customer;
}

export type SoldItemsRequest<L> = (
  page: number,
  filter: SoldItemsFilter,
) => Observable<PagedAnswer & { rows: L[] }>;

/** What the editor asks of a business, whatever that calls the parts of the answers. */
export interface ReturnKind<L extends ReturnLine> {
  /** The page that opens when the editor is cancelled and no page lies below. */
  home: PageRef;
  api: {
    getBasicDetalForNewSalesReturn: () => Observable<NewDocumentAnswer>;
    getCustomerList: (page: number, text: string, paging: Paging) => Observable<SuggestionAnswer>;
  };
  stored: (invoiceNo: string) => Observable<AnswerEnvelope & { stored?: StoredReturn<L> }>;
  sold: SoldItemsRequest<L>;
  save: (header: PostedReturn, lines: L[]) => Observable<AnswerEnvelope>;
}
