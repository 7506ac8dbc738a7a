/*
 * Gives a gem document its goods: the texts of its stock field, its picking page, the code a
 * packet is found by, and the cart's records turned into the caller's own kind of line by
 * `fromCart`.
 */
import { inject } from '@angular/core';
import type { GemsRecord } from '../../api/gems/records';
import type { Id } from '../../api/records';
import { LoginUserSessionProvider } from '../../core/session/session';
import { MyCartProvider } from '../../goods/cart/carts';
import { pages } from '../../pages';
import type { StockFieldTexts } from '../picking/stock-field';

export const BY_SKU_NO: StockFieldTexts = {
  hint: 'Find by sku no.',
  heading: 'SKU List',
  searchHint: 'Search SKU No.',
  none: 'SKU No. not found!',
};

/** How packets get onto any document: known by their SKU numbers, the cart's oldest on top. */
export function gemsGoods<
  L extends { GemsStock: Record<'sku_no' | 'barcode', string | null> & { id: Id } },
>(fromCart: (record: GemsRecord) => L) {
  // `inject` works only in an injection context, so call this from a field initializer or a
  // constructor.
  const cart = inject(MyCartProvider).gems;
  const session = inject(LoginUserSessionProvider);
  return {
    stockField: BY_SKU_NO,
    pickPage: pages.ActiveGemsStockDetailPage,
    codeOf: ({ GemsStock: { sku_no, barcode } }: L) =>
      session.getGemsBarcodeType() === 'auto_generated' ? sku_no : barcode,
    // `map` makes a new array, so reversing it leaves the cart's own order alone.
    cartLines: () => cart.items.map(fromCart).reverse(),
    emptyCart: () => {
      cart.items = [];
    },
  };
}
