/*
 * Runs the file services with a stubbed `fetch` and stubbed phone plugins, so that no request,
 * share sheet or real folder is needed. One group plays an Android phone, where results are read
 * from the calls to the plugins; the other plays a browser, where a list of clicked links tells
 * what was saved. A path that a download resolves with is often handed on to `shareMedia`, as the
 * app does it. Most cases are about failure: a download then resolves with a false status and
 * doesn't reject.
 */
import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { settings } from '../settings';
import { FileTransferService } from './file-transfer-service';
import { ShareService } from './share-service';

/**
 * `vi.mock` is moved above the imports, so its factories could not reach ordinary constants of
 * this module; hoisted ones exist by then.
 */
const { deleteFile, openDocument, share, writeFile } = vi.hoisted(() => ({
  deleteFile: vi.fn(),
  openDocument: vi.fn(),
  share: vi.fn(),
  writeFile: vi.fn(),
}));
// The services load the plugins with `import()` at the time of use, and these mocks answer that as
// well. The keys of `Directory` have to match the folder names that `writeToPhone` looks up.
vi.mock('@capacitor/filesystem', () => ({
  Directory: { Documents: 'DOCUMENTS', Temporary: 'TEMPORARY' },
  Filesystem: { deleteFile, writeFile },
}));
vi.mock('@capacitor/file-viewer', () => ({
  FileViewer: { openDocumentFromLocalPath: openDocument },
}));
vi.mock('@capacitor/share', () => ({ Share: { share } }));

/** A plain object, since the file of a Response is not one that jsdom can read. */
const answered = (content: string, type?: string) =>
  ({ ok: true, blob: () => Promise.resolve(new Blob([content], { type })) }) as Response;
/**
 * Without a type, the blob's type is empty. That doesn't count as words, so the file is accepted.
 */
const pdf = () => answered('%PDF');
const failed = { status: false, path: '' };
const fetched = vi.fn<typeof fetch>();
let transfer: FileTransferService;
let sharing: ShareService;

beforeEach(() => {
  // Comes first, since it would also wipe the behaviour set below. It drops calls and answers that
  // an earlier test has left in the shared mocks.
  vi.resetAllMocks();
  vi.spyOn(console, 'debug').mockReturnValue();
  vi.stubGlobal('fetch', fetched);
  fetched.mockImplementation(() => Promise.resolve(pdf()));
  transfer = TestBed.inject(FileTransferService);
  sharing = TestBed.inject(ShareService);
});

