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
  /** The amount in the invoice's currency: after the discount, without taxes and shipping. */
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

/** What so much of a line has brought, in the invoice's currency and after its discount. */
export function soldFor(sale: Sale, line: DocumentLine, part: Quantity): number {
  const { item, quantity, price_unit } = line;
  const unit = item?.business === 'gems' || price_unit === 'gwt' ? 'wt' : 'pcs';
  return money(afterDiscount(sale, line) * (quantity[unit] > 0 ? part[unit] / quantity[unit] : 1));
}

/** The price of a line after its share of the discount, unless the form has divided that. */
function afterDiscount({ lines, sale: { discount_amt } }: Sale, line: DocumentLine): number {
  if (lines.some(other => dividedPrice(other) !== other.price)) {
    return dividedPrice(line);
  }
  const [total, before] = [linesTotal(lines), linesTotal(lines.slice(0, lines.indexOf(line)))];
  const discountOn = (prices: number) => (total > 0 ? money((discount_amt * prices) / total) : 0);
  return line.price - (discountOn(before + line.price) - discountOn(before));
}
