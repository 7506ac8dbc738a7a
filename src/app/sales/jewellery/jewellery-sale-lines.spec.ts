/*
 * Checks the prices, discounts and stored figures of jewellery sales. `draft` ties together a
 * currency, the lines and a `SaleDraft`: the lines take their rate and divisor from the draft, and
 * the draft adds up the lines. In a shop that divides prices, the number in `disPer` is a divisor,
 * not a percentage. New pieces pass through `takenIn`, stored ones through `storedLine`.
 */
import { expect, it } from 'vitest';
import type { JewellerySaleFormLine } from '../../api/jewellery/documents';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { DocumentCurrency, type InCurrency } from '../../documents/form/document-currency';
import { DocumentLines } from '../../documents/form/document-lines';
import { takenIn, type PieceLine } from '../../documents/jewellery/piece-lines';
import { SaleDraft } from '../form/sale-draft';
import type { StoredSale } from '../form/sales-form-kind';
import { JEWELLERY_SALE_RULES, storedLine } from './jewellery-sale-lines';

function piece(id: number, selling_price: number): JewelleryRecord {
  return { JewelleryStock: { id, selling_price } } as JewelleryRecord;
}

function draft(isDivided: boolean, rate = 1) {
  const currency = new DocumentCurrency();
  currency.currencyRate = rate;
  // Lines and draft need each other. The function makes this order possible: it may only run once
  // `sale` below is set, or reading it would throw.
  const lines = new DocumentLines(JEWELLERY_SALE_RULES, (): InCurrency => sale.invoiceMoney);
  const undivided = isDivided ? JEWELLERY_SALE_RULES.undivided : undefined;
  const sale = new SaleDraft(currency, lines, '0', undivided);
  return { currency, lines, sale };
}

const prices = ({ lines }: ReturnType<typeof draft>) =>
  lines.receptItemsList.map(({ JewelleryStock }) => JewelleryStock.selling_price);

it('puts the last pick on top, and prices in the currency of the invoice', () => {
  const form = draft(false, 80);
  // 10 * 80 = 800 and 2.5 * 80 = 200, listed from the last piece to the first.
  form.lines.showReceiptItemsList([piece(1, 10), piece(2, 2.5)].map(takenIn));
  expect(form.lines.selected_StockIds).toEqual([2, 1]);
  expect(prices(form)).toEqual(['200.00', '800.00']);
  form.sale.cal_TotalPrice();
  expect(form.sale.money.totalPrice).toBe(1000);
});

it('a typed price lasts into another rate, also one typed without any', () => {
  const form = draft(false, 2);
  const line = takenIn(piece(1, 50));
  form.lines.showReceiptItemsList([line]);
  line.JewelleryStock.selling_price = '120';
  form.lines.typed(line);
  // Without a rate, the 7 typed next is taken as 7 in the base currency, so at rate 3 it shows 7 *
  // 3 = 21.00.
  form.currency.currencyRate = '';
  form.sale.cal_Price_iteration();
  line.JewelleryStock.selling_price = '7';
  form.lines.typed(line);
  form.currency.currencyRate = '3';
  form.sale.cal_Price_iteration();
  expect(prices(form)).toEqual(['21.00']);
});

it('divides every price where the shop does, and calls the difference a discount', () => {
  const form = draft(true);
  const { money } = form.sale;
  form.lines.showReceiptItemsList([piece(1, 300), piece(2, 500)].map(takenIn));
  // The divisor 3 gives 500 / 3 = 166.67 and 300 / 3 = 100.00, and the discount is what is missing
  // from the full total: 800 - 266.67 = 533.33. With 0 the full prices return, so dividing must
  // start from them and not from prices already divided.
  money.disShipObj.disPer = '3';
  form.sale.cal_Price_iteration();
  money.updateSubTotal();
  expect(prices(form)).toEqual(['166.67', '100.00']);
  expect(money).toMatchObject({ totalPrice: 266.67, payableAmt: 266.67 });
  expect(money.disShipObj.disAmt).toBe('533.33');
  money.disShipObj.disPer = '0';
  form.sale.cal_Price_iteration();
  money.updateSubTotal();
  expect(prices(form)).toEqual(['500.00', '300.00']);
  expect(money.disShipObj.disAmt).toBe(0);
});

