/*
 * Runs `Answers` inside the real app with made-up requests, and checks two things for each kind of
 * trouble: the outcome that the page gets, and what the user is told by alert or panel. Later
 * tests cover the state that `Answers` keeps between requests, which is the count behind the busy
 * indicator, and the session token that a request was asked with. Only the alert and the end of
 * the loader are watched through spies, which still let the real methods run.
 */
import { TestBed } from '@angular/core/testing';
import { EMPTY, of, Subject, throwError, type Observable } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import { MyApp } from '../app';
import { Dialogs } from '../core/messages/dialogs';
import { LoaderProvider } from '../core/messages/loader';
import { LoginUserSessionProvider, type SessionRecord } from '../core/session/session';
import { providers } from '../providers';
import { Answers, type Shows } from './answers';
import { bringing } from './outcome';
import { Panel } from './panel';
import type { AnswerEnvelope } from './records';

const success = { response: 'success' };
/**
 * Carries a message and errors that differ, so a test can tell which of them was shown: 'alert'
 * takes the message, 'list' takes the errors.
 */
const refused = { response: 'error', message: 'Not saved.', errors: ['No customer', 'No items'] };
const wrongKey = { response: 'invalid_api_auth', message: 'Unknown app.' };
const offline = { response: 'internet' };
const expired = { response: 'invalid_user_auth' };
const failure = throwError(() => new Error('No connection'));

const message = ['ALERT!', { words: 'Not saved.' }];
const list = ['FAILED!', { words: '*\u00a0No customer\n*\u00a0No items' }];
const unknown = ['ALERT!', { words: 'Unknown app.' }];
/** What becomes of a request that may have been done. */
const BLANK = { failed: false, isUnclear: true };
/**
 * Also expected for an unknown word such as 'maybe', which is turned into null just like a thrown
 * error. An object without `response` stays an answer, hence `failed: false` above.
 */
const FAILED = { failed: true, isUnclear: true };
const silent = 'Server could not response. Please try later.';

let alert: MockInstance<Dialogs['alert']>;
/**
 * Reads the spy anew at each call, so it gives all alerts of the current test up to that moment,
 * in order.
 */
const said = () => alert.mock.calls.map(([{ title, message }]) => [title, message]);
let answers: Answers;
let session: LoginUserSessionProvider;
const logIn = (auth_token: string) => {
  session.setUserSessionData({ auth_token } as SessionRecord);
};

// Each test starts with the token 'mine', because an expired answer ends the session only if the
// request was asked with a token that is still the current one.
beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  TestBed.createComponent(MyApp).autoDetectChanges();
  answers = TestBed.inject(Answers);
  session = TestBed.inject(LoginUserSessionProvider);
  logIn('mine');
  alert = vi.spyOn(TestBed.inject(Dialogs), 'alert');
});

// What is left in `localStorage` would otherwise outlive the test and reach the next one.
afterEach(() => {
  localStorage.clear();
});

// The last entry of a row is the one alert expected; a row without it demands that none was shown.
// 'list' changes only how a refusal looks: a wrong key or a silent server still comes under
// 'ALERT!'. Being offline says nothing under a plain 'alert', yet counts as dealt with; it takes a
// named `offline` place to get the alert.
it.each<[string, Observable<AnswerEnvelope>, Shows, object, unknown[]?]>([
  ['an answer', of(success), 'alert', { answer: success, dealtWith: false }],
  ['a refusal', of(refused), 'alert', { dealtWith: true }, message],
  ['a refusal after a save', of(refused), 'list', { dealtWith: true }, list],
  [
    'a refusal without errors',
    of({ ...refused, errors: [] }),
    'list',
    { dealtWith: true },
    ['FAILED!', { words: '*\u00a0Not saved.' }],
  ],
  [
    'a refusal without a word',
    of({ response: 'error' }),
    'alert',
    { dealtWith: true },
    ['ALERT!', { words: silent }],
  ],
  ['a refusal that nobody sees', of(refused), 'nowhere', { dealtWith: false }],
  ['a wrong key', of(wrongKey), 'list', { dealtWith: true }, unknown],
  [
    'an answer without response',
    of({}),
    'list',
    { dealtWith: true, ...BLANK },
    ['ALERT!', { words: silent }],
  ],
  [
    'an unknown response',
    of({ response: 'maybe' }),
    'alert',
    { dealtWith: true, ...FAILED },
    ['ALERT!', { words: silent }],
  ],
  [
    'a success without what it is for',
    bringing('message', of<AnswerEnvelope>(success)),
    'alert',
    { dealtWith: true, ...BLANK },
    ['ALERT!', { words: silent }],
  ],
  ['no network, as the request has said', of(offline), 'alert', { dealtWith: true }],
  ['no network', of(offline), 'nowhere', { dealtWith: false }],
  ['a failure', failure, 'list', { dealtWith: true, ...FAILED }, ['ALERT!', { words: silent }]],
  ['a failure that nobody sees', failure, 'nowhere', { dealtWith: false, ...FAILED }],
  [
    'a failure that the page tells itself',
    failure,
    { failed: 'nowhere', others: 'alert' },
    { dealtWith: false, ...FAILED },
  ],
  [
    'no network for a silent request',
    of(offline),
    { offline: 'alert', others: 'alert' },
    { dealtWith: true },
    ['ALERT!', { words: 'Please check your internet Connection.' }],
  ],
  ['a cancelled request', EMPTY, 'alert', { dealtWith: true }],
])('ask: %s', async (_name, request, shows, outcome, says) => {
  expect(await answers.ask(request, shows)).toEqual(outcome);
  expect(said()).toEqual(says ? [says] : []);
});

