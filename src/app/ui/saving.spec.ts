import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { of, Subject, throwError, type Observable } from 'rxjs';
import { expect, it, vi } from 'vitest';
import type { AnswerEnvelope } from '../api/records';
import { AppEvents } from '../core/events';
import { Dialogs } from '../core/messages/dialogs';
import { GlobalCustomLib } from '../core/messages/global-custom-lib';
import { LoaderProvider } from '../core/messages/loader';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { Navigation } from '../core/pages/navigation';
import { providers } from '../providers';
import { Original } from './original';
import { saveQuestion, Saving, type Save } from './saving';

let saving: Saving;

@Component({ selector: 'a-form', template: '' })
class Form {
  constructor() {
    saving = new Saving();
  }
}
@Component({ selector: 'a-home', template: '' })
class Home {}
@Component({ selector: 'a-list', template: '' })
class List {}
@Component({ selector: 'an-other', template: '' })
class Other {}
@Component({
  template: `<ion-app><ion-nav [animated]="false" /></ion-app>`,
  imports: [IonApp, IonNav],
})
class Root {}

const page =
  <P>(type: P) =>
  () =>
    Promise.resolve(type);

/** Goes back to the start, and returns the pages seen on the way. */
async function pagesFromTop(navigation: Navigation): Promise<unknown[]> {
  const seen = [(await navigation.current())?.localName];
  return (await navigation.pop()) ? [...seen, ...(await pagesFromTop(navigation))] : seen;
}

/** Opens the form above the home, for a user who says yes to every question. */
async function open() {
  TestBed.configureTestingModule({ providers });
  TestBed.createComponent(Root).autoDetectChanges();
  const navigation = TestBed.inject(Navigation);
  const dialogs = TestBed.inject(Dialogs);
  const ask = vi.spyOn(dialogs, 'ask').mockResolvedValue(true);
  const success = vi.spyOn(dialogs, 'success').mockResolvedValue();
  const failure = vi.spyOn(dialogs, 'failure').mockResolvedValue();
  await navigation.setRoot(page(Home));
  await navigation.push(page(Form));
  return { navigation, ask, success, failure };
}

const meanwhile = {
  stays: () => Promise.resolve(),
  'opens another page': (navigation: Navigation) => navigation.push(page(Other)),
  'leaves for another page': async (navigation: Navigation) => {
    await navigation.pop();
    await navigation.push(page(Other));
  },
};

it.each([
  ['stays', undefined, ['a-home']],
  ['stays', page(List), ['a-list', 'a-home']],
  ['opens another page', undefined, ['an-other', 'a-home']],
  ['opens another page', page(List), ['an-other', 'a-list', 'a-home']],
  ['leaves for another page', undefined, ['an-other', 'a-home']],
  ['leaves for another page', page(List), ['an-other', 'a-home']],
] as const)(
  'posts once and closes only the form when the user %s',
  async (way, successor, left) => {
    const { navigation, success } = await open();
    const server = new Subject<AnswerEnvelope>();
    const save = {
      question: saveQuestion(false),
      post: vi.fn(() => server),
      saved: vi.fn(),
      successor,
    };
    const running = saving.run(save);
    await expect.poll(() => server.observed).toBe(true);
    await saving.run(save);
    await meanwhile[way](navigation);
    server.next({ response: 'success', message: 'Saved.' });
    await running;

    expect(save.post).toHaveBeenCalledOnce();
    expect(save.saved).toHaveBeenCalledOnce();
    expect(success).toHaveBeenCalledWith({ words: 'Saved.' });
    expect(await pagesFromTop(navigation)).toEqual(left);
  },
);

interface Stored extends AnswerEnvelope {
  price?: number;
}

const TIME_OUT = throwError(() => new Error('time-out'));
const REFUSED = of({ response: 'error', message: 'No.' });

/**
 * What each reading before a save finds, what each save is answered, and how often it is posted in
 * the end. The form began with the price 100.
 */
it.each<
  [string, { isNew?: true }, Observable<Stored>[], Observable<AnswerEnvelope>[], number, string]
