import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, Subject, throwError, type Observable } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { StockCheckAnswer, StockCheckPiece } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { AnswerEnvelope, SuggestionAnswer } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { BackButton } from '../../core/pages/back-button';
import { Navigation } from '../../core/pages/navigation';
import { BarcodeService } from '../../core/scanner/barcode-service';
import { providers } from '../../providers';
import { openPage, type OpenPage } from '../../testing';
import type { PagedList } from '../../ui/list/paged-list';
import { AddStockCheckNamePage } from '../names/add-stock-check-name';
import { StockCheckNamePage } from '../names/stock-check-name';
import { CheckedStockItemsPage } from './checked-stock-items';
import { StockCheckPage } from './stock-check';

const piece = (id: number) =>
  ({
    JewelleryStock: { id, stock_no: `J${id}` },
    Category: {},
    SubCategory: {},
  }) as StockCheckPiece;
const ALL = [...Array(25).keys()].map(n => piece(n + 1));
const LOST = throwError(() => new Error('time-out'));
const REFUSED = of({ response: 'error', message: 'No.' } as const);

/** The answer in place of the shop's 25 pieces, where a test has one. */
let instead: Observable<StockCheckAnswer> | undefined;
let starts: number[];
let api: ApiServiceProvider;
let dialogs: Dialogs;
let shown: OpenPage;

function from(start: number): Observable<StockCheckAnswer> {
  starts.push(start);
  const data = ALL.slice(start, start + 10);
  return instead ?? of({ response: 'success', data, recordsTotal: 25, recordsFiltered: 25 });
}

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  instead = undefined;
  starts = [];
  api = TestBed.inject(ApiServiceProvider);
  api.getUncheckStockList = ({ start }) => from(start);
  api.getCheckedStockList = (_id, start) => from(start);
  dialogs = TestBed.inject(Dialogs);
  vi.spyOn(dialogs, 'ask').mockResolvedValue(true);
  vi.spyOn(dialogs, 'success').mockResolvedValue();
  vi.spyOn(dialogs, 'toast').mockResolvedValue(document.createElement('ion-toast'));
  vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
});

const text = () => shown.element.textContent.replace(/\s+/g, ' ');
const boxes = () => shown.all<HTMLInputElement>('[type=checkbox]');
const tap = (name: string) => shown.press(name);

async function open<P extends object>(type: Type<P>, params: Partial<P> = {}): Promise<P> {
  const opened = await openPage(type, params);
  shown = opened;
  return opened.page;
}

async function tick(...ids: number[]): Promise<void> {
  for (const id of ids) {
    boxes()[id - 1]?.click();
  }
  await shown.settle();
}

const shownList = () => (shown.page as { list: PagedList<unknown> }).list;

async function scrollToEnd(): Promise<void> {
  await shownList().loadMore();
  await shown.settle();
}

it.each<[string, Type<object>, object]>([
  ['the run', StockCheckPage, {}],
  ['the checked list, to which others add,', CheckedStockItemsPage, { totalItems: 10 }],
])('%s asks window by window up to its end', async (_name, page, params) => {
  await open(page, params);
  for (let turn = 0; turn < 4; turn++) {
    await scrollToEnd();
  }
  expect(starts).toEqual([0, 10, 20]);
});

it.each<[string, Observable<StockCheckAnswer>, boolean]>([
  ['an answer without rows', of({ response: 'success', data: [] }), true],
  ['a time-out', LOST, false],
  ['an answer that is not understood', of({ response: 'odd' as never }), false],
  ['a refusal', REFUSED, false],
])('says that nothing is left only when it is so: %s', async (_name, answer, isSaid) => {
  instead = answer;
  await open(StockCheckPage);
  expect(text().includes('There is no more stock')).toBe(isSaid);
  expect(text().includes('Retry')).toBe(!isSaid);
  await open(CheckedStockItemsPage, { totalItems: 3 });
  expect(text().includes('There is no item in check list')).toBe(isSaid);
});

