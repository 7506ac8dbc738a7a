/*
 * Drives a document list page through its buttons, with a made-up kind in place of invoices or
 * other documents. `beforeEach` gives each test a fresh `kind`, an empty record of requests and
 * replaced dialogs and navigation; a test may then change the kind before `enter` opens the page.
 * Requests for the list end up in `asked`, so most tests compare its last entry or its length. The
 * rest cover cancelling, editing and sharing a document.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NEVER, of, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { DocumentListFilter } from '../../api/queries';
import type { AnswerEnvelope } from '../../api/records';
import { FileTransferService } from '../../core/files/file-transfer-service';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import { DocumentListPage, documentListParts } from './document-list';
import { cancelQuestion, withDueKeys, type Cancelling, type DocumentListKind } from './list-kind';

const CANCELLING: Cancelling = {
  question: cancelQuestion('Do you want to cancel invoice('),
  request: () => of({ response: 'success', message: 'Done' }),
  toastOnEdit: 'Invoice canceled. Editing not allowed.',
};

/**
 * The defaults that the tests spread and override. With these, coming back to the page clears the
 * search but keeps the filter.
 */
const KIND: DocumentListKind<AnswerEnvelope> = {
  heading: 'INVOICE LIST',
  searchHint: 'Search by invoice no., customer',
  itemWords: ['item', 'items'],
  form: pages.SalesAddPage,
  detail: pages.SalesDetailPage,
  filter: pages.SalesFilterPage,
  entryClears: ['search'],
  isBusyFetching: true,
  api: { abortAllHttpRequest: vi.fn() },
  // Records a copy, so a later change to the filter object can't alter what was asked before.
  ask: (_page, filter) => {
    asked.push({ ...filter });
    return of({ response: 'success' });
  },
  // Whatever the answer, the list has this one row, so the tests find their buttons by name alone.
  listed: () => [
    {
      id: 7,
      invoice_no: 'S-7',
      date: '2024-03-05',
      customer_name: 'Priya Nair',
      total_items: 1,
      amount: 122550.5,
      unicode: '&#8377;',
      isCanceled: false,
    },
  ],
  cancelling: CANCELLING,
  // Sharing fails unless a test brings its own `pdf`.
  pdf: () => throwError(() => new Error('No network')),
};

@Component({
  selector: 'page-invoice',
  templateUrl: './document-list.html',
  imports: documentListParts,
})
class Documents extends DocumentListPage {
  /**
   * Read once, when the page is created: replacing the variable afterwards has no effect on an
   * open page, while changing a property of the same object has.
   */
  protected readonly kind = kind;
}

let kind: typeof KIND;
let asked: DocumentListFilter[];
let toast: ReturnType<typeof vi.fn>;
let push: ReturnType<typeof vi.fn>;

/** What the next modal closes with. */
const closesWith = (answer: unknown) =>
  vi.spyOn(TestBed.inject(Navigation), 'modal').mockResolvedValue(answer as undefined);

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  // A copy, because one test assigns to `kind.pdf`, which would otherwise carry over into `KIND`
  // and the tests after it.
  kind = { ...KIND };
  asked = [];
  toast = vi.spyOn(TestBed.inject(Dialogs), 'toast').mockResolvedValue({} as HTMLIonToastElement);
  push = vi.spyOn(TestBed.inject(Navigation), 'push').mockResolvedValue();
  vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(true);
});

/**
 * Opens the page and returns what a user can do there. `open` enters the same page again, as on
 * coming back to it.
 */
async function enter() {
  const { element, all, enter: open, click, search: type } = await openPage(Documents);
  return {
    open,
    type,
    search: all<HTMLInputElement>('input')[0] ?? expect.fail(),
    text: () => element.textContent,
    filter: () => click(all('[src*="filter"]')[0]),
    retry: () => click(all('load-panel ion-button')[0]),
    // Matches the beginning of a button's text, so 'CANCEL' finds a button 'CANCELED' too. `place`
    // chooses among several matches.
    tap: (name: string, place = 0) =>
      click(all('button').filter(({ textContent }) => textContent.trim().startsWith(name))[place]),
  };
}

