/*
 * Tells the pages shared by all kinds of stock how to read a jewellery record, which cart it
 * belongs to and which pages handle it.
 */
import type { JewelleryRecord } from '../../api/jewellery/records';
import { hasStatus, STOCK_STATUS } from '../../api/status';
import { firstPhoto } from '../../goods/thumbnail';
import { pages } from '../../pages';
import type { StockKind } from '../stock-kind';

export const JEWELLERY_STOCK: StockKind<JewelleryRecord> = {
  stockOf: record => record.JewelleryStock,
  numberOf: record => record.JewelleryStock.stock_no,
  photoOf: record => firstPhoto(record.image_thumbs),
  isLost: ({ JewelleryStock }) => hasStatus(JewelleryStock.status, STOCK_STATUS.lost),
  // The spread is shallow: the copy has its own `image_thumbs` and `check`, but shares the
  // `JewelleryStock` object with the listed record.
  forCart: (record, image_thumbs) => ({ ...record, image_thumbs, check: true }),
  forForm: (record, gallery) => Object.assign(record, { gallery }),
  cart: carts => carts.jewellery,
  detailPage: pages.ActiveStockItemDetailPage,
  cartPage: pages.ActiveStockCartPage,
  formPage: pages.AddStockPage,
};
