import type { JewelleryRecord } from '../../api/jewellery/records';
import { hasStatus, STOCK_STATUS } from '../../api/status';
import { JewelleryCart } from '../../goods/cart/line-cart';
import { firstPhoto } from '../../goods/thumbnail';
import { pages } from '../../pages';
import type { StockLine } from '../stock-line';

export const JEWELLERY_STOCK: StockLine<JewelleryRecord> = {
  stockOf: record => record.JewelleryStock,
  keyOf: record => record.JewelleryStock.stock_no,
  numberOf: record => record.JewelleryStock.stock_no,
  photoOf: record => firstPhoto(record.image_thumbs),
  isLost: ({ JewelleryStock }) => hasStatus(JewelleryStock.status, STOCK_STATUS.lost),
  forCart: (record, image_thumbs) => ({ ...record, image_thumbs, check: true }),
  forForm: (record, gallery) => Object.assign(record, { gallery }),
  cart: JewelleryCart<JewelleryRecord>,
  detailPage: pages.ActiveStockItemDetailPage,
  cartPage: pages.ActiveStockCartPage,
  formPage: pages.AddStockPage,
};
