import type { Customer } from '../model/customers';
import type { Item } from '../model/items';
import { money } from '../model/money';
import { total, type Quantity } from '../model/quantity';
import type { Shop } from '../model/shop';

export interface OnApproval {
  quantity: Quantity;
  /** The average price, in the base currency. */
  price_per_unit: number;
  price_unit?: 'pcs' | 'gwt';
  /** The lines of the approvals, joined with commas. */
  ids: string;
}

/** What a customer holds of an item, on all their approvals; nothing when they hold none. */
export function onApproval(
  shop: Shop,
  item: Item,
  customer: Pick<Customer, 'id'>,
): OnApproval | undefined {
  const held = shop.trade.onApproval(item, customer).flatMap(({ on, quantity }) => {
    const document = shop.documents.ofLine(on);
    const line = document?.lines.find(({ id }) => id === on);
    return document && line ? [{ document, line, quantity }] : [];
  });
  const price_unit = held[0]?.line.price_unit;
  const priced = held.filter(({ line }) => line.price_unit === price_unit);
  const unitsOf = ({ pcs, wt }: Quantity) => (price_unit === 'pcs' ? pcs : wt);
  const units = unitsOf(total(priced));
  const value = priced.reduce(
    (sum, { document, line, quantity }) =>
      sum + (unitsOf(quantity) * (line.price_per_unit ?? 0)) / document.rate,
    0,
  );
  return held.length === 0
    ? undefined
    : {
        quantity: total(held),
        price_per_unit: units > 0 ? money(value / units) : 0,
        price_unit,
        ids: held.map(({ line }) => line.id).join(),
      };
}
