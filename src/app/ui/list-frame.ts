import { Component, Input } from '@angular/core';
import type { InfiniteScrollCustomEvent } from '@ionic/angular';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { TextPipe, type TextKey } from '../core/texts';
import { LoadPanel } from './load-panel';
import type { PagedList } from './paged-list';

/** What surrounds the rows of a list. It goes into the page's ion-content. */
@Component({
  selector: 'list-frame',
  template: `
    <load-panel [panel]="list.panel" (retry)="retry()" />
    @if (list.nothingFound) {
      <p class="nothing-found">{{ none | text }}</p>
    }
    <ng-content />
    <!-- Not [disabled]: an ion-infinite-scroll that is disabled while it loads stays stuck. -->
    @if (list.hasMore) {
      <ion-infinite-scroll (ionInfinite)="loadMore($event)">
        <ion-infinite-scroll-content [loadingText]="more && (more | text)" loadingSpinner="lines" />
      </ion-infinite-scroll>
    }
  `,
  imports: [IonInfiniteScroll, IonInfiniteScrollContent, LoadPanel, TextPipe],
})
export class ListFrame {
  @Input({ required: true }) list!: PagedList<unknown>;
  /** Shown when nothing is found. */
  @Input({ required: true }) none!: TextKey;
  /** Shown while the next page comes. */
  @Input() more?: TextKey;
  /** What "Retry" does, where it is more than loading the list again. */
  @Input() retry: () => unknown = () => this.list.reload();

  protected async loadMore(event: InfiniteScrollCustomEvent): Promise<void> {
    try {
      await this.list.loadMore();
    } finally {
      await event.target.complete();
    }
  }
}
