/*
 * Drives the suggest field by DOM events and checks what it asks, offers and emits. The stubbed
 * source records a question in `asked` together with a Subject, so the test itself decides when,
 * and in which order, the answers arrive. `told` logs the `picked` and `matched` events as they
 * come. Both lists start empty before a test, so the index given to `answer` counts that test's
 * questions alone.
 */
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { SuggestionAnswer } from '../../api/records';
import { ProSpecificLib } from '../../core/messages/pro-specific-lib';
import { providers } from '../../providers';
import { SuggestField } from './suggest-field';

let fixture: ComponentFixture<SuggestField>;
let field: HTMLElement;
let asked: { text: string; answer: Subject<SuggestionAnswer> }[];
let told: string[];

const send = (event: Event): unknown => field.querySelector('ion-input')?.dispatchEvent(event);
const type = (value: string): unknown => send(new CustomEvent('ionInput', { detail: { value } }));
const options = (): HTMLElement[] => [...field.querySelectorAll<HTMLElement>('[role=option]')];

/** Answers a question, and returns what is offered then. */
async function answer(question: number, names: string[] | 'fails'): Promise<string[]> {
  const subject = asked[question]?.answer;
  if (names === 'fails') {
    subject?.error(new Error('No connection.'));
  } else {
    const results = names.map((data_element, id) => ({ id, data_element }));
    subject?.next({ response: 'success', results });
  }
  // `ask` goes on after an await, so the new entries are set in a later microtask; drawing before
  // the timer fires could return the old list.
  await new Promise(resolve => setTimeout(resolve));
  fixture.detectChanges();
  return options().map(option => option.textContent.trim());
}

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  fixture = TestBed.createComponent(SuggestField);
  field = fixture.nativeElement as HTMLElement;
  [asked, told] = [[], []];
  const suggest = Object.assign(fixture.componentInstance, { caption: 'Stone', hint: 'Stone' });
  suggest.source = text => {
    const answer = new Subject<SuggestionAnswer>();
    asked.push({ text, answer });
    return answer;
  };
  suggest.picked.subscribe(entry => told.push(`picked ${entry.data_element}`));
  suggest.matched.subscribe(() => told.push(`matched ${suggest.text}`));
  fixture.detectChanges();
});

it('offers the answer to what was typed last, and takes a tapped entry without asking again', async () => {
  ['r', ' ru'].forEach(type);
  await answer(1, ['Ruby', 'Rutile']);
  // The newer question has ended the first one through `takeUntil`, so Pearl reaches nobody.
  expect(await answer(0, ['Pearl'])).toEqual(['Ruby', 'Rutile']);
  options()[1]?.click();
  fixture.detectChanges();
  expect([fixture.componentInstance.text, told, options()]).toEqual([
    'Rutile',
    ['picked Rutile'],
    [],
  ]);
  expect(asked.map(({ text }) => text)).toEqual(['r', ' ru']);
});

// A row holds the typed text, the names found, the names offered and the events. "ruby " still
// gets its offer because the blank makes it differ from "ruby", and "Ruby" because two entries are
// no match.
it.each([
  ['ruby', ['Ruby'], [], ['matched ruby']],
  ['ruby ', ['Ruby'], ['Ruby'], []],
  ['Ruby', ['Ruby', 'Ruby Star'], ['Ruby', 'Ruby Star'], []],
  ['Rubi', [], [], []],
])('leaves "%s" as typed when the server finds %j', async (text, found, offered, tells) => {
  type(text);
  expect(await answer(0, found)).toEqual(offered);
  expect([fixture.componentInstance.text, told]).toEqual([text, tells]);
});

it('keeps its list through a failure; a blank text and leaving close it for good', async () => {
  type('r');
  await answer(0, ['Ruby']);
  type('ru');
  expect(await answer(1, 'fails')).toEqual(['Ruby']);
  // "rub" asks the third question and the blank text ends it, so its late answer is dropped.
  ['rub', ' '].forEach(type);
  expect(await answer(2, ['Ruby'])).toEqual([]);
  type('ruby');
  // Leaving does not end the question: its two entries still arrive, but a field not in use offers
  // none.
  send(new CustomEvent('ionBlur'));
  expect(await answer(3, ['Ruby', 'Ruby Star'])).toEqual([]);
  expect(asked).toHaveLength(4);
});

it('can offer at once, but not for a focus that comes back', async () => {
  Object.assign(fixture.componentInstance, { offersAtOnce: true, text: 'Ruby' });
  send(new FocusEvent('focusin'));
  expect(asked).toEqual([]);
  send(new FocusEvent('focusin', { relatedTarget: document.body }));
  // The field is in use by now, so the click asks no second question. The empty text below does
  // ask, because `offersAtOnce` is set.
  send(new MouseEvent('click'));
  await answer(0, ['Ruby']);
  type('');
  expect([asked.map(({ text }) => text), told]).toEqual([['Ruby', ''], ['matched Ruby']]);
});

it('draws only the first of thousands of entries', async () => {
  type('1');
  const offered = await answer(0, [...Array(5000).keys()].map(String));
  expect(offered[0]).toBe('0');
  expect(offered.length).toBeLessThan(100);
});

it('tells of a match also when the field was left meanwhile, and keeps its list shut', async () => {
  type('ruby ');
  // Leaving trims "ruby " to "ruby" while the question is open; without that the answer would not
  // match.
  send(new CustomEvent('ionBlur'));
  expect(await answer(0, ['Ruby'])).toEqual([]);
  expect(told).toEqual(['matched ruby']);
});

it('says nothing of a question that got no answer, or was overtaken', async () => {
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  ['r', 'ru'].forEach(type);
  asked[0]?.answer.next({ response: 'error', message: 'Not now.' });
  // This is the current question, but `SHOWS` has its failure reported nowhere.
  await answer(1, 'fails');
  expect(alert).not.toHaveBeenCalled();
});

it.each([
  [true, 'SD-103'],
  [false, 'ＳＤ－１０３'],
])('asks for a composed code as a plain keyboard writes it: %s', async (isCode, expected) => {
  fixture.componentRef.setInput('isCode', isCode);
  fixture.detectChanges();
  // Goes through the native input inside ion-input, unlike `type`, which makes up the ionInput
  // event itself.
  const input = await (field.querySelector('ion-input') ?? expect.fail()).getInputElement();
  input.value = 'ＳＤ－１０３';
  input.dispatchEvent(new InputEvent('input', { bubbles: true }));
  expect([fixture.componentInstance.text, asked.at(-1)?.text]).toEqual([expected, expected]);
});
