import { NgTemplateOutlet } from '@angular/common';
import { Component, ElementRef, inject, Input, type DoCheck } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TextPipe, type TextKey } from '../../core/texts';
import { LoadPanel } from './load-panel';
import type { PagedList } from './paged-list';
import { Seen } from './seen';
import { SkeletonRows } from './skeleton-rows';

/** What surrounds the rows of a list. It goes into the page's ion-content. */
@Component({
  selector: 'list-frame',
  templateUrl: './list-frame.html',
  imports: [IonButton, IonSpinner, LoadPanel, NgTemplateOutlet, Seen, SkeletonRows, TextPipe],
})
export class ListFrame implements DoCheck {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input({ required: true }) list!: PagedList<unknown>;
  /** Shown when nothing is found, unless the page shows more than a line. */
  @Input() none?: TextKey;
  /** How many grey rows, with this class, stand for the first page while it comes. */
  @Input() skeletons = 0;
  @Input() skeletonLook = '';
  /** Shown while the next page comes. */
  @Input() more?: TextKey;
  /** What "Retry" does, where it is more than loading the list again. */
  @Input() retry: () => unknown = () => this.list.reload();
  protected readonly loadMore = () => this.list.loadMore();
  private shown?: unknown[];

  /** A new list is read from its top. */
  ngDoCheck(): void {
    if (this.shown !== this.list.items) {
      this.shown = this.list.items;
      void this.element.closest('ion-content')?.scrollToTop();
    }
  }
}
