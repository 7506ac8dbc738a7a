import { Component, inject } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { StockFilterPage, type StockFilterPart } from '../../goods/filter/stock-filter';
import { filterParts } from '../../ui/filter/filter-page';

/** The chosen ids, joined by commas. An empty text restricts nothing. */
export type Restriction = Record<'category_id' | 'sub_category_id', string>;

/** Narrows the pieces that are still to be found to some categories and subcategories. */
@Component({
  selector: 'filter-page',
  templateUrl: '../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'StockCheckFilterPage' },
})
export class StockCheckFilterPage extends StockFilterPage<Restriction, Restriction> {
  private readonly api = inject(ApiServiceProvider);

  protected override readonly reminder = 'Please apply. Because you have selected filter.';

  protected makeParts(): StockFilterPart[] {
    return [
      this.facet('Category', 'category_id', this.api.getCategoryList),
      this.facet('Subcategory', 'sub_category_id', this.api.getSubCategoryList),
    ];
  }
}
