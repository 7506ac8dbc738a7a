import { inject, Injectable } from '@angular/core';
import type { Outcome } from '../../api/outcome';
import { Dialogs, TOAST, type Wording } from '../../core/messages/dialogs';
import { BarcodeService, type ScanResult } from '../../core/scanner/barcode-service';
import { ReadAhead } from '../../core/scanner/read-ahead';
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
  lookUp: (code: string) => Promise<Outcome<R | null>>;
  /** The line of the same item, which can have several codes. */
  lineOf: (record: R) => L | undefined;
  takeIn: (record: R) => void;
  /** The user has gone on to something else, and wants no scanner above that. */
  isLeft: () => Promise<boolean>;
  texts: ScanTexts;
}

/** Gives the next code, or none when the user has stopped. */
type Reading = () => Promise<ScanResult | undefined>;

const DONE = { duration: 1000, cssClass: TOAST.added };
const REFUSED = { duration: 1500, cssClass: TOAST.failed };

/** Scans one code after the other, until the user closes the scanner or leaves the items. */
@Injectable({ providedIn: 'root' })
export class ScanLoop {
  private readonly ahead = inject(ReadAhead);
  private readonly barcodes = inject(BarcodeService);
  private readonly dialogs = inject(Dialogs);

  /** Codes without an answer, after which the user has read on: nobody knows which pieces they were. */
  private missed: string[] = [];
  private newest?: object;
  private isLookingUp = false;

  /** A tap while the last code is still dealt with begins anew; the second one of two does nothing. */
  run<L, R>(target: ScanTarget<L, R>): Promise<void> {
    return this.scanAll(target, () => this.barcodes.openBarcodeScanner());
  }

  /** Deals with the codes that a hand scanner reads without a scanner's window, as long as any wait. */
  runOn<L, R>(target: ScanTarget<L, R>): Promise<void> {
    return this.scanAll(target, () => {
      const text = this.ahead.hasCode ? this.ahead.take().trim() : '';
      return Promise.resolve(text ? { text } : undefined);
    });
  }

  /** Whether codes wait that were read, also in the scanner's window as that closes, or one is looked up. */
  get isBehind(): boolean {
    return this.isLookingUp || this.ahead.hasCode || this.barcodes.isOpen;
  }

  private async scanAll<L, R>(target: ScanTarget<L, R>, read: Reading): Promise<void> {
    if (this.barcodes.isOpen) {
      return;
    }
    this.newest = target;
    const stop = this.ahead.listen();
    this.missed = [];
    try {
      await this.takeAll(target, read);
    } finally {
      this.isLookingUp = false;
      stop();
    }
  }

  private async takeAll<L, R>(target: ScanTarget<L, R>, read: Reading): Promise<void> {
    let hasStopped = false;
    let goesOn = true;
    while (goesOn) {
      const scan = await read();
      this.isLookingUp = scan !== undefined;
      const line = scan && target.lineWith(scan.text);
      const wantsMore = line
        ? await this.offerRemoval(target, line)
        : scan !== undefined && (await this.takeIn(target, scan.text));
      hasStopped ||= !wantsMore;
      // What was read before the user has stopped still counts.
      const isMore = !hasStopped || this.ahead.hasCode;
      goesOn = isMore && !(await target.isLeft()) && this.newest === target;
    }
  }

  private async takeIn<L, R>(target: ScanTarget<L, R>, code: string): Promise<boolean> {
    const { answer, dealtWith, failed } = await target.lookUp(code);
    if (!failed) {
      this.lookUpMissed(target);
    } else if (this.ahead.hasCode) {
      this.missed.push(code);
    }
    const line = answer && target.lineOf(answer);
    if (line) {
      return this.offerRemoval(target, line);
    }
    if (answer) {
      target.takeIn(answer);
      await this.tell(target.texts.added, DONE);
    } else if (answer === null) {
      await this.tell(target.texts.unknown, REFUSED);
    }
    return !dealtWith;
  }

  /** The server answers again: the codes that it has missed follow those that wait. */
  private lookUpMissed<L, R>({ lineWith }: ScanTarget<L, R>): void {
    for (const code of this.missed.splice(0).filter(missed => !lineWith(missed))) {
      this.ahead.putBack(code);
    }
  }

  /** A tap beside the question ends the scanning too. */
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

  /** The next code waits until the user has read this, unless it is read already. */
  private async tell(message: Wording, look: typeof DONE): Promise<void> {
    this.isLookingUp = false;
    const toast = await this.dialogs.toast(message, { ...look, position: 'middle' });
    if (!this.ahead.hasCode) {
      await toast.onDidDismiss();
    }
  }
}
