/*
 * Words one movement of goods as a title and a few lines of markup for an item's history. The
 * title follows from where the goods went or, when they came into stock, from where they had been.
 * If the movement undoes a document's work, the title names that document as withdrawn instead.
 */
import { escaped } from '../files/markup';
import type { ShopDocument } from '../model/documents';
import type { Movement, Place } from '../model/goods';
import type { Shop } from '../model/shop';
import { KIND_NAMES } from './documents';

/**
 * Read by the destination, for moves that don't end in stock; the entry for `stock` only completes
 * the record type.
 */
const AWAY: Record<Place, string> = {
  customer: 'Given on Approval',
  sold: 'Sold',
  set: 'Set in Jewellery',
  lost: 'Lost',
  broken: 'Broken',
  repair: 'Sent to Repair',
  outside: 'Taken out of Stock',
  stock: '',
};
/**
 * Read by the place the goods came from, for moves that end in stock.
 */
const BACK: Record<Place, string> = {
  outside: 'Added to Stock',
  customer: 'Returned from Approval',
  sold: 'Returned after Sale',
  set: 'Taken out of Jewellery',
  lost: 'Found',
  broken: 'Mended',
  repair: 'Back from Repair',
  stock: '',
};

/** What happened to an item, for whoever reads its history. `particular` is markup. */
export function told(shop: Shop, movement: Movement) {
  const { item, from, to, cause, remarks = '', time: created } = movement;
  // The line that caused the move goes first; without a cause, the line on which the goods were
  // held names the document.
  const document = shop.documents.ofLine(cause ?? from.on);
  const title = to.place === 'stock' ? BACK[from.place] : AWAY[to.place];
  // A cause can also be the id of a piece of jewellery, so the same number is looked up here as
  // well.
  const piece = shop.jewellery.find(cause ?? 0);
  const supplier = from.place === 'outside' && shop.masters.name(item.attributes.supplier);
  return {
    title_of_particular:
      document && isUndone(document, movement) ? `${KIND_NAMES[document.kind]} Withdrawn` : title,
    particular: [
      document &&
        `${KIND_NAMES[document.kind]} <b>${document.number}</b>, ${escaped(document.customer.customer_name)}`,
      piece && `<b>${escaped(piece.number)}</b>`,
      supplier && escaped(supplier),
      escaped(remarks),
    ]
      .filter(Boolean)
      .join('<br>'),
    created,
  };
}

/** Whether a move takes back what a document did that was changed or cancelled since. */
const isUndone = ({ kind }: ShopDocument, { from, to, cause }: Movement) =>
  kind === 'return' ? to.place === 'sold' : cause !== undefined && from.on === cause;
