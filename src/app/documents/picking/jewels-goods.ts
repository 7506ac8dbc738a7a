import { inject } from '@angular/core';
import type { Id, StockStatus } from '../../api/records';
import { hasStatus, STOCK_STATUS } from '../../api/status';
import { Navigation, type PageRef } from '../../core/pages/navigation';
import { LoginUserSessionProvider } from '../../core/session/session';
import type { ItemCart } from '../../goods/cart/carts';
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
  cart: ItemCart<R>;
  stockList: PageRef<Partial<Picking> & { invoiceFilter: boolean; stockTypeForInvoice?: string }>;
}

/** Goods of jewellery and silver, which both have stock numbers and the same kind of stock list. */
export function jewelsGoods<L, R>(
  { stockOf, takenIn, cart, stockList }: Jewels<L, R>,
  offer: StockOffer,
) {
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
      cart.items.filter(record => isAtHand(stockOf(record).status)).map(record => takenIn(record)),
    emptyCart: () => {
      cart.items = [];
    },
  };
}
