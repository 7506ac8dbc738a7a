/*
 * Checks how a silver line gets its pieces, weights and price: when it is taken in, when pieces
 * are typed, when "Sale It" is ticked and when a stored sale is opened. The helpers build small
 * records with stock, approval and sold parts, and `sold` reads back what would be sold. A
 * property test runs random series of entries against a simple model of its own. The last test
 * covers which faulty line is named first.
 */
import fc from 'fast-check';
import { expect, it } from 'vitest';
import type { SilverSaleFormLine } from '../../api/silver/documents';
import type { SilverQuantity, SilverRecord } from '../../api/silver/records';
import { DocumentLines } from '../../documents/form/document-lines';
import { faultOf, ISSUED_RULES } from '../../documents/silver/issued-lines';
import { onChangeCheckbox_SaleIt, storedLine, takenIn, validatePcs } from './silver-sale-lines';

const STOCK = { id: 1, stock_no: 'S1', selling_per_unit: 100, price_unit: 'gwt' };
/**
 * The ids are what marks a line as being on approval; the amounts alone wouldn't. A piece weighs
 * 11 gross and 10 net here, unlike the 10 and 9 of the stock in the tests, so the results show
 * which source was used.
 */
const LENT = { memo_pcs: 2, memo_gwt: 22, memo_nwt: 20, memo_issued_item_ids: '7,8' };
const AS_LENT = { memo_price_per_unit: 1200, price_unit: 'pcs' };
const NOTHING = { pcs: 0, gwt: 0, nwt: 0 };
const RUPEES = { code: 'INR', rate: 1 };

/**
 * `more` goes on the record itself, where the approval's fields are, and `stock` over the defaults
 * of the item. The cast is needed because many fields are left out.
 */
function item(inStock: SilverQuantity, more: object = {}, stock: object = {}): SilverRecord {
  return { SilverStock: { ...STOCK, ...stock }, SilverStockLog: inStock, ...more } as SilverRecord;
}

/** What is sold of a line. */
const sold = ({ SilverStock: stock }: ReturnType<typeof takenIn>) => [
  stock.issued_pcs,
  stock.issued_gw_per_pcs,
  stock.issued_nw_per_pcs,
  stock.price_unit,
  stock.salse_it,
];

// Each row holds a title, a record, what is sold of it, and the base price. Approval is used when
// the stock has no pieces or no measure left, as with 0 pieces here. The last row has no cart
// price, and its base is 0, not the 100 of the stock.
it.each([
  ['from stock', item({ pcs: 3, gwt: 30, nwt: 27 }), [3, 30, 27, 'gwt', false], 100],
  [
    'from stock, more being on approval',
    item({ pcs: 3, gwt: 30, nwt: 27 }, { ...LENT, ...AS_LENT }),
    [3, 30, 27, 'gwt', false],
    100,
  ],
  [
    'from approval, as it was lent, nothing being left in stock',
    item({ pcs: 0, gwt: 0.2, nwt: -0.1 }, { ...LENT, ...AS_LENT }),
    [2, 22, 20, 'pcs', true],
    1200,
  ],
  [
    'from approval, whose price is not told',
    item(NOTHING, { ...LENT, price_unit: 'pcs' }),
    [2, 22, 20, 'gwt', true],
    100,
  ],
  [
    'without a price unit',
    item({ pcs: 3, gwt: 30, nwt: 27 }, {}, { price_unit: null }),
    [3, 30, 27, 'pcs', false],
    100,
  ],
  [
    'from the cart, as chosen there',
    item(
      { pcs: 3, gwt: 30, nwt: 27 },
      {},
      { cart_pcs: '1', cart_gwt: '10.5', cart_nwt: 9, cart_price_pr_unit: 90 },
    ),
    [1, 10.5, 9, 'gwt', false],
    90,
  ],
  [
    'from the cart, which asks for more than there is',
    item({ pcs: 3, gwt: 30, nwt: 27 }, {}, { cart_pcs: 4, cart_gwt: 40, cart_nwt: 36 }),
    [3, 30, 27, 'gwt', false],
    0,
  ],
])('%s', (_, record, expected, price) => {
  const line = takenIn(record);
  expect(sold(line)).toEqual(expected);
  expect(line.base).toBe(price);
});

