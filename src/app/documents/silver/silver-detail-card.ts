import { Component, inject, Input } from '@angular/core';
import type { SilverDetailLine } from '../../api/silver/documents';
import { Navigation } from '../../core/navigation';
import { TextPipe } from '../../core/texts';
import { viewStockItem } from '../../goods/view-stock-item';
import { pages } from '../../pages';
import { MoneyPipe } from '../../ui/pipes';

/** Silver on a sale or an approval. Each line of business has a `detail-line` of its own. */
@Component({
  selector: 'detail-line',
  templateUrl: './silver-detail-card.html',
  imports: [MoneyPipe, TextPipe],
})
export class SilverDetailCard {
  private readonly navigation = inject(Navigation);

  @Input({ required: true }) line!: SilverDetailLine;
  @Input({ required: true }) unicode!: string;
  /** What has become of it. */
  @Input() state = '';

  protected viewItemDetail(): void {
    const { stock_no } = this.line.SilverStock;
    viewStockItem(this.navigation, pages.ActiveSilverStockItemDetailPage, stock_no);
  }
}
