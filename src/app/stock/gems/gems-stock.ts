import type { GemsRecord } from '../../api/gems/records';
import { GemsCart } from '../../goods/cart/item-cart';
import { firstPhoto } from '../../goods/thumbnail';
import { pages } from '../../pages';
import type { StockKind } from '../stock-kind';

export const GEMS_STOCK: StockKind<GemsRecord> = {
  stockOf: record => record.GemsStock,
  keyOf: record => record.GemsStock.id,
  numberOf: record => record.GemsStock.sku_no ?? '',
  photoOf: record => firstPhoto(record.gallery_data),
  isLost: () => false,
  forCart: (record, gallery_data) => ({ ...record, gallery_data, check: true }),
  forForm: record => record,
  cart: GemsCart,
  detailPage: pages.ActiveGemsStockDetailPage,
  cartPage: pages.ActiveGemsStockCartPage,
  formPage: pages.AddPacketStockPage,
};
