/*
 * Takes a `ReportDownload` through its two waits, first for the address of the file and then for
 * the transfer, and stops or fails it in either. The test answers the request by hand and ends the
 * transfer through `endTransfer`, while the dialogs just add their words to `app.alerts`. Each
 * case checks those words and that the busy indicator is gone at the end.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { FileTransferService, type DownloadResult } from '../../core/files/file-transfer-service';
import { Dialogs } from '../../core/messages/dialogs';
import { reportApp, Request } from '../testing';
import { ReportDownload } from './report-download';

const FILE = { file_full_http_path: '/files/sales.pdf' };
const FAILED = 'FAILD! Download faild. Please try again.';

let app: ReturnType<typeof reportApp>;
let download: ReportDownload;
let request: Request;
/**
 * Unset until a transfer begins, so it also shows whether there was one.
 */
let endTransfer: ((result: DownloadResult) => void) | undefined;

/**
 * The transfer starts some promise steps after the answer, so tests wait here until its resolver
 * exists.
 */
const transferring = () => vi.waitUntil(() => endTransfer);
const answerStop = (stops: boolean) => {
  vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(stops);
  return download.askToStop();
};

beforeEach(() => {
  app = reportApp();
  request = new Request();
  endTransfer = undefined;
  // Aborting resolves the pending transfer with a false status, so the download sees it as a
  // failed one.
  Object.assign(TestBed.inject(FileTransferService), {
    downloadPdf_Excel: () => new Promise(resolve => (endTransfer = resolve)),
    abortDownload: () => endTransfer?.({ status: false, path: '' }),
  });
  Object.assign(TestBed.inject(Dialogs), {
    success: ({ words }: { words: string }) => app.alerts.push(words),
    failure: (message: string, title: string) => app.alerts.push(`${title} ${message}`),
    toast: (message: string) => app.alerts.push(message),
  });
  // `ReportDownload` calls `inject()` in its fields and can only be made inside an injection
  // context.
  download = TestBed.runInInjectionContext(() => new ReportDownload());
});

it('is busy until the file is there, and the only one meanwhile', async () => {
  const done = download.start('excel', request.send);
  request.answer(FILE);
  const end = await transferring();
  // A second start during the first returns at once: no request is added, and the indicator still
  // says EXCEL.
  await download.start('pdf', request.send);
  // Answering "no" to the stop question must leave the download running.
  await answerStop(false);
  expect([app.busy, request.asked.length]).toEqual(['EXCEL downloading...', 1]);
  end({ status: true, path: 'here' });
  await done;
  expect(app).toEqual({ alerts: ['Download succssfully on path (here)'], busy: undefined });
  expect(request.asked).toHaveLength(1);
});

// The last case succeeds but names no file: there is nothing to transfer, and no message is shown.
it.each([
  [{ response: 'internet' }, ['Please check your internet Connection.']],
  [{ response: 'error', message: 'Not now' }, ['Not now']],
  [undefined, ['Server could not response. Please try later.']],
  [{ response: 'success' }, []],
])('ends without a transfer after %j', async (answer, alerts) => {
  const done = download.start('pdf', request.send);
  if (answer) {
    request.answer(answer);
  } else {
    request.fail();
  }
  await done;
  expect(app).toEqual({ alerts, busy: undefined });
  expect(download.isDownloading).toBe(false);
});

it('stopped before the transfer, fetches nothing', async () => {
  const done = download.start('pdf', request.send);
  await answerStop(true);
  // The stop has already ended the request, so this answer reaches nobody and no transfer begins.
  request.answer(FILE);
  await done;
  expect(endTransfer).toBeUndefined();
  expect(app).toEqual({ alerts: ['Canceled downloading'], busy: undefined });
});

it('stopped during the transfer, has failed', async () => {
  const done = download.start('pdf', request.send);
  request.answer(FILE);
  await transferring();
  await answerStop(true);
  await done;
  // Two messages are expected in this order: the notice of the stop, then the failure reported
  // when the aborted transfer ends with a false status.
  expect(app).toEqual({ alerts: ['Canceled downloading', FAILED], busy: undefined });
});
