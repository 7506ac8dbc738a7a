import type { Ask } from '../../http/ask';
import type { Fields } from '../../http/sent';
import type { DocumentLine, ShopDocument } from '../../model/documents';
import type { Business, Item } from '../../model/items';
import type { Shop } from '../../model/shop';

/** A line that names goods; only a quotation of silver has others. */
export type ItemLine<I extends Item> = DocumentLine & { item: I };

/** How the lines of a business are read and shown, much the same on every document. */
export interface LineKind<L extends DocumentLine> {
  business: Business;
  isOwn: (line: DocumentLine) => line is L;
  /** Reads a line that the form sends; `stored` is what it was before. */
  read: (shop: Shop, sent: Fields, stored?: DocumentLine) => L;
  /** For who reads the document. */
  detail: (ask: Ask, document: ShopDocument, line: L) => object;
  /** On paper. */
  columns: string[];
  row: (ask: Ask, line: L) => (string | number)[];
}

/** What the invoices, approvals, quotations or returns of one business have of their own. */
export interface DocumentKind<L extends DocumentLine> extends LineKind<L> {
  /** How their addresses begin. */
  at: string;
  /** The app's names for the document and for a line of it. */
  model: string;
  item: string;
  /** A line for who changes the document. */
  form: (ask: Ask, document: ShopDocument, line: L) => object;
}