it.each([
  { filterEndsSearch: false, text: 'priya' },
  { filterEndsSearch: true, text: '' },
])('a filter narrows until it is changed: %o', async ({ filterEndsSearch, text }) => {
  // `filterEndsSearch` decides whether applying a filter drops the typed search or narrows it
  // further.
  kind = { ...KIND, filterEndsSearch };
  const list = await enter();
  await list.type('priya');
  closesWith({ filter: { customer_id: '3,7', date_from: '2024-3-05', date_to: '' } });
  await list.filter();
  // The filter page answers with `date_from` and `date_to`, and the request carries them as
  // `start_date` and `end_date`.
  const narrowed = { customer_id: '3,7', start_date: '2024-3-05', end_date: '' };
  expect(asked.at(-1)).toEqual({ ...narrowed, general_search: text });
  expect(list.search.value).toBe(text);
  await list.open();
  // Entering again clears the search, as `entryClears` says, and leaves the customers and days in
  // force.
  expect(asked.at(-1)).toEqual({ ...narrowed, general_search: '' });
  const before = asked.length;
  // A filter page closed without an answer changes nothing, so no new request may follow.
  closesWith(undefined);
  await list.filter();
  expect(asked).toHaveLength(before);
});

it('a cancelled document is not changed, also not from its detail', async () => {
  // The detail opens as a modal, and closing with 'edit' leads on to the form, just as the row's
  // own button does.
  closesWith('edit');
  const list = await enter();
  await list.tap('Priya Nair');
  const params = { isEdit: true, invoiceId: 7, inoviceNo: 'S-7' };
  expect(push).toHaveBeenCalledExactlyOnceWith(pages.SalesAddPage, params);
  await list.tap('CANCEL');
  // The button has changed its name after the cancellation; tapping it again must not send a
  // second request, so 'Done' is told once.
  await list.tap('CANCELED');
  expect(toast).toHaveBeenCalledExactlyOnceWith({ words: 'Done' }, expect.anything());
  await list.tap('NO EDITABLE');
  await list.tap('Priya Nair');
  expect(toast).toHaveBeenLastCalledWith(
    'Invoice canceled. Editing not allowed.',
    expect.anything(),
  );
  // The one call is from before the cancellation. Neither the row's button nor the detail opens
  // the form afterwards.
  expect(push).toHaveBeenCalledOnce();
});

it('a document that the server does not cancel stays as it is', async () => {
  const request = () => of({ response: 'error', message: 'It is paid.' });
  kind = { ...KIND, cancelling: { ...CANCELLING, request } };
  const list = await enter();
  await list.tap('CANCEL');
  await list.tap('EDIT');
  // EDIT still opens the form, which shows that the row was not marked as canceled.
  expect(push).toHaveBeenCalledOnce();
  expect(toast).not.toHaveBeenCalled();
});

it('says when there is no file to share, unless the server has said why', async () => {
  const list = await enter();
  await list.tap('SHARE');
  expect(toast).toHaveBeenCalledExactlyOnceWith('Failed! Please try again.', expect.anything());
  // Changes the object that the open page already holds, so the next tap uses it. The server's own
  // message replaces the general one, and the count of toasts stays at 1.
  kind.pdf = () => of({ response: 'error', message: 'No paper' });
  await list.tap('SHARE');
  expect(toast).toHaveBeenCalledOnce();
});

