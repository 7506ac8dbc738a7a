import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import { unknownAsEmpty, type Outcome } from '../../api/outcome';
import { Panel } from '../../api/panel';
import type { ReportType } from '../../api/queries';
import type { AnswerEnvelope, FileAnswer } from '../../api/records';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { takeBackButton } from '../../core/pages/back-button';
import { LoginUserSessionProvider } from '../../core/session/session';
import { Steps } from '../../ui/steps';
import { ReportDownload, type FileKind } from './report-download';

export interface FrameOptions {
  /** The step in which the page says why its data did not come, and offers "Retry". */
  panelStep: 1 | 2;
  /** The back button passes the busy indicator; else its first press only closes that. */
  goesBackAtOnce?: boolean;
}

/** What every report has: a summary that leads to a list, its files, and the way back. */
export abstract class ReportFramePage {
  private readonly answers = inject(Answers);
  private readonly life = inject(DestroyRef);
  private readonly loader = inject(LoaderProvider);
  private readonly pro = inject(ProSpecificLib);

  protected readonly base = inject(LoginUserSessionProvider).baseCurrency;
  protected readonly panel = new Panel('alert');
  protected readonly steps = new Steps();
  private readonly download = new ReportDownload();

  constructor(private readonly frame: FrameOptions) {
    // Taken after the steps, since a download comes before them.
    takeBackButton(this.cancelPage.bind(this), { atOnce: frame.goesBackAtOnce ?? true });
  }

  /** The server has answered, and there is nothing to show or to download. */
  protected abstract readonly isRecordNotFound: boolean;

  /** Loads the report from its beginning; the filter and the open step stay. */
  protected abstract readonly load: () => Promise<void>;

  protected abstract askFile(type: ReportType): Observable<FileAnswer>;

  /** Loads the report whenever the page comes to the front. */
  ionViewWillEnter(): void {
    void this.load();
  }

  /** Goes back, by the bar's arrow or the back button. */
  protected cancelPage(): void {
    if (this.download.isDownloading) {
      void this.download.askToStop();
      return;
    }
    if (this.steps.open === 1) {
      this.loader.stopLoader(); // The page below is not to wait for this one's answer.
    }
    this.steps.back();
  }

  protected downloadEvent(kind: FileKind): void {
    if (this.isRecordNotFound) {
      this.download.refuse();
    } else {
      void this.download.start(kind, () => this.askFile(`${kind}:download`));
    }
  }

  /**
   * A report that did not come must not be taken for an empty one, whichever step is open. Only at
   * its beginning can a word that we don't know say that there is none: later, rows would go missing.
   * A user who has stopped waiting for it is not interrupted minutes later.
   */
  protected async getReport<A extends AnswerEnvelope>(
    request: Observable<A>,
    page = 1,
  ): Promise<Outcome<A>> {
    const asked = page === 1 ? unknownAsEmpty(request) : request;
    const outcome = await this.answers.ask(asked.pipe(takeUntilDestroyed(this.life)), this.panel);
    if (outcome.failed && this.steps.open !== this.frame.panelStep) {
      this.pro.tellNoAnswer();
    }
    return outcome;
  }

  /** Loads under the busy indicator, which ends too when a newer load takes this one's place. */
  protected async busy(loading: Promise<void>): Promise<void> {
    this.loader.startLoader();
    await loading.finally(() => {
      this.loader.stopLoader();
    });
  }
}
