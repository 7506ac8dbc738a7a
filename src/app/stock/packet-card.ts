import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { GemsRecord } from '../api/gems-records';
import { parts } from '../ui/parts';
import { MoneyPipe } from '../ui/pipes';
import { firstPhoto } from './stock-line';

/** A packet of gems with what was bought and what is left. Its content are the buttons below. */
@Component({
  selector: 'packet-card',
  templateUrl: './packet-card.html',
  imports: [MoneyPipe, parts],
  host: { class: 'card' },
})
export class PacketCard {
  @Input({ required: true }) packet!: GemsRecord;
  @Output() readonly opened = new EventEmitter<void>();
  protected readonly firstPhoto = firstPhoto;
}
