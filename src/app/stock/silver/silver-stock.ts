import type { SilverRecord } from '../../api/silver-records';
import { pages } from '../../pages';
import { JewelleryCart } from '../line-cart';
import type { StockLine } from '../stock-line';

export const SILVER_STOCK: StockLine<SilverRecord> = {
  stockOf: record => record.SilverStock,
  keyOf: record => record.SilverStock.stock_no,
  numberOf: record => record.SilverStock.stock_no,
  cart: JewelleryCart<SilverRecord>,
  detailPage: pages.ActiveSilverStockItemDetailPage,
  cartPage: pages.ActiveSilverStockCartPage,
  formPage: pages.AddSilverStockPage,
};
