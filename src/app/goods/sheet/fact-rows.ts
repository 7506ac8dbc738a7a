import { Component, Input } from '@angular/core';
import { TextPipe } from '../../core/texts';
import { MoneyPipe } from '../../ui/pipes';
import type { Fact } from './stock-facts';

/** Labels with their values, which show as they came. */
@Component({
  selector: 'fact-rows',
  templateUrl: './fact-rows.html',
  imports: [MoneyPipe, TextPipe],
})
export class FactRows {
  @Input({ required: true }) facts!: readonly Fact[];
}
