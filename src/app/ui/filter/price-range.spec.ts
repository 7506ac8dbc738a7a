import { expect, it } from 'vitest';
import { boundsOf, raiseUpper, restoreRange } from './price-range';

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

it.each([
  ['', '', 5000, { lower: 0, upper: 5000 }],
  ['1500.75', 2000, 5000, { lower: 1500, upper: 2000 }],
  ['x', '5000', 5000, { lower: 0, upper: 5000 }],
  [20, 30, undefined, { lower: 20, upper: undefined }],
])('restores %j to %j on a scale to %j as %j', (from, to, max, expected) => {
  expect(restoreRange(from, to, max)).toMatchObject(expected);
});

it.each([
  // columns: the highest price by now, what the user changes, and what is asked for
  [9000, {}, 2000],
  [1800, {}, 2000],
  [undefined, {}, 2000],
  [1800, { upper: '3000' }, 3000],
  [1800, { upper: '1500' }, 1500],
  [9000, { upper: 9000 }, ''],
  [1800, { upper: '' }, ''],
])('after "250.5 to 2000", on a scale to %j, %j ends at %j', (max, change, upper) => {
  const range = { ...restoreRange('250.5', 2000, max), ...change };
  expect(boundsOf(range, max)).toEqual({ lower: 250.5, upper });
});

it('raises the upper bound to a lower one above it, but sets none', () => {
  const ranges = [
    { lower: '6000', upper: 5000 },
    { lower: 100, upper: null },
  ];
  ranges.forEach(raiseUpper);
  expect(ranges.map(({ upper }) => upper)).toEqual(['6000', null]);
});
