import type { Observable } from 'rxjs';
import type { PaymentTermRow, PostedSale } from '../../api/document-forms';
import type {
  NewSaleAnswer,
  SaleDue,
  SaleHeader,
  SaleTax,
  TaxHeading,
} from '../../api/document-records';
import type { AnswerEnvelope, CustomerTermsAnswer, Figure, Id } from '../../api/records';
import type { TextKey } from '../../core/texts';
import type { FormKind, FormRequests, StoredDocument } from '../../documents/form/form-kind';

export interface StoredSale<L> extends StoredDocument<L> {
  header: SaleHeader;
  dues?: SaleDue[];
  taxes?: SaleTax[];
  /** The answer in which the invoice came, with the account's taxes and payment methods. */
  options: NewSaleAnswer;
}

/** What is posted beside the header, whatever the business calls the lists. */
export interface SaleParts<L> {
  lines: L[];
  terms: PaymentTermRow[];
  taxes: TaxHeading[];
}

export interface SalesRequests<L> extends FormRequests<NewSaleAnswer> {
  terms: (customer: Id) => Observable<CustomerTermsAnswer>;
  save: (header: PostedSale, parts: SaleParts<L>) => Observable<AnswerEnvelope>;
}

/** What is true of one business's sales form, as far as it is data. */
export interface SalesFormKind extends FormKind {
  /** The amount that a new term shows as paid. */
  newTermPaid: Figure;
  /** The customer of a stored invoice stays. */
  fixesCustomer: boolean;
  payableCaption: TextKey;
}

/** What all three businesses have alike. */
export const SALES = {
  title: { new: 'NEW SALES', edit: 'UPDATE SALES' },
  saveButton: { new: 'Generate Invoice', edit: 'Update Invoice' },
  numberCaption: 'Sale Invoice No.',
  notice: 'Care: Please confirm currency and rate before add items in sale.',
  scrollsBack: true,
} satisfies Partial<SalesFormKind>;
