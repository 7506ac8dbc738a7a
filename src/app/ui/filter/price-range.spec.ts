/*
 * Checks how price bounds are restored, asked for and corrected, with numbers, typed strings and
 * empty values mixed.
 */
import { expect, it } from 'vitest';
import { boundsOf, raiseUpper, restoreRange } from './price-range';

// Bounds at or beyond the ends of the scale come out empty, since they narrow nothing.
it.each([
  [
    { lower: 0, upper: 5000 },
    { lower: '', upper: '' },
  ],
  [
    { lower: 100, upper: 4999 },
    { lower: 100, upper: 4999 },
  ],
  [
    { lower: -5, upper: 6000 },
    { lower: '', upper: '' },
  ],
  [
    { lower: '250.5', upper: '300' },
    { lower: 250.5, upper: 300 },
  ],
  [
    { lower: null, upper: '' },
    { lower: '', upper: '' },
  ],
])('of a scale to 5000, %j gives %j', (range, expected) => {
  expect(boundsOf(range, 5000)).toEqual(expected);
});

// Strings lose their decimals, and "x" gives NaN, which falls back to 0. Without a `max` the
// comparison fails, so even 30 is dropped.
it.each([
  ['', '', 5000, { lower: 0, upper: 5000 }],
  ['1500.75', 2000, 5000, { lower: 1500, upper: 2000 }],
  ['x', '5000', 5000, { lower: 0, upper: 5000 }],
  [20, 30, undefined, { lower: 20, upper: undefined }],
])('restores %j to %j on a scale to %j as %j', (from, to, max, expected) => {
  expect(restoreRange(from, to, max)).toEqual(expected);
});

// An empty upper bound counts as NaN, so 100 is not greater and null stays.
it('raises the upper bound to a lower one above it, but sets none', () => {
  const ranges = [
    { lower: '6000', upper: 5000 },
    { lower: 100, upper: null },
  ];
  ranges.forEach(raiseUpper);
  expect(ranges.map(({ upper }) => upper)).toEqual(['6000', null]);
});
