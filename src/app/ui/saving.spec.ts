/*
 * Runs `Saving` on a stack of empty pages, with the dialogs replaced by spies. `open` builds the
 * stack and has to come first in each test, since constructing `Form` is what sets `saving`. The
 * tests then play the server through `post`, and look at how often it was called, what was asked,
 * and which pages are left.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { of, Subject, throwError, type Observable } from 'rxjs';
import { expect, it, vi } from 'vitest';
import type { AnswerEnvelope } from '../api/records';
import { Dialogs } from '../core/messages/dialogs';
import { Navigation } from '../core/pages/navigation';
import { providers } from '../providers';
import { saveQuestion, Saving } from './saving';

let saving: Saving;

@Component({ selector: 'a-form', template: '' })
class Form {
  constructor() {
    // Made while the component is constructed, as a field of a real form would be, so `inject` can
    // be used in it.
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
  // Pages are listed from the top down, and the recursion ends when `pop` has nothing more to
  // close. The stack is used up by it, so it comes last in a test.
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
  await navigation.setRoot(page(Home));
  await navigation.push(page(Form));
  return { navigation, ask, success };
}

/**
 * What the user does while the answer is awaited. The keys also fill in the titles of the tests.
 */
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
    // The first save must have got as far as its post. Only then does the next call meet one that
    // is still running.
    await expect.poll(() => server.observed).toBe(true);
    // Like a second tap on the button: it has to end although the first save has no answer yet,
    // and must not post again.
    await saving.run(save);
    await meanwhile[way](navigation);
    server.next({ response: 'success', message: 'Saved.' });
    await running;

    expect(save.post).toHaveBeenCalledOnce();
    expect(save.saved).toHaveBeenCalledOnce();
    expect(success).toHaveBeenCalledWith({ words: 'Saved.' });
    // A successor takes the place of the form, even below a page opened since: 'an-other',
    // 'a-list', 'a-home'. Where the form was already left, it is not opened at all.
    expect(await pagesFromTop(navigation)).toEqual(left);
  },
);

const NO_ANSWER = throwError(() => new Error('time-out'));
const REFUSED = of({ response: 'error', message: 'No.' });
const FORM = 'Do you want to update?';
const AGAIN = 'This may have been saved already. Do you want to save it again?';

/** What each save in turn is answered, and what the user is asked before it. */
it.each<[string, Observable<AnswerEnvelope>[], string[]]>([
  ['a refused save is sent again as it was', [REFUSED, REFUSED], [FORM, FORM]],
  ['one without an answer only after a warning', [NO_ANSWER, REFUSED], [FORM, AGAIN]],
  ['so is one whose answer says nothing', [of({}), REFUSED], [FORM, AGAIN]],
  ['a refusal does not end the doubt', [NO_ANSWER, REFUSED, REFUSED], [FORM, AGAIN, AGAIN]],
  ['a success does', [NO_ANSWER, of({ response: 'success' }), REFUSED], [FORM, AGAIN, FORM]],
])('%s', async (_, answers, asked) => {
  const { ask } = await open();
  // An alert here is never dismissed, so the loop below only gets on if `run` does not wait for
  // it.
  vi.spyOn(TestBed.inject(Dialogs), 'alert').mockReturnValue(new Promise(() => undefined));
  // `shift` takes the answers in turn and so also ends the loop: with each question answered by
  // yes, each round uses up one.
  const post = vi.fn(() => answers.shift() ?? expect.fail('One save too many.'));
  while (answers.length > 0) {
    await saving.run({ question: saveQuestion(true), post, ends: vi.fn() });
  }
  // With no answer, then two refusals, the third save is still asked about with `AGAIN`: a refusal
  // tells only of its own attempt, and the first may have been done.
  expect(ask.mock.calls.map(([{ message }]) => message)).toEqual(asked);
});

it('sends nothing when the form is not complete, or the user thinks better of it', async () => {
  const { ask } = await open();
  const post = vi.fn(() => REFUSED);
  await saving.run({ passes: () => false, question: saveQuestion(false), post });
  // The check of the form comes before the question, so nobody is asked about a form that can't be
  // sent.
  expect(ask).not.toHaveBeenCalled();
  ask.mockResolvedValue(false);
  await saving.run({ question: saveQuestion(false), post });
  // Covers both runs: the one stopped by `passes` and the one stopped by the user's no.
  expect(post).not.toHaveBeenCalled();
});
