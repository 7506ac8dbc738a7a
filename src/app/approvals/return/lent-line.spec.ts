import { expect, it } from 'vitest';
import { backTyped, entryOf, lentPieces, lentWeight, type LentLine } from './lent-line';

type Unit = 'pcs' | 'wt';

/** Types one figure after the other into a field, and leaves it. */
function type(line: LentLine<Unit>, unit: Unit, leaders: Unit[], ...figures: string[]): void {
  const before = entryOf(line);
  for (const figure of figures) {
    backTyped(line, unit, figure, { leaders, before });
  }
}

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

it.each<[typing: Unit[], leaders: Unit[], back: unknown[]]>([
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
  } as LentLine<Unit>;
  for (const unit of typing) {
    type(line, unit, leaders, { pcs: '3', wt: '8.4' }[unit]);
  }
  expect([line.quantities.pcs.back, line.quantities.wt.back]).toEqual(back);
});

it.each([['55'], ['']])('a wrong %j that is taken back leaves what was weighed', wrong => {
  const quantities = { pcs: lentPieces(14, 0, 0), wt: lentWeight(58.8, 0, 0) };
  const line: LentLine<Unit> = { id: 1, quantities };
  type(line, 'pcs', ['pcs', 'wt'], '5');
  type(line, 'wt', ['pcs', 'wt'], '20.5');
  type(line, 'pcs', ['pcs', 'wt'], wrong, '5');
  expect([quantities.pcs.back, quantities.wt.back]).toEqual(['5', '20.5']);
  type(line, 'pcs', ['pcs', 'wt'], '6');
  expect([quantities.pcs.back, quantities.wt.back]).toEqual(['6', '25.20']);
});

it('a wrong key that is taken back leaves the weight to follow the pieces', () => {
  const quantities = { pcs: lentPieces(5, 0, 0), wt: lentWeight(92.962, 0, 0) };
  const line: LentLine<Unit> = { id: 1, quantities };
  type(line, 'wt', ['pcs'], '92.9621', '92.962');
  type(line, 'pcs', ['pcs'], '', '2');
  expect(line.quantities.wt.back).toBe('37.185');
});

it('stones that nobody has counted leave the weight as it is', () => {
  const quantities = { pcs: lentPieces(0, 0, 0), wt: lentWeight(12.345, 0, 0) };
  const line: LentLine<Unit> = { id: 1, quantities };
  type(line, 'pcs', ['pcs', 'wt'], '03', '0');
  expect(line.quantities.wt.back).toBe('12.345');
});
