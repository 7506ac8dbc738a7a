import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { tap } from 'rxjs';
import { Answers } from '../../api/answers';
import { NewestAnswer } from '../../api/newest-answer';
import type { Outcome } from '../../api/outcome';
import type { Id } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { painted } from '../../core/pages/pauses';
import { Presence } from '../../core/pages/presence';
import { BarcodeService } from '../../core/scanner/barcode-service';
import { ReadAhead } from '../../core/scanner/read-ahead';
import { sameKey } from '../../core/values/same-key';
import type { Steps } from '../../ui/steps';
import type { DocumentLine, DocumentLines } from '../form/document-lines';
import type { FormGoods, Picking } from './form-goods';
import { ScanLoop, type ScanTarget } from './scan-loop';

/** The step that has the items. Later steps are worked out from them when they are opened. */
const ITEMS = 2;

/**
 * The ways by which an item becomes a line (chosen by its number, picked from a list or scanned),
 * and off the form again. Made as a field of the form.
 */
export class StockPicker<L extends DocumentLine, R extends object> {
  private readonly ahead = inject(ReadAhead);
  private readonly answers = inject(Answers);
  private readonly barcodes = inject(BarcodeService);
  private readonly dialogs = inject(Dialogs);
  private readonly life = inject(DestroyRef);
  private readonly navigation = inject(Navigation);
  private readonly newest = new NewestAnswer();
  private readonly pro = inject(ProSpecificLib);
  private readonly presence = new Presence();
  private readonly scanLoop = inject(ScanLoop);
  private stopListening?: () => void;
  /** Codes that come meanwhile are read with the first. */
  private isReading = false;
  private newestTap?: object;
  /** Another one once the items of now are none for the document. */
  private wanted = {};

  constructor(
    private readonly goods: FormGoods<L, R>,
    private readonly lines: DocumentLines<L>,
    private readonly steps: Pick<Steps, 'open' | 'show'>,
    private readonly customer: () => Id,
  ) {
    this.pro.currentAddedIvoiceItems = []; // Items left there were meant for an earlier form.
    this.scanLoop.forget();
    this.life.onDestroy(() => this.stopListening?.());
  }

  private get picking(): Picking {
    return { selected_StockIds: this.lines.selected_StockIds, customer_id: this.customer() };
  }

  /** The form has gone on without the item: one that is found now would come too late. */
  private get isLeft(): boolean {
    return !this.presence.isHere || this.steps.open > ITEMS;
  }

  /** The user sees the items. */
  private get isAtItems(): boolean {
    return this.presence.isHere && this.steps.open === ITEMS;
  }

  readonly numbers = (page: number, text: string) => this.goods.numbers(page, text, this.picking);

  /** Shows the item with that number first; the user takes it or leaves it. */
  async choose(id: Id): Promise<void> {
    const { goods, wanted } = this;
    if (!(await this.allRead())) {
      return;
    }
    const { answer } = await this.newest.lookUp(goods.item(id, 'id', this.picking), 'alert');
    if (!this.isAtItems || this.wanted !== wanted) {
      return;
    }
    const item = answer && goods.found(answer, 'id');
    if (item && this.isListed(item)) {
      await this.dialogs.failure('Product already added.'); // It was read meanwhile.
    } else if (item) {
      await this.navigation.modal(goods.pickPage, {
        itemDetail: goods.itemDetail?.(item) ?? { stock_data: item },
        isForAddEdit: true,
        receiptItemDetail: true,
      });
      this.takePicksIn();
    } else if (answer) {
      // The item has gone since its number was listed.
      await this.dialogs.toast(goods.scanTexts.unknown, { duration: 1000, position: 'middle' });
    }
  }

  async advanceSearch(): Promise<void> {
    if (await this.allRead()) {
      await this.goods.advanceSearch(this.picking);
    }
  }

