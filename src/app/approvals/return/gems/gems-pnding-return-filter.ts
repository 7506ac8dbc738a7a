/*
 * Extends the customer and date filter by one more facet, for stones, with its own search hint and
 * a text for when nothing is found. The choices come from the gems API, and the type parameter of
 * the class names the same key, stone_id, as the facet.
 */
import { Component, inject } from '@angular/core';
import { GemsApiServiceProvider } from '../../../api/gems/gems-api-service';
import {
  CustomerDateFilterPage,
  type FacetKind,
} from '../../../documents/list/customer-date-filter';
import { filterParts } from '../../../ui/filter/filter-page';
import { STILL_OUT_FILTER } from '../still-out-filter';

@Component({
  selector: 'filter-page',
  templateUrl: '../../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'GemsPndingReturnFilterPage' },
})
export class GemsPndingReturnFilterPage extends CustomerDateFilterPage<'stone_id'> {
  protected override readonly kind = STILL_OUT_FILTER;
  protected override readonly furtherFacets: FacetKind<'stone_id'>[] = [
    {
      name: 'Stones',
      key: 'stone_id',
      searchHint: 'Search stone name',
      none: 'Stone name not found!',
      options: inject(GemsApiServiceProvider).getStoneList,
    },
  ];
}
