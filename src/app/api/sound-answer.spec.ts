/*
 * Feeds `soundAnswer` with bodies as servers write them and compares the result. The first table
 * holds what must be mended, the second what must come through unchanged, and the last what must
 * be refused.
 */
import { expect, it } from 'vitest';
import { soundAnswer } from './sound-answer';

const ruby = { Stone: { id: 4, stone: 'Ruby' } };
/**
 * Placed at key 2 in the first case, so that key 1 is the gap to close.
 */
const opal = { Stone: { id: 9, stone: 'Opal' } };

// In the errors by field, `Late` comes before `Taken` because JavaScript lists whole-number keys
// first; null and false give no text.
it.each<[string, object, object]>([
  ['a list with gaps', { rows: { 0: ruby, 2: opal } }, { rows: [ruby, opal] }],
  ['an empty one', { rows: {} }, { rows: [] }],
  [
    'one inside a row',
    { designs_data: [{ Design: { id: 2 }, DesignStone: { 1: ruby } }] },
    { designs_data: [{ Design: { id: 2 }, DesignStone: [ruby] }] },
  ],
  ['rows that are none', { rows: [null, ruby, 'x', {}, []] }, { rows: [ruby] }],
  ['nothing but holes', { rows: [null, '', false] }, { rows: [] }],
  [
    'lists that are written as null, as a blank or as false',
    { response: 'success', jewellery_stones: '', gallery_data: false, cert_data: null },
    { response: 'success' },
  ],
  [
    'parts without anything in them',
    {
      sale: { Customer: null, Currency: [], GemsSoldItem: {}, gallery: '', remarks: null },
      design: { DesignStone: false, image_thumbs: null, remarks: '' },
    },
    { sale: { remarks: null }, design: { remarks: '' } },
  ],
  [
    'rows without the part that makes them one',
    { stock_data: [{ Category: { id: 1 } }, { ...ruby, GemsStock: {} }, { GemsStock: { id: 7 } }] },
    { stock_data: [{ GemsStock: { id: 7 } }] },
  ],
  [
    'a detail without it',
    { response: 'success', stock_data: ruby, sale_invoice_data: { Customer: { id: 1 } } },
    { response: 'success' },
  ],
  [
    'options without a text',
    { results: [{ data_element: null }, { data_element: 18 }] },
    { results: [{ data_element: '' }, { data_element: '18' }] },
  ],
  ['errors that are null', { errors: null, message: null }, {}],
  ['one error', { errors: 'No items' }, { errors: ['No items'] }],
  [
    'errors by field',
    { errors: { name: ['Taken', null], 3: 'Late', 5: false } },
    { errors: ['Late', 'Taken'] },
  ],
])('mends %s', (_, body, expected) => {
  // The strict comparison also tells a missing key from one that is undefined, so dropped parts
  // must really be gone.
  expect(soundAnswer(body)).toStrictEqual(expected);
});

// Numbered keys alone do not make a list: labels hold no records, and `stock_summary_data` is
// exempt by name.
it.each<[string, object]>([
  ['labels by their code', { status_des: { 1: 'Active', 4: null } }],
  ['figures by id', { stock_summary_data: { 7: { sold: { total_pcs: 2 } } } }],
  ['figures that are exact', { rate: 0.012048192771084338, amt: 1234567.891, no: '1E-10' }],
  ['null, empty and text in fields', { stock: { lot_no: null, sku_no: '', wt: '12.500' } }],
])('keeps %s', (_, body) => {
  expect(soundAnswer(body)).toStrictEqual(body);
});

it.each([null, 'Fatal error', 0])('takes %o for no answer', body => {
  // The call is wrapped in a function so that `expect` can catch the error.
  expect(() => soundAnswer(body)).toThrow();
});
