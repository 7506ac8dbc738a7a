/*
 * Holds what documents of every kind share: finding a page of them for a list, and reading the
 * header that their forms send. Neither function changes the shop; postedHeader refuses a bad
 * header before its caller gets anything to save.
 */
import type { Ask } from '../http/ask';
import { isAmong, isFound, isWithin, pageOf } from '../http/lists';
import type { Fields } from '../http/sent';
import type { Draft, Kind } from '../model/documents';
import type { Line } from '../model/items';
import { isCurrency } from '../model/money';
import { Refusal } from '../model/refusal';

/** One page of invoices, quotations or other documents, newest first. */
export function documentPage({ shop, query }: Ask, line: Line, kind: Kind) {
  const customers = query.ids('customer_id');
  const [from, to] = [query.day('start_date'), query.day('end_date')];
  // Each filter narrows the one before and keeps its order, and paging comes last, so a page holds
  // matches only.
  const found = shop.documents
    .list(line, kind)
    .filter(({ customer }) => isAmong(customers, customer.id))
    .filter(({ date }) => isWithin(date, from, to))
    .filter(({ number, customer }) =>
      isFound(query.text('general_search'), number, customer.customer_name),
    );
  return pageOf(found, query);
}

/** What the forms of all documents send. */
export function postedHeader(
  sent: Fields,
): Pick<Draft, 'id' | 'date' | 'currency_code' | 'rate' | 'remarks'> {
  const header = {
    id: sent.number('id'),
    date: sent.day('date'),
    currency_code: sent.text('currency_code'),
    rate: sent.number('rate'),
    remarks: sent.text('remarks'),
  };
  // The checks run in this order and stop at the first fault, so a form lacking both date and
  // currency hears of the date alone.
  if (!header.date) {
    throw new Refusal('Please choose a date.');
  }
  if (!isCurrency(header.currency_code)) {
    throw new Refusal('Please choose a currency.');
  }
  // A rate of 0 is refused as well as one below it; 0.5 passes.
  if (header.rate <= 0) {
    throw new Refusal('Please enter currency rate.');
  }
  return header;
}