// With 3 pieces of 30 in stock, 2 pieces weigh 30 / 3 * 2 = 20. "1.9" counts as 1 piece, and 10 /
// 3 is rounded to 3.33. With "Sale It", 3 pieces are the 2 lent ones (22 and 20) and one from
// stock (10 and 9), hence 32 and 29. More than there is ends at 3, or at 5 with the lent ones.
it.each([
  // in stock, pieces typed, "Sale It", pieces and weights that are sold
  [{ pcs: 3, gwt: 30, nwt: 27 }, '2', false, [2, 20, 18]],
  [{ pcs: 3, gwt: 30, nwt: 27 }, '5', false, [3, 30, 27]],
  [{ pcs: 3, gwt: 10, nwt: 10 }, '1.9', false, [1, 3.33, 3.33]],
  [{ pcs: 3, gwt: 30, nwt: 27 }, '3', true, [3, 32, 29]],
  [{ pcs: 3, gwt: 30, nwt: 27 }, '9', true, [5, 52, 47]],
  [{ pcs: 3, gwt: 30, nwt: 27 }, '', true, [0, 0, 0]],
  [NOTHING, '1', true, [1, 11, 10]],
])('of %o, "%s" pieces with "Sale It" %s', (inStock, issued_pcs, salse_it, expected) => {
  const line = takenIn(item(inStock, LENT));
  // Set after `takenIn`, which ticks the box by itself when the stock is empty.
  Object.assign(line.SilverStock, { issued_pcs, salse_it });
  validatePcs(line);
  expect(sold(line).slice(0, 3)).toEqual(expected);
});

/** What a salesperson does on a card, in any order. */
const action = fc.oneof(
  fc.record({ on: fc.constant('issued_pcs' as const), typed: fc.integer({ min: 1, max: 8 }) }),
  fc.record({
    on: fc.constantFrom('issued_gw_per_pcs' as const, 'selling_per_unit' as const),
    typed: fc.integer({ min: 1, max: 99_999 }).map(figure => figure / 100),
  }),
  fc.record({ on: fc.constant('price_unit' as const), typed: fc.constantFrom('pcs', 'gwt') }),
  fc.record({ on: fc.constant('rate' as const), typed: fc.constantFrom(1, 0.5, 0.0125) }),
);

it('whatever is typed stays, and the amount is that of the entries as they are in the end', () => {
  fc.assert(
    fc.property(fc.array(action), actions => {
      // A copy for each run, since the actions change the rate.
      const money = { ...RUPEES };
      const lines = new DocumentLines(ISSUED_RULES, () => money);
      // 100 for 8 pieces makes 12.5 a piece. The typed pieces go from 1 to 8, so the limit of the
      // stock never interferes.
      const line = takenIn(item({ pcs: 8, gwt: 100, nwt: 96 }));
      const { SilverStock: stock } = line;
      lines.showReceiptItemsList([line]);
      // The model: the pieces, the gross weight and the price at rate 1, kept apart from the code
      // under test.
      let [pcs, gross, base] = [8, 100, 100];
      let unit = 'gwt';
      for (const { on, typed } of actions) {
        if (on === 'rate') {
          money.rate = typed;
          lines.cal_Price_iteration();
          continue;
        }
        Object.assign(stock, { [on]: typed });
        if (on === 'issued_pcs') {
          validatePcs(line);
          // Typed pieces set the weight anew, even if a weight was typed before.
          [pcs, gross] = [typed, typed * 12.5];
        } else if (on === 'issued_gw_per_pcs') {
          gross = typed;
        } else if (on === 'selling_per_unit') {
          // The price is typed in the document's currency. 50 typed at rate 0.5 means a base of
          // 100, which a later rate of 1 shows as 100.
          base = typed / money.rate;
        } else {
          unit = String(typed);
        }
        // Comes after `validatePcs`, so that the total is made from the new weight.
        lines.typed(line);
      }
      const price = Number(stock.selling_per_unit);
      expect([stock.issued_pcs, stock.issued_gw_per_pcs]).toEqual([pcs, gross]);
      // One digit of precision allows a difference below 0.05, which leaves room for rounding to
      // two decimals.
      expect(price).toBeCloseTo(Number((base * money.rate).toFixed(2)), 1);
      expect(Number(stock.selling_total)).toBeCloseTo(price * (unit === 'pcs' ? pcs : gross), 1);
    }),
  );
});

/**
 * A stored line of 2 pieces, while 1 more is still in stock. `more` changes the sold part.
 */
const row = (more: object) =>
  ({
    ...item({ pcs: 1, gwt: 10.1, nwt: 9 }),
    SilverJewellerySoldItem: {
      id: 5,
      pcs: 2,
      gwt: 20.2,
      nwt: 18,
      price_unit: 'pcs',
      price_per_unit: 250,
      memo_sale_checkbox: 'no',
      memo_sold_items: [],
      status: 1,
      ...more,
    },
  }) as unknown as SilverSaleFormLine;

