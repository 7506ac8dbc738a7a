import { Component, Input } from '@angular/core';
import { parts } from '../../ui/parts';
import { PhotoStrip } from '../../ui/photos/photo-strip';
import { FactRows } from './fact-rows';
import type { StockFacts } from './stock-facts';

/** All that there is to see of an item. Buttons put into it stand beside its first heading. */
@Component({
  selector: 'stock-sheet',
  templateUrl: './stock-sheet.html',
  imports: [FactRows, PhotoStrip, parts],
})
export class StockSheet {
  @Input({ required: true }) item!: StockFacts;
}