>([
  ['an update of what is as it was', {}, [stored(100)], [REFUSED], 1, ''],
  ['one of what can not be read', {}, [TIME_OUT], [REFUSED], 1, ''],
  ['one of what has gone from the answer', {}, [of({ response: 'success' })], [REFUSED], 1, ''],
  ['one that a colleague was before', {}, [stored(120)], [], 0, 'Somebody else'],
  ['the same once more', {}, [stored(120), stored(120)], [REFUSED], 1, 'Somebody else'],
  ['two colleagues', {}, [stored(120), stored(130)], [], 0, 'Somebody else'],
  ['one whose answer was lost', {}, [stored(100), stored(150)], [TIME_OUT], 1, 'Your last save'],
  ['one that was lost', {}, [stored(100), stored(100), stored(100)], [TIME_OUT, REFUSED], 2, ''],
  ['a new one', { isNew: true }, [], [REFUSED, REFUSED], 2, ''],
  ['a new one without answer', { isNew: true }, [stored(101)], [of({})], 1, 'Your last save'],
])('%s', async (_, options, found, answers, posts, told) => {
  const { failure } = await open();
  vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  vi.spyOn(TestBed.inject(GlobalCustomLib), 'showErrorAlert').mockResolvedValue();
  const read = vi.fn(() => found.shift() ?? expect.fail('It is read too often.'));
  const post = vi.fn(() => answers.shift() ?? expect.fail('It is posted too often.'));
  const original = new Original<Stored>({ read, part: ({ price }) => price });
  original.see({ price: 100 });
  while (found.length + answers.length > 0) {
    await saving.run({ original, post, ...options });
  }
  expect(post).toHaveBeenCalledTimes(posts);
  const texts = failure.mock.calls.map(([message]) => message as string);
  expect(texts.map(text => text.slice(0, told.length))).toEqual(texts.map(() => told));
  expect(texts.length > 0).toBe(told !== '');
});

/**
 * What the earlier save is answered, what the reading then finds, how often is posted, what is told,
 * and what is asked before the next try.
 */
it.each<[string, Partial<Save>, string, number, number, string[]]>([
  ['an update', {}, 'success', 100, 1, []],
  [
    'an update of what that has changed',
    {},
    'success',
    150,
    0,
    ['An earlier save', 'This has changed'],
  ],
  [
    'a payment that may be the same',
    { isAddition: true },
    'success',
    100,
    0,
    ['An earlier save', 'This may have be'],
  ],
  [
    'a payment that may be the same, if that gets no answer,',
    { isAddition: true },
    '',
    100,
    1,
    ['This may have be'],
  ],
  ['a new one, if that is refused,', { isNew: true }, 'error', 150, 1, ['So what you left']],
  [
    'a new one that may be the same',
    { isNew: true },
    'success',
    100,
    0,
    ['An earlier save', 'This may have be'],
  ],
])(
  '%s waits for a save of the same whose form was left',
  async (_, options, response, price, posts, told) => {
    const { ask, navigation, failure } = await open();
    const server = new Subject<AnswerEnvelope>();
    const earlier = saving.run({ concerns: ['S-1', 'S-2'], post: () => server });
    await expect.poll(() => server.observed).toBe(true);
    await navigation.pop();
    await navigation.push(page(Form));

    vi.spyOn(TestBed.inject(GlobalCustomLib), 'showErrorAlert').mockResolvedValue();
    const read = vi.fn(() => stored(price));
    const post = vi.fn(() => REFUSED);
    const original = new Original<Stored>({ read, part: record => record.price });
    original.see({ price: 100 });
    const later = saving.run({ original, concerns: ['S-2'], post, ...options });
    await new Promise(resolve => setTimeout(resolve));
    expect(read).not.toHaveBeenCalled();
    server.next({ response });
    await Promise.all([earlier, later]);
    expect(post).toHaveBeenCalledTimes(posts);
    if (posts === 0) {
      await saving.run({ original, post, question: saveQuestion(!options.isNew), ...options });
    }
    const texts = [...failure.mock.calls, ...ask.mock.calls.map(([{ message }]) => [message])];
    expect(texts.map(([text], n) => (text as string).slice(0, told[n]?.length))).toEqual(told);
  },
);

it('lets who has left a slow save go on with something else', async () => {
  const { navigation, failure, success } = await open();
  const server = new Subject<AnswerEnvelope>();
  const earlier = saving.run({ concerns: ['Priya J1'], post: () => server });
  await expect.poll(() => server.observed).toBe(true);
  await navigation.pop();
  await navigation.push(page(Form));

  const original = new Original<Stored>({ read: () => stored(150), part: ({ price }) => price });
  original.see({ price: 100 });
  const post = () => of({ response: 'success', message: 'The second one is saved.' });
  await saving.run({ original, isNew: true, concerns: ['Arjun J2'], post });
  expect(success).toHaveBeenCalledExactlyOnceWith({ words: 'The second one is saved.' });
  server.next({ response: 'success' });
  await earlier;
  expect(failure).not.toHaveBeenCalled();
});

function stored(price: number): Observable<Stored> {
  return of({ response: 'success', price });
}

it('asks in other words where a save may have been done, or would undo what others did', async () => {
  const { ask } = await open();
  vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const question = saveQuestion(false);
  await saving.run({ question, post: () => TIME_OUT });
  await saving.run({ question, post: () => TIME_OUT });
  expect(ask.mock.calls.map(([{ message }]) => message)).toEqual([
    'Do you want to save?',
    'This may have been saved already. Do you want to save it again?',
  ]);
});

