import { Component, inject, Input } from '@angular/core';
import type { JewelleryAnswers } from '../../api/jewellery/answers';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { historyParts, ItemHistoryPage } from '../history/item-history';

type Answer = JewelleryAnswers['getJewelItemHistory'];

@Component({
  selector: 'stock-item-histroy',
  templateUrl: '../history/item-history.html',
  imports: historyParts,
  host: { 'data-twin': 'ActiveItemHistroyPage' },
})
export class ActiveItemHistroyPage extends ItemHistoryPage<Answer> {
  private readonly api = inject(ApiServiceProvider);

  @Input() stock_no = '';

  protected get itemNumber(): string {
    return this.stock_no;
  }

  protected getJewelItemHistoryApi = (page: number) =>
    this.api.getJewelItemHistory(this.stock_no, page);

  protected rowsOf = ({ history = [] }: Answer) =>
    history.map(({ JewelleryStockHistory, Created }) => ({
      ...JewelleryStockHistory,
      first_name: Created?.first_name,
    }));
}