afterEach(() => {
  // Takes back the platform and the shop's server that single tests or groups have set; otherwise
  // the browser group would still run as Android.
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe('on a phone', () => {
  beforeEach(() => {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('android');
    // The address repeats the path, so a test can tell from the address alone under which name a
    // file was written.
    writeFile.mockImplementation(({ path }: { path: string }) =>
      Promise.resolve({ uri: `file:///${path}` }),
    );
  });

  it('keeps a report and opens it, and does not mind when no app can', async () => {
    openDocument.mockRejectedValue(new Error('No app for this file.'));
    expect(await transfer.downloadPdf_Excel('https://shop.example/files/May 5%.pdf')).toEqual({
      status: true,
      path: 'device storage/Documents/LustreLink/May 5%.pdf',
    });
    // The request has the blank as %20 and the percent sign as %25, while the name comes from the
    // address before it is encoded.
    expect(fetched.mock.calls[0]?.[0]).toBe('https://shop.example/files/May%205%25.pdf');
    const target = { directory: 'DOCUMENTS', path: 'LustreLink/May 5%.pdf', recursive: true };
    expect(writeFile).toHaveBeenCalledWith({ ...target, data: btoa('%PDF') });
    // The report is opened without being awaited, so the call may come after the download has
    // resolved.
    await expect.poll(() => openDocument.mock.calls).toHaveLength(1);
  });

  it('saves a report under another name where an earlier installation has taken its own', async () => {
    // Only the first write is refused. The second puts the time before the extension, such as "May
    // 5 14.03.27.pdf".
    writeFile.mockRejectedValueOnce(new Error('EACCES'));
    const { path } = await transfer.downloadPdf_Excel('https://shop.example/files/May 5.pdf');
    expect(path).toMatch(/^device storage\/Documents\/LustreLink\/May 5 \d\d\.\d\d\.\d\d\.pdf$/);
    const opened = { path: path.replace('device storage/Documents', 'file://') };
    await expect.poll(() => openDocument.mock.calls).toEqual([[opened]]);

    // Now the second name is refused too; that error leaves `keepOnPhone` and ends as a failed
    // download.
    writeFile.mockRejectedValue(new Error('The storage is full.'));
    expect(await transfer.downloadPdf_Excel('https://shop.example/a.pdf')).toEqual(failed);
  });

  it('asks for a document as a link would, and keeps its name', async () => {
    const { path } = await transfer.downloadInAppTempDir('https://shop.example/Müller 5+.pdf');
    // This method doesn't encode the address itself: `URL` does, and it leaves the plus sign
    // alone.
    expect(fetched.mock.calls[0]?.[0]).toBe('https://shop.example/M%C3%BCller%205+.pdf');
    expect(path).toBe('file:///fileDir/Müller 5+.pdf');
  });

  it('tells when there is no file', async () => {
    fetched.mockResolvedValueOnce(new Response('Not here', { status: 404 }));
    expect(await transfer.downloadPdf_Excel('https://shop.example/a.pdf')).toEqual(failed);
    // All three have `ok` set. The first two are refused for their type, the last for its size of
    // 0.
    for (const nothing of [
      answered('<p>Not here', 'text/html; charset=utf-8'),
      answered('{"response":"error"}', 'application/json'),
      answered('', 'application/pdf'),
    ]) {
      fetched.mockResolvedValueOnce(nothing);
      expect(await transfer.downloadPdf_Excel('https://shop.example/a.pdf')).toEqual(failed);
    }
    fetched.mockRejectedValueOnce(new TypeError('offline'));
    expect(await transfer.downloadInAppTempDir('https://shop.example/a.pdf')).toEqual(failed);
    // One refusal is enough here: unlike a report, a document gets no second try under another
    // name.
    writeFile.mockRejectedValueOnce(new Error('The storage is full.'));
    expect(await transfer.downloadInAppTempDir('https://shop.example/a.pdf')).toEqual(failed);
  });

  it('stops the newest download', async () => {
    // With no download begun, stopping must simply do nothing.
    transfer.abortDownload();
    const answers: (() => void)[] = [];
    // Each request stays open until its entry in `answers` is called, or until its own signal is
    // aborted.
    fetched.mockImplementation(
      (_address, options) =>
        new Promise((resolve, reject) => {
          answers.push(() => {
            resolve(pdf());
          });
          options?.signal?.addEventListener('abort', reject);
        }),
    );
    // Both calls reach `fetch` before they first wait, so the second has already taken the first
    // one's place when the abort comes.
    const older = transfer.downloadInAppTempDir('https://shop.example/a.pdf');
    const newer = transfer.downloadPdf_Excel('https://shop.example/b.pdf');
    transfer.abortDownload();
    expect(await newer).toEqual(failed);
    answers[0]?.();
    expect(await older).toEqual({ status: true, path: 'file:///fileDir/a.pdf' });
  });

  it('removes a document whether it was shared or not', async () => {
    share.mockRejectedValue(new Error('Share canceled'));
    // Neither a cancelled sheet nor a failed removal may reach the caller.
    deleteFile.mockRejectedValue(new Error());
    await sharing.shareMedia('file:///fileDir/a.pdf');
    expect(share).toHaveBeenCalledWith({
      files: ['file:///fileDir/a.pdf'],
      dialogTitle: 'Select an app for share',
    });
    expect(deleteFile).toHaveBeenCalledWith({ path: 'file:///fileDir/a.pdf' });
  });

  it('keeps a document while it is being shared, though it comes a second time', async () => {
    let close = (): void => undefined;
    // The promise is made at once, so `close` is already its resolver before the first call.
    share.mockReturnValue(new Promise<void>(resolve => (close = resolve)));
    const first = sharing.shareMedia('file:///fileDir/a.pdf');
    // Resolves while the first sheet is still open, and must not remove the file that this sheet
    // is using.
    await sharing.shareMedia('file:///fileDir/a.pdf');
    expect(deleteFile).not.toHaveBeenCalled();
    close();
    await first;
    expect(deleteFile).toHaveBeenCalledOnce();
  });
});

describe('in a browser', () => {
  const saved: string[] = [];
  const here = (name: string) => `${location.origin}/files/${name}`;

  beforeEach(() => {
    saved.length = 0;
    // Records the click in place of following the link. It is a `function` because `this` has to
    // be the clicked link.
    vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (
      this: HTMLAnchorElement,
    ) {
      saved.push(this.download || this.href);
    });
    // Assigned directly, since jsdom has no such methods to spy on. Numbered addresses keep the
    // files of one test apart in the map of held files.
    let files = 0;
    URL.createObjectURL = () => `blob:${String(++files)}`;
    URL.revokeObjectURL = () => undefined;
  });

  it('saves a report', async () => {
    expect(await transfer.downloadPdf_Excel(here('May.xlsx'))).toMatchObject({ status: true });
    expect(saved).toEqual(['May.xlsx']);
  });

  // An `AbortError` means that the user closed the sheet, which counts as an answer, so nothing is
  // saved. With an empty navigator, calling `canShare` throws a TypeError, which is caught and
  // leads to saving.
  it.each<[string, Partial<Navigator>, string[]]>([
    ['shared', { canShare: () => true, share: () => Promise.resolve() }, []],
    ['closed by the user', { canShare: () => true, share: () => refuse('AbortError') }, []],
    ['too late', { canShare: () => true, share: () => refuse('NotAllowedError') }, ['S-1.pdf']],
    ['not for files', { canShare: () => false }, ['S-1.pdf']],
    ['not there', {}, ['S-1.pdf']],
  ])('saves a document unless the share sheet has served: %s', async (_case, sheet, expected) => {
    vi.stubGlobal('navigator', sheet);
    const { path } = await transfer.downloadInAppTempDir(here('S-1.pdf'));
    await sharing.shareMedia(path);
    expect(saved).toEqual(expected);
  });

  it("fetches the shop's files through the server of the page", async () => {
    vi.spyOn(settings, 'shopServer', 'get').mockReturnValue('https://shop.example/api');
    const address = 'https://shop.example/files/May 5.pdf?of=2';
    expect(await transfer.downloadPdf_Excel(address)).toMatchObject({ status: true });
    expect(await transfer.downloadInAppTempDir(address)).toMatchObject({ status: true });
    // Only the host is compared with the shop's, so "/api" plays no part. The path and the query
    // are kept, and the blank is encoded once, though the first method encodes the address
    // beforehand and the second doesn't.
    const asked = '/api_files/files/May%205.pdf?of=2';
    expect(fetched.mock.calls.map(([from]) => from)).toEqual([asked, asked]);
    fetched.mockResolvedValueOnce(new Response('Not here', { status: 404 }));
    expect(await transfer.downloadPdf_Excel(address)).toEqual(failed);
  });

  it('follows no link that is not a web address', async () => {
    fetched.mockRejectedValue(new TypeError('The scheme is not supported.'));
    expect(await transfer.downloadPdf_Excel('javascript:alert(1)')).toEqual(failed);
    expect(await transfer.downloadInAppTempDir('javascript:alert(1)')).toEqual(failed);
    // The address is only ever given to `fetch`; a link that is clicked gets the address of the
    // fetched blob instead.
    expect(saved).toEqual([]);
  });
});

/**
 * `hasAnswered` looks at both the class and the name of the error, so a plain Error would not do.
 */
function refuse(name: string): Promise<never> {
  return Promise.reject(new DOMException('', name));
}
