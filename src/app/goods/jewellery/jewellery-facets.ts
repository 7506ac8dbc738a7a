import type { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';

/** The facets that narrow pieces: the name, the key of the ids, the request for the options. */
export const jewelleryFacets = (api: ApiServiceProvider) =>
  [
    ['Category', 'category_id', api.getCategoryList],
    ['Subcategory', 'sub_category_id', api.getSubCategoryList],
    ['Metal', 'metal_id', api.getMetalsList],
    ['Metal Color', 'metal_color_id', api.getMetalColorList],
    ['Metal Purity', 'metal_purity_id', api.getMetalPurityList],
    ['Certificates', 'certificate_type_id', api.getCetificatesList],
  ] as const;
