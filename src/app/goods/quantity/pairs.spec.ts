/*
 * Checks that of two linked figures the one typed last stays and the other follows the quantity.
 * Each case builds a `Paired` value, which the tested functions change in place: `pairStored` or
 * `pairTyped` settles in `typedTotals` which figure leads, and `follow` works out the other by
 * that mark. Two tests use fixed figures, and the last one replays random typing and compares the
 * texts with plain arithmetic.
 */
import fc from 'fast-check';
import { expect, it } from 'vitest';
import { follow, pairStored, pairTyped, type Pair, type Paired } from './pairs';

type Name = 'each' | 'total';
const WEIGHT: Pair<Name> = { each: 'each', total: 'total', decimals: 3 };
const MONEY: Pair<Name> = { ...WEIGHT, decimals: 2 };
const values = (each: string, total: string): Paired<Name> => ({
  each,
  total,
  typedTotals: new Set(),
});

it.each<[string, number, string, string, number, [string | null, string | null]]>([
  ['made after the figure for one', 10, '8.76', '87.6', 8, ['8.76', '70.08']],
  ['that was divided', 3, '3.333', '10', 4, ['2.50', '10']],
  ['that was divided to two decimals', 3, '3.33', '10', 4, ['2.50', '10']],
  ['without its partner', 3, '', '9', 4, ['2.25', '9']],
  ['whose partner is 0', 3, '0', '9', 4, ['2.25', '9']],
  ['that was made in another way', 10, '142', '1420', 5, ['142', '710.00']],
  ['that is missing', 10, '142', '', 5, ['142', '710.00']],
  ['without both', 10, '', '', 5, ['', null]],
])('a stored total %s', (_, before, each, total, now, shown) => {
  const stored = values(each, total);
  // This only sets the mark and changes no text; `follow` reads the mark, so it has to come
  // second.
  pairStored(stored, WEIGHT, before);
  follow(stored, WEIGHT, now);
  expect([stored.each, stored.total]).toEqual(shown);
});

it('an emptied figure leaves its partner as it is, which stays from then on', () => {
  const typed = values('', '12.50');
  // With nothing to divide or multiply, both texts stay, but the total is marked as typed. That is
  // why the later quantity of 10 gives 12.50 / 10 = 1.25.
  pairTyped(typed, MONEY, 'each', 5);
  expect([typed.each, typed.total]).toEqual(['', '12.50']);
  follow(typed, MONEY, 10);
  expect([typed.each, typed.total]).toEqual(['1.25', '12.50']);
});

/**
 * From "0.01" to "99999.99", so a typed figure here is neither blank nor 0.
 */
const figure = fc.integer({ min: 1, max: 9_999_999 }).map(cents => String(cents / 100));
const key = fc.oneof(
  fc.record({ field: fc.constant('quantity' as const), typed: fc.integer({ min: 0, max: 50 }) }),
  fc.record({ field: fc.constantFrom('each' as const, 'total' as const), typed: figure }),
);

it('in whatever order, the figure typed last stays and the other one is worked out from it', () => {
  fc.assert(
    fc.property(fc.array(key, { minLength: 1 }), typing => {
      const shown = values('', '');
      let quantity = 0;
      for (const { field, typed } of typing) {
        if (field === 'quantity') {
          quantity = typed;
          follow(shown, MONEY, quantity);
        } else {
          // The text goes in first, since `pairTyped` reads the figure from the values and not
          // from an argument.
          shown[field] = typed;
          pairTyped(shown, MONEY, field, quantity);
        }
      }
      // Changes of quantity are skipped, as they don't alter which figure leads. Where nothing but
      // quantities came, there is nothing to compare.
      const last = typing.findLast(({ field }) => field !== 'quantity');
      if (last?.field === 'total') {
        // The typed text itself is expected, not a formatted one: "7.5" doesn't turn into "7.50".
        expect(shown.total).toBe(last.typed);
        // Nothing can be divided among no pieces.
        expect(quantity === 0 || shown.each === (Number(last.typed) / quantity).toFixed(2)).toBe(
          true,
        );
      } else if (last) {
        expect(shown).toMatchObject({
          each: last.typed,
          total: (Number(last.typed) * quantity).toFixed(2),
        });
      }
    }),
  );
});
