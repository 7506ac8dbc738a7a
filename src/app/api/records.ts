/**
 * Records that the answers of every business share. Pages hand them on as they came, add working
 * fields of their own and never rename a field. Any field may be null. Of its parts a record is sure
 * to have only the one that makes it what it is (row-parts.ts). What else a server may get wrong is
 * mended in sound-answer.ts.
 */

/** A record's id. It is text in a field of a form, and a filter joins several with commas. */
export type Id = number | string;

/** A quantity or an amount: a number, or the same as text, as the server or a field gives it. */
export type Figure = number | string;

/** Yes or no, as the server writes it: ask `isOn`. */
export type Flag = boolean | Figure;

/** A figure as it may really come. */
export type Sent = Figure | null | undefined;

/** What the user reads for a code, by the code. */
export type Labels = Record<string, string>;

/** What the server wraps around every answer. */
export interface AnswerEnvelope {
  response?: string;
  message?: string;
  errors?: string[];
}

export interface PagingOption {
  nextPage: Flag;
}

export interface PagedAnswer extends AnswerEnvelope {
  paging_option?: PagingOption;
}

/** The answer with the address of a file that the server has made. */
export interface FileAnswer extends AnswerEnvelope {
  file_full_http_path?: string;
}

/** One photograph, in three sizes. An item without any has a single entry with `is_no_image`. */
export interface GalleryImage {
  id: number;
  small_url: string;
  medium_url: string;
  main_url: string;
  is_no_image?: Flag;
}

export interface Currency {
  currency_code: string;
  /** The symbol, written as a character reference such as "&#8377;". */
  unicode: string;
  /** Units of this currency for one unit of the base currency. */
  rate: Figure;
}

export interface CurrencyRow {
  Currency: Currency;
}

export interface SuggestionEntry {
  id: number;
  data_element: string;
  phone_no?: string;
  /** The stone of a gems lot. */
  stone?: string;
  stock_wt?: Figure;
  stock_pcs?: Figure;
  /** How many pieces a stock check has counted. */
  checked_count?: Figure;
}

/** A page of a pick list. */
export interface SuggestionAnswer extends AnswerEnvelope {
  results?: SuggestionEntry[];
  more?: Flag;
}

export interface Customer {
  id: number;
  customer_name: string;
  phone_no: string | null;
  email: string | null;
}

/** Who holds an item that is out on approval. */
export interface ItemHolder {
  Customer?: Customer;
  Supplier?: { supplier_name: string | null };
}

export interface CustomerTerm {
  id: number;
  term_days: Figure;
  amt_percent: Figure;
}

export interface CustomerTermsAnswer extends AnswerEnvelope {
  terms?: { CustomerTerm: CustomerTerm }[];
}

/** One of `STOCK_STATUS`: compare it with `hasStatus`. */
export type StockStatus = Figure;

export interface Category {
  id?: number;
  category_name: string;
}

/** Weights of stones are in carats, in every business. */
export interface StoneQuantity {
  id: number;
  pcs: Figure;
  wt: Figure;
}

export interface Stone {
  id: number;
  stone: string;
}
