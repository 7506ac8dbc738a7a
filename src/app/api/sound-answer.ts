import { convertNullToStrin } from '../core/records';

/** Numbered by ids, which is no list with gaps. Labels need no entry: they hold only texts. */
const BY_ID = new Set(['stock_summary_data']);
/**
 * The parts of a row that pages reach into: models, which have capitals, and these lists. An empty
 * list stands in for each: it has no rows and no fields, and the server writes empty records so too.
 */
const PART = /^([A-Z].*|gallery|gallery_data|image_thumbs|certificate_details|memo_sold_items)$/;

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/**
 * Brings an answer into the shape that its type promises: a list is a list and has no holes, a row
 * has its parts, `errors` and what is offered to choose from are texts, and whatever the answer
 * itself has as null is missing. A field of a record stays as it came, since to some pages null is
 * not the empty text.
 */
export function soundAnswer(body: unknown): Fields {
  if (!isRecord(body)) {
    throw new Error('The answer is empty.');
  }
  const given = Object.entries(body).filter(([, value]) => value !== null);
  return Object.fromEntries(
    given.map(([key, value]) => [key, key === 'errors' ? textsIn(value) : sound(value, key)]),
  );
}

function sound(value: unknown, key = ''): unknown {
  if (key === 'data_element') {
    return convertNullToStrin(value as string | number | null);
  }
  if (!isRecord(value)) {
    return value === null && PART.test(key) ? [] : value;
  }
  if (Array.isArray(value) || (isListWithGaps(value) && !BY_ID.has(key))) {
    return rowsOf(Object.values(value));
  }
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, sound(field, name)]),
  );
}

/** Some servers write such a list as a record with numbered keys. */
function isListWithGaps(record: Fields): boolean {
  const values = Object.values(record);
  const isNumbered = Object.keys(record).every(key => /^\d+$/.test(key));
  return isNumbered && (values.length === 0 || values.some(isRecord));
}

/** Among records, what is none or is empty has nothing to show. */
function rowsOf(entries: unknown[]): unknown[] {
  const isRow = entries.some(isRecord)
    ? (entry: unknown) => isRecord(entry) && Object.keys(entry).length > 0
    : (entry: unknown) => entry !== null;
  return entries.filter(isRow).map(entry => sound(entry));
}

/** One text, a list of them, or lists by the field that they are about. */
function textsIn(value: unknown): string[] {
  return isRecord(value)
    ? Object.values(value).flatMap(textsIn)
    : [convertNullToStrin(value as string | number | null)].filter(Boolean);
}
