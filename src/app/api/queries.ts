/**
 * What lists and reports are asked for. Ids are joined with commas, and an empty text restricts
 * nothing. Dates are year, month and day, joined by "-".
 */

import type { Figure, Id } from './records';
import type { PriceUnit } from './silver/records';

/** "no" asks for everything at once. */
export type Paging = 'yes' | 'no';

/** An item is looked up by its id or by a scanned code. */
export type LookupKind = 'id' | 'barcode';

/** A report for the screen, or as a file whose address is the answer. */
export type ReportType = 'view' | 'pdf:download' | 'excel:download';

/** A file holds everything, and is asked for with an empty page. */
export type ReportPage = number | '';

/** The printed form of a document. */
export interface FileRequest {
  invoice_no: string;
  type: 'download';
}

export interface DailyReportFilter {
  date: string;
  type: ReportType;
}

export interface MonthlyReportFilter {
  /** The month, as "2024-03". */
  month: string;
  type: ReportType;
}

export interface RangeReportFilter {
  start_date: string;
  end_date: string;
  type: ReportType;
}

interface Search {
  customer_id: string;
  general_search: string;
}

export interface DocumentListFilter extends Search {
  start_date: string;
  end_date: string;
}

export interface DueListFilter extends Search {
  start_due_date: string;
  end_due_date: string;
}

/** Items that are out on approval. */
export interface ApprovalReturnFilter extends Search {
  due_date_start: string;
  due_date_end: string;
}

/** Items that were sold to a customer, less those that are on the form already. */
export interface SoldItemsFilter {
  customer_id: Id;
  notInvalues: string;
  general_search: string;
}

interface JewelsFilter {
  universal_search: string;
  category_id: string;
  sub_category_id: string;
  metal_id: string;
  metal_color_id: string;
  metal_purity_id: string;
  not_in_ids?: string;
}

export interface DesignFilter extends JewelsFilter {
  selling_price_from: Figure;
  selling_price_to: Figure;
}

export interface JewelleryStockFilter extends DesignFilter {
  certificate_type_id: string;
  /** The customer, where the items are out on approval. */
  customer_id?: string | null;
}

export interface SilverStockFilter extends JewelsFilter {
  price_unit: PriceUnit | 'all';
  pcs_wise_selling_price_from: Figure;
  pcs_wise_selling_price_to: Figure;
  wt_wise_selling_price_from: Figure;
  wt_wise_selling_price_to: Figure;
}

export interface GemsStockFilter {
  general_search: string;
  stone_id: string;
  shape_id: string;
  size_id: string;
  cut_id: string;
  color_id: string;
  origin_id: string;
  quality_id: string;
  certification_type: string;
  selling_price_from: Figure;
  selling_price_to: Figure;
  customer_id: string;
  in_type: 'Stock' | '';
  not_in_ids: string;
}

export type JewelleryListType =
  'active' | 'all' | 'pending' | 'activeNSelectCustomerPending' | 'active,pending,onStockCheck';

export type SilverListType =
  | 'active'
  | 'activeNSelectCustomerPending'
  | 'active,pending,sold,onStockCheck,lost,broken,repair,activeNSelectCustomerPending';

export type GemsListType = 'in_stock' | 'all_active' | 'in_stock_n_pending';
