import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { defer, of, Subject, throwError, type Observable } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnswerEnvelope } from '../../api/records';
import { Dialogs } from '../../core/messages/dialogs';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { Navigation } from '../../core/pages/navigation';
import { BarcodeService } from '../../core/scanner/barcode-service';
import { providers } from '../../providers';
import { DocumentLines, type DocumentLine } from '../form/document-lines';
import type { FormGoods } from './form-goods';
import { StockPicker } from './stock-picker';

interface Item extends DocumentLine {
  code: string;
}

let scanner: ReturnType<typeof vi.fn>;
let picking: StockPicker<Item, Item>;
/** The open step of the form. */
let steps: { open: number; show: (step: number) => void };
let page: HTMLElement;
let lines: DocumentLines<Item>;
let said: unknown[];

/** An alert or toast that closes at once, with the given button. */
const closing = (role?: string) => () => {
  const overlay = { dismiss: () => Promise.resolve(true), onDidDismiss: () => ({ role }) };
  return Promise.resolve(overlay as unknown as HTMLIonAlertElement & HTMLIonToastElement);
};

beforeEach(() => {
  page = document.createElement('invoice-add');
  steps = {
    open: 2,
    show: step => {
      steps.open = step;
    },
  };
  TestBed.configureTestingModule({
    providers: [providers, { provide: ElementRef, useValue: new ElementRef(page) }],
  });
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

afterEach(() => {
  vi.useRealTimers();
});

function picker(answer: Observable<AnswerEnvelope>, more: Partial<FormGoods<Item, Item>> = {}) {
  const goods = {
    item: () => answer,
    found: ({ message }) => (message ? { code: message } : null),
    takenIn: item => item,
    codeOf: line => line.code,
    scanTexts: { added: 'Added into Invoice.', unknown: 'Not available in stock.' },
    ...more,
  } satisfies Partial<FormGoods<Item, Item>> as unknown as FormGoods<Item, Item>;
  picking = TestBed.runInInjectionContext(() => new StockPicker(goods, lines, steps, () => 1));
  return picking;
}

/** Scans one code, then closes the scanner. Answers how often the scanner had opened. */
async function scan(code: string, answer: Observable<AnswerEnvelope>, role?: string) {
  const alert = vi.spyOn(TestBed.inject(Dialogs), 'alert').mockImplementation(closing(role));
  scanner.mockResolvedValueOnce({ text: code }).mockResolvedValue(undefined);
  await picker(answer).openQrScanner();
  said.push(...alert.mock.calls.map(([{ message }]) => message));
  return scanner.mock.calls.length;
}

/** Reads codes with a hand scanner, while no field has the focus. */
function readByHand(...read: string[]): void {
  for (const key of read.flatMap(code => [...Array.from(code), 'Enter'])) {
    document.dispatchEvent(new KeyboardEvent('keydown', { key }));
  }
}

const codes = () => lines.selected_StockIds.toSorted().join('');

it.each<[string, Observable<AnswerEnvelope>, number, string, unknown[]]>([
  ['an item', of({ response: 'success', message: 'B' }), 2, 'AB', ['Added into Invoice.']],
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

it.each([
  ['delete', 2, ''],
  ['keep', 2, 'A'],
  ['backdrop', 1, 'A'],
])('a code that has its line, or another one of the same item: %s', async (role, ...expected) => {
  const opened = await scan('A', of(), role);
  expect([opened, codes()]).toEqual(expected);
  lines.receptItemsList = [{ code: 'A' }];
  scanner.mockClear();
  const openedAgain = await scan('supplier', of({ response: 'success', message: 'A' }), role);
  expect([openedAgain, codes()]).toEqual(expected);
});

it('a code whose line is locked leaves it, and the scanning goes on', async () => {
  lines.showReceiptItemsList([{ code: 'R', id: 7, lock: { label: 'Returned' } }]);
  expect(await scan('R', of(), 'delete')).toBe(2);
  expect(codes()).toBe('AR');
  expect(said).toEqual(['Not Editable']);
});

it('a code without an answer follows those that were read on since', async () => {
  vi.spyOn(TestBed.inject(Dialogs), 'alert').mockImplementation(closing());
  let asked = 0;
  const answer = defer(() => {
    if (++asked > 1) {
      return of({ response: 'success' as const, message: 'CDB'[asked - 2] });
    }
    readByHand('12', '13');
    return throwError(() => new Error());
  });
  scanner.mockResolvedValueOnce({ text: 'B' }).mockResolvedValue(undefined);
  await picker(answer).openQrScanner();
  expect([asked, codes()]).toEqual([4, 'ABCD']);
});

it('a code that is looked up again asks nothing where its piece has come by another way', async () => {
  const alert = vi.spyOn(TestBed.inject(Dialogs), 'alert').mockImplementation(closing('delete'));
  const found = ['', 'C', 'B'];
  const answer = defer(() => {
    const message = found.shift();
    if (message === '') {
      readByHand('12');
      lines.showReceiptItemsList([{ code: 'B' }]);
    }
    return message ? of({ response: 'success' as const, message }) : throwError(() => new Error());
  });
  scanner.mockResolvedValueOnce({ text: 'supplier' }).mockResolvedValue(undefined);
  await picker(answer).openQrScanner();
  expect([found, codes()]).toEqual([[], 'ABC']);
  expect(alert).toHaveBeenCalledOnce(); // "Server could not response."
});

it.each([
  [1000, 'ABC'],
  [20_000, 'AC'],
])('a piece that has come by itself is taken off by who reads it %d ms later', async (ms, left) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  vi.spyOn(TestBed.inject(Dialogs), 'alert').mockImplementation(closing('delete'));
  const found = ['', 'C', 'B'];
  const answer = defer(() => {
    const message = found.shift();
    if (message === '') {
      readByHand('12');
    }
    return message ? of({ response: 'success' as const, message }) : throwError(() => new Error());
  });
  scanner.mockResolvedValueOnce({ text: 'B' }).mockResolvedValue(undefined);
  await picker(answer).openQrScanner();
  expect(codes()).toBe('ABC');
  vi.advanceTimersByTime(ms);
  scanner.mockResolvedValueOnce({ text: 'B' });
  await picking.openQrScanner();
  expect(codes()).toBe(left);
});

it('what was read by hand before the scanner opens, or as it closes, comes without it', async () => {
  const items = ['B', 'C', 'D'];
  const answer = defer(() => of({ response: 'success' as const, message: items.shift() }));
  picker(answer).takePicksIn();
  readByHand('11', '12');
  scanner.mockImplementationOnce(() => {
    readByHand('13');
  });
  await picking.openQrScanner();
  expect([scanner.mock.calls.length, codes()]).toEqual([1, 'ABCD']);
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
    'AB',
  ],
  [
    'chooses another customer',
    () => {
      picking.forget();
    },
    1,
    'A',
  ],
  ['leaves the form', () => page.dispatchEvent(new Event('ionViewWillLeave')), 1, 'A'],
  [
    'is asked something',
    async () => {
      const alert = await TestBed.inject(AlertController).create({ animated: false });
      await alert.present();
    },
    1,
    'AB',
  ],
  [
    'is told something',
    async () => {
      const options = { animated: false, buttons: ['Ok'] };
      const alert = await TestBed.inject(AlertController).create(options);
      await alert.present();
      setTimeout(() => alert.dismiss(), 50);
    },
    2,
    'AB',
  ],
  ['waits', () => undefined, 2, 'AB'],
])('a scan whose user %s', async (_, act, opened, expected) => {
  document.body.replaceChildren(page);
  const answer = defer(async () => {
    await act();
    return { response: 'success', message: 'B' };
  });
  expect(await scan('B', answer)).toBe(opened);
  expect(codes()).toBe(expected);
});

it.each([
  [undefined, 'AB'],
  [true, 'AAB'],
])(
  'a pick that is on the form already, where lists offer it again: %s',
  (offersAgain, expected) => {
    picker(of(), { offersAgain });
    TestBed.inject(ProSpecificLib).currentAddedIvoiceItems = [{ code: 'A' }, { code: 'B' }];
    picking.takePicksIn();
    expect(codes()).toBe(expected);
  },
);

it('shows only the number that was chosen last, and picks that come late among the items', async () => {
  const modal = vi.spyOn(TestBed.inject(Navigation), 'modal').mockResolvedValue(undefined);
  const answers = [new Subject<AnswerEnvelope>(), new Subject<AnswerEnvelope>()];
  picker(defer(() => answers.shift() ?? of()));
  const [older, newer] = answers;
  const first = picking.choose(1);
  const loader = TestBed.inject(LoaderProvider);
  await expect.poll(() => loader.isLoaderShowing).toBe(true);
  loader.stopLoader(); // The back button does so.
  const shown = [first, picking.choose(2)];
  await expect.poll(() => answers).toEqual([]);
  newer?.next({ response: 'success', message: 'C' });
  older?.next({ response: 'success', message: 'B' });
  await Promise.all(shown);
  expect(modal.mock.calls.map(([, params]) => params)).toMatchObject([
    { itemDetail: { stock_data: { code: 'C' } } },
  ]);
  steps.show(3);
  TestBed.inject(ProSpecificLib).currentAddedIvoiceItems = [{ code: 'D' }];
  picking.takePicksIn();
  expect([codes(), steps.open]).toEqual(['AD', 2]);
});

it('a chosen item that has gone meanwhile is no fault of the server', async () => {
  const alert = vi.spyOn(TestBed.inject(Dialogs), 'alert');
  await picker(of({ response: 'success' })).choose(7);
  expect(said).toEqual(['Not available in stock.']);
  expect(alert).not.toHaveBeenCalled();
});
