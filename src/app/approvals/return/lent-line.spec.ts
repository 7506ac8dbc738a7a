import { expect, it } from 'vitest';
import { lentPieces, lentWeight } from './lent-line';

it.each([
  ['2.50', '0.50', 0.75, '1.25', '1.25'],
  [1.236, 0, 0, '1.24', '1.236'],
  [1.234, '', null, '1.23', '1.234'],
  [0.3, 0.1, 0.2, '0.00', '0.00'],
  [1, 1, 0.5, '-0.50', '-0.50'],
])('of a weight %j less %j and %j, %s shows and %s is proposed', (issued, back, sold, ...texts) => {
  expect(lentWeight(issued, back, sold)).toEqual({ issued, pending: texts[0], back: texts[1] });
});

it('counts pieces below 0, unless there is a least number', () => {
  expect(lentPieces('10', 4, '3').pending).toBe('3');
  expect(lentPieces(3, 2, 2).pending).toBe('-1');
  expect(lentPieces(3, 2, 2, 0).pending).toBe('0');
});
