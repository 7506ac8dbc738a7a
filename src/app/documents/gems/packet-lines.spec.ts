/*
 * Checks prices, amounts and weights of gem lines by running the packet rules inside
 * `DocumentLines`. `record` builds a packet, and `invoice` holds lines under a currency whose rate
 * can be changed. Prices are kept in the base currency and shown through the rate, so the price
 * cases end with a repricing that would reveal a wrongly kept base.
 */
import { expect, it } from 'vitest';
import type { GemsRecord, GemsStock } from '../../api/gems/records';
import { DocumentLines } from '../form/document-lines';
import { faultOf, fromCart, packetRules, storedPacket, takenIn } from './packet-lines';
import { changeItemValue, listed, validateWt, type PickedPacket } from './picked-packet';

const record = (stock: Partial<GemsStock> = {}, memo: Partial<GemsRecord> = {}): GemsRecord =>
  ({
    GemsStock: { id: 1, stock_pcs: 8, stock_wt: 4, selling_price_per_cts: 200, ...stock },
    ...memo,
  }) as GemsRecord;

const memo = { memo_pcs: 3, memo_wt: 1.5 };

function invoice(rate = 1, code = 'INR') {
  const money = { code, rate };
  const lines = new DocumentLines(packetRules('Next save Message'), () => money);
  // The lines get `money` through a callback, so changing the rate on that same object is enough
  // before they are priced anew.
  const atRate = (other: number) => {
    money.rate = other;
    lines.cal_Price_iteration();
    return lines.receptItemsList.map(({ TempValueObject: { selling_price, value } }) => [
      selling_price,
      value,
    ]);
  };
  return { money, lines, atRate };
}

it('a price from the picker, and one typed on the card, last into another currency', () => {
  const { lines, atRate } = invoice(2);
  const packet = listed(record());
  Object.assign(packet.TempValueObject, { wt: '0.75', selling_price: '100' });
  const line = takenIn(packet);
  lines.showReceiptItemsList([line]);
  expect(line.TempValueObject).toMatchObject({ selling_price: '200.00', value: '150.00' });
  expect(atRate(0.5)).toEqual([['50.00', '37.50']]);
  // Each keystroke replaces the price before it: at rate 0.5 the final 60 is 120 in the base
  // currency, and 0.75 carats come to 90.
  for (const selling_price of ['6', '60']) {
    line.TempValueObject.selling_price = selling_price;
    changeItemValue(line);
    lines.typed(line);
  }
  expect(atRate(1)).toEqual([['120.00', '90.00']]);
});

const item = { id: 7, pcs: 2, wt: 100, description: '' };

// Rounding must not reach the base: 14.81 at rate 0.012 is 1234.1666… there, so 100 carats come to
// 123416.67, where the shown 1234.17 would give 123417.00. Until a repricing the stored figures
// stay, even 1.502 with its third decimal. A missing amount is price times carats, and a rate of 0
// leaves the price unconverted.
it.each([
  [0.012, { price_per_cts: 14.81, price: 1481.47 }, ['14.81', '1481.47'], ['1234.17', '123416.67']],
  [1, { price_per_cts: 1.502, price: 150.188 }, ['1.502', '150.188'], ['1.50', '150.20']],
  [2, { price_per_cts: 14.81, price: undefined }, ['14.81', '1481.00'], ['7.41', '740.50']],
  [0, { price_per_cts: 150, price: 15000 }, ['150.00', '15000.00'], ['150.00', '15000.00']],
])('a line stored at rate %s with %o opens as it was', (rate, figures, opened, inBase) => {
  const { money, lines, atRate } = invoice(rate, 'USD');
  const line = storedPacket(record({ stock_wt: 100 }), { ...item, ...figures }, money);
  lines.showReceiptItemsList([line]);
  const { selling_price, value } = line.TempValueObject;
  expect([selling_price, value]).toEqual(opened);
  expect(atRate(1)).toEqual([inBase]);
});

it('stored lines keep their order, below the new ones', () => {
  const { money, lines } = invoice();
  const stored = (id: number) => ({ ...item, id, price_per_cts: 100, price: 10_000 });
  lines.showReceiptItemsList([1, 2].map(id => storedPacket(record(), stored(id), money)));
  lines.showReceiptItemsList([takenIn(listed(record()))]);
  expect(lines.receptItemsList.map(({ id }) => id)).toEqual([undefined, 1, 2]);
});

// Stock has 4 carats and the memo 1.5. So 5 is within the 5.5 of both and is cut to the stock,
// while 6 exceeds them and is sold with the memo, up to 5.5.
it.each([
  // columns: in the cart, on memo, sold, "Sale It"
  [3, {}, 3, false],
  [5, {}, 4, false],
  [5, memo, 4, false],
  [6, memo, 5.5, true],
])('%d carats in the cart, with %o', (cart_wt, held, wt, isMemoSale) => {
  const line = fromCart(record({ cart_wt, cart_pcs: 6, cart_price_pr_cts: '150' }, held));
  expect(line.TempValueObject).toMatchObject({ pcs: 6, wt, selling_price: '150' });
  expect(line.GemsStock.isMemoSale).toBe(isMemoSale);
});

it('names the last line without a weight before any without a price', () => {
  const line = (wt: number | string, selling_price: number) => {
    const packet = listed(record());
    Object.assign(packet.TempValueObject, { wt, selling_price });
    return takenIn(packet);
  };
  // The third line lacks both figures and counts as one without a weight, which makes it the last
  // of those.
  const lines = [line(1, 0), line('', 5), line(0, 0), line(1, 5)];
  expect(faultOf(lines)).toEqual({ line: lines[2], missing: 'wt' });
  expect(faultOf(lines.slice(0, 1))).toEqual({ line: lines[0], missing: 'selling_price' });
  expect(faultOf(lines.slice(3))).toBeUndefined();
});

// A ticked memo adds to the stock, so 2.8 passes with 2 and 1. A stored line may keep its own
// carats, so 16.5 passes with 4.2 in stock and 16.8 in the line.
it.each([
  // columns: in stock, on memo with "Sale It", in the stored line, typed, taken
  [4, 0, 0, 4, 4],
  [4, 0, 0, 4.001, 4],
  [2, 1, 0, 2.8, 2.8],
  [2, 1, 0, 3.2, 2],
  [0, 1.5, 0, 9, 1.5],
  [4.2, 0, 16.8, 16.5, 16.5],
  [4.2, 0, 16.8, 22, 16.8],
  [60, 0, 20, 600, 60],
])('of %d carats, %d on memo and %d of its own, %d typed are %d', (...figures) => {
  const [stock_wt, memo_wt, own, typed, taken] = figures;
  const packet: PickedPacket = { ...listed(record({ stock_wt }, { memo_wt })), own };
  packet.GemsStock.isMemoSale = memo_wt > 0;
  packet.TempValueObject.wt = typed;
  expect(validateWt(packet)).toBe(typed !== taken);
  expect(packet.TempValueObject.wt).toBe(taken);
});
