/** How names and values travel: in a query or in a multipart form. */

export type Value = string | number | boolean | null | undefined;
export type Query = Record<string, Value>;
/** Lists travel as one text, "3,4". */
export type Field = [name: string, value: Value | readonly Value[]];

/** Percent-encodes everything but letters, digits and "-", "_", ".", "~". */
function encoded(value: Value): string {
  return encodeURIComponent(value ?? '').replace(
    /[!'()*]/g,
    mark => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`,
  );
}

/** The keys keep their order and stay as they are; what is unset is sent empty. */
export function queryText(query: Query): string {
  return Object.entries(query)
    .map(([key, value]) => `${key}=${encoded(value)}`)
    .join('&');
}

/** For keys that are only sent with a value. */
export function given(query: Query): Query {
  return Object.fromEntries(
    Object.entries(query).filter(([, value]) => value !== null && value !== undefined),
  );
}

/** A query from any record; what is empty is left out. */
export function genertHttpParamString(record: Query): string {
  const isMeant = (value: Value) => value && value !== 'null' && value !== 'undefined';
  const query = Object.fromEntries(Object.entries(record).filter(([, value]) => isMeant(value)));
  return Object.keys(record).length > 0 ? `?${queryText(query)}` : '';
}

/** The fields of a record go under its model's name: "JewellerySale[currency_id]". */
export function createFromDataObject(model: string, record: object): Field[] {
  return Object.entries(record as Record<string, Field[1]>).map(([key, value]) => [
    `${model}[${key}]`,
    value,
  ]);
}

/**
 * The lines of a document, one after the other. The server pairs the n-th values of all names, so
 * every line has every field; with `numbered` it reads the line's number from the name instead.
 */
export function lineFields<L>(
  model: string,
  lines: readonly L[],
  fieldsOf: (line: L, index: number) => object,
  numbered = false,
): Field[] {
  return lines.flatMap((line, index) =>
    Object.entries(fieldsOf(line, index) as Record<string, Field[1]>).map<Field>(([key, value]) => [
      `${model}[${key}][${numbered ? index : ''}]`,
      value,
    ]),
  );
}

/** Every part is a text; what is unset is the empty one. */
export function multipartForm(fields: readonly Field[]): FormData {
  const form = new FormData();
  for (const [name, value] of fields) {
    form.append(name, String(value ?? ''));
  }
  return form;
}
