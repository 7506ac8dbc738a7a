import type { Category, Figure } from '../../api/records';
import { amountOf, rounded } from '../../core/values/numbers';
import { byCategory, type CategoryTable } from '../../documents/detail/category-table';

type Weighed = Record<'pcs' | 'gwt' | 'nwt', Figure> & { Category?: Category };

/** Writes a weight to the milligram: 12.5 is "12.500". */
export const grams = (weight: Figure): string => amountOf(weight).toFixed(3);

/** Adds up weights as the cards show them, so that the table is right. */
function sums(lines: readonly Weighed[]): [number, number, number] {
  const sum = (key: 'pcs' | 'gwt' | 'nwt') =>
    rounded(
      lines.reduce((total, line) => total + rounded(amountOf(line[key]), 3), 0),
      3,
    );
  return [sum('pcs'), sum('gwt'), sum('nwt')];
}

/** Pieces and weights of each category, and of all. */
export function weightsByCategory(lines: readonly Weighed[]): CategoryTable {
  return {
    heading: 'CATEGORY WISE ITEM COUNT',
    columns: ['Pcs', 'G.Wt.', 'N.Wt'],
    rows: [...byCategory(lines)].map(([name, ofIt]) => {
      const [pcs, gwt, nwt] = sums(ofIt);
      return { name, figures: [pcs, grams(gwt), grams(nwt)] };
    }),
    total: sums(lines),
  };
}
