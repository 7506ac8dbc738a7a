import type { GemsRecord } from '../../api/gems/records';
import { firstPhoto } from '../../goods/thumbnail';
import { pages } from '../../pages';
import type { StockKind } from '../stock-kind';

export const GEMS_STOCK: StockKind<GemsRecord> = {
  stockOf: record => record.GemsStock,
  numberOf: record => record.GemsStock.sku_no ?? '',
  photoOf: record => firstPhoto(record.gallery_data),
  isLost: () => false,
  forCart: (record, gallery_data) => ({ ...record, gallery_data, check: true }),
  forForm: record => record,
  cart: carts => carts.gems,
  detailPage: pages.ActiveGemsStockDetailPage,
  cartPage: pages.ActiveGemsStockCartPage,
  formPage: pages.AddPacketStockPage,
};