it('two quick taps share a document once, and cancel it once', async () => {
  // `NEVER` doesn't answer, so the second tap comes while the first request is still under way.
  const pdf = vi.fn(() => NEVER);
  const request = vi.fn(() => NEVER);
  kind = { ...kind, pdf, cancelling: { ...CANCELLING, request } };
  const list = await enter();
  for (const name of ['SHARE', 'SHARE', 'CANCEL', 'CANCEL']) {
    await list.tap(name);
  }
  expect([pdf, request].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

// The path of the file arrives at once, but the download never ends. With `isBusyFetching` the
// page stays busy during the download and ignores the second tap; without it, the second tap asks
// again.
it.each([
  { isBusyFetching: true, asked: 1 },
  { isBusyFetching: false, asked: 2 },
])('another document can be shared while a file comes by itself: %o', async row => {
  const download = vi.spyOn(TestBed.inject(FileTransferService), 'downloadInAppTempDir');
  download.mockReturnValue(new Promise(() => undefined));
  const pdf = vi.fn(() => of({ response: 'success', file_full_http_path: '/files/S-7.pdf' }));
  kind = { ...kind, pdf, isBusyFetching: row.isBusyFetching };
  const list = await enter();
  await list.tap('SHARE');
  await list.tap('SHARE');
  expect(pdf).toHaveBeenCalledTimes(row.asked);
});

// The rest of each row is what the request must still carry: 'priya' and customer 3 when nothing
// is cleared, empty texts when both are.
it.each([
  { entryClears: [], general_search: 'priya', customer_id: '3' },
  { entryClears: ['search', 'filter'], general_search: '', customer_id: '' },
] as const)('coming back forgets $entryClears', async ({ entryClears, ...kept }) => {
  kind = { ...KIND, entryClears };
  const list = await enter();
  await list.type('priya');
  closesWith({ filter: { customer_id: '3', date_from: '', date_to: '' } });
  await list.filter();
  await list.open();
  expect(asked.at(-1)).toMatchObject(kept);
  expect(list.search.value).toBe(kept.general_search);
});

it('asks again for a search and a filter that got no answer', async () => {
  let isAnswered = true;
  // Looks at `isAnswered` at each call. An unanswered request is not recorded in `asked`, so the
  // last entry checked below can only come from the retry.
  const ask: typeof KIND.ask = (page, filter) =>
    isAnswered ? KIND.ask(page, filter) : of({ response: 'internet' });
  kind = { ...KIND, entryClears: ['search', 'filter'], ask };
  const list = await enter();
  closesWith({ filter: { customer_id: '3', date_from: '', date_to: '' } });
  await list.filter();
  isAnswered = false;
  await list.type('priya');
  isAnswered = true;
  // A retry is not a new entry: it must keep the search and the filter, although `entryClears`
  // names both.
  await list.retry();
  expect(asked.at(-1)).toMatchObject({ general_search: 'priya', customer_id: '3' });
  expect(list.search.value).toBe('priya');
});

it('hands its filter page the days under the keys that it reads', async () => {
  kind = { ...KIND, filterObject: withDueKeys };
  const list = await enter();
  const filter = { customer_id: '', date_from: '2024-3-05', date_to: '2024-3-20' };
  const modal = closesWith({ filter });
  await list.filter();
  // The second opening is the one that counts, since only then is there a chosen filter to hand
  // over. `withDueKeys` has put its days under the keys of a due date filter.
  await list.filter();
  expect(modal.mock.lastCall?.[1]).toMatchObject({
    isFilterSelected: true,
    filterObject: { start_due_date: '2024-3-05', end_due_date: '2024-3-20' },
  });
});

// An answer without a `response` gives the panel with Retry and no alert. A refusal gives an
// alert, and the panel as well if `showsRefusal` is set; 'invalid_api_auth' never brings the
// panel.
it.each([
  { answer: {}, showsRefusal: false, alerts: 0, hasPanel: true },
  { answer: { response: 'error' }, showsRefusal: false, alerts: 1, hasPanel: false },
  { answer: { response: 'error' }, showsRefusal: true, alerts: 1, hasPanel: true },
  { answer: { response: 'invalid_api_auth' }, showsRefusal: true, alerts: 1, hasPanel: false },
])('a cancellation that fails is told beside the rows: %o', async row => {
  const { answer, showsRefusal, alerts, hasPanel } = row;
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  kind = { ...KIND, cancelling: { ...CANCELLING, showsRefusal, request: () => of(answer) } };
  const list = await enter();
  await list.tap('CANCEL');
  expect(alert).toHaveBeenCalledTimes(alerts);
  expect(list.text().includes('Retry')).toBe(hasPanel);
  // The row keeps its CANCEL and EDIT buttons beside the panel, as the document was not canceled.
  expect(list.text()).toMatch(/Priya Nair.* CANCEL +EDIT/);
  await list.open();
  expect(list.text()).not.toContain('Retry');
});

// Place 1 is the second entry of the sheet, the Excel file. Place -1 finds no entry and so
// resolves to undefined, like a sheet closed without a choice: neither file is requested.
it.each([
  { place: 1, excels: 1 },
  { place: -1, excels: 0 },
])('of two files only the chosen one is asked for: %o', async ({ place, excels }) => {
  const [pdf, excel] = [vi.fn(KIND.pdf), vi.fn(KIND.pdf)];
  kind = { ...KIND, pdf, excel };
  vi.spyOn(TestBed.inject(Dialogs), 'sheet').mockImplementation(({ entries }) =>
    Promise.resolve(entries[place]?.value),
  );
  await (await enter()).tap('SHARE');
  expect(pdf).not.toHaveBeenCalled();
  expect(excel).toHaveBeenCalledTimes(excels);
});
