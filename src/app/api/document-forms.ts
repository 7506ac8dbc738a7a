/** What the documents of all businesses send alike. Their items differ: see the forms of each business. */

import type { TaxHeading } from './document-records';
import type { Figure, Id } from './records';
import { lineFields, type Field } from './request-fields';

interface PostedDocument {
  date: string;
  remarks: string | null;
  /** The document's id; empty for a new one. */
  id: Id;
}

export interface PostedSale extends PostedDocument {
  customer_id: Id;
  currency_code: string;
  rate: Figure;
  discount_per: Figure;
  discount_amt: Figure;
  shipping_amt: Figure;
  grand_total: Figure;
  payable_amount: Figure;
  total_amount_paid: Figure;
  total_amount_due: Figure;
}

/** A quotation names its customer, and gives no id. */
export interface PostedQuotation extends PostedDocument {
  customer_name: string;
  phone_no: string | null;
  currency_code: string;
  rate: Figure;
  invoice_no?: string;
  location_id?: Id;
}

export interface PostedApproval extends PostedQuotation {
  due_date: string;
  due_days: Figure;
}

export interface PostedReturn extends PostedDocument {
  customer_id: Id;
  phone_no?: string | null;
}

/** One term of payment on the sales form. */
export interface PaymentTermRow {
  days: Figure;
  percnt: Figure;
  amt: Figure;
  paidAmt: Figure;
  payment_method?: string | null;
  /** The customer's own term, from which the row was made. */
  customer_terms_id: Id;
  /** The id of the stored row. */
  id?: Id;
}

/** A payment on an invoice. The field with the invoice's id has a name by business. */
export interface SalesPayment {
  currency_code: string;
  exchange_rate: Figure;
  payment_method: string;
  payment_type: 'cr' | 'dr';
  amount_in_currency: Figure;
  amount_in_base: Figure;
  description: string;
  jewellery_sale_id?: Id;
  silver_jewellery_sale_id?: Id;
  gems_sale_id?: Id;
}

/** The terms as they are saved. Only a new one says how it was paid: the server keeps that. */
export function dueFields(model: string, terms: readonly PaymentTermRow[], saleId: Id): Field[] {
  return terms.flatMap(term =>
    lineFields(model, {
      term_days: term.days,
      terms_per: term.percnt,
      amount: term.amt,
      paid_amount: term.paidAmt,
      payment_method: saleId ? '' : term.payment_method,
      customer_terms_id: term.customer_terms_id,
      id: term.id,
    }),
  );
}

/** The ticked taxes as they are saved. */
export function taxFields(model: string, headings: readonly TaxHeading[]): Field[] {
  return headings
    .filter(({ Tax }) => Tax.isChecked)
    .flatMap(({ Tax }) =>
      lineFields(model, {
        tax_per: Tax.tax_per,
        tax_amt: Tax.tax_amt,
        tax_id: Tax.id,
        id: Tax.saved_id,
      }),
    );
}
