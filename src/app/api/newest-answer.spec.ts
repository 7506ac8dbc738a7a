/*
 * Checks with a bare page that a newer request, or the end of the page, closes an open request
 * without an answer and without an alert.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { providers } from '../providers';
import { NewestAnswer } from './newest-answer';
import type { AnswerEnvelope } from './records';

@Component({ template: '' })
class Page {
  /**
   * Has to be made while the component is constructed, since `NewestAnswer` calls `inject` in its
   * own fields.
   */
  readonly newest = new NewestAnswer();
}

const request = () => new Subject<AnswerEnvelope>();

it('only the newest question is answered, and none after the page has gone', async () => {
  TestBed.configureTestingModule({ providers });
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const fixture = TestBed.createComponent(Page);
  const { newest } = fixture.componentInstance;
  const [first, second, late] = [request(), request(), request()];
  const outcomes = [first, second].map(asked => newest.load(asked, 'alert'));
  // The second `load` has already fired `outdated`, so this error reaches no one and the first
  // outcome has no answer.
  first.next({ response: 'error', message: 'Not now.' });
  second.next({ response: 'success' });
  expect((await Promise.all(outcomes)).map(({ answer }) => answer?.response)).toEqual([
    undefined,
    'success',
  ]);
  const last = newest.load(late, 'alert');
  fixture.destroy();
  // `takeUntilDestroyed` has ended the request by now.
  late.next({ response: 'error', message: 'Too late.' });
  expect(await last).toEqual({ dealtWith: true });
  expect(alert).not.toHaveBeenCalled();
});
