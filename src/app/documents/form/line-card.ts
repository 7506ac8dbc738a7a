import { Directive, EventEmitter, Input, Output } from '@angular/core';
import type { DocumentLine } from './document-lines';

/** What the form asks of the `line-card` that its page imports. */
@Directive()
// eslint-disable-next-line @typescript-eslint/no-unnecessary-type-parameters -- The cards read it.
export abstract class LineCard<L extends DocumentLine> {
  @Input({ required: true }) line!: L;
  /** The symbol of the document's currency. */
  @Input({ required: true }) unicode!: string;
  /** A figure has changed on which the line's amount depends. */
  @Output() readonly typed = new EventEmitter<void>();
  @Output() readonly removed = new EventEmitter<void>();

  /** Takes the user to the field that a fault names. */
  showFocus?(field: string): unknown;
}
