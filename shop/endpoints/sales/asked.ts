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

/** The lines of approvals that a line sells from. For a stored one the form may name only one. */
export function takenFrom(sent: Fields, stored?: DocumentLine): number[] {
  return sent.isSet('memo_sale_checkbox')
    ? [...new Set([...(stored?.takes ?? []), ...sent.ids('memo_issued_item_ids')])]
    : [];
}
