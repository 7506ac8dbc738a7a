import { expect, it } from 'vitest';
import { backTyped, lentPieces, lentWeight, type LentLine } from './lent-line';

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

it.each<[typing: ('pcs' | 'wt')[], leaders: ('pcs' | 'wt')[], back: unknown[]]>([
  [['pcs'], ['pcs'], ['3', '12.60']],
  [['wt'], ['pcs'], ['14', '8.4']],
  [['wt'], ['pcs', 'wt'], ['2', '8.4']],
  [
    ['pcs', 'wt'],
    ['pcs', 'wt'],
    ['3', '8.4'],
  ],
])('with %j typed, and %j to go by, %j come back', (typing, leaders, back) => {
  const line = {
    quantities: { pcs: lentPieces(14, 0, 0), wt: lentWeight(58.8, 0, 0) },
  } as LentLine<'pcs' | 'wt'>;
  for (const unit of typing) {
    line.quantities[unit].back = { pcs: '3', wt: '8.4' }[unit];
    backTyped(line, unit, leaders);
  }
  expect([line.quantities.pcs.back, line.quantities.wt.back]).toEqual(back);
});

it('stones that nobody has counted leave the weight as it is', () => {
  const quantities = { pcs: lentPieces(0, 0, 0), wt: lentWeight(12.345, 0, 0) };
  const line: LentLine<'pcs' | 'wt'> = { id: 1, quantities };
  for (const typed of ['03', '0']) {
    line.quantities.pcs.back = typed;
    backTyped(line, 'pcs', ['pcs', 'wt']);
  }
  expect(line.quantities.wt.back).toBe('12.345');
});
