import { inject } from '@angular/core';
import { tap, type Observable } from 'rxjs';
import { Answers, type Outcome } from '../../api/answers';
import type { LookupKind } from '../../api/queries';
import type { AnswerEnvelope, Id } from '../../api/records';
import { Navigation, type PageRef } from '../../core/navigation';
import { ProSpecificLib } from '../../core/pro-specific-lib';
import { ScanLoop, type ScanTarget } from './scan-loop';

/** A page that shows one item, with a way to take it into the form. */
export interface PickPage {
  itemDetail?: { stock_data: object };
  isForAddEdit?: boolean;
  receiptItemDetail?: boolean;
  close: (isPicked?: true) => unknown;
}

/** The form that takes the items in. `R` is an item as the server describes it. */
export interface PickForm<R> {
  pickPage: PageRef<PickPage>;
  item: (value: Id, kind: LookupKind) => Observable<AnswerEnvelope>;
  /** The item of an answer; null when there is none. */
  found: (answer: AnswerEnvelope) => R | null;
  takeIn: (items: R[]) => void;
  /** What is said after a scan. */
  texts: ScanTarget<unknown, R>['texts'];
  /** Nothing was found for a number that was chosen. */
  notFound?: () => void;
}

/** The ways by which an item becomes a line: chosen by its number, picked from a list, scanned. */
export class StockPicker<R extends object> {
  private readonly answers = inject(Answers);
  private readonly navigation = inject(Navigation);
  private readonly pro = inject(ProSpecificLib);
  private readonly scanLoop = inject(ScanLoop);

  constructor(private readonly form: PickForm<R>) {}

  /** Shows the item first; the user takes it or leaves it. */
  async choose(id: Id): Promise<void> {
    const { answer } = await this.answers.load(this.form.item(id, 'id'), 'alert');
    const item = answer && this.form.found(answer);
    if (item === null) {
      this.form.notFound?.();
    } else if (item) {
      await this.navigation.modal(this.form.pickPage, {
        itemDetail: { stock_data: item },
        isForAddEdit: true,
        receiptItemDetail: true,
      });
      this.takePicksIn();
    }
  }

  /** Pickers leave their items behind; they are taken in when the form is there again. */
  takePicksIn(): void {
    const picked = this.pro.currentAddedIvoiceItems as R[];
    this.pro.currentAddedIvoiceItems = [];
    if (picked.length > 0) {
      this.form.takeIn(picked);
    }
  }

  openQrScanner<L>(lines: Pick<ScanTarget<L, R>, 'lineWith' | 'remove'>): Promise<void> {
    return this.scanLoop.run<L, R>({
      ...lines,
      texts: this.form.texts,
      lookUp: code => this.scanned(code),
      takeIn: item => {
        this.form.takeIn([item]);
      },
    });
  }

  /** A refusal is for this one code: once it is read, the next one can follow. */
  private async scanned(code: string): Promise<Outcome<R | null>> {
    const responses: (string | undefined)[] = [];
    const request = this.form
      .item(code, 'barcode')
      .pipe(tap(({ response }) => responses.push(response)));
    const { answer, dealtWith, failed } = await this.answers.load(request, 'alert');
    const isRefused =
      failed === true || responses.includes('error') || responses.includes('invalid_api_auth');
    if (isRefused) {
      await this.pro.alertClosed();
    }
    return { answer: answer && this.form.found(answer), dealtWith: dealtWith && !isRefused };
  }
}
