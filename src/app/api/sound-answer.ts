import { convertNullToStrin } from '../core/values/records';
import { ROW_PARTS } from './row-parts';

/** Records by id, which are no lists with gaps. Labels need no entry: they hold only texts. */
const BY_ID = new Set(['stock_summary_data']);
/**
 * The parts of a row: models, which have capitals, and these. An empty record or list says that
 * there is none, as `NOTHING` does, and so does a part that is left out: then the row has no such
 * part.
 */
const PART =
  /^([A-Z].*|gallery|gallery_data|image_thumbs|certificate_details|invoice_detail|memo_sold_items|sales_data|sales_invoice_data|used_stones)$/;

const PARTS_BY_NAME = new Map<string, readonly string[]>(Object.entries(ROW_PARTS));

/** What servers write in the place of a list or a part that has nothing in it. */
const NOTHING: readonly unknown[] = [null, '', false];

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/**
 * Brings an answer into the shape that its type promises: a list is a list and has no holes, rows
 * and details are what their name says (`ROW_PARTS`), `errors` and what is offered to choose from
 * are texts, and what the answer itself has as `NOTHING` is missing. A field of a record stays as it
 * came, since to some pages null is not the empty text.
 */
export function soundAnswer(body: unknown): Fields {
  if (!isRecord(body)) {
    throw new Error('The answer is empty.');
  }
  const given = Object.entries(body).filter(([, value]) => !NOTHING.includes(value));
  const parts = given.map(
    ([key, value]) => [key, key === 'errors' ? textsIn(value) : sound(value, key)] as const,
  );
  return Object.fromEntries(parts.filter(([key, value]) => isWhole(value, key)));
}

function sound(value: unknown, key = ''): unknown {
  if (key === 'data_element') {
    return textOf(value);
  }
  if (!isRecord(value)) {
    return value;
  }
  if (Array.isArray(value) || (isListWithGaps(value) && !BY_ID.has(key))) {
    return rowsOf(Object.values(value)).filter(row => isWhole(row, key));
  }
  const fields = Object.entries(value).map(([name, field]) => [name, sound(field, name)] as const);
  return Object.fromEntries(fields.filter(([name, field]) => !PART.test(name) || !isBare(field)));
}

const isBare = (value: unknown): boolean =>
  NOTHING.includes(value) || (isRecord(value) && Object.keys(value).length === 0);

const textOf = (value: unknown): string =>
  NOTHING.includes(value) ? '' : convertNullToStrin(value as string | number);

/** False for a row or a detail without the part that makes it one. A list is judged by its rows. */
function isWhole(value: unknown, name: string): boolean {
  const parts = PARTS_BY_NAME.get(name);
  return !parts || !isRecord(value) || Array.isArray(value) || parts.some(part => part in value);
}

/** Some servers write such a list as a record with numbered keys. */
function isListWithGaps(record: Fields): boolean {
  const values = Object.values(record);
  const isNumbered = Object.keys(record).every(key => /^\d+$/.test(key));
  return isNumbered && (values.length === 0 || values.some(isRecord));
}

/** The rows of a list. Among records, an entry that is none or is empty has nothing to show. */
function rowsOf(entries: unknown[]): unknown[] {
  const isRow = entries.some(isRecord)
    ? (entry: unknown) => isRecord(entry) && Object.keys(entry).length > 0
    : (entry: unknown) => !NOTHING.includes(entry);
  return entries.filter(isRow).map(entry => sound(entry));
}

/** The texts in one text, in a list of them, or in lists by the field that they are about. */
function textsIn(value: unknown): string[] {
  return isRecord(value) ? Object.values(value).flatMap(textsIn) : [textOf(value)].filter(Boolean);
}
