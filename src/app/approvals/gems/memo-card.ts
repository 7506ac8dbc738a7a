/*
 * Shows a packet on the approval form with the shared line card, its quantity worded and capped as
 * in the picker.
 */
import { Component } from '@angular/core';
import { PacketLineCard, packetLineParts } from '../../documents/gems/packet-line-card';
import { TO_MEMO } from './memo-lines';

@Component({
  selector: 'line-card',
  templateUrl: '../../documents/gems/packet-line-card.html',
  imports: packetLineParts,
  host: { 'data-twin': 'MemoCard' },
})
export class MemoCard extends PacketLineCard {
  protected readonly way = TO_MEMO;
}
