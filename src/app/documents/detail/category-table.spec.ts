/*
 * Checks the counts of categoryCounter and the order of its rows.
 */
import { expect, it } from 'vitest';
import { categoryCounter } from './category-table';

// "18" and "925" move to the front in rising order; "07" has a leading zero, so it keeps its place
// like a word.
it.each([
  [[], ''],
  [['Ring', 'Chain', 'Ring'], 'Ring 2, Chain 1'],
  [['Ring', '925', '18', '925', '07'], '18 1, 925 2, Ring 1, 07 1'],
  [['constructor', '__proto__', 'constructor'], 'constructor 2, __proto__ 1'],
])('counts lines of %j as "%s"', (names, counted) => {
  const { rows } = categoryCounter(names.map(category_name => ({ Category: { category_name } })));
  expect(rows.map(({ name, figures }) => `${name} ${figures.join()}`).join(', ')).toBe(counted);
});
