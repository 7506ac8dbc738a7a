import { Component, Input } from '@angular/core';
import { TextPipe } from '../../core/texts';
import type { Evaluation } from './evaluate';

/** What came into a packet, what went out, and what the rest must bring. */
@Component({
  selector: 'evaluation-card',
  templateUrl: './evaluation-card.html',
  imports: [TextPipe],
  host: { class: 'card' },
})
export class EvaluationCard {
  @Input({ required: true }) packet!: Evaluation;
  /** The symbol of the base currency. */
  @Input({ required: true }) symbol!: string;
}
