/*
 * Gives the picture path for a stock status, undefined for unlisted ones.
 */
import type { StockStatus } from '../../api/records';

export const statusPictures: Partial<Record<StockStatus, string>> = {
  1: 'assets/imgs/active-stock.png',
  3: 'assets/imgs/pending-stock.png',
  4: 'assets/imgs/sold-stock.png',
  6: 'assets/imgs/lost-stock.png',
};
