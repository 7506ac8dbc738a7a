import { Component, Input } from '@angular/core';
import { TextPipe, type TextKey } from '../../core/texts';
import { Thumb } from '../../goods/thumb';
import { Icon } from '../../ui/icon';
import type { SoldItem } from './sold-item';

/** What an item cost, what it was to bring and what it brought. */
@Component({
  selector: 'sold-item-card',
  templateUrl: './sold-item-card.html',
  imports: [Icon, TextPipe, Thumb],
  host: { class: 'card' },
})
export class SoldItemCard {
  @Input({ required: true }) item!: SoldItem;
  /** The label of the two numbers; without it they have none. */
  @Input() numberLabel?: TextKey;
}
