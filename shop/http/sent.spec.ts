/*
 * Checks how the names and values of a request are read. The first test mixes the ways in which a
 * line can be numbered and expects whole lines from them; the second reads single values and
 * expects a `Refusal` for those that don't fit.
 */
import { expect, test } from '@playwright/test';
import { Refusal } from '../model/refusal';
import { Sent } from './sent';

test('lines come together, however their names are numbered', () => {
  const sent = new Sent([
    ['GemsSale[remarks]', 'For [Asha]'],
    ['GemsSoldItem[pcs][0]', '1'],
    ['GemsSoldItem[memo_issued_item_ids][]', ''],
    ['GemsSoldItem[id][]', '7'],
    ['GemsSoldItem[pcs][1]', '2'],
    ['GemsSoldItem[memo_issued_item_ids][1]', '31,32'],
    ['GemsSoldItem[id][]', ''],
    ['ref_data[0][ref_id]', '5'],
    ['ref_data[1][ref_id]', '6'],
    ['ids[]', '3'],
    ['ids[]', '4'],
    ['general_search', 'a=b'],
  ]);
  expect(sent.record('GemsSale').all()).toEqual({ remarks: 'For [Asha]' });
  expect(sent.lines('GemsSoldItem').map(line => line.all())).toEqual([
    { pcs: '1', memo_issued_item_ids: '', id: '7' },
    { pcs: '2', memo_issued_item_ids: '31,32', id: '' },
  ]);
  expect(sent.lines('ref_data').map(line => line.number('ref_id'))).toEqual([5, 6]);
  expect(sent.list('ids')).toEqual(['3', '4']);
  expect(sent.text('general_search')).toBe('a=b');
  expect(sent.lines('Other')).toEqual([]);
});

test('values are read as what they should be, or refused', () => {
  const read = (value: string) => new Sent([['it', value]]);
  expect(read(' 12.50 ').number('it')).toBe(12.5);
  expect(read('').number('it')).toBe(0);
  expect(read('2024-3-05').day('it')).toBe('2024-03-05');
  expect(read('').day('it')).toBe('');
  expect(read('3,4,').ids('it')).toEqual([3, 4]);
  for (const value of ['NaN', 'Infinity', '12,5', 'ten']) {
    expect(() => read(value).number('it')).toThrow(Refusal);
  }
  // The last one has the right form, but it would roll over into March and no longer match what
  // was written.
  for (const value of ['2024-13-05', '05/Mar/2024', '2024-02-31']) {
    expect(() => read(value).day('it')).toThrow(Refusal);
  }
});
