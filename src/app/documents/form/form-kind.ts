import type { Observable } from 'rxjs';
import type { NewDocumentAnswer, QuotationHeader } from '../../api/document-records';
import type { Currency, Customer, SuggestionAnswer } from '../../api/records';
import type { PageRef } from '../../core/pages/navigation';
import type { TextKey } from '../../core/texts';
import type { Inset } from '../../ui/inset';
import type { NewCustomerButton } from './customer-field';
import type { StoredLines } from './stored-lines';

/** What is true of one document's form, as far as it is data. */
export interface FormKind {
  /** The list that replaces the form after a save, when the home or the cart opened the form. */
  list: PageRef;
  title: Record<'new' | 'edit', TextKey>;
  saveButton: Record<'new' | 'edit', TextKey>;
  numberCaption: TextKey;
  /** The note below currency and rate. */
  notice: TextKey;
  /** Asked in place of "Are you sure you want to cancel invoice?" */
  cancelQuestion?: TextKey;
  /** The form has "Phone No."; a number is required where `missing` says so to the user. */
  phone?: { missing?: TextKey };
  /** Another customer begins without the lines, after a warning that ends with the question. */
  linesGoWithCustomer?: { question?: TextKey };
  /** What becomes of the button for a new customer beside a fixed one; else it stays as it is. */
  besideFixedCustomer?: NewCustomerButton;
  /** The bar's arrow opens the step before at its top. */
  scrollsBack?: boolean;
  /** The document can be saved without a line. */
  mayBeEmpty?: boolean;
}

/** A step after the items. */
export interface LastStep extends Inset {
  title: TextKey;
  /** The button that leads to the step. */
  button: TextKey;
}

/** What a form asks the server. `A` answers for a new document and for a stored one. */
export interface FormRequests<A extends NewDocumentAnswer> {
  blank: () => Observable<A>;
  stored: (invoiceNo: string) => Observable<A>;
  customers: (page: number, text: string) => Observable<SuggestionAnswer>;
}

/** What step 1 shows of a stored document, whatever its business calls the parts. */
export interface StoredInfo {
  header: Pick<
    QuotationHeader,
    'id' | 'invoice_no' | 'date' | 'remarks' | 'currency_code' | 'rate'
  > &
    Partial<Pick<QuotationHeader, 'phone_no'>>;
  customer?: Customer;
  currency?: Currency;
}

export type StoredDocument<L> = StoredInfo & StoredLines<L>;
