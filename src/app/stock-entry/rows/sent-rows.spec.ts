/*
 * Checks how rows get their ids back when the answer to a save was lost. The rows are kept as
 * sent, recognise gets what the server has now, and the ids are compared. The call of keep has to
 * come first, since recognise matches against its copies.
 */
import { expect, it } from 'vitest';
import type { Id } from '../../api/records';
import { removeRow } from './rows';
import { SentRows } from './sent-rows';

interface Row {
  id: Id;
  name: string;
}

const rowsOf = (...rows: [Id, string][]): Row[] => rows.map(([id, name]) => ({ id, name }));

// Rows sent, rows stored, ids wanted. '5' stays, as sameKey takes it for 5. Two equal Rubies get 7
// and 8, because a matched stored row is used up. The emptied row doesn't become 6, since matching
// is for rows that were sent without an id.
it.each<[string, Row[], Row[], Id[]]>([
  ['was stored', rowsOf(['', 'Ruby']), rowsOf([7, 'Ruby']), [7]],
  ['never arrived', rowsOf(['5', 'Pearl'], ['', 'Ruby']), rowsOf([5, 'Pearl']), ['5', '']],
  ['was sent twice', rowsOf(['', 'Ruby'], ['', 'Ruby']), rowsOf([7, 'Ruby'], [8, 'Ruby']), [7, 8]],
  ['is like an older one', rowsOf([5, 'Ruby'], ['', 'Ruby']), rowsOf([5, 'Ruby']), [5, '']],
  ['was emptied, and is gone', rowsOf([5, '']), rowsOf([6, 'Opal']), ['']],
])('a row that %s has the id that the server knows', (_, rows, stored, ids) => {
  const sent = new SentRows(rows, [], (row, other) => row.name === other.name);
  sent.keep();
  sent.recognise(stored);
  expect(rows.map(({ id }) => id)).toEqual(ids);
});

it('knows a row by what was sent, and takes back the one that was removed since', () => {
  const [rows, removed] = [rowsOf(['', 'Ruby'], ['', 'Opal']), [] as Id[]];
  const sent = new SentRows(rows, removed, (row, other) => row.name === other.name);
  sent.keep();
  rows.slice(0, 1).forEach(ruby => {
    removeRow(rows, ruby, removed);
  });
  // The kept copy still says Opal, so this row gets 8 despite its new name. Ruby's 7 goes to the
  // removed ids, and Pearl, added after keep, stays without one.
  rows.forEach(opal => (opal.name = 'Fire opal'));
  rows.push({ id: '', name: 'Pearl' });
  sent.recognise(rowsOf([7, 'Ruby'], [8, 'Opal']));
  expect([rows.map(({ id }) => id), removed]).toEqual([[8, ''], [7]]);
});
