import { expect, it } from 'vitest';
import type { SoldJewellery } from '../../api/jewellery/documents';
import type { Figure } from '../../api/records';
import { soldLine } from './jewellery-return-lines';

it.each<[price: Figure, rate: number, divides: boolean, sold: Figure, proposed: Figure]>([
  [900, 3, false, 900, 300],
  ['100.00', 3, false, '100.00', '33.33'],
  [25, 2, false, 25, '12.50'],
  [900, 3, true, 600, 200],
  [900, 0, false, 900, 900],
])('sold for %s at rate %s, dividing %s', (price, rate, divides, price_in_base, return_amt) => {
  const row = {
    JewellerySale: { rate },
    JewellerySaleItem: { id: 4, price, sales_amt: 600 },
  } as SoldJewellery;
  expect(soldLine(row, divides).JewellerySaleItem).toEqual({ id: 4, price_in_base, return_amt });
});
