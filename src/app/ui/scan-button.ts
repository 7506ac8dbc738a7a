/*
 * A button that opens the barcode scanner on a tap and hands the text of the code to its parent.
 */
import { Component, EventEmitter, inject, Output } from '@angular/core';
import { BarcodeService } from '../core/scanner/barcode-service';
import { TextPipe } from '../core/texts';
import { Icon } from './icon';

/** Beside a search: a tap reads one code. */
@Component({
  selector: 'scan-button',
  template: `
    <button class="square" [attr.aria-label]="'Scan' | text" (click)="scan()" type="button">
      <img class="icon" alt="" src="assets/imgs/qr-code.png" />
    </button>
  `,
  imports: [Icon, TextPipe],
})
export class ScanButton {
  private readonly barcodes = inject(BarcodeService);

  @Output() readonly scanned = new EventEmitter<string>();

  protected async scan(): Promise<void> {
    const code = await this.barcodes.openBarcodeScanner();
    // Without a result nothing is emitted, so the parent hears only of a code that was read.
    if (code) {
      this.scanned.emit(code.text);
    }
  }
}
