/*
 * Checks, row by row, which pair of prices reaches the request for designs, and whether the filter
 * then counts as narrowing the list.
 */
import { expect, it } from 'vitest';
import type { SilverStockFilter } from '../../../api/queries';
import { emptySilverFilter } from '../../../goods/filter/stock-filter-record';
import { designFilter, narrowsDesigns } from './design-filter';

/**
 * Each range lacks one end, so a row shows both the price that is kept and the blank beside it:
 * 'pcs' gives 100 and a blank, 'gwt' a blank and 90.
 */
const bounds = { pcs_wise_selling_price_from: 100, wt_wise_selling_price_to: 90 };

it.each<[Partial<SilverStockFilter>, unknown[], boolean]>([
  [{ ...bounds, price_unit: 'pcs' }, [100, ''], true],
  [{ ...bounds, price_unit: 'gwt' }, ['', 90], true],
  [bounds, ['', ''], false],
  [{ price_unit: 'gwt', universal_search: 'ring', not_in_ids: '12,15' }, ['', ''], false],
  [{ metal_id: '3' }, ['', ''], true],
])('%j asks for the prices %j, and narrows: %s', (chosen, range, isNarrowed) => {
  const filter = { ...emptySilverFilter(), ...chosen };
  const { selling_price_from, selling_price_to } = designFilter(filter);
  expect([selling_price_from, selling_price_to]).toEqual(range);
  expect(narrowsDesigns(filter)).toBe(isNarrowed);
});
