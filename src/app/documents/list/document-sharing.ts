import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { Answers } from '../../api/answers';
import type { FileAnswer } from '../../api/records';
import { FileTransferService } from '../../core/files/file-transfer-service';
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
   * Shares the file. With `isBusyFetching` the busy indicator stays until the file is here. A user
   * who wants something else by then isn't interrupted.
   */
  async share(
    request: Observable<FileAnswer>,
    isBusyFetching: boolean,
    isWanted: () => Promise<boolean>,
  ): Promise<void> {
    this.loader.startLoader();
    const shows = { failed: 'nowhere', others: 'alert' } as const; // A toast tells it.
    const { answer, dealtWith } = await this.answers.ask(request, shows);
    if (!answer || !isBusyFetching) {
      this.loader.stopLoader();
    }
    const address = answer?.file_full_http_path;
    const file = address && (await this.files.downloadInAppTempDir(address));
    this.loader.stopLoader();
    if (!(await isWanted())) {
      return;
    }
    if (file && file.status) {
      await this.sheet.shareMedia(file.path);
    } else if (!dealtWith) {
      const look = { duration: 1500, cssClass: TOAST.failed };
      void this.dialogs.toast('Failed! Please try again.', { ...look, position: 'middle' });
    }
  }
}
