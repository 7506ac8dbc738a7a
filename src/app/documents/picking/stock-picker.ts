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
import { Presence } from '../../core/pages/presence';
import { sameKey } from '../../core/values/same-key';
import type { Saving } from '../../ui/saving';
import type { Steps } from '../../ui/steps';
import type { DocumentLine, DocumentLines } from '../form/document-lines';
import type { FormGoods, Picking } from './form-goods';
import { ScanLoop } from './scan-loop';

/** The step that has the items. Later steps are worked out from them when they are opened. */
const ITEMS = 2;

/**
 * The ways by which an item becomes a line (chosen by its number, picked from a list or scanned),
 * and off the form again. Made as a field of the form.
 */
export class StockPicker<L extends DocumentLine, R extends object> {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly life = inject(DestroyRef);
  private readonly navigation = inject(Navigation);
  private readonly newest = new NewestAnswer();
  private readonly presence = new Presence();
  private readonly pro = inject(ProSpecificLib);
  private readonly scanLoop = inject(ScanLoop);
  /** What was on the form when the item numbers were listed. */
  private listedBeside: readonly Id[] = [];

  constructor(
    private readonly goods: FormGoods<L, R>,
    private readonly lines: DocumentLines<L>,
    private readonly steps: Pick<Steps, 'open' | 'show'>,
    private readonly customer: () => Id,
    private readonly saving: Pick<Saving, 'isSent'>,
  ) {
    this.pro.currentAddedIvoiceItems = []; // Items left there were meant for an earlier form.
  }

  private get picking(): Picking {
    return { selected_StockIds: this.lines.selected_StockIds, customer_id: this.customer() };
  }

  /** The user has gone on: an item that is found now would come too late. */
  private get isLeft(): boolean {
    return !this.presence.isHere || this.steps.open !== ITEMS || this.saving.isSent;
  }

  readonly numbers = (page: number, text: string) => {
    this.listedBeside = this.lines.selected_StockIds;
    return this.goods.numbers(page, text, this.picking);
  };

  /** Shows the item with that number first; the user takes it or leaves it. */
  async choose(id: Id): Promise<void> {
    const { goods } = this;
    const { answer } = await this.newest.load(goods.item(id, 'id', this.picking), 'alert');
    if (!answer || this.isLeft) {
      return;
    }
    const { record } = answer;
    if (record) {
      await this.navigation.modal(goods.pickPage, {
        itemDetail: goods.itemDetail?.(record) ?? { stock_data: record },
        isForAddEdit: true,
        receiptItemDetail: true,
      });
      if (this.hasComeSince(id)) {
        this.pro.currentAddedIvoiceItems = [];
      }
      this.takePicksIn();
    } else {
      // The item has gone since its number was listed.
      await this.dialogs.toast(goods.scanTexts.unknown, { duration: 1000, position: 'middle' });
    }
  }

  advanceSearch(): void {
    void this.goods.advanceSearch(this.picking);
  }

  /** Takes in what the pickers left behind, when the form is there again. */
  takePicksIn(): void {
    const picks = this.pro.currentAddedIvoiceItems as R[];
    this.pro.currentAddedIvoiceItems = [];
    this.takeIn(picks);
    if (picks.length > 0 && this.steps.open > ITEMS) {
      this.steps.show(ITEMS); // The user went on while the list was still on its way.
    }
  }

  openQrScanner(): Promise<void> {
    const { goods, lines } = this;
    return this.scanLoop.run<L, R>({
      texts: goods.scanTexts,
      lineWith: code => lines.receptItemsList.findLast(line => sameKey(goods.codeOf(line), code)),
      mayRemove: line => !line.lock || !!goods.scanRemovesLocked,
      remove: line => {
        lines.remove(line);
      },
      lookUp: code => this.scanned(code),
      takeIn: item => {
        this.takeIn([item]);
      },
      isLeft: () => this.isLeft || !this.presence.isFree,
    });
  }

  async deleteItem(line: L): Promise<void> {
    if (await this.dialogs.ask({ title: 'DELETE!', message: 'Do you want to delete item?' })) {
      this.lines.remove(line);
    }
  }

  private takeIn(items: readonly R[]): void {
    this.lines.showReceiptItemsList(items.map(item => this.goods.takenIn(item)));
  }

  /** A scan has brought the item since its number was listed. */
  private hasComeSince(id: Id): boolean {
    return this.lines.selected_StockIds.some(
      stockId => sameKey(stockId, id) && !this.listedBeside.includes(stockId),
    );
  }

  /** Looks a code up. Once its refusal is read, the next code can follow. */
  private async scanned(code: string): Promise<Outcome<{ record?: R }>> {
    const responses: (string | undefined)[] = [];
    const request = this.goods.item(code, 'barcode', this.picking).pipe(
      tap(({ response }) => responses.push(response)),
      takeUntilDestroyed(this.life),
    );
    const { answer, dealtWith, failed } = await this.answers.load(request, 'alert');
    if (this.isLeft) {
      return { dealtWith: true };
    }
    const isRefused =
      failed === true || responses.includes('error') || responses.includes('invalid_api_auth');
    if (isRefused) {
      await this.pro.alertClosed();
    }
    return { answer, dealtWith: dealtWith && !isRefused };
  }
}
