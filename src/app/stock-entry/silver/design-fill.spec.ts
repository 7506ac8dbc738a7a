/*
 * Checks how a silver form is filled from a looked-up design while the user goes on typing.
 * Requests are subjects that a test answers or fails by hand, so it decides what arrives when.
 * Alerts and starts of the busy indicator are recorded in place of being shown, which tells a
 * silent lookup from a loud one.
 */
import { TestBed } from '@angular/core/testing';
import { defer, Subject } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { SilverAnswers } from '../../api/silver/answers';
import { LoaderProvider } from '../../core/messages/loader';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { providers } from '../../providers';
import type { StockImages } from '../images/stock-images';
import { DesignFill } from './design-fill';
import { SilverDraft } from './silver-draft';

type Answer = SilverAnswers['getStockDataByDesing_no'];

/**
 * One subject for each subscription, in order: the length tells how often the server was really
 * asked.
 */
let asked: Subject<Answer>[];
let draft: SilverDraft;
let fill: DesignFill;
const messages: string[] = [];
const busy = vi.fn();

/**
 * Writes the number into the form before the lookup, as the page would: an answer is taken only if
 * the form's number is still the one it was asked for.
 */
const type = (design_no: string): Promise<void> => {
  draft.addStockForm.design_no = design_no;
  return fill.typed(design_no);
};
const design = (design_no: string) =>
  ({
    response: 'success',
    design_data: {
      Design: { design_no, selling_per_unit: 690 },
      Metal: { metal_name: 'Silver' },
      Category: { category_name: 'Ring' },
    },
  }) as unknown as Answer;

// The messages and the busy mock outlive a test, so both are emptied here; the draft and the
// filler are made anew.
beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  messages.length = 0;
  busy.mockClear();
  vi.spyOn(TestBed.inject(LoaderProvider), 'startLoader').mockImplementation(busy);
  vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockImplementation((_, message) => {
    messages.push(message);
  });
  asked = [];
  draft = new SilverDraft();
  // A request goes out anew for everyone who listens.
  const getStockDataByDesing_no = () => defer(() => (asked[asked.length] = new Subject()));
  const images = { fillFrom: () => undefined } as unknown as StockImages;
  // DesignFill calls inject in a field initialiser, which throws outside an injection context.
  fill = TestBed.runInInjectionContext(
    () => new DesignFill({ getStockDataByDesing_no }, draft, images),
  );
});

it('looks a typed number up without a sign, and writes over nothing that was typed since', async () => {
  const typed = type('sd-102');
  draft.addStockForm.metal_name = 'Gold';
  asked[0]?.next(design('SD-102'));
  await typed;
  expect(draft.addStockForm).toMatchObject({
    design_no: 'SD-102',
    metal_name: 'Gold',
    category_name: 'Ring',
  });
  draft.addStockForm.selling_per_unit = '3333';
  // Despite the space this counts as the design that is already in the form, so no second request
  // goes out and the typed 3333 stays.
  await type('SD-102 ');
  expect([asked.length, draft.addStockForm.selling_per_unit]).toEqual([1, '3333']);
  expect(busy).not.toHaveBeenCalled();
});

it('drops what comes for a former number, and lets a new one be', async () => {
  const [former, next] = [type('SD-102'), type('SD-102-2026')];
  // The first question is no longer the open one, so its Silver is dropped. The refusal of the
  // second closes that question, and settled then returns at once without the busy indicator.
  asked[0]?.next(design('SD-102'));
  asked[1]?.next({ response: 'error', message: 'Not known.' });
  await Promise.all([former, next]);
  await fill.settled();
  expect(draft.addStockForm).toMatchObject({ design_no: 'SD-102-2026', metal_name: '' });
  expect([messages, busy.mock.calls]).toEqual([[], []]);
});

it('waits for a number that is still looked up, without asking twice', async () => {
  void type('SD-102');
  const settled = fill.settled();
  // Holds without an await, because settled runs up to the loader call before it first waits. It
  // listens to the shared request, so one answer serves both.
  expect(busy).toHaveBeenCalledOnce();
  asked[0]?.next(design('SD-102'));
  await settled;
  expect([asked.length, draft.addStockForm.metal_name]).toEqual([1, 'Silver']);
});

it('asks again, and aloud, until the question is answered', async () => {
  const typed = type('SD-102');
  asked[0]?.error(new Error('No connection.'));
  await typed;
  expect(messages).toEqual([]);
  const settled = fill.settled();
  // The shared request starts over for a listener that comes after an error, hence a second
  // subject. The first failure was silent; this one alerts, and leaves the question open for a
  // third try.
  asked[1]?.error(new Error('No connection.'));
  expect(await settled).toBe(false);
  const again = fill.settled();
  asked[2]?.next(design('SD-102'));
  expect([await again, draft.addStockForm.metal_name]).toEqual([true, 'Silver']);
  expect([asked.length, messages.length]).toEqual([3, 1]);
});

it('leaves the form alone where a tapped design is gone, and says nothing', async () => {
  draft.addStockForm.design_no = 'SD-102';
  const tapped = fill.tapped('SD-102');
  // A success without design data fills nothing, and the number that was in the form stays.
  asked[0]?.next({ response: 'success' });
  await tapped;
  expect([messages, draft.addStockForm]).toEqual([
    [],
    { ...new SilverDraft().addStockForm, design_no: 'SD-102' },
  ]);
});
