import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { FileAnswer } from '../../api/records';
import { FileTransferService, type DownloadResult } from '../../core/files/file-transfer-service';
import { ShareService } from '../../core/files/share-service';
import { Dialogs, TOAST } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { Texts } from '../../core/texts';

/** Hands a document's file, which the server makes, to another app. */
@Injectable({ providedIn: 'root' })
export class DocumentSharing {
  private readonly answers = inject(Answers);
  private readonly dialogs = inject(Dialogs);
  private readonly files = inject(FileTransferService);
  private readonly loader = inject(LoaderProvider);
  private readonly sheet = inject(ShareService);
  private readonly texts = inject(Texts);

  /** Asks whether to share a PDF or an Excel file. */
  pdfOrExcel<T>(invoiceNo: string, pdf: T, excel: T): Promise<T | undefined> {
    const title = { words: `${this.texts._translateLang('Share (')}${invoiceNo})` };
    const entries = [
      { text: { words: 'Pdf' }, value: pdf },
      { text: { words: 'Excel' }, value: excel },
    ];
    return this.dialogs.sheet({ title, entries }, 'Choose an action');
  }

  /**
   * Shares the file. With `isBusyFetching` the busy indicator stays until the file is here; else the
   * file comes by itself, and another one can be shared meanwhile.
   */
  async share(request: Observable<FileAnswer>, isBusyFetching: boolean): Promise<void> {
    this.loader.startLoader();
    const shows = { failed: 'nowhere', others: 'alert' } as const; // A toast tells it.
    const { answer, dealtWith } = await this.answers.ask(request, shows);
    const address = answer?.file_full_http_path;
    const file = address ? this.files.downloadInAppTempDir(address) : undefined;
    if (isBusyFetching) {
      await file;
    }
    this.loader.stopLoader();
    if (!dealtWith) {
      void this.handOver(file);
    }
  }

  private async handOver(coming?: Promise<DownloadResult>): Promise<void> {
    const file = await coming;
    if (file?.status) {
      await this.sheet.shareMedia(file.path);
    } else {
      const look = { duration: 1500, cssClass: TOAST.failed };
      void this.dialogs.toast('Failed! Please try again.', { ...look, position: 'middle' });
    }
  }
}
