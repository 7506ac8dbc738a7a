import { Component, ElementRef, EventEmitter, inject, Output, type OnDestroy } from '@angular/core';
import { isCovered } from '../core/pages/open-windows';
import { singly } from '../core/pages/singly';
import { BarcodeService } from '../core/scanner/barcode-service';
import { ReadAhead } from '../core/scanner/read-ahead';
import { TextPipe } from '../core/texts';
import { Icon } from './icon';

/** Beside a search: reads one code. Who has a hand scanner reads without a tap. */
@Component({
  selector: 'scan-button',
  template: `
    <button class="square" [attr.aria-label]="'Scan' | text" (click)="scan()" type="button">
      <img class="icon" alt="" src="assets/imgs/qr-code.png" />
    </button>
  `,
  imports: [Icon, TextPipe],
})
export class ScanButton implements OnDestroy {
  private readonly ahead = inject(ReadAhead);
  private readonly barcodes = inject(BarcodeService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Output() readonly scanned = new EventEmitter<string>();

  private stopListening?: () => void;

  constructor() {
    this.listen();
  }

  ngOnDestroy(): void {
    this.stopListening?.();
  }

  protected readonly scan = singly(async () => {
    this.listen(); // Another page may have listened for itself.
    const code = await this.barcodes.openBarcodeScanner();
    if (code) {
      this.scanned.emit(code.text);
    }
    this.handOver();
  });

  private listen(): void {
    this.stopListening?.();
    const hear = () => {
      this.handOver();
    };
    // A page or a window above this one has its own. The user also reads on as the scanner closes.
    const isMeant = () =>
      !this.element.closest('.ion-page-hidden') &&
      (this.barcodes.isOpen || !isCovered(this.element, 'ion-modal'));
    this.stopListening = this.ahead.listen(hear, isMeant);
  }

  /** What is read while the scanner is open is for the scanner. */
  private handOver(): void {
    while (!this.barcodes.isOpen && this.ahead.hasCode) {
      this.scanned.emit(this.ahead.take().trim());
    }
  }
}
