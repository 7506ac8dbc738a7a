import { inject, Injectable } from '@angular/core';
import type { Outcome } from '../../api/outcome';
import { Dialogs, TOAST, type Wording } from '../../core/messages/dialogs';
import { BarcodeService } from '../../core/scanner/barcode-service';
import type { TextKey } from '../../core/texts';

export interface ScanTexts {
  added: TextKey;
  unknown: TextKey;
  /** The question about a code that has its line, where the document isn't called an invoice. */
  listed?: TextKey;
  removed?: TextKey;
}

/** The form that is filled by scanning. `L` is one of its lines, `R` an item as it is looked up. */
export interface ScanTarget<L, R> {
  /** The line that carries the code. */
  lineWith: (code: string) => L | undefined;
  mayRemove: (line: L) => boolean;
  remove: (line: L) => void;
  /** Looks the code up; an unknown one is answered without a record. */
  lookUp: (code: string) => Promise<Outcome<{ record?: R }>>;
  takeIn: (record: R) => void;
  /** The user has gone on to something else, and wants no scanner above that. */
  isLeft: () => boolean;
  texts: ScanTexts;
}

const DONE = { duration: 1000, cssClass: TOAST.added };
const REFUSED = { duration: 1500, cssClass: TOAST.failed };

/** Reads one code after the other, until the user closes the scanner or leaves the items. */
@Injectable({ providedIn: 'root' })
export class ScanLoop {
  private readonly barcodes = inject(BarcodeService);
  private readonly dialogs = inject(Dialogs);

  async run<L, R>(target: ScanTarget<L, R>): Promise<void> {
    let goesOn: boolean;
    do {
      const scan = await this.barcodes.openBarcodeScanner();
      const line = scan && target.lineWith(scan.text);
      goesOn =
        !!scan && (await (line ? this.offerRemoval(target, line) : this.takeIn(target, scan.text)));
    } while (goesOn && !target.isLeft());
  }

  private async takeIn<L, R>(target: ScanTarget<L, R>, code: string): Promise<boolean> {
    const { answer, dealtWith } = await target.lookUp(code);
    if (answer?.record) {
      // The item may have come meanwhile, by the same code or by its number.
      if (!target.lineWith(code)) {
        target.takeIn(answer.record);
      }
      await this.tell(target.texts.added, DONE);
    } else if (answer) {
      await this.tell(target.texts.unknown, REFUSED);
    }
    return !dealtWith;
  }

  /** A tap beside the question ends the scanning, too. */
  private async offerRemoval<L, R>(target: ScanTarget<L, R>, line: L): Promise<boolean> {
    if (!target.mayRemove(line)) {
      await this.tell('Not Editable', REFUSED);
      return true;
    }
    const alert = await this.dialogs.alert({
      title: 'ALERT!',
      message: target.texts.listed ?? 'Already added, Do want to delete item from invoice?',
      cssClass: 'alert-custom',
      buttons: [
        { text: 'Cencel', role: 'keep', cssClass: 'alert-cancel-btn-custom' },
        { text: 'Delete', role: 'delete', cssClass: 'alert-yes-btn-custom' },
      ],
    });
    const { role } = await alert.onDidDismiss();
    if (role === 'delete') {
      target.remove(line);
      await this.tell(target.texts.removed ?? 'Removed from Invoice.', DONE);
    }
    return role === 'delete' || role === 'keep';
  }

  private async tell(message: Wording, look: typeof DONE): Promise<void> {
    const toast = await this.dialogs.toast(message, { ...look, position: 'middle' });
    await toast.onDidDismiss();
  }
}
