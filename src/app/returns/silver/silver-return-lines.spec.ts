/*
 * Checks how a sold line of silver gets its refund and its price per unit, and how a typed price
 * changes the refund. Most cases send one sold item through `soldLines` as a sale with a single
 * invoice and compare the two figures on the line that results, some of them after
 * `changePricePerUnit`. The last test is about rows without a complete sale and about a line
 * stored on a return.
 */
import { expect, it } from 'vitest';
import type { Figure } from '../../api/records';
import type { SilverReturnFormLine, SoldSilver } from '../../api/silver/documents';
import {
  changePricePerUnit,
  SILVER_RETURN_RULES,
  soldLines,
  storedLine,
} from './silver-return-lines';

function soldItem(SilverJewellerySoldItem: object, rate = 1) {
  const sale = { SilverJewellerySale: { rate }, SilverJewellerySoldItem };
  const lines = soldLines({ sales_invoice_data: [sale] } as SoldSilver);
  return lines[0]?.SilverJewellerySoldItem ?? expect.fail();
}

// 1000 at rate 3 is 333.33, and half of that keeps its third decimal. Rate 0 leaves 1000 as it is,
// and a weight of 0 gives an empty price instead of a division by zero.
it.each<[object, rate: number, amount: Figure, price: Figure]>([
  [{ price_unit: 'pcs', pcs: 2, gwt: 9 }, 3, '333.33', 166.665],
  [{ price_unit: 'gwt', pcs: 2, gwt: '12.50' }, 1, 1000, 80],
  [{ price_unit: 'pcs', pcs: 4 }, 0, 1000, 250],
  [{ price_unit: 'gwt', pcs: 2, gwt: 0 }, 2, 500, ''],
])('1000 for %j at rate %s', (quantity, rate, value_after_discount, value_per_unit) => {
  const item = soldItem({ ...quantity, value_after_discount: 1000 }, rate);
  expect(item).toMatchObject({ value_after_discount, value_per_unit });
});

it('shows a round price per gram as the round number it is', () => {
  expect(soldItem({ price_unit: 'gwt', gwt: 7, value_after_discount: 100.1 })).toMatchObject({
    value_per_unit: 14.3,
  });
});

// Pieces count whole, so 3.9 are 3 and 2.50 * 3 is 7.5, while grams keep their fraction.
it.each([
  ['2.50', { price_unit: 'pcs', pcs: '3.9' }, '7.5'],
  ['4', { price_unit: 'gwt', pcs: 3, gwt: 12.5 }, '50'],
  ['', { price_unit: 'pcs', pcs: 3 }, '0'],
  ['.', { price_unit: 'pcs', pcs: 3 }, '0'],
  ['-2', { price_unit: 'pcs', pcs: 3 }, '0'],
])('the price "%s" for %j', (value_per_unit, quantity, value_after_discount) => {
  const item = soldItem({ ...quantity, value_after_discount: 1000 });
  changePricePerUnit(item, value_per_unit);
  expect(item).toMatchObject({ value_per_unit, value_after_discount });
});

// A price rounded to 123.33 would refund 5285.80 for 42.859 grams, one hundredth too little.
it('a price that is typed and taken back refunds what the customer has paid', () => {
  const item = soldItem({ price_unit: 'gwt', gwt: 42.859, value_after_discount: 5285.81 });
  const price = String(item.value_per_unit);
  changePricePerUnit(item, '12');
  expect(item.value_after_discount).toBe('514.31');
  changePricePerUnit(item, price);
  expect(item.value_after_discount).toBe('5285.81');
});

it('leaves out silver whose sale is not told, unless it is stored on the return', () => {
  for (const sales_invoice_data of [undefined, [{}], [{ SilverJewellerySale: { id: 2 } }]]) {
    expect(soldLines({ SilverStock: { id: 3 }, sales_invoice_data } as SoldSilver)).toEqual([]);
  }
  const item = { id: 9, price_per_unit: 0, price: 0 };
  const line = storedLine({ SilverSalesReturnItem: item } as SilverReturnFormLine);
  expect(line.id).toBe(9);
  expect(SILVER_RETURN_RULES.mispriced?.(line)).toBe('');
});
