/*
 * Lists the silver that customers still hold on approval and takes ticked lines of it back. The
 * page adds only what is particular to silver; template and list handling are shared with the
 * other return pages. A page of the answer becomes lines through lentSilver, and the ticked lines
 * become the posted entries through silverEntry. In between, capPieces and silverFault are there
 * to put right or hold back what was typed.
 */
import { Component, inject } from '@angular/core';
import type { SilverAnswers } from '../../../api/silver/answers';
import { SilverApiServiceProvider } from '../../../api/silver/silver-api-service';
import { Navigation } from '../../../core/pages/navigation';
import { pages } from '../../../pages';
import { PendingReturnPage, pendingReturnParts } from '../pending-return';
import type { ReturnColumn } from '../still-out-kind';
import { StillOutList } from '../still-out-list';
import { capPieces, lentSilver, silverEntry, silverFault, type SilverUnit } from './lent-silver';

type Answer = SilverAnswers['getPendingItemsList'];

const COLUMNS: ReturnColumn<SilverUnit>[] = [
  { unit: 'pcs', heading: 'Pcs', caption: 'Return Pcs', hint: 'Return pcs' },
  {
    unit: 'gwt',
    heading: 'G.Wt.',
    weighedIn: 'Gms.',
    caption: 'Return G.Wt.(In cts.)',
    hint: 'Return gross weight',
  },
  {
    unit: 'nwt',
    heading: 'N.Wt',
    weighedIn: 'Gms.',
    caption: 'Return N.Wt.(In cts.)',
    hint: 'Return net weight',
  },
];

@Component({
  selector: 'page-pending-return',
  templateUrl: '../pending-return.html',
  imports: pendingReturnParts,
  host: { 'data-twin': 'SilverPendingReturnPage' },
})
export class SilverPendingReturnPage extends PendingReturnPage<SilverUnit, Answer> {
  private readonly api = inject(SilverApiServiceProvider);
  private readonly navigation = inject(Navigation);

  protected readonly out = new StillOutList<SilverUnit, Answer>({
    numberCaption: 'Design No.',
    columns: COLUMNS,
    request: (page, filter) => this.api.getPendingItemsList(page, filter),
    // An answer without issued_data gives an empty page instead of failing in map.
    linesIn: ({ issued_data = [] }) => issued_data.map(lentSilver),
    openFilter: now => this.navigation.modal(pages.SilverPndingReturnFilterPage, now),
    tidy: capPieces,
    faultIn: silverFault,
    // The lines come from the caller, so this posts exactly what it is handed.
    post: lines => this.api.returnPendingItems(lines.map(silverEntry)),
  });
}
