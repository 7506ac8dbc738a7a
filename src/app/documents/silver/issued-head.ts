import { Component, EventEmitter, Input, Output } from '@angular/core';
import { TextPipe } from '../../core/texts';
import { JoinedPipe } from '../../ui/pipes';
import { LineHead } from '../form/line-head';
import type { IssuedLine } from './issued-lines';

/** Names the silver, and says how much of it can be taken. */
@Component({
  selector: 'issued-head',
  template: `
    @let there = line.there;
    <line-head [line]="line" (removed)="removed.emit()">
      <b>{{ [line.SilverStock.stock_no, line.Category?.category_name] | joined }}</b>
      <small>{{ 'Design No.' | text }} {{ line.Design?.design_no }}</small>
      <small class="facts">
        <span>{{ 'Pcs' | text }} {{ there.pcs }}</span>
        <span>{{ 'G.Wt.' | text }} {{ grams(there.gwt) }}&nbsp;{{ 'gms' | text }}</span>
        <span>{{ 'N.Wt' | text }} {{ grams(there.nwt) }}&nbsp;{{ 'gms' | text }}</span>
      </small>
    </line-head>
  `,
  imports: [JoinedPipe, LineHead, TextPipe],
})
export class IssuedHead {
  @Input({ required: true }) line!: IssuedLine;
  /** How many decimals the weights have; without it, as many as they need. */
  @Input() decimals?: number;
  @Output() readonly removed = new EventEmitter<void>();

  protected grams(weight: number): string | number {
    return this.decimals ? weight.toFixed(this.decimals) : weight;
  }
}