it('a price that is divided has no more decimals than it should, at whatever rate', () => {
  const form = draft(true, 0.012);
  form.lines.showReceiptItemsList([takenIn(piece(1, 233_100))]);
  // `toBe` is exact, so a product with a floating-point tail would fail.
  expect(form.lines.receptItemsList[0]?.JewelleryStock.currency_change_selling_price).toBe(2797.2);
});

it('shows a stored line as it was sold, and divides it anew from the full price', () => {
  const stored = { price: 1000, sales_amt: 480, discount_amt: 520, id: 9, status: 1 };
  const row = { ...piece(1, 77), JewellerySaleItem: stored } as JewellerySaleFormLine;
  const form = draft(true, 2);
  form.sale.money.disShipObj.disPer = 2;
  // The sold price is 1000 - 520 = 480, not 1000 / 2 = 500; only pricing the lines again gives
  // 500.00. The 77 of the stock record plays no part.
  form.lines.showReceiptItemsList([storedLine(row, { code: 'USD', rate: 2, divisor: 2 })]);
  expect(prices(form)).toEqual(['480.00']);
  expect(form.sale.money.undividedTotal?.()).toBe(1000);
  form.sale.cal_Price_iteration();
  expect(prices(form)).toEqual(['500.00']);
});

it.each([
  // header, line, how the form goes on
  ['before the shop divided prices', 10, 100, 1000, 0, false],
  ['since then', 2, 500, 1000, 500, true],
  ['without a discount', 0, 0, 1000, 0, true],
])('a stored invoice from %s keeps its figures', (_, per, off, price, divided, isDivided) => {
  // The shop divides in all three cases. Yet the first invoice has 100 off in its header and
  // nothing off its line, so it goes on with 10 percent of the total.
  const { sale, lines } = draft(true);
  const item = { id: 9, status: 1, price, discount_amt: divided };
  const payable_amount = price - off;
  sale.load({
    header: { discount_per: per, discount_amt: off, grand_total: payable_amount, payable_amount },
    customer: { id: 1 },
    taxes: [{ id: 4, tax_id: 3, tax_per: 6, tax_amt: 6 }],
    options: { tax_headings: [{ Tax: { id: 3, tax: 'VAT', tax_per: 5 } }] },
    lines: (money: InCurrency) => [
      storedLine({ ...piece(1, 77), JewellerySaleItem: item } as JewellerySaleFormLine, money),
    ],
  } as unknown as StoredSale<PieceLine>);
  sale.cal_TotalPrice();
  expect(sale.money).toMatchObject({
    amtAfterDiscount: payable_amount,
    payableAmt: payable_amount,
  });
  expect(sale.money.disShipObj).toMatchObject({ disPer: per, disAmt: off });
  // The heading keeps its own 5 percent, not the stored 6; the stored row belongs to it by tax 3
  // and lends its id 4.
  expect(sale.money.tax_headings[0]?.Tax).toMatchObject({ tax_per: 5, saved_id: 4 });
  expect(!!sale.money.undividedTotal).toBe(isDivided);
  expect(lines.totalItems).toBe(1);
});

it.each([
  [1000, 33.33, 333.33],
  [1_000_000, 0, 40],
])('keeps the discount of a stored invoice whose header has no total: %d', (price, per, amount) => {
  const { sale } = draft(false);
  const row = { ...piece(1, 77), JewellerySaleItem: { id: 9, status: 1, price } };
  sale.load({
    header: { discount_per: per, discount_amt: amount, shipping_amt: 0 },
    customer: { id: 1 },
    dues: [],
    options: {},
    lines: (money: InCurrency) => [storedLine(row as JewellerySaleFormLine, money)],
  } as unknown as StoredSale<PieceLine>);
  // 33.33 percent of 1000 is 333.30, and 40 of 1,000,000 is 0.004 percent, shown as 0. Working
  // from the percentage would change either amount, so the stored amount has to lead.
  sale.cal_TotalPrice();
  expect(Number(sale.money.disShipObj.disAmt)).toBe(amount);
  expect(sale.money.payableAmt).toBeCloseTo(price - amount, 2);
});
