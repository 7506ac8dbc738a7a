import type { Currency, CurrencyRow, Customer } from '../../src/app/api/records';
import type { DocumentLine, ShopDocument } from '../model/documents';
import { isAny, type Goods } from '../model/goods';
import { CURRENCIES, money } from '../model/money';
import { customerRecord } from './customer';

/** What all documents begin with. */
export function documentHeader(document: ShopDocument) {
  const { id, number, date, remarks, isCancelled, customer, currency_code, rate } = document;
  return {
    id,
    invoice_no: number,
    date,
    remarks,
    status: isCancelled ? 2 : 1,
    customer_id: customer.id,
    currency_code,
    rate,
  };
}

/** Whom a document is for, and in which currency its amounts are. */
export function partiesOf({ customer, currency_code, rate }: ShopDocument): {
  Customer: Customer;
  Currency: Currency;
} {
  return { Customer: customerRecord(customer), Currency: currencyRecord(currency_code, rate) };
}

export function currencyRecord(currency_code: string, rate: number): Currency {
  const currency = CURRENCIES.find(other => other.currency_code === currency_code);
  return { currency_code, unicode: currency?.unicode ?? '', rate };
}

/** What a form can choose from; the base currency has the rate 1. */
export const currencyList: CurrencyRow[] = CURRENCIES.map(Currency => ({ Currency }));

/** Prices that are divided by the form may have more than two decimals: their sum is rounded. */
export const itemsTotal = ({ lines }: ShopDocument) =>
  money(lines.reduce((sum, { price }) => sum + price, 0));

/** 1 active, 2 deleted, 3 returned, 4 sold, as the app calls the states of a line. */
export function lineStatus(
  goods: Goods,
  { isCancelled }: ShopDocument,
  { id, item }: DocumentLine,
): number {
  const fate = item && goods.fate(item, id);
  if (item && fate && !isAny(item, fate.open)) {
    if (isAny(item, fate.returned)) {
      return 3;
    }
    if (isAny(item, fate.sold)) {
      return 4;
    }
  }
  return isCancelled ? 2 : 1;
}
