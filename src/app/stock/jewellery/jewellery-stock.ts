import type { JewelleryRecord } from '../../api/jewellery-records';
import { pages } from '../../pages';
import { JewelleryCart } from '../line-cart';
import type { StockLine } from '../stock-line';

export const JEWELLERY_STOCK: StockLine<JewelleryRecord> = {
  stockOf: record => record.JewelleryStock,
  keyOf: record => record.JewelleryStock.stock_no,
  numberOf: record => record.JewelleryStock.stock_no,
  cart: JewelleryCart<JewelleryRecord>,
  detailPage: pages.ActiveStockItemDetailPage,
  cartPage: pages.ActiveStockCartPage,
  formPage: pages.AddStockPage,
};
