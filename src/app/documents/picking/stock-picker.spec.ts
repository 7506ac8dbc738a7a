/*
 * Runs the real `StockPicker` and `DocumentLines` against a scripted scanner, scripted answers
 * from the shop and overlays that close by themselves. Each test starts with a form on step 2 that
 * holds one line, `A`, so the expected codes begin from there. `scan` plays one scanning session:
 * the answer passes through the goods made in `picker`, becomes a line or a message, and the test
 * then compares the scanner's opening count, the codes and, in some tests, the messages. `steps`,
 * `saving`, `page`, `lines` and `said` are shared and made anew before each test, because the
 * tests change them.
 */
import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { defer, map, of, Subject, throwError, type Observable } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { AnswerEnvelope } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { BarcodeService } from '../../core/scanner/barcode-service';
import { providers } from '../../providers';
import { DocumentLines, type DocumentLine } from '../form/document-lines';
import type { FormGoods } from './form-goods';
import { StockPicker } from './stock-picker';

/**
 * Serves as both the line and the stock record, which is why `takenIn` below can hand an item on
 * unchanged.
 */
interface Item extends DocumentLine {
  code: string;
}

let scanner: ReturnType<typeof vi.fn>;
/** The open step of the form. */
let steps: { open: number; show: (step: number) => void };
let saving: { isSent: boolean };
let page: HTMLElement;
let lines: DocumentLines<Item>;
/**
 * Toast texts in the order they came; `scan` adds the alert messages after them, so the order
 * between a toast and an alert is not kept.
 */
let said: unknown[];

/** An alert or toast that closes at once, with the given button. */
const closing = (role?: string) => () => {
  const overlay = { dismiss: () => Promise.resolve(true), onDidDismiss: () => ({ role }) };
  return Promise.resolve(overlay as unknown as HTMLIonAlertElement & HTMLIonToastElement);
};

beforeEach(() => {
  page = document.createElement('invoice-add');
  // Step 2 is the one on which the picker still accepts a found item; any other value of `open`
  // makes it count as left.
  steps = {
    open: 2,
    show: step => {
      steps.open = step;
    },
  };
  saving = { isSent: false };
  TestBed.configureTestingModule({
    providers: [providers, { provide: ElementRef, useValue: new ElementRef(page) }],
  });
  // The code doubles as the stock id, so `selected_StockIds` reads as the list of codes on the
  // form.
  const rules = { stockId: ({ code }: Item) => code, price: vi.fn(), amount: () => 0 };
  lines = new DocumentLines(rules, () => ({ code: 'INR', rate: 1 }));
  lines.showReceiptItemsList([{ code: 'A' }]);
  said = [];
  scanner = vi.spyOn(TestBed.inject(BarcodeService), 'openBarcodeScanner');
  vi.spyOn(TestBed.inject(Dialogs), 'toast').mockImplementation(message => {
    said.push(message);
    return closing()();
  });
});

function picker(answer: Observable<AnswerEnvelope>) {
  const goods = {
    numbers: () => of(),
    // The answer's `message` becomes the code of the found item. Without a message there is no
    // record, which is how a test says that the shop doesn't know the code.
    item: () =>
      answer.pipe(
        map(found => ({ ...found, record: found.message ? { code: found.message } : undefined })),
      ),
    takenIn: item => item,
    codeOf: line => line.code,
    scanTexts: { added: 'Added into Invoice.', unknown: 'Not available in stock.' },
  } satisfies Partial<FormGoods<Item, Item>> as unknown as FormGoods<Item, Item>;
  // The picker's fields call `inject`, so it can only be made inside an injection context. Its
  // constructor also empties `currentAddedIvoiceItems`, so a test has to leave its picks there
  // after this call.
  return TestBed.runInInjectionContext(() => new StockPicker(goods, lines, steps, () => 1, saving));
}

/** Scans one code, then closes the scanner. Answers how often the scanner had opened. */
async function scan(code: string, answer: Observable<AnswerEnvelope>, role?: string) {
  const alert = vi.spyOn(TestBed.inject(Dialogs), 'alert').mockImplementation(closing(role));
  // The first opening reads the code and later ones read nothing, which ends the loop. A count of
  // 2 therefore means that scanning went on after the code, and 1 that it stopped there.
  scanner.mockResolvedValueOnce({ text: code }).mockResolvedValue(undefined);
  await picker(answer).openQrScanner();
  said.push(...alert.mock.calls.map(([{ message }]) => message));
  return scanner.mock.calls.length;
}

/**
 * Sorted, so the expectations don't depend on where a new line is put.
 */
const codes = () => lines.selected_StockIds.toSorted().join('');

// The scanned code is `B` in each row; the answer decides which item it stands for. In the second
// row the shop answers `A`: no line has the code `B`, so the look-up runs and a second `A` is
// added, giving `AA`.
it.each<[string, Observable<AnswerEnvelope>, number, string, unknown[]]>([
  ['an item', of({ response: 'success', message: 'B' }), 2, 'AB', ['Added into Invoice.']],
  [
    'another code of an item that has its line',
    of({ response: 'success', message: 'A' }),
    2,
    'AA',
    ['Added into Invoice.'],
  ],
  ['an unknown code', of({ response: 'success' }), 2, 'A', ['Not available in stock.']],
  ['a refusal', of({ response: 'error', message: 'Lost.' }), 2, 'A', [{ words: 'Lost.' }]],
  [
    'no connection',
    throwError(() => new Error()),
    2,
    'A',
    [{ words: 'Server could not response. Please try later.' }],
  ],
  ['no network', of({ response: 'internet' }), 1, 'A', []],
])('%s', async (_, answer, opened, expected, words) => {
  expect(await scan('B', answer)).toBe(opened);
  expect(codes()).toBe(expected);
  expect(said).toEqual(words);
});

