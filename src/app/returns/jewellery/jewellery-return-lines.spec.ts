/*
 * Pins how sold and stored jewellery become lines of a return: which amount counts as paid, what
 * refund the rate makes of it, and what happens to rows with parts missing.
 */
import { expect, it } from 'vitest';
import type { JewelleryReturnFormLine, SoldJewellery } from '../../api/jewellery/documents';
import type { Figure } from '../../api/records';
import { soldLines, storedLine } from './jewellery-return-lines';

it.each<[price: Figure, rate: number, divides: boolean, sold: Figure, proposed: Figure]>([
  [900, 3, false, 900, 300],
  ['100.00', 3, false, '100.00', '33.33'],
  [25, 2, false, 25, '12.50'],
  [900, 3, true, 600, 200],
  [900, 0, false, 900, 900],
])('sold for %s at rate %s, dividing %s', (price, rate, divides, price_in_base, return_amt) => {
  // Price and sales_amt differ, so a case shows which one was taken: dividing, 600 at rate 3
  // proposes 200, where the price of 900 would give 300.
  const row = {
    JewellerySale: { rate },
    JewellerySaleItem: { id: 4, price, sales_amt: 600 },
  } as SoldJewellery;
  const [line] = soldLines(row, divides);
  expect(line?.JewellerySaleItem).toEqual({ id: 4, price_in_base, return_amt });
});

it('leaves out a piece whose sale is not told, unless it is stored on the return', () => {
  const item = { id: 4, price: 900, sales_amt: 900 };
  expect(soldLines({ JewellerySaleItem: item } as SoldJewellery, false)).toEqual([]);
  expect(soldLines({ JewellerySale: { id: 2 } } as SoldJewellery, false)).toEqual([]);

  // Without sales_data the refund is still the stored 300, as no rate is applied to a stored line.
  const row = { JewellerySalesReturnItem: { id: 9, price: 300 } } as JewelleryReturnFormLine;
  const line = storedLine(row);
  expect(line).toMatchObject({ id: 9, JewellerySaleItem: { return_amt: 300 } });
  expect(line.JewellerySale.currency_code).toBeUndefined();
});
