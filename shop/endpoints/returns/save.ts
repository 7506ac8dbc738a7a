/*
 * Turns a posted form into a return and hands it to `trade.save`. The lines are read and matched
 * with the stored ones, then faults are gathered from three sides: the lines themselves, their
 * sales, and goods that have been dropped from the return. They are all put to `refuse` before
 * anything is saved.
 */
import type { Ask } from '../../http/ask';
import type { Fields } from '../../http/sent';
import type { Customer } from '../../model/customers';
import { droppedLines, type DocumentLine, type ShopDocument } from '../../model/documents';
import { BASE_CURRENCY } from '../../model/money';
import { refuse } from '../../model/refusal';
import type { Shop } from '../../model/shop';
import type { PostedKind } from '../documents/kind';
import { lineFaults, postedBasics, storedDocument, storedOf } from '../documents/posted';
import { reversedBy } from './returnable';

/** Saves a new return or the new state of one. Its amounts are in the base currency. */
export function saveReturn<L extends DocumentLine>(
  { shop, user, form }: Ask,
  { business, model, item, read }: PostedKind<L>,
): ShopDocument {
  const sent = form.record(model);
  const basics = postedBasics(sent);
  const stored = storedDocument(shop, { business, kind: 'return' }, basics.id);
  const customer = shop.customers.withId(sent.number('customer_id'));
  const rows = form.lines(item);
  const lines = rows.map((row): DocumentLine => {
    const posted = read(shop, row);
    // A stored line can change in its refund alone.
    const { price, price_per_unit } = posted;
    // Item and sale come from the stored line if there is one, whatever the form says about them.
    // Both price fields are spread last and so follow the form.
    return { ...(storedOf(row, stored?.lines) ?? posted), price, price_per_unit };
  });
  refuse(
    ...lineFaults(lines),
    ...lines.map((returned, n) => faultOf(shop, returned, rows[n], customer)),
    ...droppedLines(stored?.lines, lines).map(returned => faultOfDropping(shop, returned)),
  );
  return shop.trade.save(user, {
    ...basics,
    business,
    kind: 'return',
    customer,
    currency_code: BASE_CURRENCY,
    rate: 1,
    lines,
  });
}

function faultOf(shop: Shop, returned: DocumentLine, sent: Fields | undefined, customer: Customer) {
  const number = returned.item?.number ?? '';
  // Customers are compared as objects. A line whose sale can't be found gives undefined here and
  // gets the same message.
  if (reversedBy(shop, returned)?.sale.customer !== customer) {
    return `${number} was not sold to ${customer.customer_name}.`;
  }
  // The text is tested, not the number, to tell an empty field from a refund of 0, which passes.
  return !sent?.text('price') && `${number}: please enter an amount.`;
}

/** Goods taken off a return are sold again, which a cancelled invoice can't do. */
function faultOfDropping(shop: Shop, returned: DocumentLine) {
  const sale = reversedBy(shop, returned)?.sale;
  const number = returned.item?.number ?? '';
  return sale?.isCancelled ? `${number} stays returned: ${sale.number} is cancelled.` : false;
}
