import { inject, Injectable } from '@angular/core';
import type { Outcome } from '../../api/outcome';
import { Dialogs, TOAST, type Wording } from '../../core/messages/dialogs';
import { BarcodeService } from '../../core/scanner/barcode-service';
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
  /** The items are complete: one that is found now would come too late. */
  isLeft: () => boolean;
  /** Waits until the user has read and typed; false when a scanner would open above something else. */
  isFree: () => Promise<boolean>;
  texts: ScanTexts;
}

interface Dealt {
  /** The user scans on. */
  goesOn: boolean;
  notice?: Wording;
  look?: typeof DONE;
}

/** Within so many milliseconds nobody takes a piece off again that the app has brought by itself. */
const BY_ITSELF = 10_000;

const DONE = { duration: 1000, cssClass: TOAST.added };
const REFUSED = { duration: 1500, cssClass: TOAST.failed };

/**
 * Deals with one code after the other. All that was read belongs on the document, also when the user
 * has closed the scanner, or turned to a window or an earlier step.
 */
@Injectable({ providedIn: 'root' })
export class ScanLoop {
  private readonly ahead = inject(ReadAhead);
  private readonly barcodes = inject(BarcodeService);
  private readonly dialogs = inject(Dialogs);

  /** Codes without an answer, after which the user has read on: nobody knows which pieces they were. */
  private missed: string[] = [];
  /** Codes that the app has looked up again by itself: who reads one, too, hasn't read it twice. */
  private readonly repeated = new Set<string>();
  private newest?: object;
  /** How many codes have brought no piece so far. */
  unfound = 0;
  /** How many codes are dealt with at this moment. */
  private underWay = 0;

  /**
   * Opens the scanner until the user closes it. A tap while the last code is still dealt with begins
   * anew; the second one of two does nothing.
   */
  async run<L, R>(target: ScanTarget<L, R>): Promise<void> {
    if (!this.barcodes.isOpen) {
      const stop = this.ahead.listen();
      await this.takeAll(target, true).finally(stop);
    }
  }

  /** Deals with the codes that a hand scanner reads without a scanner's window, as long as any wait. */
  runOn<L, R>(target: ScanTarget<L, R>): Promise<void> {
    return this.takeAll(target, false);
  }

  /** Drops all that was read: it was meant for another document. */
  forget(): void {
    this.missed = [];
    this.repeated.clear();
    this.ahead.forget();
  }

  /** Whether codes wait that were read, also in the scanner's window as that closes, or one is looked up. */
  get isBehind(): boolean {
    return this.underWay > 0 || this.ahead.hasCode || this.barcodes.isOpen;
  }

  private async takeAll<L, R>(target: ScanTarget<L, R>, opens: boolean): Promise<void> {
    let isScanning = opens;
    this.newest = target;
    while (await this.hasNext(target, isScanning)) {
      const code = this.ahead.hasCode
        ? this.ahead.take().trim()
        : (await this.barcodes.openBarcodeScanner())?.text;
      const goesOn = code ? await this.dealWith(target, code) : false;
      isScanning &&= goesOn;
    }
    if (this.newest === target) {
      this.ahead.forget();
    }
  }

  private async hasNext<L, R>(target: ScanTarget<L, R>, isScanning: boolean): Promise<boolean> {
    const isFree = await target.isFree();
    const isWanted = this.newest === target && !target.isLeft();
    return isWanted && (this.ahead.hasCode || (isScanning && isFree));
  }

  private async dealWith<L, R>(target: ScanTarget<L, R>, code: string): Promise<boolean> {
    const line = target.lineWith(code);
    this.underWay++;
    const { goesOn, notice, look } = await (
      line ? this.offerRemoval(target, line, code) : this.takeIn(target, code)
    ).finally(() => this.underWay--);
    if (notice) {
      const toast = await this.dialogs.toast(notice, { ...look, position: 'middle' });
      // The next code waits until the user has read this, unless it is read already.
      if (!this.ahead.hasCode) {
        await toast.onDidDismiss();
      }
    }
    return goesOn;
  }

  private async takeIn<L, R>(target: ScanTarget<L, R>, code: string): Promise<Dealt> {
    const { answer, dealtWith, failed } = await target.lookUp(code);
    if (!failed) {
      this.lookUpMissed(target);
    }
    if (failed && this.ahead.hasCode) {
      this.missed.push(code);
    } else if (!answer) {
      this.unfound++;
    }
    const line = answer && target.lineOf(answer);
    if (line) {
      return this.offerRemoval(target, line, code);
    }
    if (answer) {
      target.takeIn(answer);
      setTimeout(() => this.repeated.delete(code), BY_ITSELF);
      return { goesOn: !dealtWith, notice: target.texts.added, look: DONE };
    }
    return answer === null
      ? { goesOn: !dealtWith, notice: target.texts.unknown, look: REFUSED }
      : { goesOn: !dealtWith };
  }

  /** The server answers again: the codes that it has missed follow those that wait. */
  private lookUpMissed<L, R>({ lineWith }: ScanTarget<L, R>): void {
    for (const code of this.missed.splice(0).filter(missed => !lineWith(missed))) {
      this.repeated.add(code);
      this.ahead.putBack(code);
    }
  }

  /** A tap beside the question ends the scanning too. */
  private async offerRemoval<L, R>(
    target: ScanTarget<L, R>,
    line: L,
    code: string,
  ): Promise<Dealt> {
    if (this.repeated.delete(code)) {
      return { goesOn: true, notice: target.texts.added, look: DONE };
    }
    if (!target.mayRemove(line)) {
      return { goesOn: true, notice: 'Not Editable', look: REFUSED };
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
      return { goesOn: true, notice: target.texts.removed ?? 'Removed from Invoice.', look: DONE };
    }
    return { goesOn: role === 'keep' };
  }
}
