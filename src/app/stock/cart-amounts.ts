import type { GemsStock } from '../api/gems/records';
import type { Figure, StockStatus } from '../api/records';
import type { SilverStock } from '../api/silver/records';
import { convertStringToFloat, rounded } from '../core/numbers';

/** What a field holds. An empty one counts as 0, and so does a lone "." on the way to ".5". */
export function amount(typed: Figure | null | undefined): number {
  return convertStringToFloat(typed ?? 0) || 0;
}

/** Pieces are whole: 2.7 becomes 2. */
export function wholePieces(typed: Figure | null | undefined): number {
  return Math.trunc(amount(typed)) + 0; // + 0: there is no -0
}

/** By the piece, or else by the gram. */
export function silverEntryTotal(stock: Partial<SilverStock>): number {
  const quantity = stock.price_unit === 'pcs' ? stock.cart_pcs : stock.cart_gwt;
  return rounded(amount(stock.cart_price_pr_unit) * amount(quantity));
}

/** By the carat. */
export function gemsEntryValue({ cart_price_pr_cts, cart_wt }: Partial<GemsStock>): number {
  return rounded(amount(cart_price_pr_cts) * amount(cart_wt));
}

export function cartTotal(values: number[]): number {
  return rounded(values.reduce((sum, value) => sum + value, 0));
}

/** How many of the pieces have one of these states. */
export function countByStatus(
  entries: { JewelleryStock: { status: StockStatus } }[],
  ...states: StockStatus[]
): number {
  return entries.filter(({ JewelleryStock }) => states.includes(JewelleryStock.status)).length;
}
