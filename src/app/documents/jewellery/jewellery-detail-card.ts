import { Component, inject, Input } from '@angular/core';
import type { JewelleryDetailLine } from '../../api/jewellery/documents';
import { Navigation } from '../../core/navigation';
import { viewStockItem } from '../../goods/view-stock-item';
import { pages } from '../../pages';
import { MoneyPipe } from '../../ui/pipes';

/** A piece on any document. Each line of business has a `detail-line` of its own. */
@Component({
  selector: 'detail-line',
  template: `
    <button class="row" (click)="viewItemDetail()" type="button">
      <img class="thumb" [src]="line.gallery[0]?.small_url" alt="" loading="lazy" />
      <span class="grow">
        <b>{{ line.JewelleryStock.stock_no }} · {{ line.Category.category_name }}</b>
        <small>{{ line.JewelleryStock.design_no }}</small>
      </span>
      <span class="end">
        <b>{{ line.price | money: unicode }}</b>
        @if (state) {
          <span class="chip warn">{{ state }}</span>
        }
      </span>
    </button>
  `,
  imports: [MoneyPipe],
})
export class JewelleryDetailCard {
  private readonly navigation = inject(Navigation);

  @Input({ required: true }) line!: JewelleryDetailLine;
  @Input({ required: true }) unicode!: string;
  /** What has become of the piece. */
  @Input() state = '';

  protected viewItemDetail(): void {
    const { stock_no } = this.line.JewelleryStock;
    viewStockItem(this.navigation, pages.ActiveStockItemDetailPage, stock_no);
  }
}
