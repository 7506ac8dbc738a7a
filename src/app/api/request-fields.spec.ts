/*
 * Pins down how records become form fields and queries: a form keeps an empty value as empty text,
 * a query leaves it out.
 */
import { expect, it } from 'vitest';
import { createFromDataObject, genertHttpParamString, multipartForm } from './request-fields';

it('sends every value of a record as text', () => {
  const record = { name: 'Shelf A', lock: 1, wt: 0.5, open: true, note: null, ids: [3, 4] };
  const form = multipartForm(createFromDataObject('Check', record));
  expect([...form]).toEqual([
    ['Check[name]', 'Shelf A'],
    ['Check[lock]', '1'],
    ['Check[wt]', '0.5'],
    ['Check[open]', 'true'],
    ['Check[note]', ''],
    ['Check[ids]', '3,4'],
  ]);
});

// The query also drops 0, false and the words 'null' and 'undefined'; what remains is
// percent-encoded as UTF-8.
it.each([
  [{}, ''],
  [{ a: '', b: 2 }, '?b=2'],
  [{ a: 'x&y', b: null, c: 'null', d: 'undefined', e: 0, f: false, g: 'ü' }, '?a=x%26y&g=%C3%BC'],
])('makes a query of what %o holds', (record, query) => {
  expect(genertHttpParamString(record)).toBe(query);
});
