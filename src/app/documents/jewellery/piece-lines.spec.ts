/*
 * Checks that a stored piece opens with the price it was saved at, and that a later change of rate
 * recalculates it from its base price.
 */
import { expect, it } from 'vitest';
import type { JewelleryLine } from '../../api/jewellery/documents';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { DocumentLines } from '../form/document-lines';
import { PIECE_RULES, storedPiece } from './piece-lines';

// At rate 1.2 a price of 1200 has the base 1000, so rate 2 shows 2000.00. A rate of 0 counts as 1:
// 75 becomes 150.00.
it.each([
  [1.2, 1200, '1200.00', '2000.00'],
  [2, 200, '200.00', '200.00'],
  [0.5, 10.125, '10.125', '40.50'],
  [0, 75, '75.00', '150.00'],
])('a piece stored at rate %s for %s opens as it was', (rate, price, shown, atRate2) => {
  // The stock's own 900 must not show up in any result.
  const row = { JewelleryStock: { selling_price: 900 } } as JewelleryRecord;
  const money = { code: 'USD', rate };
  const line = storedPiece(row, { id: 7, price } as JewelleryLine, money);
  const lines = new DocumentLines(PIECE_RULES, () => money);
  lines.showReceiptItemsList([line]);
  expect(line.JewelleryStock.selling_price).toBe(shown);
  money.rate = 2;
  lines.cal_Price_iteration();
  expect(line.JewelleryStock.selling_price).toBe(atRate2);
});
