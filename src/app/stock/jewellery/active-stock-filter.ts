import { Component, inject, Input } from '@angular/core';
import type { JewelleryStockFilter } from '../../api/filters';
import { ApiServiceProvider } from '../../api/jewellery-api-service';
import type { Figure } from '../../api/records';
import type { JewelleryFilterSelection } from '../../documents/stock-filter-record';
import { filterParts, StockFilterPage, type StockFilterPart } from '../stock-filter';

@Component({
  selector: 'filter-page',
  templateUrl: '../stock-filter.html',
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
