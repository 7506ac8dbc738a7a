import { Component, Input } from '@angular/core';
import type { PagedAnswer } from '../api/records';
import type { TextKey } from '../core/texts';
import { SearchBar } from '../ui/list/search-bar';
import { parts } from '../ui/parts';
import type { StockGrid } from './stock-grid';

/** What stands in the ion-header of a stock list. Its content are the buttons at the right. */
@Component({
  selector: 'stock-grid-bar',
  templateUrl: './stock-grid-bar.html',
  imports: [parts, SearchBar],
})
export class StockGridBar {
  @Input({ required: true }) heading!: TextKey;
  @Input({ required: true }) grid!: StockGrid<unknown, object, PagedAnswer>;
  @Input({ required: true }) hint!: TextKey;
}
