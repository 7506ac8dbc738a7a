import { inject } from '@angular/core';
import type { Id, StockStatus } from '../../api/records';
import { hasStatus, STOCK_STATUS } from '../../api/status';
import { Navigation, type PageRef } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import { MyCartProvider } from '../../goods/cart/carts';
import type { Picking } from './form-goods';
import type { StockFieldTexts } from './stock-field';

export const BY_STOCK_NO: StockFieldTexts = {
  hint: 'Find by stock no.',
  heading: 'Stock List',
  searchHint: 'Search Stock No.',
  none: 'Stock No. not found!',
};

/** Whether an item is active or on approval. */
export const isAtHand = (status: StockStatus | undefined): boolean =>
  hasStatus(status, STOCK_STATUS.active, STOCK_STATUS.onApproval);

/** The stock that the list offers; with `isForCustomer`, the server is told who the customer is. */
export interface StockOffer {
  type: string;
  isForCustomer?: boolean;
}

interface Jewels<L, R> {
  stockOf: (item: L | R) => {
    id: Id;
    stock_no: string;
    barcode: string | null;
    status: StockStatus;
  };
  takenIn: (record: R) => L;
  stockList: PageRef<Partial<Picking> & { invoiceFilter: boolean; stockTypeForInvoice?: string }>;
}

/** Goods of jewellery and silver, which share cart and stock list, and have stock numbers. */
export function jewelsGoods<L, R>(
  { stockOf, takenIn, stockList }: Jewels<L, R>,
  offer: StockOffer,
) {
  const carts = inject(MyCartProvider);
  const navigation = inject(Navigation);
  const session = inject(LoginUserSessionProvider);
  return {
    stockField: BY_STOCK_NO,
    takenIn,
    advanceSearch: ({ selected_StockIds, customer_id }: Picking) =>
      navigation.push(stockList, {
        selected_StockIds,
        invoiceFilter: true,
        stockTypeForInvoice: offer.type,
        ...(offer.isForCustomer && { customer_id }),
      }),
    codeOf: (line: L) =>
      stockOf(line)[session.getJewelsBarcodeType() === 'auto_generated' ? 'stock_no' : 'barcode'],
    cartLines: () =>
      (carts.getCartItems_JS() as R[])
        .filter(record => isAtHand(stockOf(record).status))
        .map(record => takenIn(record)),
    takeOutOfCart: (lines: readonly L[]) => {
      for (const line of lines) {
        carts.removeFromJSCartById(stockOf(line).id, session.getJewelleryType());
      }
    },
  };
}
