import { expect, it } from 'vitest';
import type { JewellerySaleFormLine } from '../../api/jewellery/documents';
import type { JewelleryRecord } from '../../api/jewellery/records';
import { DocumentCurrency } from '../../documents/form/document-currency';
import { SaleDraft } from '../form/sale-draft';
import { JEWELLERY_SALE_RULES, storedLine, takenIn } from './jewellery-sale-lines';

const HABITS = {
  paidFollows: 'stored rows',
  newTermPaid: '0',
  spreadsOnlyAboveZero: true,
} as const;

function piece(id: number, selling_price: number): JewelleryRecord {
  return { JewelleryStock: { id, selling_price } } as JewelleryRecord;
}

function draft(isDivided: boolean, rate = 1) {
  const currency = new DocumentCurrency();
  currency.currencyRate = rate;
  return { currency, sale: new SaleDraft(currency, HABITS, JEWELLERY_SALE_RULES, isDivided) };
}

const prices = ({ sale }: ReturnType<typeof draft>) =>
  sale.lines.receptItemsList.map(({ JewelleryStock }) => JewelleryStock.selling_price);

it('puts the last pick on top, and prices in the currency of the invoice', () => {
  const form = draft(false, 80);
  form.sale.takeIn([piece(1, 10), piece(2, 2.5)].map(takenIn));
  expect(form.sale.lines.selected_StockIds).toEqual([2, 1]);
  expect(prices(form)).toEqual(['200.00', '800.00']);
  expect(form.sale.money.totalPrice).toBe(1000);
});

it('a typed price lasts through another rate, and through none at all', () => {
  const form = draft(false, 2);
  const line = takenIn(piece(1, 50));
  form.sale.takeIn([line]);
  line.JewelleryStock.selling_price = '120';
  form.sale.typed(line);
  form.currency.currencyRate = '';
  form.sale.cal_Price_iteration();
  line.JewelleryStock.selling_price = '7';
  form.sale.typed(line);
  form.currency.currencyRate = '3';
  form.sale.cal_Price_iteration();
  expect(prices(form)).toEqual(['180.00']);
});

it('divides every price where the shop does, and calls the difference a discount', () => {
  const form = draft(true);
  const { money } = form.sale;
  form.sale.takeIn([piece(1, 300), piece(2, 500)].map(takenIn));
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

it('shows a stored line as it was sold, and divides it anew from the full price', () => {
  const stored = { price: 1000, sales_amt: 480, discount_amt: 520, id: 9, status: 1 };
  const row = { ...piece(1, 77), JewellerySaleItem: stored } as JewellerySaleFormLine;
  const form = draft(true, 2);
  form.sale.money.disShipObj.disPer = 2;
  form.sale.takeIn([storedLine(row, { code: 'USD', rate: 2, divisor: 2 })]);
  expect(prices(form)).toEqual(['480.00']);
  form.sale.cal_Price_iteration();
  expect(prices(form)).toEqual(['500.00']);
});
