import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import type { AnswerEnvelope } from '../api/records';
import { LoaderProvider } from '../core/messages/loader';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { providers } from '../providers';
import { Beginning } from './beginning';

interface Stored extends AnswerEnvelope {
  price: number;
}

const answers: Subject<Stored>[] = [];
const takeIn = vi.fn(({ price }: Stored) => price > 0);
const failed = vi.fn();

afterEach(() => {
  failed.mockClear();
});

@Component({ template: '' })
class Form {
  readonly beginning = new Beginning<Stored>({
    read: () => {
      const answer = new Subject<Stored>();
      answers.push(answer);
      return answer;
    },
    part: ({ price }) => price,
    takeIn,
    failed,
  });
}

it('takes in the newest answer alone, and asks again for one that was not whole', async () => {
  TestBed.configureTestingModule({ providers });
  const { beginning } = TestBed.createComponent(Form).componentInstance;
  const first = beginning.load();
  TestBed.inject(LoaderProvider).stopLoader(); // The back button does so.
  const runs = [beginning.load(), beginning.load()];
  await first;
  answers[0]?.next({ response: 'success', price: 1 });
  expect([beginning.hasCome, failed.mock.calls.length]).toEqual([false, 0]);
  answers[1]?.next({ response: 'success', price: 0 });
  await Promise.all(runs);
  expect([beginning.hasCome, takeIn.mock.calls.length]).toEqual([false, 1]);
  const again = beginning.load();
  answers.at(-1)?.next({ response: 'success', price: 2 });
  await again;
  expect([beginning.hasCome, failed.mock.calls.length]).toEqual([true, 0]);
});

it('says once that it has failed, and nothing to who has left', async () => {
  TestBed.configureTestingModule({ providers });
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const fixture = TestBed.createComponent(Form);
  const { beginning } = fixture.componentInstance;
  const run = beginning.load();
  answers.at(-1)?.next({ price: 0 });
  await run;
  expect(failed).toHaveBeenCalledOnce();
  const late = beginning.load();
  fixture.destroy();
  answers.at(-1)?.next({ price: 0 });
  await late;
  expect(alert).toHaveBeenCalledOnce();
});
