/*
 * Sets up the inherited return page for gems, which come back by pieces and by weight. One
 * StillOutList joins it all: rows of an answer become lent lines through lentGems(), and the lines
 * to post become return entries through gemsEntry().
 */
import { Component, inject } from '@angular/core';
import type { GemsAnswers } from '../../../api/gems/answers';
import { GemsApiServiceProvider } from '../../../api/gems/gems-api-service';
import { Navigation } from '../../../core/pages/navigation';
import { pages } from '../../../pages';
import { PendingReturnPage, pendingReturnParts } from '../pending-return';
import type { ReturnColumn } from '../still-out-kind';
import { StillOutList } from '../still-out-list';
import { gemsEntry, lentGems, type GemsUnit } from './lent-gems';

type Answer = GemsAnswers['getPendingItemsList'];

const COLUMNS: ReturnColumn<GemsUnit>[] = [
  { unit: 'pcs', heading: 'Pcs', caption: 'Return Pcs', hint: 'Enter pcs' },
  {
    unit: 'wt',
    heading: 'Wt.',
    weighedIn: 'Cts.',
    caption: 'Return Wt(In cts.)',
    hint: 'Enter weight',
  },
];

@Component({
  selector: 'page-pending-return',
  templateUrl: '../pending-return.html',
  imports: pendingReturnParts,
  host: { 'data-twin': 'GemsPendingReturnPage' },
})
export class GemsPendingReturnPage extends PendingReturnPage<GemsUnit, Answer> {
  private readonly api = inject(GemsApiServiceProvider);
  private readonly navigation = inject(Navigation);

  protected readonly out = new StillOutList<GemsUnit, Answer>({
    numberCaption: 'SKU No.',
    columns: COLUMNS,
    request: (page, filter) => this.api.getPendingItemsList(page, filter),
    // An answer without issued_items counts as a page with no lines.
    linesIn: ({ issued_items = [] }) => issued_items.map(lentGems),
    openFilter: now => this.navigation.modal(pages.GemsPndingReturnFilterPage, now),
    // Of each line only the id and the two quantities to come back are sent; what is out and the
    // texts for the card stay here.
    post: lines => this.api.returnPendingItems(lines.map(gemsEntry)),
  });
}
