import { inject } from '@angular/core';
import type { SilverRecord } from '../../api/silver/records';
import { MyCartProvider } from '../../goods/cart/carts';
import { pages } from '../../pages';
import { jewelsGoods, type StockOffer } from '../picking/jewels-goods';
import type { IssuedLine } from './issued-lines';

/** How silver gets from the stock onto a document, which adds its requests and its scan's texts. */
export function silverGoods<L extends IssuedLine>(
  takenIn: (record: SilverRecord) => L,
  offer: StockOffer,
) {
  return {
    ...jewelsGoods<L, SilverRecord>(
      {
        stockOf: item => item.SilverStock,
        takenIn,
        cart: inject(MyCartProvider).silver,
        stockList: pages.ActiveSilverStockPage,
      },
      offer,
    ),
    pickPage: pages.ActiveSilverStockItemDetailPage,
  };
}
