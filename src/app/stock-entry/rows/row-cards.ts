import { NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  ContentChild,
  ElementRef,
  inject,
  Injector,
  Input,
  TemplateRef,
} from '@angular/core';
import type { Id } from '../../api/records';
import { TextPipe, type TextKey } from '../../core/texts';
import { Icon } from '../../ui/icon';
import { removeRow, type StoredRow } from './rows';

/** A card for each row, which can be added and removed. Its `<ng-template let-row>` fills a card. */
@Component({
  selector: 'row-cards',
  templateUrl: './row-cards.html',
  imports: [Icon, NgTemplateOutlet, TextPipe],
})
export class RowCards<T extends StoredRow> {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  @Input({ required: true }) heading!: TextKey;
  /** The text of the button in place of the cards while there are none. */
  @Input({ required: true }) addFirst!: TextKey;
  @Input({ required: true }) rows!: T[];
  @Input({ required: true }) blank!: () => T;
  @Input({ required: true }) removedIds!: Id[];
  @Input() addsOnTop = false;

  @ContentChild(TemplateRef, { static: true }) protected card!: TemplateRef<{ $implicit: T }>;

  protected add(): void {
    const index = this.addsOnTop ? 0 : this.rows.length;
    this.rows.splice(index, 0, this.blank());
    // After a few cards the new one is below the screen, and the tap would seem to do nothing.
    const reveal = () => {
      const card = this.element.querySelectorAll('article')[index];
      card?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    };
    afterNextRender(reveal, { injector: this.injector });
  }

  protected remove(row: T): void {
    removeRow(this.rows, row, this.removedIds);
  }
}
