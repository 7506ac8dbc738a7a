/*
 * Checks which days `dateRefusal` turns down beside the other bound, with 2024-11-01 as the last
 * day allowed, and the words it gives.
 */
import { expect, it } from 'vitest';
import { dateRefusal, type DateBounds } from './date-range';

// Months may lack a leading zero, so comparing as text would fail here: '2024-10-01' sorts before
// '2024-9-30', though it is the later day. Equal days are accepted.
it.each<[keyof DateBounds, string, string, string | undefined]>([
  ['from', '2024-2-09', '2024-3-05', undefined],
  ['from', '2024-3-05', '2024-3-05', undefined],
  ['from', '2024-3-10', '', undefined],
  ['from', '2024-3-10', '2024-3-05', "'From Date' must be less or equal to 05/Mar/2024"],
  ['to', '2024-10-01', '2024-9-30', undefined],
  ['to', '2024-03-05', '2024-3-05', undefined],
  ['to', '2024-9-30', '2024-10-01', "'To Date' must be greater or equal to 01/Oct/2024"],
  ['to', '2024-11-02', '', 'Date must be less or equal to Today.'],
])('%s %s beside %s', (bound, day, other, words) => {
  // Only the opposite bound is filled in, as the bound being set plays no part in the check.
  const range = bound === 'from' ? { from: '', to: other } : { from: other, to: '' };
  const refusal = dateRefusal(range, bound, day, '2024-11-01');
  expect(refusal && refusal.text + refusal.day).toBe(words);
});

it('goes on beyond today where no last day is given', () => {
  expect(dateRefusal({ from: '', to: '' }, 'to', '2999-1-01')).toBeUndefined();
});
