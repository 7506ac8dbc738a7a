/*
 * Shows a packet's picture, stone and numbers above a field for its description. The field is
 * bound to the packet itself, so what is typed lands in the caller's object without any output
 * event. The picture comes from the first source that isn't null or undefined: `thumbnail`, then
 * `gallery_data`, then `image_thumbs`.
 */
import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { TextPipe } from '../../core/texts';
import { Thumb } from '../../goods/thumb';
import type { PickedPacket } from './picked-packet';

/** Names the gems, with what the document says of them. Further content stands at the end. */
@Component({
  selector: 'packet-head',
  template: `
    @let stock = packet.GemsStock;
    <div class="row">
      <img
        [thumbOf]="packet.thumbnail ?? packet.gallery_data ?? packet.image_thumbs"
        alt=""
        decoding="async"
      />
      <div class="grow">
        <b>{{ packet.Stone?.stone }}</b>
        <small>
          {{ stock.sku_no }}
          @if (stock.lot_no) {
            · {{ stock.lot_no }}
          }
        </small>
      </div>
      <ng-content />
    </div>
    <ion-textarea
      [(ngModel)]="packet.default_description"
      [attr.aria-label]="'Write Description' | text"
      [autoGrow]="true"
      [placeholder]="'Write Description' | text"
      [readonly]="isLocked"
      [rows]="1"
    />
  `,
  imports: [FormsModule, IonTextarea, TextPipe, Thumb],
})
export class PacketHead {
  @Input({ required: true }) packet!: PickedPacket;
  /**
   * Makes only the description read-only; what the parent projects into the head is unaffected.
   */
  @Input() isLocked = false;
}
