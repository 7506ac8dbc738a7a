import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { GemsRecord } from '../../api/gems/records';
import type { GalleryImage } from '../../api/records';
import { parts } from '../../ui/parts';
import { Photo } from '../../ui/photos/photo';
import { MoneyPipe } from '../../ui/pipes';

/** A packet of gems with what was bought and what is left. Buttons put into it stand below. */
@Component({
  selector: 'packet-card',
  templateUrl: './packet-card.html',
  imports: [MoneyPipe, parts, Photo],
  host: { class: 'card' },
})
export class PacketCard {
  @Input({ required: true }) packet!: GemsRecord;
  @Input({ required: true }) photo?: GalleryImage;
  @Output() readonly opened = new EventEmitter<void>();
}
