/*
 * Runs `Steps` as a field of a small page, since it injects the page's element and so needs an
 * injection context. One test goes forward, the other back and out.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { Dialogs } from '../core/messages/dialogs';
import { providers } from '../providers';
import { Steps } from './steps';

@Component({ template: `<input (blur)="isLeft = true" />` })
class Form {
  isLeft = false;
  readonly leave = vi.fn(() => Promise.resolve());
  /**
   * Has to stand below `leave`: fields are set in order.
   */
  readonly steps = new Steps({
    question: 'Are you sure you want to cancel invoice?',
    leave: this.leave,
  });
}

function open(): Form {
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(Form);
  fixture.autoDetectChanges();
  return fixture.componentInstance;
}

it('checks a step only after the field in use was left', () => {
  const form = open();
  form.steps.next(() => form.isLeft);
  expect(form.steps.open).toBe(1);
  // Now there is a field to leave: `next` blurs it before the check reads `isLeft`.
  document.querySelector('input')?.focus();
  form.steps.next(() => form.isLeft);
  expect(form.steps.open).toBe(2);
});

it('goes back step by step, and out only after a yes', async () => {
  const { steps, leave } = open();
  const ask = vi.spyOn(TestBed.inject(Dialogs), 'ask').mockResolvedValue(false);
  steps.show(2);
  await steps.cancel();
  steps.back();
  // Only `cancel` asked; going back from step 2 to 1 needs no answer.
  expect([steps.open, ask.mock.calls.length, leave.mock.calls.length]).toEqual([1, 1, 0]);
  ask.mockResolvedValue(true);
  steps.back();
  // `back` doesn't return the promise of `cancel`, so the test has to poll.
  await expect.poll(() => leave).toHaveBeenCalledOnce();
});
