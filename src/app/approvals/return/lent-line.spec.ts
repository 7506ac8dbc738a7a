/*
 * Checks the arithmetic of lent lines: what is still out of a weight or a count, which texts are
 * shown and proposed for it, and how the weights follow the pieces that come back.
 */
import { expect, it } from 'vitest';
import { lentPieces, lentWeight, weighPieces } from './lent-line';

it.each([
  ['2.50', '0.50', 0.75, 1.25, '1.25', '1.25'],
  [1.236, 0, 0, 1.236, '1.24', '1.236'],
  [1.234, '', null, 1.234, '1.23', '1.234'],
  [0.3, 0.1, 0.2, 0, '0.00', '0.00'],
  [1, 1, 0.5, -0.5, '-0.50', '-0.50'],
])(
  'of a weight %j less %j and %j, %d is out: %s shows and %s is proposed',
  (issued, returned, sold, out, pending, back) => {
    expect(lentWeight(issued, returned, sold)).toEqual({ issued, out, pending, back });
  },
);

it('counts pieces below 0, unless there is a least number', () => {
  expect(lentPieces('10', 4, '3').pending).toBe('3');
  expect(lentPieces(3, 2, 2).pending).toBe('-1');
  expect(lentPieces(3, 2, 2, 0).pending).toBe('0');
});

// 3 of 14 pieces take 58.8 * 3 / 14 = 12.6 carats, written '12.60'. 20 of 14 stop at the full
// weight, and with 0 pieces out the weight stays as it was.
it.each([
  ['3', 14, 58.8, '12.60'],
  ['1', 100, 1.236, '0.012'],
  ['14', 14, 58.805, '58.805'],
  ['20', 14, 58.8, '58.80'],
  ['', 14, 58.8, '0.00'],
  ['3', 0, 58.8, '58.80'],
])('%j pieces out of %d with %d carats weigh %s', (back, pcs, carats, weight) => {
  const quantities = { pcs: { ...lentPieces(pcs, 0, 0), back }, wt: lentWeight(carats, 0, 0) };
  weighPieces({ id: 1, quantities });
  expect([quantities.pcs.back, quantities.wt.back]).toEqual([back, weight]);
});
