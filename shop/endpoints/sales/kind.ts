import type { Ask } from '../../http/ask';
import type { Fields } from '../../http/sent';
import { isSale, type DocumentLine, type Sale } from '../../model/documents';
import type { Item, Line } from '../../model/items';
import { Refusal } from '../../model/refusal';
import type { Shop } from '../../model/shop';

export type SoldLine<I extends Item> = DocumentLine & { item: I };

/** What the invoices of a business line have of their own. */
export interface SalesKind<I extends Item> {
  line: I['line'];
  /** How their addresses begin. */
  at: string;
  /** The app's names for an invoice and for a sold line. Terms and taxes are named after the former. */
  sale: string;
  item: string;
  /** Under this name a list tells how many lines there are. */
  count: string;
  /** Reads a line that the form sends; `stored` is what it was before. */
  read: (shop: Shop, sent: Fields, stored?: DocumentLine) => SoldLine<I>;
  /** A line for who reads the invoice, and for who changes it. */
  detail: (ask: Ask, sale: Sale, line: SoldLine<I>) => object;
  form: (ask: Ask, sale: Sale, line: SoldLine<I>) => object;
  /** On paper. */
  columns: string[];
  row: (ask: Ask, line: SoldLine<I>) => (string | number)[];
}

/** The invoice that a request names. */
export function askedSale({ shop, query }: Ask, { line }: { line: Line }): Sale {
  const invoice = shop.documents.withNumber(line, 'sale', query.text('invoice_no'));
  if (!isSale(invoice)) {
    throw new Refusal(`${invoice.number} is no invoice.`);
  }
  return invoice;
}

/** The lines of approvals that a line sells from. Of a stored one the form may name only the first. */
export function takenFrom(sent: Fields, stored?: DocumentLine): number[] {
  return sent.isSet('memo_sale_checkbox')
    ? [...new Set([...(stored?.takes ?? []), ...sent.ids('memo_issued_item_ids')])]
    : [];
}
