/*
 * Builds the parts of a filter dialog: the customer facet first, then those that jewelleryFacets()
 * lists, then the price. The inherited facet() and price() make the single parts. The type
 * parameter adds customer_id to the shared jewellery selection, as the customer facet needs it.
 */
import { Component, inject, Input } from '@angular/core';
import { ApiServiceProvider } from '../../../api/jewellery/jewellery-api-service';
import type { JewelleryStockFilter } from '../../../api/queries';
import type { Figure } from '../../../api/records';
import { StockFilterPage, type StockFilterPart } from '../../../goods/filter/stock-filter';
import type { JewelleryFilterSelection } from '../../../goods/filter/stock-filter-record';
import { jewelleryFacets } from '../../../goods/jewellery/jewellery-facets';
import { filterParts } from '../../../ui/filter/filter-page';
import { CUSTOMER_SEARCH } from '../still-out-filter';

/** Narrows the pieces on approval as the stock's filter does, and by the customer who has them. */
@Component({
  selector: 'filter-page',
  templateUrl: '../../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'PendingStockFilterPage' },
})
export class PendingStockFilterPage extends StockFilterPage<
  JewelleryStockFilter,
  JewelleryFilterSelection & { customer_id: string }
> {
  private readonly api = inject(ApiServiceProvider);

  /** The highest price in the list. */
  @Input() max_price?: Figure;
  protected override readonly alwaysAllFrom = 2;

  /**
   * CUSTOMER_SEARCH is spread last, so its entries replace those of the same name from facet().
   * The price part takes max_price as the opener passed it, which may be undefined.
   */
  protected makeParts(): StockFilterPart[] {
    return [
      { ...this.facet('Customer', 'customer_id', this.api.getCustomerList), ...CUSTOMER_SEARCH },
      ...jewelleryFacets(this.api).map(([name, key, options]) => this.facet(name, key, options)),
      { name: 'Price', prices: [this.price('', this.max_price)] },
    ];
  }
}
