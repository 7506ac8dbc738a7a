/*
 * Describes the silver stock filter as a list of parts, from which the shared filter page is
 * built. Five facets narrow by category and metal, and a last part combines the unit of pricing
 * with a price range for each unit.
 */
import { Component, inject, Input } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { SilverStockFilter } from '../../api/queries';
import type { Figure } from '../../api/records';
import { StockFilterPage, type StockFilterPart } from '../../goods/filter/stock-filter';
import type { SilverFilterSelection } from '../../goods/filter/stock-filter-record';
import { filterParts } from '../../ui/filter/filter-page';

@Component({
  selector: 'filter-page',
  templateUrl: '../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'ActiveSilverStockFilterPage' },
})
export class ActiveSilverStockFilterPage extends StockFilterPage<
  SilverStockFilter,
  SilverFilterSelection
> {
  /**
   * The choices for the facets come from the jewellery service, also for silver.
   */
  private readonly api = inject(ApiServiceProvider);

  /** The highest prices in the list, of a piece and of a gram. */
  @Input() pcs_max_price?: Figure;
  /**
   * The silver stock list passes both maxima by these names when it opens the filter; they are
   * undefined while it has no answer to take them from.
   */
  @Input() wt_max_price?: Figure;

  protected makeParts(): StockFilterPart[] {
    // `as const` keeps the values as the literals 'pcs' and 'gwt' instead of plain strings. The
    // two prices below name the same values, so they have to change together.
    const units = [
      { value: 'pcs', name: 'PCS Wise' },
      { value: 'gwt', name: 'Weight Wise' },
    ] as const;
    return [
      this.facet('Category', 'category_id', this.api.getCategoryList),
      this.facet('SubCategory', 'sub_category_id', this.api.getSubCategoryList),
      this.facet('Metal', 'metal_id', this.api.getMetalsList),
      this.facet('Metal Color', 'metal_color_id', this.api.getMetalColorList),
      this.facet('Metal Purity', 'metal_purity_id', this.api.getMetalPurityList),
      {
        name: 'Price',
        choice: this.choice('price_unit', units, 'all'),
        prices: [
          this.price('pcs_wise_', this.pcs_max_price, 'pcs'),
          this.price('wt_wise_', this.wt_max_price, 'gwt'),
        ],
      },
    ];
  }
}
