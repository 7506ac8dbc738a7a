import { inject } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { MyCartProvider } from '../../goods/cart/carts';
import { pages } from '../../pages';
import { jewelsGoods, type StockOffer } from '../picking/jewels-goods';
import { takenIn, type PieceLine } from './piece-lines';

/** How pieces get onto any document, which adds its requests and its scan's texts. */
export function jewelleryGoods(offer: StockOffer) {
  return {
    ...jewelsGoods<PieceLine, JewelleryRecord>(
      {
        stockOf: item => item.JewelleryStock,
        takenIn,
        cart: inject(MyCartProvider).jewellery,
        stockList: pages.ActiveStockPage,
      },
      offer,
    ),
    pickPage: pages.ActiveStockItemDetailPage,
  };
}

/** Of the pieces that a look-up brings, the first one counts. */
export function firstPiece({
  stock_data: [record] = [],
  ...answer
}: JewelleryAnswers['getSalesItemDetail' | 'getPendingItemDetail' | 'getQuotationItemDetail']) {
  return { ...answer, record: record && { ...record, gallery: record.image_thumbs } };
}
