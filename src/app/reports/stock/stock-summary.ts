/*
 * Loads and shows a stock summary, with the request, places and figures taken from `kind`. `load`
 * clears the panel and shows that it waits, then `ask` sends the question and turns the answer
 * into `sums`. `retry` goes through one or the other, as the kind says.
 */
import { IonFooter } from '@ionic/angular/ion-footer';
import type { Observable } from 'rxjs';
import type { FileAnswer } from '../../api/records';
import { LoadPanel } from '../../ui/list/load-panel';
import { SkeletonRows } from '../../ui/list/skeleton-rows';
import { parts } from '../../ui/parts';
import { MoneyPipe } from '../../ui/pipes';
import { StepHeaders } from '../../ui/step-headers';
import { ReportBar } from '../frame/report-bar';
import { ReportFramePage } from '../frame/report-frame';
import { StockGroups } from './stock-groups';
import type { StockAnswer, StockSummaryKind } from './stock-summary-kind';
import { stockSums, type StockSums } from './stock-sums';

/** What the template is made of. */
export const stockSummaryParts = [
  IonFooter,
  LoadPanel,
  MoneyPipe,
  parts,
  ReportBar,
  SkeletonRows,
  StepHeaders,
  StockGroups,
];

/** What a business has in stock, has lent and has sold: in all, and by category or stone. */
export abstract class StockSummaryPage<
  A extends StockAnswer = StockAnswer,
> extends ReportFramePage {
  protected sums: StockSums;
  protected isWaiting = true;
  protected isRecordNotFound = false;
  /**
   * The number of the newest question. An answer to an older one is dropped, so a slow reply can't
   * overwrite a later one.
   */
  private question = 0;

  constructor(private readonly kind: StockSummaryKind<A>) {
    super({ panelStep: 1 });
    // Sums without an answer give the template tiles of 0 from the start.
    this.sums = stockSums(kind);
  }

  protected readonly load = (): Promise<void> => {
    this.isWaiting = true;
    this.panel.clear();
    return this.ask();
  };

  protected retry(): void {
    void (this.kind.retriesWithSkeletons ? this.load() : this.ask());
  }

  protected askFile(): Observable<FileAnswer> {
    return this.kind.ask('pdf:download');
  }

  /**
   * Leaves `isWaiting` and the panel's content to `load`, so a retry that comes straight here
   * shows no grey rows.
   */
  private async ask(): Promise<void> {
    const question = ++this.question;
    this.panel.outdated.next();
    // Clears the flag only if the kind forgets it; otherwise it stays set, and `||=` below can't
    // take it back either.
    this.isRecordNotFound &&= !this.kind.forgetsNotFound;
    this.sums = stockSums(this.kind);
    const { answer, dealtWith } = await this.getReport(this.kind.ask('view'));
    if (question === this.question) {
      this.isWaiting = false;
      this.isRecordNotFound ||= !answer && !dealtWith;
      this.sums = stockSums(this.kind, answer);
    }
  }
}
