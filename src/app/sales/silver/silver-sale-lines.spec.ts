import { expect, it } from 'vitest';
import type { SilverSaleFormLine } from '../../api/silver/documents';
import type { SilverQuantity, SilverRecord } from '../../api/silver/records';
import { DocumentLines } from '../../documents/form/document-lines';
import { faultOf, ISSUED_RULES } from '../../documents/silver/issued-lines';
import { onChangeCheckbox_SaleIt, storedLine, takenIn, validatePcs } from './silver-sale-lines';

const STOCK = { id: 1, stock_no: 'S1', selling_per_unit: 100, price_unit: 'gwt' };
const LENT = { memo_pcs: 2, memo_gwt: 22, memo_nwt: 20, memo_issued_item_ids: '7,8' };
const NOTHING = { pcs: 0, gwt: 0, nwt: 0 };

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

it.each([
  ['from stock', item({ pcs: 3, gwt: 30, nwt: 27 }), [3, 30, 27, 'pcs', false]],
  [
    'from stock, more being on approval',
    item({ pcs: 3, gwt: 30, nwt: 27 }, { ...LENT, price_unit: 'gwt' }),
    [3, 30, 27, 'pcs', false],
  ],
  [
    'from approval, nothing being left in stock',
    item({ pcs: 0, gwt: -0.2, nwt: -0.1 }, { ...LENT, price_unit: 'gwt' }),
    [2, 22, 20, 'gwt', true],
  ],
  [
    'from the cart, as chosen there',
    item({ pcs: 3, gwt: 30, nwt: 27 }, {}, { cart_pcs: '1', cart_gwt: '10.5', cart_nwt: 9 }),
    [1, 10.5, 9, 'gwt', false],
  ],
  [
    'from the cart, which asks for more than there is',
    item({ pcs: 3, gwt: 30, nwt: 27 }, {}, { cart_pcs: 4, cart_gwt: 40, cart_nwt: 36 }),
    [3, 30, 27, 'gwt', false],
  ],
])('%s', (_, record, expected) => {
  expect(sold(takenIn(record))).toEqual(expected);
});

it.each([
  // in stock, pieces typed, "Sale It", pieces and weights that are sold
  [{ pcs: 3, gwt: 30, nwt: 27 }, '2', false, [2, 20, 18]],
  [{ pcs: 3, gwt: 30, nwt: 27 }, '5', false, [3, 30, 27]],
  [{ pcs: 3, gwt: 10, nwt: 10 }, '1.9', false, [1, '3.33', '3.33']],
  [{ pcs: 3, gwt: 30, nwt: 27 }, '9', true, [5, 50, 45]],
  [{ pcs: 3, gwt: 30, nwt: 27 }, '', true, [0, 0, 0]],
  [NOTHING, '1', true, [1, 11, 10]],
])('of %o, "%s" pieces with "Sale It" %s', (inStock, issued_pcs, salse_it, expected) => {
  const line = takenIn(item(inStock, LENT));
  Object.assign(line.SilverStock, { issued_pcs, salse_it });
  validatePcs(line);
  expect(sold(line).slice(0, 3)).toEqual(expected);
});

it('prices by the piece or by the gram, and again from the stock after a change of rate', () => {
  const line = takenIn(item({ pcs: 2, gwt: 10.25, nwt: 10 }, {}, { selling_per_unit: 2.5 }));
  const { SilverStock: stock } = line;
  ISSUED_RULES.price(line, { code: 'USD', rate: 1 });
  expect(stock).toMatchObject({ selling_per_unit: '2.50', selling_total: 5 });
  stock.price_unit = 'gwt';
  ISSUED_RULES.typed(line);
  expect(stock.selling_total).toBe('25.63');
  stock.selling_per_unit = '4';
  ISSUED_RULES.price(line, { code: 'EUR', rate: 2 });
  expect(stock).toMatchObject({ selling_per_unit: '5.00', selling_total: '51.25' });
});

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
  const line = storedLine(row({}), { code: 'USD', rate: 2 });
  ISSUED_RULES.price(line, { code: 'USD', rate: 2 });
  expect(line).toMatchObject({ id: 5, SilverStockLog: { pcs: 3, gwt: 30.3, nwt: 27 } });
  expect(line.SilverStock).toMatchObject({ selling_per_unit: '250.00', selling_total: 500 });
  line.SilverStock.issued_pcs = '3';
  validatePcs(line);
  expect(sold(line)).toEqual([3, '30.30', 27, 'pcs', false]);
});

it('begins from the stored price where no rate is stored', () => {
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
  expect(line.SilverStock).toMatchObject({ selling_per_unit: '0.875', selling_total: 350 });
  line.SilverStock.selling_per_unit = '0.88';
  lines.typed(line);
  expect(lines.totalPrice).toBe(352);
});

it('"Sale It" goes to what is on approval and back to the stock', () => {
  const line = takenIn(item({ pcs: 3, gwt: 30, nwt: 27 }, LENT));
  line.SilverStock.salse_it = true;
  onChangeCheckbox_SaleIt(line);
  expect(sold(line).slice(0, 3)).toEqual([2, 22, 20]);
  line.SilverStock.salse_it = false;
  onChangeCheckbox_SaleIt(line);
  expect(sold(line).slice(0, 3)).toEqual([3, 30, 27]);

  const lent = { silver_memo_issued_item_id: 7, pcs: 1, gwt: 9.5, nwt: 9 };
  const stored = storedLine(row({ memo_sale_checkbox: 'yes', memo_sold_items: [lent] }), {
    code: 'INR',
    rate: 1,
  });
  expect(stored.SilverStock).toMatchObject({ is_on_memo: true, memo_issued_item_ids: '7' });
  onChangeCheckbox_SaleIt(stored);
  expect(sold(stored).slice(0, 3)).toEqual([1, 9.5, 9]);
});

it('names the last line that lacks pieces, before one that lacks a weight or a price', () => {
  const lines = [1, 2, 3].map(n =>
    takenIn(item({ pcs: n, gwt: 10, nwt: 9 }, {}, { stock_no: `S${n}` })),
  );
  expect(faultOf(lines)).toBeUndefined();
  const change = (n: number, changes: object) => {
    Object.assign(lines[n]?.SilverStock ?? {}, changes);
    return faultOf(lines)?.line.SilverStock.stock_no;
  };
  expect(change(2, { selling_per_unit: '' })).toBe('S3');
  expect(change(1, { issued_gw_per_pcs: 0 })).toBe('S3');
  expect(change(1, { price_unit: 'gwt' })).toBe('S2');
  expect(change(0, { issued_pcs: '0' })).toBe('S1');
});
