/*
 * Tells the pages shared by all kinds of stock how to read a silver record, which cart it belongs
 * to and which pages handle it.
 */
import type { SilverRecord } from '../../api/silver/records';
import { hasStatus, STOCK_STATUS } from '../../api/status';
import { firstPhoto } from '../../goods/thumbnail';
import { pages } from '../../pages';
import type { StockKind } from '../stock-kind';

export const SILVER_STOCK: StockKind<SilverRecord> = {
  stockOf: record => record.SilverStock,
  numberOf: record => record.SilverStock.stock_no,
  photoOf: record => firstPhoto(record.gallery_data),
  isLost: ({ SilverStock }) => hasStatus(SilverStock.status, STOCK_STATUS.lost),
  // The photograph replaces the whole `gallery_data`, where `photoOf` looks for it again.
  // `SilverStock` stays shared with the original record.
  forCart: (record, gallery_data) => ({ ...record, gallery_data, check: true }),
  forForm: (record, gallery) => Object.assign(record, { gallery }),
  cart: carts => carts.silver,
  detailPage: pages.ActiveSilverStockItemDetailPage,
  cartPage: pages.ActiveSilverStockCartPage,
  formPage: pages.AddSilverStockPage,
};
