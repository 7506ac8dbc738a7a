import type { GemsStockFilter, JewelleryStockFilter, SilverStockFilter } from '../../api/queries';

/** Prices above 0 and below the highest one of the list; the empty text is no bound. */
type Bounds<Prefix extends string = ''> = Record<
  `${Prefix}price_${'lower' | 'upper'}`,
  number | ''
>;

type Jewels = 'category_id' | 'sub_category_id' | 'metal_id' | 'metal_color_id' | 'metal_purity_id';

export type JewelleryFilterSelection = Bounds &
  Pick<JewelleryStockFilter, Jewels | 'certificate_type_id'>;

/** The bounds of both price units, whichever is chosen. */
export type SilverFilterSelection = Bounds<'pcs_wise_' | 'wt_wise_'> &
  Pick<SilverStockFilter, Jewels | 'price_unit'>;

export type GemsFilterSelection = Bounds &
  Pick<
    GemsStockFilter,
    | 'stone_id'
    | 'shape_id'
    | 'size_id'
    | 'cut_id'
    | 'color_id'
    | 'quality_id'
    | 'origin_id'
    | 'certification_type'
  >;

export type Selection = JewelleryFilterSelection | SilverFilterSelection | GemsFilterSelection;

const NO_JEWELS_FILTER = {
  universal_search: '',
  category_id: '',
  sub_category_id: '',
  metal_id: '',
  metal_color_id: '',
  metal_purity_id: '',
  not_in_ids: '',
};

export const emptyJewelleryFilter = (): JewelleryStockFilter => ({
  ...NO_JEWELS_FILTER,
  certificate_type_id: '',
  selling_price_from: '',
  selling_price_to: '',
});

export const emptySilverFilter = (): SilverStockFilter => ({
  ...NO_JEWELS_FILTER,
  price_unit: 'all',
  pcs_wise_selling_price_from: '',
  pcs_wise_selling_price_to: '',
  wt_wise_selling_price_from: '',
  wt_wise_selling_price_to: '',
});

export const emptyGemsFilter = (): GemsStockFilter => ({
  general_search: '',
  stone_id: '',
  shape_id: '',
  size_id: '',
  cut_id: '',
  color_id: '',
  quality_id: '',
  origin_id: '',
  certification_type: '',
  selling_price_from: '',
  selling_price_to: '',
  customer_id: '',
  in_type: '',
  not_in_ids: '',
});

/** Writes the selection into the list's own record, where only prices have another name. */
export function applySelection(record: object, selection: Selection): void {
  for (const [key, value] of Object.entries(selection)) {
    const name = key
      .replace('price_lower', 'selling_price_from')
      .replace('price_upper', 'selling_price_to');
    Object.assign(record, { [name]: value });
  }
}

/** Whether anything is chosen. A search text does not count here. */
export function narrows(selection: Selection): boolean {
  return Object.values(selection).some(value => value !== '' && value !== 'all');
}
