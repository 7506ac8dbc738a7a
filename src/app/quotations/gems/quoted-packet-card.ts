import { Component, ElementRef, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { Figure } from '../../api/records';
import { TextPipe } from '../../core/texts';
import { LineCard } from '../../documents/form/line-card';
import { LineHead } from '../../documents/form/line-head';
import { Refusals } from '../../documents/form/refusals';
import type { Carats } from '../../documents/gems/packet-parts';
import { Marking } from '../../goods/quantity/parts';
import { NumberField } from '../../ui/fields/number-field';
import { MoneyPipe, SymbolPipe } from '../../ui/pipes';
import { followEntry, lacksCarats, type QuotedPacket } from './quoted-packets';

/** Gems on the quotation: what is in stock, how much is quoted, and at which price for a carat. */
@Component({
  selector: 'line-card',
  templateUrl: './quoted-packet-card.html',
  imports: [FormsModule, IonInput, LineHead, MoneyPipe, NumberField, SymbolPipe, TextPipe],
})
export class QuotedPacketCard extends LineCard<QuotedPacket> {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly refusals = inject(Refusals);

  protected readonly marking = new Marking<keyof Carats>();
  /** Whether the field for carats is marked, until something is typed there. */
  protected isMarked = false;

  override showFocus(): void {
    this.isMarked = true;
    this.element.scrollIntoView({ behavior: 'smooth' });
  }

  protected piecesTyped(pcs: Figure): void {
    const { GemsStock: stock } = this.line;
    stock.typed = this.marking.mark(stock.typed, 'pcs', pcs, stock.stock_pcs_input);
    stock.stock_pcs_input = pcs;
  }

  protected piecesEntered(): void {
    followEntry(this.line, 'pcs');
    this.typed.emit();
  }

  protected caratsTyped(wt: Figure): void {
    const { GemsStock: stock } = this.line;
    stock.typed = this.marking.mark(stock.typed, 'wt', wt, stock.stock_wt_input);
    stock.stock_wt_input = wt;
    this.isMarked = false;
    followEntry(this.line, 'wt');
  }

  protected caratsLeft(): void {
    this.marking.leave();
    if (lacksCarats(this.line)) {
      this.refusals.toast('Quotation wt must be greater than zero.');
      this.showFocus();
    }
  }
}
