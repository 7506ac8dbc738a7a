/*
 * Checks when `isSameLoan` takes two records for the same loan.
 */
import { expect, it } from 'vitest';
import type { JewelleryRecord } from '../api/jewellery/records';
import { isSameLoan } from './lent';

const piece = (id: number, ref_id?: number | null) =>
  ({ JewelleryStock: { id, ref_id } }) as JewelleryRecord;

it.each([
  ['as it was', piece(1, 7), true],
  ['lent to the next customer', piece(1, 8), false],
  ['another piece', piece(2, 7), false],
  ['on an approval that is not told', piece(1), true],
])('a piece that was lent: %s', (_, now, expected) => {
  // The earlier record is piece 1 with `ref_id` 7; if the later one has no `ref_id`, the ids alone
  // decide.
  expect(isSameLoan(piece(1, 7), now)).toBe(expected);
});