it('opens a stored line as it was sold, and lets it keep what it has', () => {
  // 250 at rate 2 is a base of 125, which is priced at 250.00 again; 2 pieces make 500.
  const line = storedLine(row({}), { code: 'USD', rate: 2 });
  ISSUED_RULES.price(line, { code: 'USD', rate: 2 });
  expect(line.id).toBe(5);
  expect(line.SilverStock).toMatchObject({ selling_per_unit: '250.00', selling_total: 500 });
  // The 2 sold pieces still count as available beside the one in stock, so 3 are allowed: 20.2 +
  // 10.1 = 30.3, and 18 + 9 = 27.
  line.SilverStock.issued_pcs = '3';
  validatePcs(line);
  expect(sold(line)).toEqual([3, 30.3, 27, 'pcs', false]);
});

it('begins from the stored price where no rate is stored', () => {
  // With a rate of 0 the stored 250 itself becomes the base, so rate 2 shows 500.00.
  const line = storedLine(row({}), { code: 'USD', rate: 0 });
  ISSUED_RULES.price(line, { code: 'USD', rate: 2 });
  expect(line.SilverStock.selling_per_unit).toBe('500.00');
});

it('leaves the exact price of a stored line until it is typed', () => {
  const sold = row({ gwt: 400, price_unit: 'gwt', price_per_unit: 0.875 });
  const money = { code: 'INR', rate: 1 };
  const lines = new DocumentLines(ISSUED_RULES, () => money);
  const line = storedLine(sold, money);
  lines.showReceiptItemsList([line]);
  // 0.875 * 400 is 350. Rounding the price to 0.88 on opening would change the total to 352,
  // though nobody typed anything.
  expect(line.SilverStock).toMatchObject({ selling_per_unit: '0.875', selling_total: 350 });
  line.SilverStock.selling_per_unit = '0.88';
  lines.typed(line);
  expect(lines.totalPrice).toBe(352);
});

/**
 * Sets the box first, as the card does, because the handler reads its new state.
 */
const ticked = (line: ReturnType<typeof takenIn>, salse_it: boolean) => {
  line.SilverStock.salse_it = salse_it;
  onChangeCheckbox_SaleIt(line);
  return sold(line).slice(0, 3);
};

it('"Sale It" goes to what is on approval and back to the stock', () => {
  const line = takenIn(item({ pcs: 3, gwt: 30, nwt: 27 }, LENT));
  expect(ticked(line, true)).toEqual([2, 22, 20]);
  expect(ticked(line, false)).toEqual([3, 30, 27]);
});

it('a line that was sold out of approvals stays with all of them', () => {
  // Two approvals of 2 pieces each. Their ids replace the "7,8" that the row has from `LENT`.
  const parts = [7, 9].map(id => ({ silver_memo_issued_item_id: id, pcs: 2, gwt: 19.5, nwt: 18 }));
  const own = { pcs: 5, gwt: 50, nwt: 45, memo_sale_checkbox: 'yes', memo_sold_items: parts };
  const line = storedLine({ ...row(own), ...LENT }, RUPEES);
  const { SilverStock: stock } = line;
  expect(stock).toMatchObject({ is_on_memo: true, memo_issued_item_ids: '7,9' });
  // One of the five pieces came out of the stock, which holds another one.
  expect(ticked(line, false)).toEqual([6, 60.1, 54]);
  // The sum of both parts: 2 + 2 pieces, 19.5 + 19.5 gross and 18 + 18 net.
  expect(ticked(line, true)).toEqual([4, 39, 36]);
});

it('a line that was sold out of the stock keeps its pieces when the box is ticked', () => {
  const line = storedLine({ ...row({}), ...LENT }, RUPEES);
  // No approval is recorded in the sale, so ticking must not swap its amounts for the lent 22 and
  // 20.
  expect(ticked(line, true)).toEqual([2, 20.2, 18]);
});

it('names the last line that lacks pieces, before one that lacks a weight or a price', () => {
  const lines = [1, 2, 3].map(n =>
    takenIn(item({ pcs: n, gwt: 10, nwt: 9 }, {}, { stock_no: `S${n}`, price_unit: 'pcs' })),
  );
  expect(faultOf(lines)).toBeUndefined();
  // The changes add up from call to call, so each expectation below also rests on those before it.
  const change = (n: number, changes: object) => {
    Object.assign(lines[n]?.SilverStock ?? {}, changes);
    return faultOf(lines)?.line.SilverStock.stock_no;
  };
  expect(change(2, { selling_per_unit: '' })).toBe('S3');
  // Still S3: the second line is priced by the piece, so its missing weight is no fault until the
  // unit changes below.
  expect(change(1, { issued_gw_per_pcs: 0 })).toBe('S3');
  expect(change(1, { price_unit: 'gwt' })).toBe('S2');
  expect(change(0, { issued_pcs: '0' })).toBe('S1');
});
