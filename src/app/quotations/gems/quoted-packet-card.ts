import { Component, ElementRef, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { TextPipe } from '../../core/texts';
import { LineCard } from '../../documents/form/line-card';
import { LineHead } from '../../documents/form/line-head';
import { Refusals } from '../../documents/form/refusals';
import { NumberField } from '../../ui/fields/number-field';
import { MoneyPipe, SymbolPipe } from '../../ui/pipes';
import { lacksCarats, type QuotedPacket } from './quoted-packets';

/** Gems on the quotation: what is in stock, how much is quoted, and at which price for a carat. */
@Component({
  selector: 'line-card',
  templateUrl: './quoted-packet-card.html',
  imports: [FormsModule, IonInput, LineHead, MoneyPipe, NumberField, SymbolPipe, TextPipe],
})
export class QuotedPacketCard extends LineCard<QuotedPacket> {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly refusals = inject(Refusals);

  /** Whether the field for carats is marked, until something is typed there. */
  protected isMarked = false;

  override showFocus(): void {
    this.isMarked = true;
    this.element.scrollIntoView({ behavior: 'smooth' });
  }

  protected caratsLeft(): void {
    if (lacksCarats(this.line)) {
      this.refusals.toast('Quotation wt must be greater than zero.');
      this.showFocus();
    }
  }
}
