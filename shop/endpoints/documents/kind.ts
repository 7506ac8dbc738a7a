import type { Ask } from '../../http/ask';
import type { Fields } from '../../http/sent';
import type { DocumentLine, ShopDocument } from '../../model/documents';
import type { Business, Item } from '../../model/items';
import type { Shop } from '../../model/shop';

/** A line that names goods; only a quotation of silver has others. */
export type ItemLine<I extends Item> = DocumentLine & { item: I };

/** How the lines of a business are read and printed, much the same on every document. */
export interface LineKind<L extends DocumentLine> {
  business: Business;
  isOwn: (line: DocumentLine) => line is L;
  /** Reads a line that the form sends; `stored` is what it was before. */
  read: (shop: Shop, sent: Fields, stored?: DocumentLine) => L;
  /** The headings of the printed lines. */
  columns: string[];
  row: (ask: Ask, line: L) => (string | number)[];
}

/** How the documents of a kind are sent: the app's names for one and for a line of it. */
export interface PostedKind<L extends DocumentLine> extends LineKind<L> {
  model: string;
  item: string;
}

/** What the app reads of a kind of document: a page of its list, one to look at, one to change. */
export interface DocumentAnswers {
  list: object;
  view: object;
  form: object;
}

/**
 * What the invoices, approvals, quotations or returns of one business have of their own. Their rows,
 * headers and lines are written here in full, so that the compiler finds what the app would miss.
 */
export interface DocumentKind<
  L extends DocumentLine,
  A extends DocumentAnswers,
  D extends ShopDocument = ShopDocument,
> extends PostedKind<L> {
  /** The beginning of their addresses. */
  at: string;
  list: (page: D[]) => A['list'];
  view: (ask: Ask, document: D, lines: L[]) => A['view'];
  form: (ask: Ask, document: D, lines: L[]) => A['form'];
}
