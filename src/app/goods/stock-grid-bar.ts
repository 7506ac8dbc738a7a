import { Component, Input } from '@angular/core';
import type { TextKey } from '../core/texts';
import { SearchBar } from '../ui/list/search-bar';
import { parts } from '../ui/parts';

/** What the bar needs of a `StockGrid`, or of any other list with a search and a filter. */
export interface SearchedList {
  searchQuery: string;
  readonly isSearching: boolean;
  readonly isFilterSelected: boolean;
  generalSearch(): void;
  advanceSearch(): unknown;
}

/** What stands in the ion-header of a stock list. Its content are the buttons at the right. */
@Component({
  selector: 'stock-grid-bar',
  templateUrl: './stock-grid-bar.html',
  imports: [parts, SearchBar],
})
export class StockGridBar {
  @Input({ required: true }) heading!: TextKey;
  @Input({ required: true }) grid!: SearchedList;
  @Input({ required: true }) hint!: TextKey;
}
