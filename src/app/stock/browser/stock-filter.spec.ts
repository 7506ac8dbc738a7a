/*
 * Opens the filter pages of jewellery, silver and gems over replaced option lists, and reads the
 * filter that each hands back on closing. One test checks that an earlier selection returns in a
 * valid form, and that a page opened without one narrows nothing. The other checks what becomes of
 * selected ids whose options come late or fail. Both go through `open`, which replaces the lists
 * before the page asks for them.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, Subject, throwError, type Observable } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { SuggestionAnswer } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import type { StockFilterPage } from '../../goods/filter/stock-filter';
import { narrows, type GemsFilterSelection } from '../../goods/filter/stock-filter-record';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import { ActiveGemsStockFilterPage } from '../gems/active-gems-stock-filter';
import { ActiveStockFilterPage } from '../jewellery/active-stock-filter';
import { ActiveSilverStockFilterPage } from '../silver/active-silver-stock-filter';

/**
 * Answers by the name of the api method, such as `getMetalsList`.
 */
type Lists = Partial<Record<string, Observable<SuggestionAnswer>>>;

/**
 * The ids are 1, 2 and 3 in every list, so any other id in a selection has no option.
 */
const options: SuggestionAnswer = {
  response: 'success',
  results: ['Gold', 'Silver', 'Platinum'].map((data_element, index) => ({
    id: index + 1,
    data_element,
  })),
};

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  // Answers each question with yes, so that no dialog holds a test up.
  vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
  vi.spyOn(TestBed.inject(Dialogs), 'toast').mockResolvedValue(document.createElement('ion-toast'));
});

/** Opens the page; where `lists` names no other answer, each list brings the three options. */
async function open(type: Type<unknown>, params: object, lists: Lists = {}) {
  for (const api of [TestBed.inject(ApiServiceProvider), TestBed.inject(GemsApiServiceProvider)]) {
    // `Object.keys` sees only an object's own properties, so this reaches list calls that are
    // instance fields, not prototype methods.
    for (const name of Object.keys(api).filter(key => /^get\w+List$/.test(key))) {
      Object.assign(api, { [name]: () => lists[name] ?? of(options) });
    }
  }
  const { page, press } = await openPage(type as Type<StockFilterPage<object, object>>, params);
  const close = vi.spyOn(page, 'close').mockResolvedValue(true);
  return {
    press,
    // The result is what the page passes to `close`, which is replaced so that no real overlay is
    // needed.
    apply: async () => {
      await press('Apply');
      return close.mock.lastCall?.[0]?.filter;
    },
  };
}

// In the jewellery case "3,1,99" comes back as "1,3", in the order of the options and without the
// unknown 99. The price 1500.75 is cut to 1500, and 9000, beyond the maximum of 5000, becomes
// blank. Silver keeps a separate range for each price unit.
it.each<[string, Type<unknown>, object, object]>([
  [
    'jewellery',
    ActiveStockFilterPage,
    {
      max_price: 5000,
      filterObject: { metal_id: '3,1,99', selling_price_from: '1500.75', selling_price_to: 9000 },
    },
    {
      category_id: '',
      sub_category_id: '',
      metal_id: '1,3',
      metal_color_id: '',
      metal_purity_id: '',
      certificate_type_id: '',
      price_lower: 1500,
      price_upper: '',
    },
  ],
  [
    'silver',
    ActiveSilverStockFilterPage,
    {
      pcs_max_price: 5000,
      wt_max_price: 90,
      filterObject: {
        category_id: '2',
        price_unit: 'gwt',
        pcs_wise_selling_price_from: 100,
        pcs_wise_selling_price_to: '',
        wt_wise_selling_price_from: '',
        wt_wise_selling_price_to: '80',
      },
    },
    {
      category_id: '2',
      sub_category_id: '',
      metal_id: '',
      metal_color_id: '',
      metal_purity_id: '',
      price_unit: 'gwt',
      pcs_wise_price_lower: 100,
      pcs_wise_price_upper: '',
      wt_wise_price_lower: '',
      wt_wise_price_upper: 80,
    },
  ],
  [
    'gems',
    ActiveGemsStockFilterPage,
    {
      max_price: 5000,
      filterObject: { stone_id: '2', certification_type: 'certified', selling_price_to: 700 },
    },
    {
      stone_id: '2',
      shape_id: '',
      size_id: '',
      cut_id: '',
      color_id: '',
      quality_id: '',
      origin_id: '',
      certification_type: 'certified',
      price_lower: '',
      price_upper: 700,
    },
  ],
])('%s: what narrowed the list is there again', async (_name, page, params, expected) => {
  expect(await (await open(page, { ...params, isFilterSelected: true })).apply()).toEqual(expected);
  // The same `filterObject` without `isFilterSelected` must be ignored. The keys still have to
  // match, so an unused filter has the same shape as a used one.
  const untouched = await (await open(page, params)).apply();
  expect(Object.keys(untouched ?? {}).sort()).toEqual(Object.keys(expected).sort());
  expect(narrows(untouched as GemsFilterSelection)).toBe(false);
});

it('ids stay while their options are late or lost, and after "Clear" nothing brings them back', async () => {
  const metals = new Subject<SuggestionAnswer>();
  const filterObject = { category_id: '1', metal_id: '2', metal_color_id: '3' };
  const { apply, press } = await open(
    ActiveStockFilterPage,
    { isFilterSelected: true, filterObject },
    { getMetalsList: metals, getMetalColorList: throwError(() => new Error('lost')) },
  );
  // The metals have not answered and the colours have failed, yet both ids are handed back rather
  // than dropped as unknown.
  expect(await apply()).toMatchObject(filterObject);
  await press('Clear');
  // This late answer contains the id 2, so a page that still remembered the old selection would
  // select it again.
  metals.next(options);
  expect(await apply()).toMatchObject({ category_id: '', metal_id: '', metal_color_id: '' });
});
