/** Customers, reminders and stock checks, of which the businesses have no own. */

import type { JewelleryRecord } from '../jewellery/records';
import type { AnswerEnvelope, Customer, Figure, Id } from '../records';

export interface NewCustomer {
  customer_name: string;
  email: string;
  phone_no: string;
  tax_id: string;
  address: string;
}

export interface ContactPersonRow {
  name: string;
  email_id: string;
  phone_no: string;
}

export interface CustomerTermRow {
  days: Figure;
  percent: Figure;
}

/** Money that a customer brings or takes, on no particular invoice. */
export interface CustomerPayment {
  customer_id: Id;
  currency_code: string;
  rate: Figure;
  type: 'CR' | 'DR';
  amount_in_currency: Figure;
  remarks: string;
}

export interface CustomerBalance {
  /** A customer's balance above zero is a credit. */
  Customer: Customer & { total_bal: Figure | null };
}

export interface ReminderEntry {
  Notification: {
    id: number;
    title_of_particular: string;
    /** The text has simple markup. */
    particular: string;
    /** The model of the document that the reminder is about. */
    model_name: string;
    customer_id: number;
  };
  Customer?: Pick<Customer, 'customer_name'>;
  invoice_detail?: { invoice_no: string };
}

/** A check of the shelves. */
export interface StockCheck {
  check_name: string;
  /** With 1, what is on the shelves can't be sold meanwhile. */
  lock_active_stock: 0 | 1;
  description: string;
  /** Always empty: a check is begun, never changed. */
  id: '';
}

export interface SavedStockCheck {
  JewelleryStockCheck: { id: number; check_name: string };
}

/** A part of a list that counts in rows, not in pages. */
export interface RowRange {
  start: number;
  length: number;
}

export interface UncheckedStockFilter extends RowRange {
  stock_check_id: Id;
  category_id: string;
  sub_category_id: string;
  general_search: string;
  /** The ids that are ticked and not yet saved, and those of the rows that are there. */
  stock_check_Itmes?: readonly Id[];
  stock_loaded_Itmes?: readonly Id[];
}

export type StockCheckPiece = Pick<JewelleryRecord, 'JewelleryStock' | 'Category' | 'SubCategory'>;

export interface StockCheckAnswer extends AnswerEnvelope {
  data?: StockCheckPiece[];
  recordsTotal?: Figure;
  recordsFiltered?: Figure;
}

/** A picture of the server's gallery. */
export interface CloudImage {
  Gallery: { id: number; small: string };
}
