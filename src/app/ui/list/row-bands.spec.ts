/*
 * Checks the band arithmetic on plain numbers, without any layout.
 */
import { expect, it } from 'vitest';
import { bandsOf, stretchBetween, updated, type Band } from './row-bands';

const bands = (...heights: number[]): Band[] => heights.map(height => ({ rows: 2, height }));

it('finds the bands that cards form, with the gap below each but the last', () => {
  // The first band runs from 0 to where the next begins, 110, gap included. The last runs from 110
  // to the bottom at 210, which gives 100.
  expect(bandsOf([0, 0, 0, 110, 110], 210)).toEqual([
    { rows: 3, height: 110 },
    { rows: 2, height: 100 },
  ]);
});

// Bands that only touch an edge stay out: for 200 to 300, the band ending at 200 and the one
// beginning at 300 are both left out, so only rows 4 and 5 remain.
it.each([
  ['the top', 0, 150, { from: 0, to: 4, before: 0, after: 300 }],
  ['the middle', 200, 300, { from: 4, to: 6, before: 200, after: 200 }],
  [
    'the end, with rows not yet laid out',
    350,
    900,
    { from: 6, to: Infinity, before: 300, after: 0 },
  ],
])('takes the stretch at %s', (_place, top, bottom, expected) => {
  expect(stretchBetween(bands(100, 100, 100, 100, 100), top, bottom)).toEqual(expected);
});

it('learns new heights in the place of the old ones', () => {
  // Two bands of two rows from row 2 on replace rows 2 to 5; the bands beginning at 0 and 6 stay.
  expect(updated(bands(10, 20, 30, 40), 2, bands(21, 31))).toEqual(bands(10, 21, 31, 40));
  expect(updated(bands(10), 2, bands(20))).toEqual(bands(10, 20));
});
