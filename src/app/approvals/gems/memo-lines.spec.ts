import { expect, it } from 'vitest';
import type { GemsApprovalFormLine } from '../../api/gems/documents';
import type { GemsRecord } from '../../api/gems/records';
import { DocumentLines } from '../../documents/form/document-lines';
import { fromCart } from '../../documents/gems/packet-lines';
import { lookedUp, validateWt } from '../../documents/gems/picked-packet';
import { inStockOnly, MEMO_RULES, storedLine } from './memo-lines';

const packet = (stock: object = {}) =>
  ({
    GemsStock: {
      id: 1,
      sku_no: 'G1',
      stock_pcs: 8,
      stock_wt: 4,
      selling_price_per_cts: 200,
      ...stock,
    },
    memo_wt: 1.5,
  }) as GemsRecord;

function stored(more: object = {}, rate = 2) {
  const lent = { id: 9, status: 1, pcs: 2, wt: 3, price_per_cts: 150, price: 450, ...more };
  const row = { ...packet(), GemsMemoIssuedItem: lent } as GemsApprovalFormLine;
  return storedLine(row, { code: 'USD', rate });
}

it("leaves a stored price alone, until another rate prices it from the packet's", () => {
  const money = { code: 'USD', rate: 2 };
  const lines = new DocumentLines(MEMO_RULES, () => money);
  lines.showReceiptItemsList([stored(), stored({ id: 10, wt: 0, price: 0 })]);
  expect(lines.receptItemsList.map(({ id }) => id)).toEqual([9, 10]);
  expect(lines.totalPrice).toBe(450);
  expect(lines.fault).toMatchObject({ toast: 'Save Invoice Message', number: 'G1', field: 'wt' });
  money.rate = 0.5;
  lines.cal_Price_iteration();
  expect(lines.totalPrice).toBe(300);
});

it('begins from the stored price where no rate is stored', () => {
  const line = stored({}, 0);
  MEMO_RULES.price(line, { code: 'USD', rate: 1 });
  expect(line.TempValueObject.selling_price).toBe('150.00');
});

it.each([
  [{ price_per_cts: 14.81, price: 1481.47 }, '14.81', '1481.47'],
  [{ price_per_cts: '0.125', price: '12.5' }, '0.125', '12.50'],
  [{ price_per_cts: 14.81, price: undefined }, '14.81', '1481.00'],
])('100 carats stored as %o are opened at %s for %s', (figures, selling_price, value) => {
  const line = stored({ wt: 100, ...figures });
  const lines = new DocumentLines(MEMO_RULES, () => ({ code: 'USD', rate: 0.012 }));
  lines.showReceiptItemsList([line]);
  expect(line.TempValueObject).toMatchObject({ selling_price, value });
});

it.each([
  [{ return_wt: '0.000', sale_wt: null }, undefined],
  [{ return_wt: '0.5' }, 'Returned'],
  [{ sale_wt: 1 }, 'Returned'],
  [{ status: '3' }, 'Returned'],
  [{ status: 4, return_wt: 1 }, 'Sold'],
  [{ status: 2, sale_wt: 1 }, 'Deleted'],
])('a stored line with %o is locked as %s', (fate, label) => {
  expect(stored(fate).lock?.label).toBe(label);
});

it('lends no more than is in stock, whatever the customer has on memo', () => {
  expect(fromCart(inStockOnly(packet({ cart_wt: 9 }))).TempValueObject.wt).toBe(4);
  const chosen = lookedUp(inStockOnly(packet()));
  chosen.TempValueObject.wt = '4.5';
  expect(validateWt(chosen)).toBe(true);
});
