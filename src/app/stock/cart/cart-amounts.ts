import type { GemsStock } from '../../api/gems/records';
import type { StockStatus } from '../../api/records';
import type { SilverStock } from '../../api/silver/records';
import { hasStatus } from '../../api/status';
import { amountOf, rounded } from '../../core/values/numbers';
import { measureOf } from '../../goods/quantity/price-unit';

/** What silver in the cart comes to, by the piece or by the gram. */
export function silverEntryTotal(stock: Partial<SilverStock>): number {
  const { price_unit, cart_price_pr_unit, cart_pcs, cart_gwt } = stock;
  return rounded(amountOf(cart_price_pr_unit) * measureOf(price_unit, cart_pcs, cart_gwt));
}

/** What a packet in the cart comes to, by the carat. */
export function gemsEntryValue({ cart_price_pr_cts, cart_wt }: Partial<GemsStock>): number {
  return rounded(amountOf(cart_price_pr_cts) * amountOf(cart_wt));
}

export function cartTotal(values: number[]): number {
  return rounded(values.reduce((sum, value) => sum + value, 0));
}

/** How many of the pieces have one of these states. */
export function countByStatus(
  entries: { JewelleryStock: { status: StockStatus } }[],
  ...states: number[]
): number {
  return entries.filter(({ JewelleryStock }) => hasStatus(JewelleryStock.status, ...states)).length;
}
