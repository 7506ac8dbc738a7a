import { Component, EventEmitter, Input, Output } from '@angular/core';
import { TextPipe, type TextKey } from '../../core/texts';
import type { Inset } from '../inset';
import { countOf, type Facet } from './facets';

/** Something that a list can be narrowed by: options to tick, or a pane of its own. */
export interface FilterPart {
  name: TextKey;
  facet?: Facet;
  /** The hint in the search, without which there is none; `none` shows when nothing is found. */
  searchHint?: TextKey;
  none?: TextKey;
  pane?: Inset;
}

/** All parts of a filter at the left, and beside them the open one's pane. For the ion-content. */
@Component({
  selector: 'filter-frame',
  template: `
    <nav>
      @for (part of parts; track part) {
        <button
          [attr.aria-current]="$index === open"
          (click)="openChange.emit($index)"
          type="button"
        >
          {{ part.name | text }}
          @if (part.facet && countOf(part.facet, $first); as count) {
            <span class="chip">( {{ count }} )</span>
          }
        </button>
      }
    </nav>
    <section><ng-content /></section>
  `,
  imports: [TextPipe],
})
export class FilterFrame {
  @Input({ required: true }) parts!: readonly FilterPart[];
  @Input({ required: true }) open!: number;
  @Output() readonly openChange = new EventEmitter<number>();
  protected readonly countOf = countOf;
}
