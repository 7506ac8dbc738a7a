import type { Ask } from '../../http/ask';
import type { Place } from '../../model/goods';
import type { Item } from '../../model/items';

/** Where the goods of a list are, by the names that the app has for it. */
const PLACES: Record<string, Place> = {
  active: 'stock',
  pending: 'customer',
  sold: 'sold',
  lost: 'lost',
  broken: 'broken',
  repair: 'repair',
};

/**
 * The jewellery or silver of a list before it is narrowed. Its `type` is "all" or names places, and
 * may add what one customer has on approval, who can buy that.
 */
export function listed<I extends Item>({ shop, query }: Ask, items: I[]): I[] {
  const types = query.texts('type');
  const places = types.flatMap(type => PLACES[type] ?? []);
  const forCustomer = types.includes('activeNSelectCustomerPending');
  const [id = 0] = query.ids('customer_id');
  return items.filter(
    item =>
      types.includes('all') ||
      places.some(place => shop.goods.has(item, place)) ||
      (forCustomer && shop.trade.isForSale(item, { id })),
  );
}

/** Tells whether a chosen customer has the item on approval; with none chosen, always yes. */
export function heldByChosen({ shop, query }: Ask): (item: Item) => boolean {
  const customers = query.text('type') === 'pending' ? query.ids('customer_id') : [];
  return item =>
    customers.length === 0 || customers.some(id => shop.trade.onApproval(item, { id }).length > 0);
}
