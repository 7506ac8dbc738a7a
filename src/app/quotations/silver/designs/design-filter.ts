import type { DesignFilter, SilverStockFilter } from '../../../api/queries';

/** Designs are asked for with one range of prices: that of the chosen unit, if there is one. */
export function designFilter({
  price_unit,
  pcs_wise_selling_price_from,
  pcs_wise_selling_price_to,
  wt_wise_selling_price_from,
  wt_wise_selling_price_to,
  ...others
}: SilverStockFilter): DesignFilter {
  const ranges = {
    all: ['', ''],
    pcs: [pcs_wise_selling_price_from, pcs_wise_selling_price_to],
    gwt: [wt_wise_selling_price_from, wt_wise_selling_price_to],
  } as const;
  const [selling_price_from, selling_price_to] = ranges[price_unit];
  return { ...others, selling_price_from, selling_price_to };
}

/** Whether the filter narrows the list. Only what is sent counts, so a unit alone doesn't. */
export function narrowsDesigns(filter: SilverStockFilter): boolean {
  const chosen = { ...designFilter(filter), universal_search: '', not_in_ids: '' };
  return Object.values(chosen).some(value => value !== '');
}
