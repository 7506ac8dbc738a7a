/*
 * Checks how design lines begin, are priced and are refused. Lines come from a design, the cart or
 * a saved row, and `DocumentLines` prices them with `DESIGN_RULES` as a form would.
 */
import { expect, it } from 'vitest';
import type { SilverQuotationFormLine } from '../../api/silver/documents';
import type { DesignRecord, SilverRecord } from '../../api/silver/records';
import { DocumentLines } from '../../documents/form/document-lines';
import {
  DESIGN_RULES,
  fromCart,
  storedLine,
  takenIn,
  validatePcs,
  type DesignLine,
} from './design-lines';

const design = (design_no = 'D1') =>
  ({
    Design: { id: 1, design_no, gwt: 10.25, nwt: 9, price_unit: 'gwt', selling_per_unit: 2450 },
  }) as DesignRecord;

/**
 * `money` is handed back because the lines read this same object: changing its rate and pricing
 * again stands for a change of rate.
 */
function quotation(rate: number, ...taken: DesignLine[]) {
  const money = { code: 'USD', rate };
  const lines = new DocumentLines(DESIGN_RULES, () => money);
  lines.showReceiptItemsList(taken);
  return { lines, money };
}

it("begins with one piece at the design's price for its unit, and keeps a typed price at another rate", () => {
  const line = takenIn(design());
  const { lines, money } = quotation(0.012, line);
  // 2450 at rate 0.012 is 29.40 per gram, and 10.25 grams make 301.35.
  expect(line.Design).toMatchObject({
    issued_gwt: 10.25,
    price_unit: 'gwt',
    selling_total: '301.35',
  });
  line.Design.price_unit = 'pcs';
  line.Design.selling_per_unit = '15';
  lines.typed(line);
  // 15 typed at rate 0.012 is 1250 in base, which gives 16.25 at 0.013. Priced by the piece, one
  // piece costs the same.
  money.rate = 0.013;
  lines.cal_Price_iteration();
  expect(line.Design).toMatchObject({ selling_per_unit: '16.25', selling_total: '16.25' });
});

it("takes the cart's quantities, price and picture; other pieces weigh what the design does", () => {
  const inCart = { cart_pcs: 3, cart_gwt: '30', cart_nwt: '27', cart_price_pr_unit: '10' };
  const line = fromCart({
    ...design(),
    SilverStock: { ...inCart, price_unit: 'gwt' },
    gallery_data: { small_url: 'small.jpg' },
  } as SilverRecord);
  const { lines } = quotation(1, line);
  // The cart's 30 grams at 10 make 300; the design's own weight and price play no part.
  expect([line.thumbnail, lines.totalPrice]).toEqual(['small.jpg', 300]);
  line.Design.issued_pcs = '2.7';
  validatePcs(line);
  lines.typed(line);
  // 2.7 pieces become 2, which weigh twice 10.25 grams, and 20.50 grams at 10 make 205.
  expect(line.Design).toMatchObject({ issued_pcs: 2, issued_gwt: '20.50', selling_total: 205 });
});

it('quotes one piece of a design that is sold out', () => {
  const soldOut = {
    cart_pcs: 0,
    cart_gwt: 0,
    cart_nwt: 0,
    cart_price_pr_unit: 10,
    price_unit: 'gwt',
  };
  const line = fromCart({ ...design(), SilverStock: soldOut } as unknown as SilverRecord);
  // The zero quantities give way to one piece of 10.25 grams, but the cart's price of 10 still
  // holds.
  expect(quotation(1, line).lines.totalPrice).toBe(102.5);
  expect(line.Design.issued_pcs).toBe(1);
});

it.each([{}, { id: null, design_no: null, gwt: null }])(
  'an item whose design is %j goes by its stock number, and names no design to the server',
  Design => {
    const line = takenIn({ Design, SilverStock: { stock_no: 'S7' } } as SilverRecord);
    expect(line.Design).toMatchObject({ id: '', design_no: 'S7', issued_gwt: 0 });
  },
);

// In the second row 200 at rate 2 is 100 in base, so 40 grams go from 8000 to 4000. In the third,
// a price rounded to 10.12 makes 404.8 of 405.
it.each([
  [1, 50, '50.00', 2000, 2000],
  [2, 200, '200.00', 8000, 4000],
  [1, 10.125, '10.125', 405, 404.8],
])('a line stored at rate %s opens as it was', (rate, price_per_unit, shown, total, inBase) => {
  const item = { id: 7, pcs: 5, gwt: 40, nwt: 35, price_unit: 'gwt', price_per_unit };
  const row = { ...design(), SilverJewelleryQuotationItem: item } as SilverQuotationFormLine;
  const line = storedLine(row, { code: 'INR', rate });
  const { lines, money } = quotation(rate, line);
  expect(line).toMatchObject({ id: 7, Design: { issued_pcs: 5, selling_per_unit: shown } });
  expect(lines.totalPrice).toBe(total);
  money.rate = 1;
  lines.cal_Price_iteration();
  // Precision 0 allows a difference below 0.5, which leaves room for that rounding.
  expect(lines.totalPrice).toBeCloseTo(inBase, 0);
});

// A zero weight passes when the price is by the piece, and so does a zero price. Of two lines with
// bad pieces the last is named, and bad pieces on one line come before a bad weight on a later
// one.
it.each<[Partial<DesignLine['Design']>[], string | undefined]>([
  [[{ issued_gwt: 0, price_unit: 'pcs' }, { selling_per_unit: 0 }], undefined],
  [[{ issued_pcs: 0 }, { issued_pcs: '' }], 'pcs for item design no.(D1'],
  [[{ issued_pcs: '.' }, { price_unit: 'gwt', issued_gwt: 0 }], 'pcs for item design no.(D0'],
  [[{ price_unit: 'gwt', issued_gwt: '-' }, {}], 'gwt for item design no.(D0'],
])('lines with %j are refused with %s', (typed, refusal) => {
  const lines = typed.map((figures, n) => {
    const line = takenIn(design(`D${n}`));
    return { ...line, Design: { ...line.Design, ...figures } };
  });
  const fault = DESIGN_RULES.faultOf?.(lines);
  // A fault may take another form, so `alert` is looked for before it is read.
  expect(fault && 'alert' in fault ? fault.alert + fault.number : undefined).toBe(
    refusal && `Please enter valid ${refusal}`,
  );
});
