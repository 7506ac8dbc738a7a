import { Component, inject, Input } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryStockFilter } from '../../api/queries';
import type { Figure } from '../../api/records';
import { filterParts, StockFilterPage, type StockFilterPart } from '../../goods/stock-filter';
import type { JewelleryFilterSelection } from '../../goods/stock-filter-record';

@Component({
  selector: 'filter-page',
  templateUrl: '../../goods/stock-filter.html',
  imports: filterParts,
})
export class ActiveStockFilterPage extends StockFilterPage<
  JewelleryStockFilter,
  JewelleryFilterSelection
> {
  private readonly api = inject(ApiServiceProvider);

  /** The highest price in the list. */
  @Input() max_price?: Figure;

  protected makeParts(): StockFilterPart[] {
    return [
      this.facet('Category', 'category_id', this.api.getCategoryList),
      this.facet('Subcategory', 'sub_category_id', this.api.getSubCategoryList),
      this.facet('Metal', 'metal_id', this.api.getMetalsList),
      this.facet('Metal Color', 'metal_color_id', this.api.getMetalColorList),
      this.facet('Metal Purity', 'metal_purity_id', this.api.getMetalPurityList),
      this.facet('Certificates', 'certificate_type_id', this.api.getCetificatesList),
      { name: 'Price', prices: [this.price('', this.max_price)] },
    ];
  }
}
