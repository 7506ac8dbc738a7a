/*
 * Checks what `weightOf` gives for a number of pieces taken from one or more places. The table
 * fixes single results, and the property takes random parts from one lot, each weighed from what
 * the part before has left, until nothing remains.
 */
import fc from 'fast-check';
import { expect, it } from 'vitest';
import { amounts, weightOf, type SilverAmounts } from './silver';

// A part is rounded to two decimals, 10 / 3 = 3.33, while a whole place keeps its milligrams.
it.each<[string, number, SilverAmounts[], gwt: number, nwt: number]>([
  ['a part', 1, [amounts(3, 10, 9)], 3.33, 3],
  ['all, to the milligram', 3, [amounts(3, 10.001, 9.999)], 10.001, 9.999],
  [
    'all of the first place, and a part of the next',
    3,
    [amounts(2, 22, 20), amounts(3, 30, 27)],
    32,
    29,
  ],
  ['more than there is', 9, [amounts(2, 22, 20), amounts(3, 30, 27)], 52, 47],
  ['what is all in the second place', 1, [amounts(0, 0.2, 0), amounts(2, 22, 20)], 11, 10],
  ['what is not there', 1, [amounts(0, 0, 0)], 0, 0],
  ['nothing', 0, [amounts(3, 10, 9)], 0, 0],
])('weighs %s', (_, pieces, places, gwt, nwt) => {
  expect(weightOf(pieces, ...places)).toEqual({ gwt, nwt });
});

it('a lot that goes piece by piece leaves no grams behind', () => {
  const lot = fc.record({
    pcs: fc.integer({ min: 1, max: 60 }),
    milligrams: fc.integer({ min: 1000, max: 900_000 }),
  });
  // Sixty parts of at least one piece use up even the largest lot; after that, parts of 0 pieces
  // weigh nothing.
  const parts = fc.array(fc.integer({ min: 1, max: 9 }), { minLength: 60, maxLength: 60 });
  fc.assert(
    fc.property(lot, parts, ({ pcs, milligrams }, taken) => {
      let left = amounts(pcs, milligrams / 1000, milligrams / 2000);
      for (const part of taken) {
        const pieces = Math.min(part, left.pcs);
        const { gwt, nwt } = weightOf(pieces, left);
        // `amounts` rounds the rest to milligrams again, so that errors of subtraction don't add
        // up.
        left = amounts(left.pcs - pieces, left.gwt - gwt, left.nwt - nwt);
        expect(Math.min(left.gwt, left.nwt)).toBeGreaterThanOrEqual(0);
      }
      expect(left).toEqual(amounts(0, 0, 0));
    }),
  );
});
