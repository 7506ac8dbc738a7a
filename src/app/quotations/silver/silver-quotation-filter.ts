/*
 * Gives silver quotations the shared filter by customer and date as a page of their own, with no
 * added behaviour.
 */
import { Component } from '@angular/core';
import {
  CustomerDateFilterPage,
  customerDateFilterParts,
} from '../../documents/list/customer-date-filter';

@Component({
  selector: 'filter-page',
  templateUrl: '../../documents/list/customer-date-filter.html',
  imports: customerDateFilterParts,
})
export class SilverQuotationFilterPage extends CustomerDateFilterPage {}
