import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { PagedAnswer } from '../../api/records';
import { TextPipe } from '../../core/texts';
import { NumberField } from '../../ui/fields/number-field';
import { Icon } from '../../ui/icon';
import { DayPipe } from '../../ui/pipes';
import { weighPieces, type LentLine } from './lent-line';
import type { StillOutKind } from './still-out-kind';

/** What was lent and is still out of a line; while the line is ticked, also how much comes back. */
@Component({
  selector: 'lent-card',
  templateUrl: './lent-card.html',
  imports: [DayPipe, FormsModule, Icon, IonInput, NumberField, TextPipe],
  host: { class: 'card', '[class.ticked]': 'isTicked' },
})
export class LentCard<Unit extends string> {
  @Input({ required: true }) kind!: StillOutKind<Unit, PagedAnswer>;
  @Input({ required: true }) line!: LentLine<Unit>;
  @Input({ required: true }) isTicked!: boolean;
  @Output() readonly toggled = new EventEmitter<void>();

  /** The weights follow the pieces. One that is typed stays, and leaves the pieces alone. */
  protected enter(unit: Unit): void {
    if (unit === 'pcs') {
      this.kind.tidy?.(this.line);
      weighPieces(this.line);
    }
  }
}
