/*
 * Narrows the silver that is still out by customer and due date: the shared filter page does the
 * work, with STILL_OUT_FILTER as its settings.
 */
import { Component } from '@angular/core';
import { CustomerDateFilterPage } from '../../../documents/list/customer-date-filter';
import { filterParts } from '../../../ui/filter/filter-page';
import { STILL_OUT_FILTER } from '../still-out-filter';

@Component({
  selector: 'filter-page',
  templateUrl: '../../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'SilverPndingReturnFilterPage' },
})
export class SilverPndingReturnFilterPage extends CustomerDateFilterPage {
  protected override readonly kind = STILL_OUT_FILTER;
}
