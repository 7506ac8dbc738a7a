/*
 * Tests the run page and the list of its checked pieces against a shop of 25 pieces, served in
 * windows of 10. `open` puts the page into `shown`, from which the helpers for text, boxes and
 * taps read, so they work only after it. Both list requests lead to `from`, which notes each
 * start; `instead` replaces its answer and may change in the middle of a test. What is judged is
 * mostly what the user sees: messages, ticks and the number in "Save".
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, Subject, throwError, type Observable } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { StockCheckAnswer, StockCheckPiece } from '../../api/company/records';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import type { AnswerEnvelope } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { BarcodeService } from '../../core/scanner/barcode-service';
import { providers } from '../../providers';
import { openPage, type OpenPage } from '../../testing';
import type { PagedList } from '../../ui/list/paged-list';
import { CheckedStockItemsPage } from './checked-stock-items';
import { StockCheckPage } from './stock-check';

const piece = (id: number) =>
  ({
    JewelleryStock: { id, stock_no: `J${id}` },
    Category: {},
    SubCategory: {},
  }) as StockCheckPiece;
/**
 * Ids run from 1 to 25, so the piece with id n stands at index n - 1; `tick` relies on that.
 */
const ALL = [...Array(25).keys()].map(n => piece(n + 1));
/**
 * LOST fails as a request, while REFUSED arrives as an answer that says no. The pages treat the
 * two differently.
 */
const LOST = throwError(() => new Error('time-out'));
const REFUSED = of({ response: 'error', message: 'No.' } as const);

/** The answer in place of the shop's 25 pieces, where a test has one. */
let instead: Observable<StockCheckAnswer> | undefined;
let starts: number[];
let api: ApiServiceProvider;
let dialogs: Dialogs;
let shown: OpenPage;

function from(start: number): Observable<StockCheckAnswer> {
  // Noted before the answer is chosen, so that requests that fail count too.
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
  // The user says yes unless a test spies again; otherwise no save would get past its question.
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
    // A row that isn't loaded is skipped silently, so the ids must lie within the windows already
    // shown.
    boxes()[id - 1]?.click();
  }
  await shown.settle();
}

const shownList = () => (shown.page as { list: PagedList<unknown> }).list;

async function scrollToEnd(): Promise<void> {
  await shownList().loadMore();
  await shown.settle();
}

it.each<[string, Type<object>, object, number[]]>([
  ['the run', StockCheckPage, {}, [0, 10, 20]],
  ['the checked list', CheckedStockItemsPage, { totalItems: 20 }, [0, 10]],
])('%s asks window by window up to its end', async (_name, page, params, windows) => {
  await open(page, params);
  // Opening loads the first window. The run then needs two turns, the checked list one, since 10 +
  // 10 is not below 20. The turns left over show that nothing more is asked for.
  for (let turn = 0; turn < 4; turn++) {
    await scrollToEnd();
  }
  expect(starts).toEqual(windows);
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
  // The user declines to leave, so the page stays open for the checks.
  const ask = vi.spyOn(dialogs, 'ask').mockResolvedValue(false);
  instead = LOST;
  await open(StockCheckPage);
  instead = REFUSED;
  await tap('Retry');
  expect([starts.length, ask.mock.calls.length]).toEqual([2, 0]);
  // The refusal is what the list shows now, so this tap brings the question and no third request.
  await tap('Retry');
  expect([starts.length, ask.mock.lastCall?.[0].title]).toEqual([2, 'CANCELLATION!']);
});

it('a scan ticks the rows of its answer, each once, and none that scrolling adds', async () => {
  vi.spyOn(TestBed.inject(BarcodeService), 'openBarcodeScanner').mockResolvedValue({ text: 'J' });
  await open(StockCheckPage);
  // Piece 2 is ticked before the scan finds it again: it must neither lose its tick nor count
  // twice.
  await tick(2);
  await tap('Scan');
  await scrollToEnd();
  expect(boxes().map(({ checked }) => checked)).toEqual(ALL.slice(0, 20).map((_, n) => n < 10));
  expect(text()).toContain('Save (10)');
});

it('a scan without an answer is repeated by "Retry", and ticks nothing again once it has ticked', async () => {
  vi.spyOn(TestBed.inject(BarcodeService), 'openBarcodeScanner').mockResolvedValue({ text: 'J' });
  await open(StockCheckPage);
  instead = LOST;
  await tap('Scan');
  expect(text()).not.toContain('Save (');
  instead = undefined;
  await tap('Retry');
  expect(text()).toContain('Save (10)');
  // Takes the tick of piece 4 off again. If the reload repeated the scan's ticking, the number
  // would be back at 10.
  await tick(4);
  await shownList().reload();
  expect(text()).toContain('Save (9)');
});

it('posts in the order of ticking, counts what is saved, and begins anew', async () => {
  const save = vi.spyOn(api, 'saveCheckedStock').mockReturnValue(of({ response: 'success' }));
  await open(StockCheckPage, { selectedStockCheckId: 5, totalCheckedStock: '4' });
  // The second tap on 9 unticks it, which leaves 7, 3 and 1 in the order of ticking.
  await tick(7, 3, 9, 1, 9);
  await tap('Save');
  expect(save.mock.calls).toEqual([[5, [7, 3, 1]]]);
  expect(text()).not.toContain('Save (');
  // The 4 pieces checked before and the 3 just saved.
  expect(shown.all('[slot=end] ion-button')[0]?.textContent.trim()).toBe('7');
  // One load on opening and one after the save, both from the first row.
  expect(starts).toEqual([0, 0]);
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
  // A refusal offers "Retry" and no toast; a lost save brings the toast and no "Retry".
  expect(text().includes('Retry')).toBe(toasts === 0);
  expect([boxes().length, boxes().filter(box => box.checked).length]).toEqual([10, 2]);
  expect(starts).toEqual([0]);
});

it('every piece is ticked that was scanned before the answer to the last one', async () => {
  const scanner = vi.spyOn(TestBed.inject(BarcodeService), 'openBarcodeScanner');
  const answers = new Map(['J1', 'J2', 'J3'].map(code => [code, new Subject<StockCheckAnswer>()]));
  await open(StockCheckPage);
  // Replaced only after opening, so that the first list comes from `from`. From here each scanned
  // code has a subject of its own, which answers when the test says so.
  api.getUncheckStockList = ({ general_search: code }) => answers.get(code) ?? from(0);
  for (const text of answers.keys()) {
    scanner.mockResolvedValueOnce({ text });
    await tap('Scan');
  }
  // All three requests are open before the first answer comes. A page that heeded only the newest
  // would end with one tick.
  for (const [code, answer] of answers) {
    answer.next({ response: 'success', data: [piece(Number(code.slice(1)))] });
    await shown.settle();
  }
  expect(text()).toContain('Save (3)');
});

it('what is ticked while a save runs stays ticked', async () => {
  const answer = new Subject<AnswerEnvelope>();
  vi.spyOn(api, 'saveCheckedStock').mockReturnValue(answer);
  await open(StockCheckPage);
  await tick(1, 2);
  await tap('Save');
  // Falls between the request and its answer, so piece 3 is not among the posted ids.
  await tick(3);
  answer.next({ response: 'success' });
  await shown.settle();
  expect(text()).toContain('Save (1)');
  expect(boxes()[2]?.checked).toBe(true);
});
