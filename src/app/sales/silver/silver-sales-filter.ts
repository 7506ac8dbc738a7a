/*
 * Filters the silver sales by what CustomerDateFilterPage offers, and adds only the selector, the
 * template and its parts.
 */
import { Component } from '@angular/core';
import { CustomerDateFilterPage } from '../../documents/list/customer-date-filter';
import { filterParts } from '../../ui/filter/filter-page';

@Component({
  selector: 'filter-page',
  templateUrl: '../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'SilverSalesFilterPage' },
})
export class SilverSalesFilterPage extends CustomerDateFilterPage {}
