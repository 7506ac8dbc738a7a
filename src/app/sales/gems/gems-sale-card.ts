/*
 * Gives the shared packet card the wording of a sale: the template is the shared one, and the
 * class adds nothing but `way`, with its captions, heading and refusal.
 */
import { Component } from '@angular/core';
import { PacketLineCard, packetLineParts } from '../../documents/gems/packet-line-card';
import type { QuantityWay } from '../../documents/gems/packet-quantity';

@Component({
  selector: 'line-card',
  templateUrl: '../../documents/gems/packet-line-card.html',
  imports: packetLineParts,
  host: { 'data-twin': 'GemsSaleCard' },
})
export class GemsSaleCard extends PacketLineCard {
  protected readonly way: QuantityWay = {
    stock: 'In Stock',
    stockWeight: 'Wt(In cts)',
    heading: 'To Sale (Weight in cts)',
    refusal: 'Invoice item wt must be greater than zero.',
  };
}
