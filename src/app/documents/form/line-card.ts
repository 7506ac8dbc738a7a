import { Directive, EventEmitter, Input, Output } from '@angular/core';
import type { DocumentLine } from './document-lines';

/** What the form asks of the `line-card` that its page imports. */
@Directive()
// eslint-disable-next-line @typescript-eslint/no-unnecessary-type-parameters -- The cards read it.
export abstract class LineCard<L extends DocumentLine> {
  @Input({ required: true }) line!: L;
  /** Of the document's currency. */
  @Input({ required: true }) unicode!: string;
  /** A figure has changed on which the line's amount depends. */
  @Output() readonly typed = new EventEmitter<void>();
  @Output() readonly removed = new EventEmitter<void>();

  /** Where a fault names a field: takes the user there. */
  showFocus?(field: string): unknown;
}
