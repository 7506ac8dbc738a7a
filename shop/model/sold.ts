import { isSale, type DocumentLine, type Sale } from './documents';
import { isAny } from './goods';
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
  /** In the invoice's currency: after the discount, without taxes and shipping. */
  amount: number;
}

/** All that is sold in a line of business and has not come back, newest first by the invoice's date. */
export function soldGoods<I extends Item>({ documents, goods }: Shop, of: I['line']): Sold<I>[] {
  return documents
    .list(of, 'sale')
    .filter(isSale)
    .filter(({ isCancelled }) => !isCancelled)
    .sort((a, b) => b.date.localeCompare(a.date))
    .flatMap(sale => {
      const amounts = afterDiscount(sale);
      return sale.lines.flatMap((line, n) => {
        const item = line.item as I | undefined;
        const quantity = item && goods.at(item, 'sold', line.id);
        if (!item || !quantity || !isAny(item, quantity)) {
          return [];
        }
        const amount = money((amounts[n] ?? 0) * keptPart(item, line, quantity));
        return [{ sale, line, item, quantity, amount }];
      });
    });
}

/** The lines share the discount by their prices, to the last cent, unless the form has divided it. */
function afterDiscount({ lines, sale: { discount_amt } }: Sale): number[] {
  if (lines.some(({ price, sales_amt = price }) => sales_amt !== price)) {
    return lines.map(({ price, sales_amt = price }) => sales_amt);
  }
  const total = lines.reduce((sum, { price }) => sum + price, 0);
  const discountOn = (prices: number) => (total > 0 ? money((discount_amt * prices) / total) : 0);
  let before = 0;
  return lines.map(({ price }) => {
    const share = discountOn(before + price) - discountOn(before);
    before += price;
    return price - share;
  });
}

function keptPart(item: Item, { quantity, price_unit }: DocumentLine, kept: Quantity): number {
  const unit = item.line === 'gems' || price_unit === 'gwt' ? 'wt' : 'pcs';
  return quantity[unit] > 0 ? kept[unit] / quantity[unit] : 1;
}
