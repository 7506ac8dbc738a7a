/*
 * Tests how `Beginning` loads what a form starts with: when it counts as come, when as failed, and
 * what happens if the form is gone before the answer. A `Subject` plays the server, so each test
 * decides when the answer arrives.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import type { AnswerEnvelope } from '../api/records';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { providers } from '../providers';
import { Beginning } from './beginning';

let server: Subject<AnswerEnvelope>;
const takeIn = vi.fn<(answer: AnswerEnvelope) => boolean>();
const failed = vi.fn();
let alert: MockInstance;

@Component({ template: '' })
class Form {
  /**
   * `read` looks up `server` at each load, so it finds the subject of the running test.
   */
  readonly beginning = new Beginning({ read: () => server, takeIn, failed });
}

beforeEach(() => {
  server = new Subject();
  // The mocks are shared by the tests, so their calls are cleared each time.
  takeIn.mockReset().mockReturnValue(true);
  failed.mockClear();
  TestBed.configureTestingModule({ providers });
  alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
});

it('has come once the answer is taken in whole, and is asked for again until then', async () => {
  const { beginning } = TestBed.createComponent(Form).componentInstance;
  const load = async (answer: AnswerEnvelope) => {
    // Loading has to start first: a plain `Subject` doesn't repeat an answer for late subscribers.
    const loaded = beginning.load();
    server.next(answer);
    await loaded;
    return [beginning.hasCome, beginning.hasFailed];
  };
  expect(await load({})).toEqual([false, true]);
  expect([failed, alert].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  // A successful answer that isn't taken in also counts as failed, but `failed` isn't called for
  // it: the count below stays at one.
  takeIn.mockReturnValueOnce(false);
  expect(await load({ response: 'success' })).toEqual([false, true]);
  expect(await load({ response: 'success' })).toEqual([true, false]);
  expect(failed).toHaveBeenCalledOnce();
});

it('says nothing to who has left', async () => {
  const fixture = TestBed.createComponent(Form);
  const late = fixture.componentInstance.beginning.load();
  fixture.destroy();
  server.next({});
  // Also shows that the promise settles after the form is destroyed.
  await late;
  expect(alert).not.toHaveBeenCalled();
});
