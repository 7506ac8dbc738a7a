/*
 * Checks the table of pieces and weights by category, with numbers, strings and an empty weight
 * mixed as input.
 */
import { expect, it } from 'vitest';
import type { Figure } from '../../api/records';
import { weightsByCategory } from './silver-weights';

const line = (category_name: string, pcs: Figure, gwt: Figure, nwt: Figure) => ({
  Category: { category_name },
  pcs,
  gwt,
  nwt,
});

it('sums up each category where it first occurs, and all of them', () => {
  const { rows, total } = weightsByCategory([
    line('Bowl', 1, 1.5, 0.1),
    line('925', '2', '12.5', 0.0004),
    line('Bowl', 3, 2.25, 0.2),
    line('925', 1, '', 0.0004),
  ]);
  // "925" stays second, though a plain object would put such a key first. Its two weights of
  // 0.0004 are rounded one by one to 0; added first, they would show as 0.001.
  expect(rows).toEqual([
    { name: 'Bowl', figures: [4, '3.750', '0.300'] },
    { name: '925', figures: [3, '12.500', '0.000'] },
  ]);
  expect(total).toEqual([7, 16.25, 0.3]);
});

it('has a total without lines', () => {
  expect(weightsByCategory([])).toMatchObject({ rows: [], total: [0, 0, 0] });
});