// The code is found among the lines, so the user is asked instead of the shop; the empty answer
// has nothing to give. Closing by the backdrop also ends the scanning.
it.each([
  ['delete', 2, ''],
  ['keep', 2, 'A'],
  ['backdrop', 1, 'A'],
])('a code that has its line: %s', async (role, opened, expected) => {
  expect(await scan('A', of(), role)).toBe(opened);
  expect(codes()).toBe(expected);
});

it('a code whose line is locked leaves it, and the scanning goes on', async () => {
  // The goods made here don't set `scanRemovesLocked`, so the lock alone keeps the line, even
  // though the overlay would answer `delete`.
  lines.showReceiptItemsList([{ code: 'R', id: 7, lock: { label: 'Returned' } }]);
  expect(await scan('R', of(), 'delete')).toBe(2);
  expect(codes()).toBe('AR');
  expect(said).toEqual(['Not Editable']);
});

/** What the user does before the shop has answered, and whether the item still gets its line. */
it.each<[string, () => unknown, number, string]>([
  [
    'goes on to the payment',
    () => {
      steps.show(3);
    },
    1,
    'A',
  ],
  [
    'goes back to the basic info',
    () => {
      steps.show(1);
    },
    1,
    'A',
  ],
  ['saves the document', () => (saving.isSent = true), 1, 'A'],
  ['leaves the form', () => page.dispatchEvent(new Event('ionViewWillLeave')), 1, 'A'],
  [
    'is asked something',
    async () => {
      // The real controller is used, since the `alert` of `Dialogs` is mocked. An open overlay
      // stops the next scan but doesn't make the form left, so the item still gets its line: one
      // opening, yet `AB`.
      const alert = await TestBed.inject(AlertController).create({ animated: false });
      await alert.present();
    },
    1,
    'AB',
  ],
  ['waits', () => undefined, 2, 'AB'],
])('a scan whose user %s', async (_, act, opened, expected) => {
  document.body.replaceChildren(page);
  // `defer` runs the user's act on subscription, that is after the code was read and before its
  // answer arrives.
  const answer = defer(async () => {
    await act();
    return { response: 'success', message: 'B' };
  });
  expect(await scan('B', answer)).toBe(opened);
  expect(codes()).toBe(expected);
});

it('shows no item that is found once the user has gone on', async () => {
  const modal = vi.spyOn(TestBed.inject(Navigation), 'modal').mockResolvedValue(undefined);
  const answer = new Subject<AnswerEnvelope>();
  const shown = picker(answer).choose(1);
  steps.show(3);
  // A Subject keeps nothing for late subscribers, so `choose` has to be listening by now; the step
  // was changed before the answer on purpose.
  answer.next({ response: 'success', message: 'B' });
  await shown;
  expect(modal).not.toHaveBeenCalled();
});

it('a code that is read again before the first answer gets one line', async () => {
  const answer = new Subject<AnswerEnvelope>();
  const picking = picker(answer);
  scanner
    .mockResolvedValueOnce({ text: 'B' })
    .mockResolvedValueOnce({ text: 'B' })
    .mockResolvedValue(undefined);
  const scans = [picking.openQrScanner(), picking.openQrScanner()];
  // The scanner answers through a promise, so the look-up starts later. An answer sent before
  // anyone observes the Subject would be lost and the scans would never end.
  await vi.waitFor(() => {
    expect(answer.observed).toBe(true);
  });
  answer.next({ response: 'success', message: 'B' });
  await Promise.all(scans);
  expect(codes()).toBe('AB');
});

// In the first row `A` was listed beside the numbers, so it isn't new and the pick adds a second
// line. In the second, `B` appears after the listing, so the pick is dropped; otherwise the result
// would be `ABB`.
it.each([
  ['that was on the form when the numbers were listed', 'A', 'AA'],
  ['that a scan brings while its details show', 'B', 'AB'],
])('an item %s, and its "Add Item"', async (_, code, expected) => {
  const picking = picker(of({ response: 'success', message: code }));
  // Called only to record what is on the form now; the list it returns is not used.
  picking.numbers(1, '');
  vi.spyOn(TestBed.inject(Navigation), 'modal').mockImplementation(() => {
    if (code === 'B') {
      lines.showReceiptItemsList([{ code }]);
    }
    TestBed.inject(ProSpecificLib).currentAddedIvoiceItems.push({ code });
    return Promise.resolve(undefined);
  });
  await picking.choose(code);
  expect(codes()).toBe(expected);
});

it('picks that come after the user has gone on lead back to the items', () => {
  const picking = picker(of());
  steps.show(3);
  // Set after the picker was made, whose constructor would have emptied it. Step 3 is beyond the
  // items, so taking in `D` also brings step 2 back.
  TestBed.inject(ProSpecificLib).currentAddedIvoiceItems = [{ code: 'D' }];
  picking.takePicksIn();
  expect([codes(), steps.open]).toEqual(['AD', 2]);
});

// A successful answer without a record ends in a toast, not in the alert that a failed request
// gets.
it('a chosen item that has gone meanwhile is no fault of the server', async () => {
  const alert = vi.spyOn(TestBed.inject(Dialogs), 'alert');
  await picker(of({ response: 'success' })).choose(7);
  expect(said).toEqual(['Not available in stock.']);
  expect(alert).not.toHaveBeenCalled();
});
