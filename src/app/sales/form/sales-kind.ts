import type { Observable } from 'rxjs';
import type { PaymentTermRow, PostedSale } from '../../api/document-forms';
import type {
  NewSaleAnswer,
  SaleDue,
  SaleHeader,
  SaleTax,
  TaxHeading,
} from '../../api/document-records';
import type {
  AnswerEnvelope,
  Currency,
  Customer,
  CustomerTermsAnswer,
  Id,
  SuggestionAnswer,
} from '../../api/records';
import type { PageRef } from '../../core/navigation';
import type { TextKey } from '../../core/texts';
import type { StockFieldTexts } from '../../documents/form/stock-field';
import type { MoneyHabits } from '../money/sale-money';
import type { InvoiceMoney } from './sale-lines';

/** A stored invoice, whatever its line calls the parts. */
export interface StoredSale<L> {
  header: SaleHeader;
  customer: Customer;
  currency: Currency;
  dues: SaleDue[];
  taxes: SaleTax[];
  /** `money` is the invoice's own, by which prices go back to the base currency. */
  lines: (money: InvoiceMoney) => L[];
}

/** What is posted beside the header, whatever the line calls the lists. */
export interface SaleParts<L> {
  lines: L[];
  terms: PaymentTermRow[];
  taxes: TaxHeading[];
}

/** The requests of a line's sales form, under one name in all lines. */
export interface SalesRequests<L> {
  newSale: () => Observable<NewSaleAnswer>;
  storedSale: (invoiceNo: string) => Observable<NewSaleAnswer>;
  customers: (page: number, text: string) => Observable<SuggestionAnswer>;
  terms: (customer: Id) => Observable<CustomerTermsAnswer>;
  stockNumbers: (page: number, text: string) => Observable<SuggestionAnswer>;
  save: (header: PostedSale, parts: SaleParts<L>) => Observable<AnswerEnvelope>;
}

/** What is true of one business line's sales form, as far as it is data. */
export interface SalesKind {
  list: PageRef;
  money: MoneyHabits;
  /** The shop may have set that the discount divides every price. */
  mayDivide: boolean;
  /** The customer of a stored invoice stays. */
  isCustomerFixed: boolean;
  /** But a new one can take his place. */
  isNewCustomerOffered: boolean;
  /** Ends the warning before another customer is chosen. */
  customerQuestion?: TextKey;
  stockField: StockFieldTexts;
  /** The shipping amount follows a change of currency on a new invoice too. */
  shippingFollows: boolean;
  /** How many characters of a rate can be typed. */
  rateLength?: number;
  payableCaption: TextKey;
}
