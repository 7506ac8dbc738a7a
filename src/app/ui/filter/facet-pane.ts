import { Component, ElementRef, inject, Input, type OnChanges } from '@angular/core';
import { TextPipe, type TextKey } from '../../core/texts';
import { LoadPanel } from '../list/load-panel';
import { SearchBar } from '../list/search-bar';
import { Seen } from '../list/seen';
import { SkeletonRows } from '../list/skeleton-rows';
import { searchOptions, toggle, toggleAll, type Facet } from './facets';

/** How many options are drawn first, some screens full: a shop may have thousands of customers. */
const AT_ONCE = 60;

/** The options of one facet to tick. */
@Component({
  selector: 'facet-pane',
  templateUrl: './facet-pane.html',
  imports: [LoadPanel, SearchBar, Seen, SkeletonRows, TextPipe],
})
export class FacetPane implements OnChanges {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input({ required: true }) facet!: Facet;
  /** The hint in the search; without it the options can't be searched. */
  @Input() searchHint?: TextKey;
  /** Shown when the search finds nothing. */
  @Input() none?: TextKey;
  /** "Select All" stands there before the options have come, too. */
  @Input() alwaysAll = false;
  protected shown = AT_ONCE;
  protected readonly toggle = toggle;
  protected readonly toggleAll = toggleAll;

  ngOnChanges(): void {
    this.begin();
  }

  protected search(text: string): void {
    searchOptions(this.facet, text);
    this.begin();
  }

  protected showMore(): void {
    this.shown += AT_ONCE;
  }

  private begin(): void {
    this.shown = AT_ONCE;
    // The scrolling element is the frame's section.
    this.element.parentElement?.scrollTo(0, 0);
  }
}
