/** How names and values travel: in a query or in a multipart form. */

type Scalar = string | number | boolean | null | undefined;
/** Lists travel as one text, "3,4". */
export type Value = Scalar | readonly Scalar[];
export type Values = Record<string, Value>;
export type Field = [name: string, value: Value];

/** Percent-encodes everything but letters, digits and "-", "_", ".", "~". */
function encoded(value: Value): string {
  return encodeURIComponent(String(value ?? '')).replace(
    /[!'()*]/g,
    mark => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`,
  );
}

/** A query in the order of its keys. What is unset is sent empty. */
export function queryText(query: Values): string {
  return Object.entries(query)
    .map(([key, value]) => `${key}=${encoded(value)}`)
    .join('&');
}

/** The keys that have a value, be it an empty text; others are not sent. */
export function given(query: Values): Values {
  return Object.fromEntries(
    Object.entries(query).filter(([, value]) => value !== null && value !== undefined),
  );
}

/** These fields of a record, in this order, whether the record has them or not. */
export function pick<R extends object, K extends string & keyof R>(
  record: R,
  ...keys: K[]
): Pick<R, K> {
  return Object.fromEntries(keys.map(key => [key, record[key]])) as Pick<R, K>;
}

/** Reserved. A query from any record; what is empty is left out. */
export function genertHttpParamString(record: Values): string {
  const isMeant = (value: Value) => value && value !== 'null' && value !== 'undefined';
  const query = Object.fromEntries(Object.entries(record).filter(([, value]) => isMeant(value)));
  return Object.keys(record).length > 0 ? `?${queryText(query)}` : '';
}

/** The fields of a record go under its model's name: "JewellerySale[currency_id]". */
export function createFromDataObject(model: string, record: object): Field[] {
  return Object.entries(record as Values).map(([key, value]) => [`${model}[${key}]`, value]);
}

/**
 * The fields of a line. Their names repeat from line to line, and the server pairs the n-th values
 * of all names: so every line sends every field. Some endpoints want the line's number in the name.
 */
export function lineFields(model: string, line: Values, position: number | '' = ''): Field[] {
  return Object.entries(line).map(([key, value]) => [`${model}[${key}][${position}]`, value]);
}

/** The body of a form. Every part is a text; what is unset is the empty one. */
export function multipartForm(fields: readonly Field[]): FormData {
  const form = new FormData();
  for (const [name, value] of fields) {
    form.append(name, String(value ?? ''));
  }
  return form;
}
