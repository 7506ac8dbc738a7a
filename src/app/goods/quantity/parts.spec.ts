/*
 * Checks how pieces and weights follow each other when a part is taken from what is there.
 * `following` shares out the amounts, `marked` and `Marking` keep the list of typed units in the
 * order of typing, and `weightsWith` uses that order to decide whether an earlier weight still
 * fits a new count. Tables pin the limits with worked figures. Two properties then replay random
 * typing against a plain model, and empty a lot bit by bit.
 */
import fc from 'fast-check';
import { expect, it } from 'vitest';
import { following, marked, Marking, weightsWith, type Quantity } from './parts';

type Silver = Quantity<'pcs' | 'gwt' | 'nwt'>;
const silver = (pcs: number, gwt: number, nwt: number): Silver => ({ pcs, gwt, nwt });

// Four pieces out of 2 and 8 take the first 90 g whole and 295 * 2 / 8 = 73.75 g of the next,
// which makes 163.75. In the last row the place without pieces is passed over, so its minus grams
// don't count, and a net weight of -1 is taken as 0.
it.each<[string, Silver[], number | string, Partial<Silver>]>([
  ['a part', [silver(10, 385, 380)], 1, { gwt: 38.5, nwt: 38 }],
  ['all, to the last milligram', [silver(3, 10, 9.999)], '3', { gwt: 10, nwt: 9.999 }],
  ['three decimals', [silver(3, 10, 9)], 1, { gwt: 3.333, nwt: 3 }],
  ['the first ones as they are', [silver(2, 90, 80), silver(8, 295, 280)], 1, { gwt: 45, nwt: 40 }],
  ['then the next ones', [silver(2, 90, 80), silver(8, 295, 280)], 4, { gwt: 163.75, nwt: 150 }],
  ['no more than there is', [silver(9, 325, 300)], 10, { gwt: 325, nwt: 300 }],
  ['nothing', [silver(9, 325, 300)], '', { gwt: 0, nwt: 0 }],
  ['what is overdrawn', [silver(0, -0.2, -0.1), silver(2, 22, -1)], 1, { gwt: 11, nwt: 0 }],
])('pieces bring their weights: %s', (_, there, pieces, weights) => {
  expect(following(there, 'pcs', pieces)).toEqual(weights);
});

// A second count drops the weight from the marks, whether that was typed before the first count or
// between the two.
it.each<[typing: ('pcs' | 'wt')[], typed: string[]]>([
  [
    ['pcs', 'wt'],
    ['pcs', 'wt'],
  ],
  [
    ['wt', 'pcs'],
    ['wt', 'pcs'],
  ],
  [['wt', 'pcs', 'pcs'], ['pcs']],
  [['pcs', 'wt', 'pcs'], ['pcs']],
])('what is weighed belongs to the pieces that are counted with it: %j', (typing, typed) => {
  const marks = typing.reduce<('pcs' | 'wt')[]>((before, unit) => marked(before, unit, '3'), []);
  expect(marks).toEqual(typed);
});

// By share, 58 carats would be 13.8 stones and round to 14, but 0.8 carats are left, so one stone
// has to stay with them. At 58.7 the rest is worth about 0.02 of a stone, less than the limit of
// 0.1, and all 14 go. A tenth of a carat still brings one stone, and 70 carats bring no more than
// the 14.
it.each([
  [8.4, 2],
  [0.1, 1],
  [58, 13],
  [58.7, 14],
  [58.8, 14],
  [70, 14],
])('%s of 58.8 carats are %s of 14 stones', (wt, pcs) => {
  expect(following([{ pcs: 14, wt: 58.8 }], 'wt', wt)).toEqual({ pcs });
});

// Three of 10 pieces come to 115.5 g: a weight of 120 is near enough to stay, 383.5 is more than
// one and a half times as much and gives way. For 17 pieces the share is 238, but 252 is exactly
// what all 18 weigh. With all 25 offered, 270 is 5 g off, within half a piece (5.5 g), and stays;
// 100 instead of 70 for 5 pieces is beyond half a piece (7 g).
it.each<[string, Silver[], pieces: number, weighed: number, gwt: number]>([
  ['these alone', [silver(10, 385, 380)], 3, 120, 120],
  ['all that were offered', [silver(10, 385, 380)], 3, 383.5, 115.5],
  ['all that a stored line had', [silver(4, 154, 150), silver(6, 231, 230)], 2, 150, 77],
  ['as many as the weight had brought', [silver(5, 70, 60), silver(13, 182, 170)], 5, 100, 70],
  ['all that there are', [silver(5, 70, 60), silver(13, 182, 170)], 17, 252, 238],
  ['the same ones, weighed anew', [silver(25, 275, 270)], 25, 270, 270],
])('what was weighed before the count was %s', (_, there, pieces, weighed, gwt) => {
  const shown = { gwt: weighed };
  // A weight that stays is missing from the result, so the spread leaves the shown one in place.
  expect({ ...shown, ...weightsWith(there, pieces, shown, ['gwt', 'pcs']) }).toMatchObject({ gwt });
  // A weight typed after the pieces is kept however badly it fits.
  expect(weightsWith(there, pieces, shown, ['pcs', 'gwt'])).not.toHaveProperty('gwt');
});

