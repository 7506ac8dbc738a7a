/*
 * Specialises the inherited customer and date filter by two overridden fields, the filter kind and
 * the question asked before clearing; the template is the shared filter page.
 */
import { Component } from '@angular/core';
import { CustomerDateFilterPage } from '../../documents/list/customer-date-filter';
import { BY_DUE_DATE } from '../../documents/list/filter-kinds';
import { filterParts } from '../../ui/filter/filter-page';

@Component({
  selector: 'filter-page',
  templateUrl: '../../ui/filter/filter-page.html',
  imports: filterParts,
  host: { 'data-twin': 'MemoOutFilterPage' },
})
export class MemoOutFilterPage extends CustomerDateFilterPage {
  protected override readonly kind = BY_DUE_DATE;
  protected override readonly clearQuestion = 'Do you want clear filters?';
}
