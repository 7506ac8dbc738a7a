import {
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewChild,
} from '@angular/core';
import { currencySymbol } from '../../core/currency';
import { PacketHead } from '../../documents/gems/packet-head';
import { PacketQuantity } from '../../documents/gems/packet-quantity';
import type { Missing } from '../../documents/gems/picked-packet';
import { parts } from '../../ui/parts';
import { MoneyPipe } from '../../ui/pipes';
import type { GemsSaleLine } from './gems-sale-lines';

/** Gems on the invoice. Quantity and price unfold, on one card at a time. */
@Component({
  selector: 'sale-card',
  templateUrl: './gems-sale-card.html',
  imports: [MoneyPipe, PacketHead, PacketQuantity, parts],
})
export class GemsSaleCard {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input({ required: true }) line!: GemsSaleLine;
  @Input({ required: true }) unicode!: string;
  @Output() readonly typed = new EventEmitter<void>();
  @Output() readonly removed = new EventEmitter<void>();

  @ViewChild('details') private readonly details!: ElementRef<HTMLDetailsElement>;
  @ViewChild(PacketQuantity) private readonly quantity!: PacketQuantity;
  protected readonly currencySymbol = currencySymbol;

  /** Opens the card at the field that is to be filled. */
  async showFocus(missing: Missing): Promise<void> {
    this.details.nativeElement.open = true;
    await this.quantity.showFocus(missing);
    this.scrollHere();
  }

  protected scrollHere(): void {
    this.element.scrollIntoView({ behavior: 'smooth' });
  }
}
