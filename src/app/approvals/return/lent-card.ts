import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { Figure, PagedAnswer } from '../../api/records';
import { TextPipe } from '../../core/texts';
import { NumberField } from '../../ui/fields/number-field';
import { Icon } from '../../ui/icon';
import { DayPipe } from '../../ui/pipes';
import { backTyped, entryOf, type Entry, type LentLine } from './lent-line';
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

  /** What the fields showed when the user came to the one in which they type. */
  private before?: Entry<Unit>;

  protected typed(unit: Unit, back: Figure): void {
    const before = (this.before ??= entryOf(this.line));
    backTyped(this.line, unit, back, { leaders: this.kind.leaders, before });
  }

  protected leave(): void {
    this.before = undefined;
    this.kind.tidy?.(this.line);
  }
}
