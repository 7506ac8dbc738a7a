import type { Observable } from 'rxjs';
import type { InList, Parties } from '../../api/document-records';
import type { DocumentListFilter, DueListFilter, FileRequest } from '../../api/queries';
import type { AnswerEnvelope, Figure, FileAnswer, Id, PagedAnswer } from '../../api/records';
import type { PageRef } from '../../core/pages/navigation';
import type { TextKey, Texts } from '../../core/texts';
import type { CustomerDateFilterPage } from './customer-date-filter';

/** A document as its card shows it, whatever its business calls the parts. */
export interface ListedDocument {
  id: Id;
  invoice_no: string;
  date: string;
  due_date?: string;
  customer_name: string;
  total_items: Figure;
  /** The amount in the currency of `unicode`; where that is unset, in the base currency. */
  amount: Figure;
  unicode?: string;
  isCanceled?: boolean;
}

/** A document whose currency isn't told has no symbol: that of the base currency would be a guess. */
export function listedDocument(
  { id, invoice_no, date, due_date, total_items }: InList<'total_items'> & { due_date?: string },
  amount: Figure,
  { Customer, Currency }: Parties,
): ListedDocument {
  return {
    id,
    invoice_no,
    date,
    due_date,
    customer_name: Customer?.customer_name ?? '',
    total_items,
    amount,
    unicode: Currency?.unicode ?? '',
  };
}

/** How documents are cancelled, and what is said to someone who would change one afterwards. */
export interface Cancelling {
  question: (invoiceNo: string, texts: Texts) => string;
  request: (invoiceNo: string) => Observable<AnswerEnvelope>;
  /** A refusal stands in a panel below the rows, beside its alert. */
  showsRefusal?: boolean;
  /** Said to a user who taps "Edit" in the detail of a cancelled document. */
  toastOnEdit: TextKey;
  /** Said after a tap on "NO EDITABLE", which can't be tapped without this text. */
  alertOnEdit?: TextKey;
}

/** "Do you want to cancel ...(": the number and ")?" end it. */
export function cancelQuestion(beginning: TextKey): Cancelling['question'] {
  return (invoiceNo, texts) =>
    `${texts._translateLang(beginning)}${invoiceNo}${texts._translateLang(')?')}`;
}

/** The same filter for requests and filter pages that call these days due dates. */
export function withDueKeys({ start_date, end_date, ...rest }: DocumentListFilter): DueListFilter {
  return { ...rest, start_due_date: start_date, end_due_date: end_date };
}

export type MakesFile = (file: FileRequest) => Observable<FileAnswer>;

/** What is true of the list of one kind of documents in one business. */
export interface DocumentListKind<A extends PagedAnswer> {
  heading: TextKey;
  searchHint: TextKey;
  /** Shown while the next page comes, in place of "Loading more...". */
  more?: TextKey;
  /** The words for one item and for several. */
  itemWords: readonly [TextKey, TextKey];
  hasDueDates?: boolean;

  form: PageRef<{ isEdit: boolean; invoiceId: Id; inoviceNo: string }>;
  detail: PageRef<{ invoiceNo: string; close: (answer?: 'edit') => unknown }>;
  filter: PageRef<CustomerDateFilterPage>;
  /** The filter for a filter page that has other keys. */
  filterObject?: (filter: DocumentListFilter) => object;
  /** What is forgotten whenever the page comes to the front. */
  entryClears: readonly ('search' | 'filter')[];
  /** Another choice of customers and days empties the search text. */
  filterEndsSearch?: boolean;

  /** Ends the list's requests: only the newest question is to be answered. */
  api: { abortAllHttpRequest: () => void };
  ask: (page: number, filter: DocumentListFilter) => Observable<A>;
  listed: (answer: A) => ListedDocument[];
  /** How documents are cancelled; without this there is no "CANCEL". */
  cancelling?: Cancelling;
  pdf: MakesFile;
  /** The Excel file, where the user can choose it in place of the PDF. */
  excel?: MakesFile;
  /** The busy indicator stays while a file is fetched, not only while the server makes it. */
  isBusyFetching: boolean;
}

/** What a business adds to its family's list: its pages, and whatever it does otherwise. */
export type OwnListKind<A extends PagedAnswer> = Partial<DocumentListKind<A>> &
  Pick<DocumentListKind<A>, 'form' | 'detail' | 'filter'>;
