/*
 * Checks how gem packets are priced, weighed and refused on a sale. A record becomes a packet
 * through `listed` or `lookedUp`, or a line straight away through `fromCart`; `takenIn` makes a
 * line of a packet. `DocumentLines` then prices the lines by `GEMS_SALE_RULES`, at the rate of a
 * `money` object that a test can change.
 */
import { expect, it } from 'vitest';
import type { GemsSaleFormLine } from '../../api/gems/documents';
import type { GemsRecord, GemsStock } from '../../api/gems/records';
import { DocumentLines } from '../../documents/form/document-lines';
import { faultOf, fromCart, takenIn } from '../../documents/gems/packet-lines';
import {
  event_IsMemoSales,
  listed,
  lookedUp,
  validateWt,
} from '../../documents/gems/picked-packet';
import { GEMS_SALE_RULES, storedLine } from './gems-sale-lines';

const record = (stock: Partial<GemsStock> = {}, memo: Partial<GemsRecord> = {}): GemsRecord =>
  ({
    GemsStock: { id: 1, stock_pcs: 8, stock_wt: 4, selling_price_per_cts: 200, ...stock },
    ...memo,
  }) as GemsRecord;

const memo = { memo_pcs: 3, memo_wt: 1.5 };

function invoice(rate = 1) {
  const money = { code: 'INR', rate };
  return { money, lines: new DocumentLines(GEMS_SALE_RULES, () => money) };
}

it('sells by the carat; a price typed before holds until the currency or the rate changes', () => {
  const { money, lines } = invoice(2);
  const packet = listed(record());
  Object.assign(packet.TempValueObject, { wt: '0.75', selling_price: '100' });
  const line = takenIn(packet);
  lines.showReceiptItemsList([line]);
  // The typed 100 counts in the base currency: 100 * 2 = 200.00, and 0.75 carats make 150.00.
  // After the rate changes, the stock price leads again: 200 * 0.5 = 100.00.
  expect(line.TempValueObject).toMatchObject({ selling_price: '200.00', value: '150.00' });
  money.rate = 0.5;
  lines.cal_Price_iteration();
  expect(line.TempValueObject).toMatchObject({ selling_price: '100.00', value: '75.00' });
});

it('a stored price stays what it was, at any rate', () => {
  const { money, lines } = invoice(3);
  const stored = (id: number, price_per_cts: number): GemsSaleFormLine => ({
    ...record(),
    GemsSoldItem: { id, pcs: 1, wt: 2, price_per_cts, price: 2 * price_per_cts, description: '' },
  });
  // 0.01 / 3 is about 0.0033, which two decimals would turn into 0, so the base price must keep
  // more of them to come back as 0.01.
  const rows = [stored(1, 100), stored(2, 0.01)].map(row => storedLine(row, money));
  lines.showReceiptItemsList(rows);
  const shown = lines.receptItemsList.map(({ id, TempValueObject: { selling_price } }) => [
    id,
    selling_price,
  ]);
  expect(shown).toEqual([
    [1, '100.00'],
    [2, '0.01'],
  ]);
  expect(lines.totalPrice).toBe(200.02);
});

it.each([
  // in the cart, on memo, sold, "Sale It"
  [3, {}, 3, false],
  [5, {}, 4, false],
  [5, memo, 4, false],
  [6, memo, 5.5, true],
])('%d carats in the cart, with %o', (cart_wt, held, wt, isMemoSale) => {
  // 6 carats are more than the 4 in stock and 1.5 on memo together, so the line is cut to 5.5 and
  // ticked. 5 would fit in 5.5, but is cut to the 4 in stock without the tick.
  const line = fromCart(record({ cart_wt, cart_price_pr_cts: 150 }, held));
  expect(line.TempValueObject).toMatchObject({ wt, selling_price: 150 });
  expect(line.GemsStock.isMemoSale).toBe(isMemoSale);
});

it('takes what is on memo when "Sale It" is ticked, and no more than there is', () => {
  const packet = lookedUp(record({}, { ...memo, description: 'Round' }));
  expect(packet).toMatchObject({
    default_description: 'Round',
    GemsStock: { isMemoSale: true },
    TempValueObject: { pcs: 8, wt: 4, value: '800' },
  });
  event_IsMemoSales(packet);
  expect(packet.TempValueObject).toMatchObject({ pcs: 3, wt: 1.5, value: '300.00' });
  // Ticked, the limit is 4 + 1.5 = 5.5 and the result is false, as nothing had to change.
  // Unticked, it is 4, so the weight is put back to 4 and the result is true.
  packet.TempValueObject.wt = '5.5';
  expect(validateWt(packet)).toBe(false);
  packet.GemsStock.isMemoSale = false;
  expect(validateWt(packet)).toBe(true);
  expect(packet.TempValueObject.wt).toBe(4);
  expect(listed(record({ stock_wt: 0 }, memo)).TempValueObject).toMatchObject({ pcs: 3, wt: 1.5 });
});

it('reckons with figures that come as texts', () => {
  const inStock = { stock_pcs: '8', stock_wt: '4.000', selling_price_per_cts: '200.00' };
  const packet = lookedUp(record(inStock, { memo_wt: '1.500' }));
  expect(packet.TempValueObject.value).toBe('800');
  packet.TempValueObject.wt = '5.5';
  expect(validateWt(packet)).toBe(false);
  packet.TempValueObject.wt = '9';
  expect(validateWt(packet)).toBe(true);
  expect(packet.TempValueObject.wt).toBe('4.000');
  // Added as texts, '4.000' and '1.500' wouldn't make 5.5, and compared as texts '10' comes before
  // '4.000', so the limit would be missed.
  const ofCart = fromCart(record({ ...inStock, cart_wt: '6' }, { memo_wt: '1.500' }));
  expect(ofCart.TempValueObject.wt).toBe(5.5);
  expect(fromCart(record({ ...inStock, cart_wt: '10' })).TempValueObject.wt).toBe('4.000');
});

it('names the last line without a weight before any without a price', () => {
  const line = (wt: number | string, selling_price: number) => {
    const packet = listed(record());
    Object.assign(packet.TempValueObject, { wt, selling_price });
    return takenIn(packet);
  };
  const lines = [line(1, 0), line('', 5), line(0, 0), line(1, 5)];
  // The third line lacks both and is named for its weight; the first, without a price, has to wait
  // until no weight is missing.
  expect(faultOf(lines)).toEqual({ line: lines[2], missing: 'wt' });
  expect(faultOf(lines.slice(0, 1))).toEqual({ line: lines[0], missing: 'selling_price' });
  expect(faultOf(lines.slice(3))).toBeUndefined();
});
