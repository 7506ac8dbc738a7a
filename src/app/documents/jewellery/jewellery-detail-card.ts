/*
 * Shows one jewellery piece as a row that can be tapped, with its picture, stock number, category,
 * price and, where given, a state chip. `withSubcategory` lifts the subcategory's name out of the
 * nested record first, because the template reads only the flat `subcategory`. A tap hands the
 * piece's stock number to the stock item page.
 */
import { Component, inject, Input } from '@angular/core';
import type { JewelleryDetailLine } from '../../api/jewellery/documents';
import { Navigation } from '../../core/pages/navigation';
import { viewStockItem } from '../../goods/sheet/view-stock-item';
import { Thumb } from '../../goods/thumb';
import { pages } from '../../pages';
import { JoinedPipe, MoneyPipe } from '../../ui/pipes';

/**
 * The field is optional, so a line that never went through `withSubcategory` fits as well; its row
 * just has no subcategory.
 */
export interface ShownPiece extends JewelleryDetailLine {
  subcategory?: string;
}

/**
 * Spreads into a new object, so the line it was given stays unchanged. Without a `SubCategory` the
 * name is undefined, and the template leaves that row out.
 */
export const withSubcategory = (line: JewelleryDetailLine): ShownPiece => ({
  ...line,
  subcategory: line.SubCategory?.category_name,
});

/** A piece on any document. Each business has a `detail-line` of its own. */
@Component({
  selector: 'detail-line',
  template: `
    <button class="row" (click)="viewItemDetail()" type="button">
      <img [thumbOf]="line.gallery" alt="" />
      <span class="grow">
        <b>{{ [line.JewelleryStock?.stock_no, line.Category?.category_name] | joined }}</b>
        <small>{{ line.JewelleryStock?.design_no }}</small>
        @if (line.subcategory) {
          <small>{{ line.subcategory }}</small>
        }
      </span>
      <span class="end">
        <b>{{ line.price | money: unicode }}</b>
        @if (state) {
          <span class="chip warn">{{ state }}</span>
        }
      </span>
    </button>
  `,
  imports: [JoinedPipe, MoneyPipe, Thumb],
})
export class JewelleryDetailCard {
  private readonly navigation = inject(Navigation);

  @Input({ required: true }) line!: ShownPiece;
  @Input({ required: true }) unicode!: string;
  /** What has become of the piece. */
  @Input() state = '';

  protected viewItemDetail(): void {
    // Undefined for a line without a `JewelleryStock`, and passed on like that.
    const stockNo = this.line.JewelleryStock?.stock_no;
    viewStockItem(this.navigation, pages.ActiveStockItemDetailPage, stockNo);
  }
}