it.each<[string, { price?: number }, Observable<Stored>[], boolean, number]>([
  ['can not be read', { price: 100 }, [TIME_OUT, TIME_OUT], true, 2],
  ['can not be read, and is not to be done again', { price: 100 }, [TIME_OUT], false, 1],
  ['can be read a moment later', { price: 100 }, [TIME_OUT, stored(150)], true, 1],
  ['was never seen before', {}, [stored(100)], false, 1],
])('a save without answer is repeated only knowingly where its record %s', async (...row) => {
  const [, begun, found, agrees, posts] = row;
  const { ask } = await open();
  vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const read = () => found.shift() ?? expect.fail('It is read too often.');
  const original = new Original<Stored>({ read, part: ({ price }) => price });
  original.see(begun);
  const post = vi.fn(() => TIME_OUT);
  await saving.run({ original, isNew: true, post });
  expect(ask).not.toHaveBeenCalled();
  ask.mockResolvedValue(agrees);
  await saving.run({ original, isNew: true, post });
  expect(ask.mock.calls.map(([{ message }]) => message)).toEqual([
    'This may have been saved already. Do you want to save it again?',
  ]);
  expect(post).toHaveBeenCalledTimes(posts);
  expect(found).toEqual([]);
});

it('keeps the form as it is while a save runs, and a tap brings the busy indicator back', async () => {
  const { navigation } = await open();
  const form = (await navigation.current()) ?? expect.fail();
  const load = vi.spyOn(TestBed.inject(LoaderProvider), 'startLoader');
  const server = new Subject<AnswerEnvelope>();
  vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const running = saving.run({ post: () => server });
  await expect.poll(() => server.observed).toBe(true);
  expect(form.inert).toBe(true);
  form.parentElement?.click();
  expect(load).toHaveBeenCalledTimes(2);
  server.next({});
  await running;
  expect(form.inert).toBe(false);
  form.parentElement?.click();
  expect(load).toHaveBeenCalledTimes(2);
});

it.each<[string, Partial<Save>, string]>([
  ['before', { leftInDoubt: () => 'Please add item.' }, 'Please add item.'],
  ['after', { leftInDoubt: () => 'Please add item.' }, 'Please add item.'],
  ['before', { isNew: true }, 'Your last save got no answer'],
  ['after', { isNew: true, leftInDoubt: () => undefined }, 'Your last save got no answer'],
])(
  'tells who leaves the form %s the answer is lost what may have been done: %o',
  async (moment, options, told) => {
    const { navigation, failure } = await open();
    vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
    const late = vi.fn();
    TestBed.inject(AppEvents).on('savedLate').subscribe(late);
    const server = new Subject<AnswerEnvelope>();
    const running = saving.run({ post: () => server, ...options });
    await expect.poll(() => server.observed).toBe(true);
    if (moment === 'before') {
      await navigation.pop();
    }
    expect(late).not.toHaveBeenCalled();
    server.error(new Error('time-out'));
    await running;
    if (moment === 'after') {
      expect(failure).not.toHaveBeenCalled();
      await navigation.pop();
    }
    await expect.poll(() => failure.mock.calls).toEqual([[expect.stringContaining(told)]]);
    expect(late).toHaveBeenCalledOnce();
  },
);

it('asks who leaves the form to look only once', async () => {
  const { navigation, failure } = await open();
  vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const late = vi.fn();
  TestBed.inject(AppEvents).on('savedLate').subscribe(late);
  const original = new Original<Stored>({ read: () => stored(150), part: ({ price }) => price });
  original.see({ price: 100 });
  const save = { original, isNew: true, post: () => TIME_OUT };
  await saving.run(save);
  await saving.run(save);
  await navigation.pop();
  await expect.poll(() => late.mock.calls).toHaveLength(1);
  expect(failure.mock.calls).toEqual([[expect.stringContaining('Please look')]]);
});

it('posts nothing for who leaves the form before it is read again, and says so', async () => {
  const { navigation } = await open();
  const toast = vi
    .spyOn(TestBed.inject(Dialogs), 'toast')
    .mockResolvedValue(document.createElement('ion-toast'));
  const server = new Subject<Stored>();
  const post = vi.fn(() => REFUSED);
  const original = new Original<Stored>({ read: () => server, part: ({ price }) => price });
  const running = saving.run({ original, post });
  await expect.poll(() => server.observed).toBe(true);
  await navigation.pop();
  server.next({ response: 'success', price: 100 });
  await running;
  expect(post).not.toHaveBeenCalled();
  expect(toast).toHaveBeenCalledOnce();
});

it('checks the form again once the user has agreed: a photograph may have come meanwhile', async () => {
  const { ask } = await open();
  const post = vi.fn(() => REFUSED);
  let isComplete = true;
  ask.mockImplementation(() => {
    isComplete = false;
    return Promise.resolve(true);
  });
  await saving.run({ passes: () => isComplete, question: saveQuestion(true), post });
  expect(ask).toHaveBeenCalledOnce();
  expect(post).not.toHaveBeenCalled();
});
