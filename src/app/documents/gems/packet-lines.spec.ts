import fc from 'fast-check';
import { expect, it } from 'vitest';
import type { GemsRecord, GemsStock } from '../../api/gems/records';
import { DocumentLines } from '../form/document-lines';
import { faultOf, fromCart, packetRules, storedPacket, takenIn } from './packet-lines';
import { changeItemValue, listed } from './picked-packet';

const record = (stock: Partial<GemsStock> = {}, memo: Partial<GemsRecord> = {}): GemsRecord =>
  ({
    GemsStock: { id: 1, stock_pcs: 8, stock_wt: 4, selling_price_per_cts: 200, ...stock },
    ...memo,
  }) as GemsRecord;

const memo = { memo_pcs: 3, memo_wt: 1.5 };

function invoice(rate = 1, code = 'INR') {
  const money = { code, rate };
  const lines = new DocumentLines(packetRules('Next save Message'), () => money);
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
  for (const selling_price of ['6', '60']) {
    line.TempValueObject.selling_price = selling_price;
    changeItemValue(line);
    lines.typed(line);
  }
  expect(atRate(1)).toEqual([['120.00', '90.00']]);
});

const item = { id: 7, pcs: 2, wt: 100, description: '' };

it.each([
  [0.012, { price_per_cts: 14.81, price: 1481.47 }, ['14.81', '1481.47'], ['1234.17', '123416.67']],
  [1, { price_per_cts: '0.125', price: '12.5' }, ['0.125', '12.50'], ['0.125', '12.50']],
  [1, { price_per_cts: 1.502, price: 150.188 }, ['1.502', '150.188'], ['1.502', '150.188']],
  [2, { price_per_cts: 14.81, price: undefined }, ['14.81', '1481.00'], ['7.41', '740.50']],
  [0, { price_per_cts: 150, price: 15000 }, ['150.00', '15000.00'], ['150.00', '15000.00']],
])(
  'a line stored at rate %s with %o opens as it was, and is so again after another rate',
  (rate, figures, opened, inBase) => {
    const { money, lines, atRate } = invoice(rate, 'USD');
    const line = storedPacket(record({ stock_wt: 100 }), { ...item, ...figures }, money);
    lines.showReceiptItemsList([line]);
    const { selling_price, value } = line.TempValueObject;
    expect([selling_price, value]).toEqual(opened);
    expect([atRate(1), atRate(rate)]).toEqual([[inBase], [opened]]);
  },
);

const RATES = [1, 0.012, 0.011, 2];
const cents = fc.integer({ min: 1, max: 9_999_999 }).map(number => number / 100);
const action = fc.oneof(
  fc.record({ changes: fc.constant('rate' as const), to: fc.constantFrom(...RATES) }),
  fc.record({ changes: fc.constant('price' as const), to: cents }),
  fc.record({ changes: fc.constant('carats' as const), to: fc.constantFrom(0.75, 1.236, 4) }),
);

it('however often the rate changes, the price is the one that was typed or stored last', () => {
  const start = fc.record({
    rate: fc.constantFrom(...RATES),
    price: cents,
    isStored: fc.boolean(),
  });
  fc.assert(
    fc.property(start, fc.array(action), ({ rate, price, isStored }, actions) => {
      const { money, lines, atRate } = invoice(rate);
      const stored = { ...item, wt: 4, price_per_cts: price, price: price * 4 };
      const line = isStored
        ? storedPacket(record(), stored, money)
        : takenIn(listed(record({ selling_price_per_cts: price })));
      lines.showReceiptItemsList([line]);
      let base = isStored ? price / rate : price;
      const { TempValueObject: taken } = line;
      for (const { changes, to } of actions) {
        if (changes === 'rate') {
          atRate(to);
          continue;
        }
        if (changes === 'price') {
          // A price typed as it was shown stays as exact as it was.
          base = Number(taken.selling_price) === to ? base : to / money.rate;
          taken.selling_price = String(to);
        } else {
          taken.wt = to;
        }
        changeItemValue(line);
        lines.typed(line);
      }
      const perCarat = Number(taken.selling_price);
      expect(Math.abs(perCarat - base * money.rate)).toBeLessThan(0.00501);
      expect(Math.abs(lines.totalPrice - perCarat * Number(taken.wt))).toBeLessThan(0.0301);
    }),
  );
});

it('stored lines keep their order, below the new ones', () => {
  const { money, lines } = invoice();
  const stored = (id: number) => ({ ...item, id, price_per_cts: 100, price: 10_000 });
  lines.showReceiptItemsList([1, 2].map(id => storedPacket(record(), stored(id), money)));
  lines.showReceiptItemsList([takenIn(listed(record()))]);
  expect(lines.receptItemsList.map(({ id }) => id)).toEqual([undefined, 1, 2]);
});

it.each([
  // columns: in the cart, on memo, sold, its pieces, "Sale It"
  [3, {}, 3, 6, false],
  [5, {}, 4, 8, false],
  [5, memo, 4, 8, false],
  [6, memo, 5.5, 11, true],
])('%d carats in the cart, with %o', (cart_wt, held, wt, pcs, isMemoSale) => {
  const line = fromCart(record({ cart_wt, cart_pcs: 6, cart_price_pr_cts: '150' }, held));
  expect(line.TempValueObject).toMatchObject({ pcs, wt, selling_price: '150' });
  expect(line.GemsStock.isMemoSale).toBe(isMemoSale);
});

it('names the last line without a weight before any without a price', () => {
  const line = (wt: number | string, selling_price: number) => {
    const packet = listed(record());
    Object.assign(packet.TempValueObject, { wt, selling_price });
    return takenIn(packet);
  };
  const lines = [line(1, 0), line('', 5), line(0, 0), line(1, 5)];
  expect(faultOf(lines)).toEqual({ line: lines[2], missing: 'wt' });
  expect(faultOf(lines.slice(0, 1))).toEqual({ line: lines[0], missing: 'selling_price' });
  expect(faultOf(lines.slice(3))).toBeUndefined();
});

it.each<[string, { wt: number; isMemoSale?: boolean; sku?: number; id?: number }[], number?]>([
  ['as much as there is', [{ wt: 1 }, { wt: 3 }]],
  ['more than there is', [{ wt: 4, sku: 2 }, { wt: 3.001 }, { wt: 1 }], 1],
  ['all, with what is on memo', [{ wt: 1.5, isMemoSale: true }, { wt: 4 }]],
  ['more than that', [{ wt: 1.6, isMemoSale: true }, { wt: 4 }], 0],
  [
    'more than the stock, beside the memo',
    [{ wt: 0.5, isMemoSale: true }, { wt: 2 }, { wt: 3 }],
    1,
  ],
  ['what the server judges for stored lines', [{ wt: 3, id: 7 }, { wt: 4 }]],
])('lines that share a packet take %s', (_, takes, fault) => {
  const lines = takes.map(({ wt, isMemoSale = false, sku = 1, id }) => {
    const packet = listed(record({ id: sku, lot_no: 'L-5' }, memo));
    packet.GemsStock.isMemoSale = isMemoSale;
    packet.TempValueObject.wt = wt;
    return { ...takenIn(packet), id };
  });
  const told = { number: 'L-5', toast: 'valid wt message', field: 'wt' };
  expect(packetRules('Next save Message').faultOf?.(lines)).toEqual(
    fault === undefined ? undefined : { ...told, line: lines[fault] },
  );
});
