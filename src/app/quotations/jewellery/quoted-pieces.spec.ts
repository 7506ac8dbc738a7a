/*
 * Checks that a saved piece opens at its quoted price and follows the rate from then on.
 */
import { expect, it } from 'vitest';
import type { JewelleryQuotationFormLine } from '../../api/jewellery/documents';
import { DocumentLines } from '../../documents/form/document-lines';
import { QUOTED_PIECE_RULES, storedLine } from './quoted-pieces';

// 1200 at rate 1.2 is 1000 in base, hence 2000 at rate 2. A rate of 0 allows no such division, and
// the stock's 900 gives 1800.
it.each([
  [1.2, 1200, '1200.00', '2000.00'],
  [2, 200, '200.00', '200.00'],
  [0.5, 10.125, '10.125', '40.50'],
  [0, 75, '75.00', '1800.00'],
])('a piece stored at rate %s for %s opens as it was', (rate, price, shown, atRate2) => {
  const row = { JewelleryStock: { selling_price: 900 }, JewelleryQuotationItem: { id: 7, price } };
  const money = { code: 'USD', rate };
  const line = storedLine(row as JewelleryQuotationFormLine, money);
  const lines = new DocumentLines(QUOTED_PIECE_RULES, () => money);
  lines.showReceiptItemsList([line]);
  expect(line.JewelleryStock.selling_price).toBe(shown);
  money.rate = 2;
  lines.cal_Price_iteration();
  expect(line.JewelleryStock.selling_price).toBe(atRate2);
});
