/*
 * Shows the history of one silver item by filling in the shared history page.
 * `getJewelItemHistoryApi` loads a page of entries, and `rowsOf` flattens each into a row whose
 * `movement` is worked out by `movementOf`.
 */
import { Component, inject, Input } from '@angular/core';
import type { Id } from '../../api/records';
import type { SilverAnswers } from '../../api/silver/answers';
import type { SilverHistoryRow } from '../../api/silver/records';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import type { Movement } from '../history/history';
import { historyParts, ItemHistoryPage, type Quantity } from '../history/item-history';

type Answer = SilverAnswers['getJewelItemHistory'];

@Component({
  selector: 'stock-item-histroy',
  templateUrl: '../history/item-history.html',
  imports: historyParts,
  host: { 'data-twin': 'ActiveSilverItemHistroyPage' },
})
export class ActiveSilverItemHistroyPage extends ItemHistoryPage<Answer> {
  private readonly api = inject(SilverApiServiceProvider);

  /**
   * Only shown as the item's number; the history itself is asked for by `stock_id`.
   */
  @Input() stock_no = '';
  @Input() stock_id: Id = '';
  /**
   * The order is that of `moved` in `movementOf`: pieces, gross, net. Change both together.
   */
  protected override readonly quantities: Quantity[] = [
    { name: 'Pcs' },
    { name: 'Gwt.', moved: ' GMS', balance: 'gms' },
    { name: 'Nwt.', moved: ' GMS', balance: 'gms' },
  ];
  protected override readonly marksEnds = true;

  protected get itemNumber(): string {
    return this.stock_no;
  }

  protected getJewelItemHistoryApi = (page: number) =>
    this.api.getJewelItemHistory(this.stock_id, page);

  /**
   * An answer without `history` gives no rows. The name and the movement come after the spread, so
   * they win over fields of the same name in the entry.
   */
  protected rowsOf = ({ history = [] }: Answer) =>
    history.map(({ SilverStockHistory, CreatedBy }) => ({
      ...SilverStockHistory,
      first_name: CreatedBy?.first_name,
      movement: movementOf(SilverStockHistory),
    }));
}

/** What an entry moved. What leaves the stock comes as less than 0, and is added like all else. */
function movementOf(row: SilverHistoryRow['SilverStockHistory']): Movement {
  // `effect` and `tone` come from different fields: an entry of -2 pieces from 'Stock' to
  // something other than 'In' has the effect 1 and the tone 'bad'.
  return {
    moved: [row.pcs, row.gwt, row.nwt],
    effect: row.from_log_type === 'Stock' ? 1 : 0,
    tone: row.to_log_type === 'In' ? 'good' : 'bad',
  };
}