  /** Takes in what the pickers left behind, when the form is there again. */
  takePicksIn(): void {
    this.listen(); // A page above may have listened for itself.
    const picks = this.pro.currentAddedIvoiceItems as R[];
    this.pro.currentAddedIvoiceItems = [];
    // What was read meanwhile is there already.
    this.takeIn(picks.filter(item => !this.isListed(item)));
    if (picks.length > 0 && this.steps.open > ITEMS) {
      this.steps.show(ITEMS); // The user went on while the list was still on its way.
    }
  }

  /** Scans item after item. Who has a hand scanner reads without a tap as well. */
  async openQrScanner(): Promise<void> {
    await this.scanLoop.run(this.scanTarget);
    this.listen();
  }

  /** A code that is read while a price has the focus would be typed into it. */
  private listen(): void {
    if (!this.barcodes.isOpen && !this.life.destroyed) {
      this.stopListening = this.ahead.listen(
        () => void this.readOn(),
        () => this.isAtItems && !this.presence.isBelowWindow,
      );
    }
  }

  /** Drops what is looked up, or waits for it: it was meant for another customer. */
  forget(): void {
    this.wanted = {};
    this.scanLoop.forget();
  }

  /** Whether something was scanned that isn't looked up yet. */
  get isBehind(): boolean {
    return this.scanLoop.isBehind;
  }

  /**
   * Waits until all that was scanned is looked up, since it belongs on the document. False where a piece
   * wasn't found, or the user has tapped something else since: then the tap that waits has no effect.
   */
  async allRead(): Promise<boolean> {
    const tap = {};
    this.newestTap = tap;
    const { unfound } = this.scanLoop;
    while (this.isBehind && !this.isLeft) {
      await painted();
    }
    return this.newestTap === tap && this.scanLoop.unfound === unfound;
  }

  private async readOn(): Promise<void> {
    if (this.isReading) {
      return;
    }
    this.isReading = true;
    await this.scanLoop.runOn(this.scanTarget);
    this.isReading = false;
  }

  private get scanTarget(): ScanTarget<L, R> {
    const { goods, lines } = this;
    return {
      texts: goods.scanTexts,
      lineWith: code => lines.receptItemsList.findLast(line => sameKey(goods.codeOf(line), code)),
      mayRemove: line => !line.lock || !!goods.scanRemovesLocked,
      remove: line => {
        lines.remove(line);
      },
      lookUp: code => this.scanned(code),
      lineOf: item => lines.lineOf(goods.takenIn(item)),
      takeIn: item => {
        this.takeIn([item]);
      },
      isLeft: () => this.isLeft,
      isFree: async () => (await this.presence.isFree()) && this.isAtItems,
    };
  }

  async deleteItem(line: L): Promise<void> {
    if (await this.dialogs.ask({ title: 'DELETE!', message: 'Do you want to delete item?' })) {
      this.lines.remove(line);
    }
  }

  private takeIn(items: readonly R[]): void {
    this.lines.showReceiptItemsList(items.map(item => this.goods.takenIn(item)));
  }

  private isListed(item: R): boolean {
    const { offersAgain, takenIn } = this.goods;
    return !offersAgain && this.lines.lineOf(takenIn(item)) !== undefined;
  }

  /** Looks a code up. Once its refusal is read, the next code can follow. */
  private async scanned(code: string): Promise<Outcome<R | null>> {
    const { wanted } = this;
    const responses: (string | undefined)[] = [];
    const request = this.goods.item(code, 'barcode', this.picking).pipe(
      tap(({ response }) => responses.push(response)),
      takeUntilDestroyed(this.life),
    );
    const { answer, dealtWith, failed } = await this.answers.load(request, 'alert');
    if (this.isLeft || this.wanted !== wanted) {
      return { dealtWith: true };
    }
    const isRefused =
      failed === true || responses.includes('error') || responses.includes('invalid_api_auth');
    if (isRefused) {
      await this.pro.alertClosed();
    }
    const item = answer && this.goods.found(answer, 'barcode');
    return { answer: item, dealtWith: dealtWith && !isRefused, failed };
  }
}
