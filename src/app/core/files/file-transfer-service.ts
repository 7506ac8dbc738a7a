import { Injectable } from '@angular/core';
import { isPhone } from '../device';
import { holdForSharing, saveFromBrowser } from './browser-files';
import { openOnPhone, writeToPhone } from './phone-files';

export interface DownloadResult {
  status: boolean;
  /** Where the file is: in words for a report, else the address for `shareMedia`. */
  path: string;
}

/** Fetches the files that the server makes of reports and documents. */
@Injectable({ providedIn: 'root' })
export class FileTransferService {
  /** The newest download, which is the one that the user can stop. */
  private fileTransfer?: AbortController;

  /** A report, which stays on the device and opens at once. */
  async downloadPdf_Excel(address: string): Promise<DownloadResult> {
    const name = fileName(address);
    const path = `device storage/LustreLink/${name}`;
    if (isOutOfReach(address)) {
      saveFromBrowser(encodeURI(address));
      return { status: true, path };
    }
    return this.download(encodeURI(address), async file => {
      if (isPhone()) {
        void openOnPhone(await writeToPhone(file, 'Documents', `LustreLink/${name}`));
      } else {
        saveFromBrowser(URL.createObjectURL(file), name);
      }
      return path;
    });
  }

  /** A document, which stays until `shareMedia` has shared it. */
  async downloadInAppTempDir(address: string): Promise<DownloadResult> {
    if (isOutOfReach(address)) {
      return { status: true, path: address };
    }
    const name = fileName(address);
    return this.download(address, file =>
      isPhone() ? writeToPhone(file, 'Temporary', `fileDir/${name}`) : holdForSharing(file, name),
    );
  }

  abortDownload(): void {
    this.fileTransfer?.abort();
  }

  private async download(
    address: string,
    keep: (file: Blob) => string | Promise<string>,
  ): Promise<DownloadResult> {
    const transfer = new AbortController();
    this.fileTransfer = transfer;
    try {
      const answer = await fetch(address, { signal: transfer.signal });
      if (answer.ok) {
        return { status: true, path: await keep(await answer.blob()) };
      }
    } catch (error) {
      console.debug('The download failed or was stopped.', error);
    }
    return { status: false, path: '' };
  }
}

/** The last part of the address, as the server wrote it. */
function fileName(address: string): string {
  return address.slice(address.lastIndexOf('/') + 1);
}

/**
 * A page can't read another server's file, but the browser can open it. Only a web address is
 * handed over like that: as a link, "javascript:" would be a program.
 */
function isOutOfReach(address: string): boolean {
  return !isPhone() && /^https?:\/\//i.test(address) && !address.startsWith(`${location.origin}/`);
}