// Leaving one stone in the rest would make the part 0 here; the minimum of one stone in the part
// wins.
it('a single stone goes with its first carats', () => {
  expect(following([{ pcs: 1, wt: 2 }], 'wt', 0.5)).toEqual({ pcs: 1 });
});

// In the last row "12" is judged by the marks from before "1". Judged by those after it, it would
// be a recount and lose the weight's mark.
it.each<[string, ('pcs' | 'wt')[], string[], string[]]>([
  ['a figure', [], ['1', '12'], ['pcs']],
  ['a figure that is taken back', [], ['81', '8'], []],
  ['another unit stays typed', ['wt'], ['81', '8'], ['wt']],
  ['what was typed before stays typed', ['pcs'], ['81', '8'], ['pcs']],
  ['an emptied field', ['pcs'], [''], []],
  ['each key in place of the one before', ['wt'], ['1', '12'], ['wt', 'pcs']],
])('marks what is typed in place of 8 pieces: %s', (_, typed, keys, expected) => {
  const marking = new Marking<'pcs' | 'wt'>();
  let [marks, held] = [typed, '8'];
  for (const key of keys) {
    marks = marking.mark(marks, 'pcs', key, held);
    // The field's text moves on with each key, yet `Marking` goes on comparing with the 8 it met
    // first, until `leave` is called.
    held = key;
  }
  expect(marks).toEqual(expected);
  marking.leave();
  // After leaving, the text now held is the new starting point, so 9 counts as typed.
  expect(marking.mark(marks, 'pcs', '9', held)).toContain('pcs');
});

const grams = fc.integer({ min: 1, max: 900_000 }).map(milligrams => milligrams / 1000);
const held = fc.record({ pcs: fc.integer({ min: 0, max: 30 }), gwt: grams, nwt: grams });
const keys = fc.oneof(
  fc.record({ unit: fc.constant('pcs' as const), typed: fc.integer({ min: 0, max: 99 }) }),
  fc.record({
    unit: fc.constantFrom('gwt' as const, 'nwt' as const),
    typed: fc.oneof(grams, fc.constant('')),
  }),
);

/** Every piece laid on the scales by itself. */
function weighed(there: Silver[], pieces: number, unit: 'gwt' | 'nwt'): number {
  // A place with 0 pieces gives an empty list, so its grams are in no sum, and `slice` stops at
  // the pieces that exist.
  const single = there.flatMap(({ pcs, [unit]: all }) => Array<number>(pcs).fill(all / pcs));
  return single.slice(0, pieces).reduce((sum, weight) => sum + weight, 0);
}

it('however it is typed, what was weighed stays with its pieces, and any other weight is theirs', () => {
  fc.assert(
    fc.property(fc.array(held, { minLength: 1, maxLength: 3 }), fc.array(keys), (there, typing) => {
      const shown: Record<keyof Silver, number | string> = { pcs: 0, gwt: 0, nwt: 0 };
      let typed: (keyof Silver)[] = [];
      for (const { unit, typed: figure } of typing) {
        shown[unit] = figure;
        typed = marked(typed, unit, figure);
        // Only a count moves other figures; for a weight this assigns `false`, which changes
        // nothing.
        Object.assign(shown, unit === 'pcs' && following(there, 'pcs', figure, typed));
      }
      for (const unit of ['gwt', 'nwt'] as const) {
        const last = typing.findLastIndex(key => key.unit === unit);
        const counted = typing.findLastIndex(key => key.unit === 'pcs');
        const counts = typing.filter(key => key.unit === 'pcs').length;
        const figure = typing[last]?.typed ?? '';
        // A weight stands as typed if it came after the last count, even when emptied, or if it
        // came before the only one. Otherwise it must be what the pieces weigh.
        if (last > counted || (figure !== '' && counts < 2)) {
          expect(shown[unit]).toBe(figure);
        } else {
          // Compared to within 0.005, because `following` rounds to milligrams at each place and
          // the model doesn't round.
          expect(shown[unit]).toBeCloseTo(weighed(there, Number(shown.pcs), unit), 2);
        }
      }
    }),
  );
});

// The extra milligram keeps lots of several pieces from dividing evenly: 3 pieces of 50 mg make
// 0.151 g.
it('a lot that goes piece by piece leaves no grams behind, nor a piece without any', () => {
  const lot = fc
    .record({ pcs: fc.integer({ min: 1, max: 60 }), each: fc.integer({ min: 50, max: 90_000 }) })
    .map(({ pcs, each }) => ({ pcs, gwt: (pcs * each + 1) / 1000 }));
  fc.assert(
    fc.property(lot, fc.integer({ min: 1, max: 9 }), (whole, part) => {
      let { pcs, gwt } = whole;
      while (pcs > 0) {
        const taken = Math.min(pcs, part);
        // Should no weight come back, NaN makes the check fail once the last piece is gone.
        const { gwt: weight = NaN } = following([{ pcs, gwt }], 'pcs', taken);
        pcs -= taken;
        // Rounded to milligrams, or the leftovers of floating-point subtraction would never equal
        // 0 exactly.
        gwt = Math.round((gwt - weight) * 1000) / 1000;
        expect(gwt === 0).toBe(pcs === 0);
      }
    }),
  );
});
