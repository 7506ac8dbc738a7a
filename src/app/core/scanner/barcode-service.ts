import { inject, Injectable } from '@angular/core';
import { isPhone } from '../device';
import { Navigation } from '../pages/navigation';
import { Texts } from '../texts';

const scanPage = () => import('./scan-page').then(m => m.ScanPage);

export interface ScanResult {
  /** The code exactly as it was read; never empty. */
  text: string;
}

/** Reads a barcode or QR code. */
@Injectable({ providedIn: 'root' })
export class BarcodeService {
  private readonly navigation = inject(Navigation);
  private readonly texts = inject(Texts);
  /** Whether a scanner is open, or about to be. */
  private isOpen = false;

  /** Resolves without a result when the user cancels, the scanner fails, or one is open already. */
  async openBarcodeScanner(): Promise<ScanResult | undefined> {
    if (this.isOpen) {
      return undefined;
    }
    this.isOpen = true;
    try {
      const text = await (isPhone()
        ? this.scanByPhone()
        : this.navigation.modal(scanPage, {}, { animated: false }));
      return text ? { text } : undefined;
    } finally {
      this.isOpen = false;
    }
  }

  private async scanByPhone(): Promise<string | undefined> {
    const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint } =
      await import('@capacitor/barcode-scanner');
    try {
      const { ScanResult } = await CapacitorBarcodeScanner.scanBarcode({
        hint: CapacitorBarcodeScannerTypeHint.ALL,
        scanInstructions: this.texts._translateLang('Place a barcode inside the scan area'),
      });
      return ScanResult;
    } catch {
      return undefined;
    }
  }
}