// A panel takes the place of the alert, except for a refusal, where its constructor argument
// decides whether an alert or a list comes on top. Without an argument the refusal shows in the
// panel alone.
it.each<[object, Panel, Partial<Panel>, unknown[]?]>([
  [refused, new Panel(), { reason: 'error' }],
  [refused, new Panel('alert'), { reason: 'error' }, message],
  [refused, new Panel('list'), { reason: 'error' }, list],
  [wrongKey, new Panel('alert'), { reason: 'message', message: 'Unknown app.' }],
  [{}, new Panel('alert'), { reason: 'message', message: silent }],
  [offline, new Panel('alert'), { reason: 'internet' }],
])('a panel stands in for %o', async (answer, panel, shows, says) => {
  expect(await answers.ask(of(answer), panel)).toMatchObject({ dealtWith: true });
  expect(panel).toMatchObject(shows);
  expect(said()).toEqual(says ? [says] : []);
  // A panel given as the place for everything is cleared as soon as the next answer is in, so the
  // old trouble doesn't stay beside new data.
  await answers.ask(of(success), panel);
  expect(panel.reason).toBeUndefined();
});

it('a failure shows in the panel', async () => {
  const panel = new Panel('alert');
  expect(await answers.ask(failure, panel)).toEqual({ dealtWith: true, ...FAILED });
  expect(panel).toMatchObject({ reason: 'message', message: silent });
  expect(said()).toEqual([]);
});

// Only the panel under `others` is cleared by later answers. Here it stands under `blank`, so the
// refusal goes to the alert, being offline says nothing, the empty answer fills the panel, and the
// success leaves it filled.
it('a panel for one trouble takes no other, and stays after a success', async () => {
  const panel = new Panel();
  const shows = { blank: panel, others: 'alert' } as const;
  await answers.ask(of(refused), shows);
  await answers.ask(of(offline), shows);
  expect([panel.reason, said()]).toEqual([undefined, [message]]);
  await answers.ask(of({}), shows);
  await answers.ask(of(success), shows);
  expect(panel).toMatchObject({ reason: 'message', message: silent });
});

// Both loads are counted before either settles, so the count is 2. The cancelled one lowers it to
// 1 and leaves the indicator running; the failure of the newer one lowers it to 0 and stops it.
it('the busy indicator ends with the answer, but not with a request that a newer one replaced', async () => {
  const stop = vi.spyOn(TestBed.inject(LoaderProvider), 'stopLoader');
  const newer = new Subject<AnswerEnvelope>();
  const [replaced, loading] = [answers.load(EMPTY, 'alert'), answers.load(newer, 'alert')];
  await replaced;
  expect(stop).not.toHaveBeenCalled();
  newer.error(new Error('No connection'));
  await loading;
  expect(stop).toHaveBeenCalledOnce();
});

// `ask` isn't counted, so the cancelled load brings the count from 1 to 0 and has to stop the
// indicator itself, as no other load would.
it('the busy indicator ends when a request without one takes over', async () => {
  const stop = vi.spyOn(TestBed.inject(LoaderProvider), 'stopLoader');
  await Promise.all([answers.load(EMPTY, 'alert'), answers.ask(of(success), 'alert')]);
  expect(stop).toHaveBeenCalledOnce();
});

// All three requests are asked with the token 'mine'. The first expired answer logs out, after
// which that token is no longer current, so the second changes nothing. The place 'nowhere'
// doesn't hold back a logout.
it('an expired session ends once, and a late answer to it leaves the next one alone', async () => {
  const late = new Subject<AnswerEnvelope>();
  const waiting = answers.ask(late, 'alert');
  await Promise.all([answers.ask(of(expired), 'alert'), answers.ask(of(expired), 'nowhere')]);
  expect(session.isUserLogedIn()).toBe(false);
  const words = 'Login session expired. Please login again.';
  // Polled because `Answers` doesn't wait for the logout that it starts, so the message may come
  // after both requests have settled.
  await expect.poll(said).toEqual([['ALERT!', { words }]]);

  logIn('next');
  // Arrives while 'next' is the current token. It was asked with 'mine', so it counts as dealt
  // with but must not end the new session.
  late.next(expired);
  expect(await waiting).toEqual({ dealtWith: true });
  expect(session.getUserAuthToken()).toBe('next');
});
