/*
 * Narrows the silver approvals by customer and due date on the shared filter page, with its own
 * wording of the question asked before the filters are cleared.
 */
import { Component } from '@angular/core';
import {
  CustomerDateFilterPage,
  customerDateFilterParts,
} from '../../documents/list/customer-date-filter';
import { BY_DUE_DATE } from '../../documents/list/filter-kinds';

@Component({
  selector: 'filter-page',
  templateUrl: '../../documents/list/customer-date-filter.html',
  imports: customerDateFilterParts,
})
export class SilverPendingFilterPage extends CustomerDateFilterPage {
  protected override readonly kind = BY_DUE_DATE;
  protected override readonly clearQuestion = 'Do you want clear filters?';
}
