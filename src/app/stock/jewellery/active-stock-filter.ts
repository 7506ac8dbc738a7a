import { Component, inject, Input } from '@angular/core';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { JewelleryStockFilter } from '../../api/queries';
import type { Figure } from '../../api/records';
import { StockFilterPage, type StockFilterPart } from '../../goods/filter/stock-filter';
import type { JewelleryFilterSelection } from '../../goods/filter/stock-filter-record';
import { jewelleryFacets } from '../../goods/jewellery/jewellery-facets';
import { filterParts } from '../../ui/filter/filter-page';

@Component({
  selector: 'filter-page',
  templateUrl: '../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'ActiveStockFilterPage' },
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
      ...jewelleryFacets(this.api).map(([name, key, options]) => this.facet(name, key, options)),
      { name: 'Price', prices: [this.price('', this.max_price)] },
    ];
  }
}
