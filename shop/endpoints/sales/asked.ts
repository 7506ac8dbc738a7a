import type { Ask } from '../../http/ask';
import type { Fields } from '../../http/sent';
import { isSale, type DocumentLine, type Sale, type ShopDocument } from '../../model/documents';
import type { Business } from '../../model/items';
import { Refusal } from '../../model/refusal';

export function asSale(document: ShopDocument): Sale {
  if (!isSale(document)) {
    throw new Refusal(`${document.number} is no invoice.`);
  }
  return document;
}

/** The invoice that a request names. */
export function askedSale({ shop, query }: Ask, { business }: { business: Business }): Sale {
  return asSale(shop.documents.withNumber(business, 'sale', query.text('invoice_no')));
}

/**
 * The lines of approvals that a line sells from, those first that the form names. For a stored line it
 * may name only one.
 */
export function takenFrom(sent: Fields, stored?: DocumentLine): number[] {
  return sent.isSet('memo_sale_checkbox')
    ? [...new Set([...sent.ids('memo_issued_item_ids'), ...(stored?.takes ?? [])])]
    : [];
}
