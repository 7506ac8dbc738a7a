/**
 * What the invoices, approvals, quotations and returns of all businesses have in common, as the server
 * sends them. Their amounts are in the document's own currency.
 */

import type {
  AnswerEnvelope,
  Currency,
  CurrencyRow,
  Customer,
  Figure,
  Labels,
  PagedAnswer,
} from './records';

/** A document's header stands under the name of the business's own model: "JewellerySale". */
export type DocumentRecord<Model extends string, Header> = Record<Model, Header> & Parties;

/** What stands beside the header. A return has no currency of its own. */
export interface Parties {
  Customer?: Customer;
  Currency?: Currency;
}

/** The header as a list has it, with the figures that the list shows. */
export type InList<Figures extends string> = Record<Figures, Figure> &
  Pick<ReturnHeader, 'id' | 'invoice_no' | 'date'>;

export interface ReturnHeader {
  id: number;
  invoice_no: string;
  /** Year, month and day, joined by "-". */
  date: string;
  remarks: string | null;
}

export interface QuotationHeader extends ReturnHeader {
  customer_id: number;
  /** 1 active, 2 cancelled. */
  status: Figure;
  currency_code: string;
  rate: Figure;
  phone_no: string | null;
  total_price: Figure;
}

export interface ApprovalHeader extends QuotationHeader {
  due_date: string;
  due_days: Figure;
}

export interface SaleHeader extends Omit<QuotationHeader, 'phone_no' | 'total_price'> {
  /** What the lines come to, before discount. */
  items_total: Figure;
  discount_per: Figure;
  discount_amt: Figure;
  shipping_amt: Figure;
  grand_total: Figure;
  payable_amount: Figure;
  total_amount_paid: Figure;
  /** Negative when more is paid than was due. */
  total_amount_due: Figure;
}

export interface SaleDue {
  id: number;
  term_days: Figure;
  terms_per: Figure;
  amount: Figure;
  paid_amount: Figure;
  payment_method: string | null;
}

export interface SaleTax {
  id: number;
  tax_id: number;
  tax_per: Figure;
  tax_amt: Figure;
}

export interface StoredLine {
  id: number;
  /** 1 active, 2 deleted, 3 returned, 4 sold. */
  status: Figure;
}

/** A tax of the account. The sales form ticks it and works out its amount. */
export interface TaxHeading {
  Tax: {
    id: number;
    tax: string;
    tax_per: Figure;
    tax_amt?: Figure;
    isChecked?: boolean | 0 | 1;
    /** The row of this tax in a stored invoice. */
    saved_id?: number;
  };
}

/** A payment that was made on an invoice, with the currency in which it was made. */
export interface PaymentRecord {
  created: string;
  amount_in_currency: Figure;
  amount_in_base: Figure;
  payment_type: 'cr' | 'dr';
  payment_method: string;
  description: string | null;
  Currency?: Currency;
}

/** A document in its list, with the figures that its business lists it by. */
export type Listed<Model extends string, Figures extends string, More = unknown> = DocumentRecord<
  Model,
  InList<'status' | Figures> & More
>;

/** A return in its list has neither a status nor a currency. */
export type ListedReturn<Model extends string> = Record<
  Model,
  InList<'sales_return_amount' | 'total_items'>
> &
  Pick<Parties, 'Customer'>;

/** A page of each kind of list. */
export type SalesAnswer<Row> = PagedAnswer & { sale_invoices?: Row[] };
/** A row may lack its header: customers' balances come under the same name, and have none. */
export type QuotationsAnswer<Row> = PagedAnswer & { quotation_invoices?: Partial<Row>[] };
export type ReturnsAnswer<Row> = PagedAnswer & { sales_return_invoices?: Row[] };
/** `status_des` is that of the approvals, not of their lines. */
export type ApprovalsAnswer<Row> = PagedAnswer & { memo_invoices?: Row[]; status_des?: Labels };

export interface NewDocumentAnswer extends AnswerEnvelope {
  /** The number that the document will get. */
  default_invoice_no?: string;
  currency_list?: CurrencyRow[];
}

export interface NewSaleAnswer extends NewDocumentAnswer {
  payment_methods?: Labels;
  tax_headings?: TaxHeading[];
}

export interface DetailAnswer extends AnswerEnvelope {
  /** The names of stones, by id. */
  stone_list?: Labels;
}

export interface SaleDetailAnswer<Sale> extends DetailAnswer {
  sale_invoice_data?: Sale;
  tax_headings?: TaxHeading[] | Record<string, TaxHeading>;
}

export interface ApprovalDetailAnswer<Approval> extends DetailAnswer {
  memo_invoice_data?: Approval;
  status_des?: Labels;
}

/** The lines for a form include those whose item has gone. */
export interface StoredApprovalAnswer<Approval, Line> extends NewDocumentAnswer {
  memo_issue_data?: Approval;
  stock_data?: Partial<Line>[];
}

export interface StoredReturnAnswer<Model extends string, Line> extends AnswerEnvelope {
  sales_return_issue_data?: Record<Model, ReturnHeader> & Pick<Parties, 'Customer'>;
  stock_data?: Partial<Line>[];
}

export interface StoredSaleAnswer<Sale, Line> extends NewSaleAnswer {
  sale_issue_data?: Sale;
  stock_data?: Partial<Line>[];
}

/** The header of the invoice to be paid stands under its model's name. */
export interface PaymentAnswer<SaleModel extends string> extends AnswerEnvelope {
  invoice_data?: Record<
    SaleModel,
    Pick<SaleHeader, 'id' | 'payable_amount' | 'total_amount_due'>
  > & { Currency?: Currency; SalesPayment?: PaymentRecord[] };
  currency_data?: { Currency: Currency & { currency_name: string } }[];
  payment_methods?: Labels;
}
