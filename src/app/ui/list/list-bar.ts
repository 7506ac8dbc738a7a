import { Component, Input } from '@angular/core';
import type { TextKey } from '../../core/texts';
import { parts } from '../parts';
import { SearchBar } from './search-bar';

/** What the bar needs of a list. */
export interface SearchedList {
  searchQuery: string;
  readonly isSearching: boolean;
  readonly isFilterSelected: boolean;
  generalSearch(): void;
  advanceSearch(): unknown;
}

/** The ion-header of a list with a search and a filter. Buttons put into it stand at the right. */
@Component({
  selector: 'list-bar',
  templateUrl: './list-bar.html',
  imports: [parts, SearchBar],
})
export class ListBar {
  @Input({ required: true }) heading!: TextKey;
  @Input({ required: true }) list!: SearchedList;
  @Input({ required: true }) hint!: TextKey;
}
