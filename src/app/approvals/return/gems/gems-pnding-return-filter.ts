import { Component, inject } from '@angular/core';
import { GemsApiServiceProvider } from '../../../api/gems/gems-api-service';
import {
  CustomerDateFilterPage,
  customerDateFilterParts,
  type FacetKind,
} from '../../../documents/list/customer-date-filter';
import { STILL_OUT_FILTER } from '../return-filter-kind';

@Component({
  selector: 'filter-page',
  templateUrl: '../../../documents/list/customer-date-filter.html',
  imports: customerDateFilterParts,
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
