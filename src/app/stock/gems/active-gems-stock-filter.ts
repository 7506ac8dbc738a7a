import { Component, inject, Input } from '@angular/core';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { GemsStockFilter } from '../../api/queries';
import type { Figure } from '../../api/records';
import { StockFilterPage, type StockFilterPart } from '../../goods/filter/stock-filter';
import type { GemsFilterSelection } from '../../goods/filter/stock-filter-record';
import { filterParts } from '../../ui/filter/filter-page';

@Component({
  selector: 'filter-page',
  templateUrl: '../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'ActiveGemsStockFilterPage' },
})
export class ActiveGemsStockFilterPage extends StockFilterPage<
  GemsStockFilter,
  GemsFilterSelection
> {
  private readonly api = inject(GemsApiServiceProvider);

  /** The highest price in the list. */
  @Input() max_price?: Figure;
  protected override readonly alwaysAllFrom = Infinity;

  protected makeParts(): StockFilterPart[] {
    const certificates = [
      { value: 'certified', name: 'Certificate' },
      { value: 'non_certified', name: 'Non Certificte' },
    ] as const;
    return [
      {
        ...this.facet('Stone', 'stone_id', this.api.getStoneList),
        searchHint: 'Search stone name',
        none: 'Stone name not found!',
      },
      this.facet('Shape', 'shape_id', this.api.getShapeList),
      this.facet('Size', 'size_id', this.api.getSizeList),
      this.facet('Cut', 'cut_id', this.api.getCutList),
      this.facet('Color', 'color_id', this.api.getColorList),
      this.facet('Quality', 'quality_id', this.api.getQualityList),
      this.facet('Origin', 'origin_id', this.api.getOriginList),
      {
        name: 'Certification type',
        choice: this.choice('certification_type', certificates, ''),
      },
      { name: 'Price', prices: [this.price('', this.max_price)] },
    ];
  }
}
