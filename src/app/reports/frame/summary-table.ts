import { Component, EventEmitter, Input, Output } from '@angular/core';
import { TextPipe, type TextKey } from '../../core/texts';
import type { Group } from '../groups';

export interface Cell {
  /** The texts of the cell, one below the other. */
  lines: string[];
  look?: 'good' | 'bad';
}

export interface SummaryRow {
  cells: Cell[];
  /** The category or stone to which a tap on the row leads. */
  group?: Group;
}

export const cell = (...lines: string[]): Cell => ({ lines });

/** The first step of a report. Its headings stand whether there are rows or not. */
@Component({
  selector: 'summary-table',
  templateUrl: './summary-table.html',
  imports: [TextPipe],
  host: { class: 'card' },
})
export class SummaryTable {
  @Input({ required: true }) headings!: readonly TextKey[];
  @Input({ required: true }) rows?: readonly SummaryRow[];
  @Output() readonly opened = new EventEmitter<Group>();
}
