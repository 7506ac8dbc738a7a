/** Fields that jewellery and silver have alike. */

import type { ApiServiceProvider } from '../api/jewellery/jewellery-api-service';
import type { SilverApiServiceProvider } from '../api/silver/silver-api-service';
import type { EntryTexts } from './entry-kind';
import { namesFrom } from './fields/entry-field';

/**
 * A misspelt title fails to compile here, while the texts that are left out are no error.
 */
export const JEWELS_TITLES = {
  addTitle: 'ADD NEW STOCK',
  editTitle: 'UPDATE STOCK',
} satisfies Partial<EntryTexts>;

/**
 * The name stays the literal type 'size' and not just string, so field lists can be checked
 * against the keys of a form.
 */
export const SIZE = { name: 'size', caption: 'Size', hint: 'Ex. US8, 15Inch' } as const;

export const REMARKS = {
  name: 'remarks',
  caption: 'Remarks',
  hint: 'Jewellery remarks if any',
  kind: 'long',
} as const;

export const STONE = { name: 'stone', caption: 'Stone', hint: 'Ex. Diamond, Ruby' } as const;

/**
 * The name has to match the wt key that stoneRow gives a row and isHalfFilled reads.
 */
export const STONE_WEIGHT = {
  name: 'wt',
  caption: 'Weight(In Cts)',
  hint: 'Weight',
  kind: 'decimal',
} as const;

/** Supplier, metal and category, each suggested from its list. */
export function nameFields(api: ApiServiceProvider | SilverApiServiceProvider) {
  // Gets the service itself, because the list methods below are passed on uncalled, and a bare
  // method reference loses its this.
  const named = namesFrom(api);
  // The stars stand on metal and category, the two of these names that a silver draft reports as
  // missing in its first step. Either service may come in, so a list method used here has to exist
  // on both.
  return [
    {
      name: 'supplier_name',
      caption: 'Supplier Name',
      hint: 'Ex. ABC Jewellers',
      ...named(api.getSupplierList),
    },
    {
      name: 'metal_name',
      caption: 'Metal',
      hint: 'Ex. Gold, Silver',
      star: true,
      ...named(api.getMetalsList),
    },
    {
      name: 'metal_color',
      caption: 'Metal Color',
      hint: 'Ex. Yellow, White',
      ...named(api.getMetalColorList),
    },
    {
      name: 'metal_purity',
      caption: 'Metal Purity',
      hint: 'Ex. 24K, 95',
      ...named(api.getMetalPurityList),
    },
    {
      name: 'category_name',
      caption: 'Category',
      hint: 'Ex. Ring, Bangle',
      star: true,
      ...named(api.getCategoryList),
    },
    {
      name: 'sub_category_name',
      caption: 'SubCategory',
      hint: 'Ex. Diamond Ring',
      ...named(api.getSubCategoryList),
    },
  ] as const;
}
