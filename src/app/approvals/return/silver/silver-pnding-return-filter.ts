import { Component } from '@angular/core';
import {
  CustomerDateFilterPage,
  customerDateFilterParts,
} from '../../../documents/list/customer-date-filter';
import { STILL_OUT_FILTER } from '../return-filter-kind';

@Component({
  selector: 'filter-page',
  templateUrl: '../../../documents/list/customer-date-filter.html',
  imports: customerDateFilterParts,
})
export class SilverPndingReturnFilterPage extends CustomerDateFilterPage {
  protected override readonly kind = STILL_OUT_FILTER;
}
