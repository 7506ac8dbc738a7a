/*
 * Shows one piece as a row of labelled numbers, metal and categories, for the run and for its
 * checked list.
 */
import { Component, Input } from '@angular/core';
import type { StockCheckPiece } from '../../api/company/records';
import { TextPipe } from '../../core/texts';

/** What tells a piece on the shelf from its neighbours. */
@Component({
  selector: 'piece-card',
  template: `
    <span>
      <small>{{ 'Stock No.' | text }}</small> <b>{{ piece.JewelleryStock.stock_no }}</b>
    </span>
    <span>
      <small>{{ 'Design No.' | text }}</small> <b>{{ piece.JewelleryStock.design_no }}</b>
    </span>
    <small class="metal">{{ 'Metal' | text }}&nbsp;{{ piece.JewelleryStock.metal_alias }}</small>
    <span>{{ piece.Category?.category_name }}</span>
    <span>{{ piece.SubCategory?.category_name }}</span>
  `,
  imports: [TextPipe],
})
export class PieceCard {
  /**
   * Must be bound, since the template reads JewelleryStock without a check. A missing Category or
   * SubCategory just leaves its place empty.
   */
  @Input({ required: true }) piece!: StockCheckPiece;
}
