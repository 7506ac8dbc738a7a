/*
 * Gives gems quotations the shared filter by customer and date, with its own wording for the
 * question about clearing the filters.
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
export class GemsQuotationFilterPage extends CustomerDateFilterPage {
  protected override readonly clearQuestion = 'Do you want clear filters?';
}
