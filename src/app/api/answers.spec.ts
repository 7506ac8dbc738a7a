import { TestBed } from '@angular/core/testing';
import { EMPTY, of, Subject, throwError, type Observable } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import { MyApp } from '../app';
import { Dialogs } from '../core/dialogs';
import { LoaderProvider } from '../core/loader';
import { LoginUserSessionProvider, type SessionRecord } from '../core/session';
import { providers } from '../providers';
import { Answers, Panel, type Shows } from './answers';
import type { AnswerEnvelope } from './records';

const success = { response: 'success' };
const refused = { response: 'error', message: 'Not saved.', errors: ['No customer', 'No items'] };
const wrongKey = { response: 'invalid_api_auth', message: 'Unknown app.' };
const offline = { response: 'internet' };
const expired = { response: 'invalid_user_auth' };
const failure = throwError(() => new Error('No connection'));

const message = ['ALERT!', { words: 'Not saved.' }];
const list = ['FAILED!', { words: '*\u00a0No customer\n*\u00a0No items' }];
const unknown = ['ALERT!', { words: 'Unknown app.' }];
const silent = 'Server could not response. Please try later.';

let alert: MockInstance<Dialogs['alert']>;
const said = () => alert.mock.calls.map(([{ title, message }]) => [title, message]);
let answers: Answers;
let session: LoginUserSessionProvider;
const logIn = (auth_token: string) => {
  session.setUserSessionData({ auth_token } as SessionRecord);
};

beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  TestBed.createComponent(MyApp).autoDetectChanges();
  answers = TestBed.inject(Answers);
  session = TestBed.inject(LoginUserSessionProvider);
  logIn('mine');
  alert = vi.spyOn(TestBed.inject(Dialogs), 'alert');
});

afterEach(() => {
  localStorage.clear();
});

it.each<[string, Observable<AnswerEnvelope>, Shows, object, unknown[]?]>([
  ['an answer', of(success), 'alert', { answer: success, dealtWith: false }],
  ['a refusal', of(refused), 'alert', { dealtWith: true }, message],
  ['a refusal after a save', of(refused), 'list', { dealtWith: true }, list],
  ['a refusal that nobody sees', of(refused), 'nowhere', { dealtWith: false }],
  ['a wrong key', of(wrongKey), 'list', { dealtWith: true }, unknown],
  [
    'an answer without response',
    of({}),
    'list',
    { dealtWith: true },
    ['ALERT!', { words: silent }],
  ],
  ['an unknown response', of({ response: 'maybe' }), 'alert', { dealtWith: false }],
  ['no network, as the request has said', of(offline), 'alert', { dealtWith: true }],
  ['no network', of(offline), 'nowhere', { dealtWith: false }],
  ['a failure', failure, 'alert', { dealtWith: false }],
  ['a cancelled request', EMPTY, 'alert', { dealtWith: true }],
])('ask: %s', async (_name, request, shows, outcome, says) => {
  expect(await answers.ask(request, shows)).toEqual(outcome);
  expect(said()).toEqual(says ? [says] : []);
});

it.each<[object, Panel, Partial<Panel>, unknown[]?]>([
  [refused, new Panel(), { reason: 'error' }],
  [refused, new Panel('alert'), { reason: 'error' }, message],
  [refused, new Panel('list'), { reason: 'error' }, list],
  [wrongKey, new Panel('alert'), { reason: 'message', message: 'Unknown app.' }],
  [{}, new Panel('alert'), { reason: 'message', message: silent }],
  [offline, new Panel('alert'), { reason: 'internet' }],
])('a panel stands in for %o', async (answer, panel, shows, says) => {
  expect(await answers.ask(of(answer), panel)).toEqual({ dealtWith: true });
  expect(panel).toMatchObject(shows);
  expect(said()).toEqual(says ? [says] : []);
  await answers.ask(of(success), panel);
  expect(panel.reason).toBeUndefined();
});

it('the busy indicator ends with the answer, but not with a request that a newer one replaced', async () => {
  const stop = vi.spyOn(TestBed.inject(LoaderProvider), 'stopLoader');
  await answers.load(EMPTY, 'alert');
  expect(stop).not.toHaveBeenCalled();
  await answers.load(failure, 'alert');
  expect(stop).toHaveBeenCalledOnce();
});

it('an expired session ends once, and a late answer to it leaves the next one alone', async () => {
  const late = new Subject<AnswerEnvelope>();
  const waiting = answers.ask(late, 'alert');
  await Promise.all([answers.ask(of(expired), 'alert'), answers.ask(of(expired), 'nowhere')]);
  expect(session.isUserLogedIn()).toBe(false);
  const words = 'Login session expired. Please login again.';
  await expect.poll(said).toEqual([['ALERT!', { words }]]);

  logIn('next');
  late.next(expired);
  expect(await waiting).toEqual({ dealtWith: true });
  expect(session.getUserAuthToken()).toBe('next');
});
