import { Injectable } from '@angular/core';
import { devicePlatform, isPhone } from '../device';
import { settings } from '../settings';
import { holdForSharing, saveFromBrowser } from './browser-files';
import { keepOnPhone, openOnPhone, writeToPhone } from './phone-files';

/** What a server answers in the place of a document: a page, or one of its usual answers. */
const WORDS = /^(text\/html|application\/json)\b/;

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

  /** Fetches a report, which stays on the device and opens at once. */
  async downloadPdf_Excel(address: string): Promise<DownloadResult> {
    const name = fileName(address);
    return this.download(encodeURI(address), async file => {
      if (!isPhone()) {
        saveFromBrowser(URL.createObjectURL(file), name);
        return `device storage/LustreLink/${name}`;
      }
      const { uri, path } = await keepOnPhone(file, `LustreLink/${name}`);
      void openOnPhone(uri);
      // An iPhone shows the app's documents under the name of the app.
      return `device storage/${devicePlatform() === 'android' ? 'Documents/' : ''}${path}`;
    });
  }

  /** Fetches a document, which stays until `shareMedia` has shared it. */
  async downloadInAppTempDir(address: string): Promise<DownloadResult> {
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
      const answer = await fetch(reachable(address), { signal: transfer.signal });
      const file = await answer.blob();
      // A server that has no such file may answer with words or with nothing, and call it a success.
      if (answer.ok && file.size > 0 && !WORDS.test(file.type)) {
        return { status: true, path: await keep(file) };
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
 * The address to ask for a file. In a browser, the page's server passes the request on to the
 * shop's. On an iPhone, a blank that isn't written as in a link would become a "+" on its way.
 */
function reachable(address: string): string {
  const { host, href, origin, pathname, search } = new URL(address, location.href);
  const shop = new URL(settings.shopServer, location.href);
  const isPassedOn = !isPhone() && origin !== location.origin && host === shop.host;
  return isPassedOn ? `/api_files${pathname}${search}` : href;
}
