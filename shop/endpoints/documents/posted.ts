import type { Ask } from '../../http/ask';
import type { Fields } from '../../http/sent';
import type { DocumentLine, Draft, ShopDocument } from '../../model/documents';
import { isAny } from '../../model/goods';
import { isCurrency } from '../../model/money';
import { isNegative, plus } from '../../model/quantity';
import { Refusal, refuse } from '../../model/refusal';
import type { Shop } from '../../model/shop';
import { KIND_NAMES } from '../../records/documents';
import type { PostedKind } from './kind';

/** What the forms of all documents send. */
export function postedBasics(sent: Fields): Pick<Draft, 'id' | 'date' | 'remarks'> {
  const basics = { id: sent.number('id'), date: sent.day('date'), remarks: sent.text('remarks') };
  refuse(!basics.date && 'Please choose a date.');
  return basics;
}

/** The values that all forms send, and the currency, which that of a return lacks. */
export function postedHeader(
  sent: Fields,
): Pick<Draft, 'id' | 'date' | 'currency_code' | 'rate' | 'remarks'> {
  const header = {
    ...postedBasics(sent),
    currency_code: sent.text('currency_code'),
    rate: sent.number('rate'),
  };
  refuse(!isCurrency(header.currency_code) && 'Please choose a currency.');
  refuse(header.rate <= 0 && 'Please enter currency rate.');
  return header;
}

/** The document that a form changes; none when it writes a new one. */
export function storedDocument(
  { documents }: Shop,
  { business, kind }: Pick<ShopDocument, 'business' | 'kind'>,
  id: number,
): ShopDocument | undefined {
  const stored = id ? documents.withId(id) : undefined;
  if (stored && (stored.business !== business || stored.kind !== kind)) {
    throw new Refusal(`This is no ${KIND_NAMES[kind].toLowerCase()}.`);
  }
  return stored;
}

/** What was stored for a line, a term or a tax that is sent again. */
export const storedOf = <T extends { id: number }>(sent: Fields, stored: T[] = []) =>
  stored.find(({ id }) => id === sent.number('id'));

/** What is wrong with the lines of any document. */
export function lineFaults(lines: DocumentLine[]): string[] {
  return lines.length === 0 ? ['Please add an item.'] : lines.flatMap(line => faultOf(line) ?? []);
}

function faultOf(line: DocumentLine): string | undefined {
  const { item, design, quantity, price, price_per_unit = 0 } = line;
  const number = (item ?? design)?.number ?? '';
  if (isNegative(quantity) || price < 0 || price_per_unit < 0) {
    return `${number}: no figure can be below 0.`;
  }
  if (item ? !isAny(item, quantity) : quantity.pcs === 0) {
    return `${number}: please enter a quantity.`;
  }
  return Number.isInteger(quantity.pcs) ? undefined : `${number}: please enter whole pieces.`;
}

/** Whether some of a line came back from an approval, or was sold out of it. */
function isTouched({ goods }: Shop, { id, item }: DocumentLine): boolean {
  const fate = item && goods.fate(item, id);
  return !!fate && isAny(item, plus(fate.returned, fate.sold));
}

/** Saves an approval or a quotation, whose forms send the customer's name and phone number. */
export function saveNamed<L extends DocumentLine>(
  { shop, user, form }: Ask,
  { business, model, item, read }: PostedKind<L>,
  own: Pick<Draft, 'kind' | 'due_date'>,
): ShopDocument {
  const sent = form.record(model);
  const header = postedHeader(sent);
  const stored = storedDocument(shop, { business, kind: own.kind }, header.id);
  const customer = shop.customers.named(sent.text('customer_name'));
  const lines = form.lines(item).map(row => read(shop, row, storedOf(row, stored?.lines)));
  refuse(...lineFaults(lines));
  if (stored && stored.customer !== customer && stored.lines.some(line => isTouched(shop, line))) {
    const { customer_name } = stored.customer;
    refuse(`${stored.number} stays with ${customer_name}, who has returned or bought some of it.`);
  }
  const phone_no = sent.text('phone_no');
  return shop.trade.save(user, { ...header, ...own, business, customer, phone_no, lines });
}
