import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { TextKey } from '../../core/texts';
import { parts } from '../../ui/parts';
import type { FileKind } from './report-download';

/** The top of a report: the way back, its title, and its files. It goes into the ion-header. */
@Component({
  selector: 'report-bar',
  templateUrl: './report-bar.html',
  imports: parts,
})
export class ReportBar {
  @Input({ required: true }) heading!: TextKey;
  @Input() offersExcel = true;
  @Output() readonly back = new EventEmitter<void>();
  @Output() readonly download = new EventEmitter<FileKind>();
}
