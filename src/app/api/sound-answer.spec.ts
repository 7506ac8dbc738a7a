import { expect, it } from 'vitest';
import { soundAnswer } from './sound-answer';

const ruby = { Stone: { id: 4, stone: 'Ruby' } };
const opal = { Stone: { id: 9, stone: 'Opal' } };

it.each<[string, object, object]>([
  ['a list with gaps', { history: { 0: ruby, 2: opal } }, { history: [ruby, opal] }],
  ['an empty one', { history: {} }, { history: [] }],
  [
    'one inside a row',
    { stock_data: [{ SilverStockStone: { 1: ruby } }] },
    { stock_data: [{ SilverStockStone: [ruby] }] },
  ],
  ['rows that are none', { history: [null, ruby, 'x', {}, []] }, { history: [ruby] }],
  ['nothing but holes', { history: [null] }, { history: [] }],
  ['data that is null', { response: 'success', history: null }, { response: 'success' }],
  [
    'parts that are null',
    { sale: { Customer: null, GemsSoldItem: null, gallery: null } },
    { sale: { Customer: [], GemsSoldItem: [], gallery: [] } },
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
    { errors: { name: ['Taken', null], 3: 'Late' } },
    { errors: ['Late', 'Taken'] },
  ],
])('mends %s', (_, body, expected) => {
  expect(soundAnswer(body)).toStrictEqual(expected);
});

it.each<[string, object]>([
  ['labels by their code', { status_des: { 1: 'Active', 4: null } }],
  ['figures by id', { stock_summary_data: { 7: { sold: { total_pcs: 2 } } } }],
  ['null, empty and text in fields', { stock: { lot_no: null, sku_no: '', wt: '12.500' } }],
])('keeps %s', (_, body) => {
  expect(soundAnswer(body)).toStrictEqual(body);
});

it.each([null, 'Fatal error', 0])('takes %o for no answer', body => {
  expect(() => soundAnswer(body)).toThrow();
});
