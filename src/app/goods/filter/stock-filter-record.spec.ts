/*
 * Checks how a selection is written into the record of the silver list, and which selections count
 * as narrowing it. The cases start from the blank selection `NOTHING`, so fields that a case
 * leaves alone still take part, as an empty text or `all`.
 */
import { expect, it } from 'vitest';
import {
  applySelection,
  emptySilverFilter,
  narrows,
  type SilverFilterSelection,
} from './stock-filter-record';

const NOTHING: SilverFilterSelection = {
  category_id: '',
  sub_category_id: '',
  metal_id: '',
  metal_color_id: '',
  metal_purity_id: '',
  price_unit: 'all',
  pcs_wise_price_lower: '',
  pcs_wise_price_upper: '',
  wt_wise_price_lower: '',
  wt_wise_price_upper: '',
};

it('the list takes a selection in, and keeps its search and what it leaves out', () => {
  const record = { ...emptySilverFilter(), universal_search: 'ring', not_in_ids: '4,5' };
  // `applySelection` swaps only the part `price_lower` of a key, so `wt_wise_price_lower` arrives
  // as `wt_wise_selling_price_from` with its 250.
  const selection = { ...NOTHING, metal_id: '3,7', price_unit: 'gwt', wt_wise_price_lower: 250 };
  applySelection(record, selection as SilverFilterSelection);
  const chosen = { metal_id: '3,7', price_unit: 'gwt', wt_wise_selling_price_from: 250 };
  const kept = { universal_search: 'ring', not_in_ids: '4,5' };
  expect(record).toEqual({ ...emptySilverFilter(), ...chosen, ...kept });
});

it.each([
  [NOTHING, false],
  [{ ...NOTHING, price_unit: 'pcs' as const }, true],
  [{ ...NOTHING, wt_wise_price_upper: 900 }, true],
  [{ ...NOTHING, category_id: '3' }, true],
])('%j narrows the list: %s', (selection, isNarrow) => {
  expect(narrows(selection)).toBe(isNarrow);
});
