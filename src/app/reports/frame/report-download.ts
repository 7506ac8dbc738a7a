import { inject } from '@angular/core';
import { Subject, takeUntil, type Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { FileAnswer } from '../../api/records';
import { FileTransferService, type DownloadResult } from '../../core/files/file-transfer-service';
import { Dialogs } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { singly } from '../../core/pages/singly';
import { Texts } from '../../core/texts';

export type FileKind = 'pdf' | 'excel';

/**
 * Brings a report to the device as a file, one at a time, under the busy indicator from the
 * request to the end of the transfer. Made as a field of a page.
 */
export class ReportDownload {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly files = inject(FileTransferService);
  private readonly loader = inject(LoaderProvider);
  private readonly pro = inject(ProSpecificLib);
  private readonly texts = inject(Texts);

  private readonly stopped = new Subject<void>();
  private running?: Promise<DownloadResult | undefined>;

  get isDownloading(): boolean {
    return this.running !== undefined;
  }

  refuse(): void {
    this.pro.tell('Report have not record. Sorry, can not be download.');
  }

  async start(kind: FileKind, ask: () => Observable<FileAnswer>): Promise<void> {
    if (this.running) {
      return;
    }
    this.loader.startLoader(kind.toUpperCase() + this.texts._translateLang(' downloading...'));
    this.running = this.fetch(ask()).finally(() => {
      this.running = undefined;
      this.loader.stopLoader();
    });
    const result = await this.running;
    if (result?.status) {
      const saved = this.texts._translateLang('Download succssfully on path (');
      await this.dialogs.success({ words: `${saved}${result.path})` });
    } else if (result) {
      await this.dialogs.failure('Download faild. Please try again.', 'FAILD!');
    }
  }

  /** Asks whether to stop. A file not yet on its way is just not fetched; a transfer has failed. */
  readonly askToStop = singly(async () => {
    const stops = await this.dialogs.ask({
      title: 'STOP!',
      message: 'Do you want to stop downloading?',
      yes: 'yes',
      until: this.running,
    });
    if (stops && this.running) {
      this.loader.stopLoader();
      void this.dialogs.toast('Canceled downloading');
      this.stopped.next();
      this.files.abortDownload();
    }
  });

  /** Fetches the file; nothing where no transfer began. */
  private async fetch(request: Observable<FileAnswer>): Promise<DownloadResult | undefined> {
    const { answer } = await this.answers.ask(request.pipe(takeUntil(this.stopped)), {
      offline: 'alert',
      others: 'alert',
    });
    const address = answer?.file_full_http_path;
    return address ? this.files.downloadPdf_Excel(address) : undefined;
  }
}
