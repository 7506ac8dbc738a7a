import type { QuotationHeader } from '../../src/app/api/document-records';
import type { Currency, CurrencyRow, Customer } from '../../src/app/api/records';
import type { Paper } from '../files/paper';
import { linesTotal, type DocumentLine, type Kind, type ShopDocument } from '../model/documents';
import { isAny, type Goods } from '../model/goods';
import { CURRENCIES, currencyOf } from '../model/money';
import { customerRecord } from './customer';

export const KIND_NAMES: Record<Kind, string> = {
  sale: 'Invoice',
  approval: 'Approval',
  quotation: 'Quotation',
  return: 'Sales return',
};

/** The codes by which the app knows the state of a line; a document has only the first two. */
export const STATES = { 1: 'Active', 2: 'Deleted', 3: 'Returned', 4: 'Sold' };

/** The header with which all documents begin. */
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

/** The header of an approval or quotation, with a phone number of its own and its lines' total. */
export function namedHeader(document: ShopDocument): QuotationHeader {
  const { phone_no = document.customer.phone_no } = document;
  return { ...documentHeader(document), phone_no, total_price: linesTotal(document.lines) };
}

/** The customer of a document, and the currency of its amounts. */
export function partiesOf({ customer, currency_code, rate }: ShopDocument): {
  Customer: Customer;
  Currency: Currency;
} {
  return { Customer: customerRecord(customer), Currency: currencyRecord(currency_code, rate) };
}

export function currencyRecord(currency_code: string, rate: number): Currency {
  return { currency_code, unicode: currencyOf(currency_code)?.unicode ?? '', rate };
}

/** What a form can choose from; the base currency has the rate 1. */
export const currencyList: CurrencyRow[] = CURRENCIES.map(Currency => ({ Currency }));

export function lineStatus(
  goods: Goods,
  { isCancelled }: ShopDocument,
  { id, item }: DocumentLine,
): keyof typeof STATES {
  const fate = item && goods.fate(item, id);
  if (item && fate && !isAny(item, fate.open)) {
    if (isAny(item, fate.sold)) {
      return 4;
    }
    if (isAny(item, fate.returned)) {
      return 3;
    }
  }
  return isCancelled ? 2 : 1;
}

/** A document as it is printed, around the table of its lines. */
export function documentPaper(
  document: ShopDocument,
  table: Pick<Paper, 'columns' | 'rows'>,
): Paper {
  const { kind, number, isCancelled, date, due_date = '', customer, remarks } = document;
  const facts: Paper['facts'] = [
    ['Date', date],
    ['Due date', due_date],
    ['Customer', customer.customer_name],
    ['Phone', document.phone_no ?? customer.phone_no],
    ['Currency', document.currency_code],
    ['Remark', remarks],
  ];
  return {
    title: `${KIND_NAMES[kind]} ${number}${isCancelled ? ', cancelled' : ''}`,
    facts: facts.filter(([, value]) => value),
    ...table,
    totals: [['Total', linesTotal(document.lines)]],
  };
}