it('"Retry" asks again after a time-out, and after a refusal whether to leave', async () => {
  const ask = vi.spyOn(dialogs, 'ask').mockResolvedValue(false);
  instead = LOST;
  await open(StockCheckPage);
  instead = REFUSED;
  await tap('Retry');
  expect([starts.length, ask.mock.calls.length]).toEqual([2, 0]);
  await tap('Retry');
  expect([starts.length, ask.mock.lastCall?.[0].title]).toEqual([2, 'CANCELLATION!']);
});

it('a scan ticks the rows of its answer, each once, and none that scrolling adds', async () => {
  vi.spyOn(TestBed.inject(BarcodeService), 'openBarcodeScanner').mockResolvedValue({ text: 'J' });
  await open(StockCheckPage);
  await tick(2);
  await tap('Scan');
  await scrollToEnd();
  expect(boxes().map(({ checked }) => checked)).toEqual(ALL.slice(0, 20).map((_, n) => n < 10));
  expect(text()).toContain('Save (10)');
});

it('posts in the order of ticking, and keeps a tick that is made meanwhile', async () => {
  const server = new Subject<AnswerEnvelope>();
  const save = vi.spyOn(api, 'saveCheckedStock').mockReturnValue(server);
  await open(StockCheckPage, { selectedStockCheckId: 5, totalCheckedStock: '4' });
  await tick(7, 3, 9, 1, 9);
  await tap('Save');
  await tick(5);
  await tap('Save');
  instead = of({ response: 'success', data: ALL.slice(9), recordsTotal: 22, recordsFiltered: 22 });
  server.next({ response: 'success' });
  await shown.settle();
  expect(save.mock.calls).toEqual([[5, [7, 3, 1]]]);
  expect(text()).toContain('Save (1)');
  expect(shown.all('[slot=end] ion-button')[0]?.textContent.trim()).toBe('7');
});

it.each([
  ['refused', REFUSED, 0],
  ['lost', LOST, 1],
])('a save that is %s is told, and leaves rows and ticks', async (_name, answer, toasts) => {
  vi.spyOn(api, 'saveCheckedStock').mockReturnValue(answer);
  const toast = vi.spyOn(dialogs, 'toast');
  await open(StockCheckPage);
  await tick(1, 2);
  await tap('Save');
  expect(toast).toHaveBeenCalledTimes(toasts);
  expect(text().includes('Retry')).toBe(toasts === 0);
  expect([boxes().length, boxes().filter(box => box.checked).length]).toEqual([10, 2]);
  expect(starts).toEqual([0]);
});

it('a new run reaches its opener, though the user goes back while it is saved', async () => {
  const server = new Subject<AnswerEnvelope>();
  vi.spyOn(api, 'getActiveStockCount').mockReturnValue(
    of({ response: 'success', active_count: 0 }),
  );
  vi.spyOn(api, 'addNewStockCheckName').mockReturnValue(server);
  const close = vi.spyOn(await open(AddStockCheckNamePage), 'close');
  await tap('Save');
  TestBed.inject(BackButton).taken.get(shown.element)?.action();
  const saved_data = { JewelleryStockCheck: { id: 3, check_name: 'Safe' } };
  server.next({ response: 'success', saved_data } as AnswerEnvelope);
  await shown.settle();
  expect(close.mock.calls[0]).toEqual([{ newStockCheckName: saved_data }]);
});

it('a slow scan ticks its piece, whatever is asked for meanwhile', async () => {
  const slow = new Subject<StockCheckAnswer>();
  const scanner = vi.spyOn(TestBed.inject(BarcodeService), 'openBarcodeScanner');
  await open(StockCheckPage);
  instead = slow;
  scanner.mockResolvedValue({ text: 'J5' });
  await tap('Scan');
  instead = of({ response: 'success', data: [piece(7)], recordsTotal: 25, recordsFiltered: 1 });
  scanner.mockResolvedValue({ text: 'J7' });
  await tap('Scan');
  slow.next({ response: 'success', data: [piece(5)], recordsTotal: 25, recordsFiltered: 1 });
  await shown.settle();
  expect(text()).toContain('Save (2)');
  expect(boxes().map(({ checked }) => checked)).toEqual([true]);
});

