import { Directive, ElementRef, inject, ViewChild } from '@angular/core';
import { parts } from '../../ui/parts';
import { MoneyPipe, SymbolPipe } from '../../ui/pipes';
import { LineCard } from '../form/line-card';
import { PacketHead } from './packet-head';
import type { PacketLine } from './packet-lines';
import { PacketQuantity, type QuantityWay } from './packet-quantity';
import type { Missing } from './picked-packet';

/** What the template is made of. */
export const packetLineParts = [MoneyPipe, PacketHead, PacketQuantity, parts, SymbolPipe];

/** Gems on a form. Quantity and price unfold, on one card at a time. */
@Directive()
export abstract class PacketLineCard extends LineCard<PacketLine> {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected abstract readonly way: QuantityWay;
  @ViewChild('details') private readonly details!: ElementRef<HTMLDetailsElement>;
  @ViewChild(PacketQuantity) private readonly quantity!: PacketQuantity;

  /** Opens the card at the field that is to be filled. */
  override async showFocus(missing: Missing): Promise<void> {
    this.details.nativeElement.open = true;
    await this.quantity.showFocus(missing);
    this.scrollHere();
  }

  protected scrollHere(): void {
    this.element.scrollIntoView({ behavior: 'smooth' });
  }
}
