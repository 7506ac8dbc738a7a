import { dividedPrice, isSale, linesTotal, type DocumentLine, type Sale } from './documents';
import type { Item } from './items';
import { money } from './money';
import type { Quantity } from './quantity';
import type { Shop } from './shop';

/** What the customer has kept of one line of an invoice. */
export interface Sold<I extends Item = Item> {
  sale: Sale;
  line: DocumentLine;
  item: I;
  quantity: Quantity;
  /** The amount in the invoice's currency: what was paid for it, without taxes and shipping. */
  amount: number;
}

/** The amount of a sold item in the base currency. */
export const inBase = ({ amount, sale }: Sold) => money(amount / sale.rate);

/** All that is sold in a business and has not come back, newest first by the invoice's date. */
export function soldGoods<I extends Item>(
  { documents, goods }: Shop,
  of: I['business'],
): Sold<I>[] {
  return documents
    .list(of, 'sale')
    .filter(isSale)
    .filter(({ isCancelled }) => !isCancelled)
    .sort((a, b) => b.date.localeCompare(a.date))
    .flatMap(sale =>
      sale.lines.flatMap(line => {
        const item = line.item as I | undefined;
        if (!item || !goods.has(item, 'sold', line.id)) {
          return [];
        }
        const quantity = goods.at(item, 'sold', line.id);
        return [{ sale, line, item, quantity, amount: soldFor(sale, line, quantity) }];
      }),
    );
}

/** What so much of a line has brought, in the invoice's currency. */
export function soldFor(sale: Sale, line: DocumentLine, part: Quantity): number {
  const { item, quantity, price_unit } = line;
  const unit = item?.business === 'gems' || price_unit === 'gwt' ? 'wt' : 'pcs';
  return money(paidFor(sale, line) * (quantity[unit] > 0 ? part[unit] / quantity[unit] : 1));
}

/** The price of a line, less its share of the discount and of what was bargained off the total. */
function paidFor({ lines, sale }: Sale, line: DocumentLine): number {
  const { discount_amt, grand_total, payable_amount } = sale;
  const isDivided = lines.some(other => dividedPrice(other) !== other.price);
  const discount = isDivided ? 0 : discount_amt / (linesTotal(lines) || 1);
  const asked = payable_amount < grand_total ? payable_amount / grand_total : 1;
  // The sum so far is rounded, not each line, so that no cent is left.
  const upTo = (count: number) => {
    const price = lines.slice(0, count).reduce((sum, other) => sum + dividedPrice(other), 0);
    return money((price - money(price * discount)) * asked);
  };
  const place = lines.indexOf(line);
  return upTo(place + 1) - upTo(place);
}