it.each([
  ['lost', LOST],
  ['not sent', of({ response: 'internet' } as const)],
])(
  'a scan that was %s ticks its piece once the server answers the next one',
  async (_n, answer) => {
    const scanner = vi.spyOn(TestBed.inject(BarcodeService), 'openBarcodeScanner');
    await open(StockCheckPage);
    let isReached = false;
    api.getUncheckStockList = ({ general_search }) => {
      const data = [piece(Number(general_search.slice(1)))];
      return isReached ? of({ response: 'success', data, recordsTotal: 25 }) : answer;
    };
    for (const text of ['J5', 'J6', 'J7']) {
      isReached = text === 'J7';
      scanner.mockResolvedValue({ text });
      await tap('Scan');
    }
    expect(text()).toContain('Save (3)');
  },
);

it('begins anew where a colleague has found pieces, and counts his finds', async () => {
  await open(StockCheckPage, { totalCheckedStock: 4 });
  await tick(2);
  const left = ALL.slice(3); // The user has found 1 to 3.
  api.getUncheckStockList = ({ start }) => {
    starts.push(start);
    const data = left.slice(start, start + 10);
    return of({ response: 'success', data, recordsTotal: '22', recordsFiltered: '22' });
  };
  await scrollToEnd();
  await scrollToEnd();
  expect(starts).toEqual([0, 10, 0, 10]);
  const cards = shown.all('piece-card span:first-child b');
  expect(new Set(cards.map(card => card.textContent)).size).toBe(20);
  expect(shown.all('[slot=end] ion-button')[0]?.textContent.trim()).toBe('7');
});

it('counts a piece once that a colleague has found, too, or that a save without answer did', async () => {
  const listed = (recordsTotal: number) =>
    of({ response: 'success' as const, data: ALL, recordsTotal, recordsFiltered: recordsTotal });
  await open(StockCheckPage, { totalCheckedStock: 4 });
  await tick(1, 2, 3);
  instead = listed(22);
  await shownList().reload();
  vi.spyOn(api, 'saveCheckedStock').mockReturnValue(of({ response: 'success' }));
  await tap('Save');
  expect(shown.all('[slot=end] ion-button')[0]?.textContent.trim()).toBe('7');
});

it('a run whose answer was lost is chosen once the names tell that it was made', async () => {
  const run = { id: 3, data_element: 'Safe', checked_count: 0 };
  api.getActiveStockCount = () => of({ response: 'success', active_count: 0 });
  api.addNewStockCheckName = () => LOST;
  const adding = await open(AddStockCheckNamePage);
  Object.assign(adding, { name: 'Safe' });
  const close = vi.spyOn(adding, 'close');
  await tap('Save');
  await tap('Cancel');
  const names = vi.fn(() => of({ response: 'success' as const, results: [] as object[] }));
  api.getStockCheckNamesList = names as never;
  vi.spyOn(TestBed.inject(Navigation), 'modal').mockResolvedValue(
    close.mock.calls[0]?.[0] as never,
  );
  await open(StockCheckNamePage);
  names.mockReturnValue(of({ response: 'success', results: [run] }));
  await tap('New Name');
  expect(text()).toContain('Select Stock Check Safe');
});

it('a run that was finished all the same leaves the names, and none of them where they do not come', async () => {
  const names = ['Safe', 'Window'].map((data_element, id) => ({ id, data_element }));
  let listed: Observable<SuggestionAnswer> = of({ response: 'success', results: names });
  api.getStockCheckNamesList = () => listed;
  api.setFinishStockCheck = () => LOST;
  const page = await open(StockCheckNamePage);
  page.ionViewWillEnter();
  await shown.settle();
  vi.spyOn(dialogs, 'choose').mockResolvedValue(0);
  await tap('Select Stock Check');
  listed = LOST;
  await tap('Finish');
  expect(text()).toContain('Safe');
  listed = of({ response: 'success', results: names.slice(1) });
  await tap('Finish');
  expect(text()).not.toContain('Safe');
});
