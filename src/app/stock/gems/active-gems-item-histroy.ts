import { Component, inject, Input } from '@angular/core';
import type { GemsAnswers } from '../../api/gems/answers';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import type { Id } from '../../api/records';
import type { Movement } from '../history/history';
import { historyParts, ItemHistoryPage, type Quantity } from '../history/item-history';

type Answer = GemsAnswers['getItemHistory'];

/** The kinds of entries that change the stock; any other leaves it as it is. */
const EFFECTS: Partial<Record<string, Omit<Movement, 'moved'>>> = {
  plus: { effect: 1, tone: 'good' },
  minus: { effect: -1, tone: 'bad' },
};

@Component({
  selector: 'stock-item-histroy',
  templateUrl: '../history/item-history.html',
  imports: historyParts,
  host: { 'data-twin': 'ActiveGemsItemHistroyPage' },
})
export class ActiveGemsItemHistroyPage extends ItemHistoryPage<Answer> {
  private readonly api = inject(GemsApiServiceProvider);

  @Input() stock_Id: Id = '';
  protected itemNumber = '';
  protected override readonly quantities: Quantity[] = [
    { name: 'Pcs' },
    { name: 'Wt', moved: 'cts.', balance: 'cts.' },
  ];

  protected getJewelItemHistoryApi = (page: number) => this.api.getItemHistory(this.stock_Id, page);

  protected rowsOf = ({ history = [] }: Answer) =>
    history.map(({ GemsStockHistory, CreatedBy }) => ({
      ...GemsStockHistory,
      first_name: CreatedBy?.first_name,
      movement: {
        moved: [GemsStockHistory.pcs, GemsStockHistory.wt],
        ...(EFFECTS[GemsStockHistory.type] ?? { effect: 0, tone: '' }),
      },
    }));

  protected override begin({ stock_data, pending_data, sold_data }: Answer): void {
    this.places = [];
    if (stock_data) {
      const { sku_no, stock_pcs, stock_wt } = stock_data.GemsStock;
      this.itemNumber = sku_no ?? '';
      this.places.push({ name: 'In Stock', balance: [stock_pcs, stock_wt] });
    }
    if (pending_data) {
      const { pending_pcs, pending_wt } = pending_data;
      this.places.push({ name: 'On Approval', balance: [pending_pcs, pending_wt] });
    }
    if (sold_data) {
      this.places.push({ name: 'Sold', balance: [sold_data.sold_pcs, sold_data.sold_wt] });
    }
  }
}
