/*
 * Checks paging, filters and pick lists on 40 rows, J1001 to J1040, with no server running.
 * Queries are built as `Sent`, so blank fields are read just as they are in a real request.
 */
import { expect, test } from '@playwright/test';
import { isAmong, isFound, isWithin, pageOf, pickList } from './lists';
import { Sent } from './sent';

const query = (values: Record<string, string>) => new Sent(Object.entries(values));
const rows = Array.from({ length: 40 }, (_, n) => ({ id: n + 1, data_element: `J${1001 + n}` }));

test('a list has pages, and a filter that says nothing hides nothing', () => {
  expect(pageOf(rows, query({ page: '2' }))).toMatchObject({
    rows: rows.slice(20),
    paging: { nextPage: false },
  });
  expect(pageOf(rows, query({ page: '' })).paging.nextPage).toBe(true);
  expect([isAmong([], 3), isAmong([3, 4], 3), isAmong([4], 3)]).toEqual([true, true, false]);
  // 0 stands for an unset bound, and both bounds include their own value.
  expect([isWithin(5, 0, 0), isWithin(5, 5, 0), isWithin(5, 6, 0), isWithin(5, 1, 4)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect([isFound('', null), isFound('(', 'Ring')]).toEqual([true, false]);
  // Each word may be found in a different text, but none may be missing.
  expect([isFound('halo RI', 'Ring', 'Halo'), isFound('halo ri', 'Ring', null)]).toEqual([
    true,
    false,
  ]);
});

test('a pick list comes whole when the app asks for it', () => {
  expect(pickList(rows, query({ need_paging: 'no', q: '' }))).toEqual({
    results: rows,
    more: false,
  });
  // "j100" is in J1001 to J1009, but not in J1010.
  expect(pickList(rows, query({ need_paging: 'yes', q: 'j100' })).results).toHaveLength(9);
});
