import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { Answers } from '../api/answers';
import type { AnswerEnvelope } from '../api/records';
import { singly } from '../core/pages/singly';

interface FirstAnswer<A extends AnswerEnvelope> {
  read: () => Observable<A>;
  /** Fills the form; false when that can't be done in whole, and the user knows. */
  takeIn: (answer: A) => boolean;
  /** What to do when the answer didn't come. */
  failed?: () => unknown;
}

/**
 * The answer that a form begins with: the record to change, or what a new one is made from. Nothing
 * can be saved without it: until it has come, the form's button asks again. Made as a field of the page.
 */
export class Beginning<A extends AnswerEnvelope> {
  private readonly answers = inject(Answers);
  private readonly life = inject(DestroyRef);
  /** The form has taken the answer in. */
  hasCome = false;
  /** It was asked for in vain: the form offers to ask again. */
  hasFailed = false;

  constructor(private readonly first: FirstAnswer<A>) {}

  readonly load = singly(async () => {
    this.hasFailed = false;
    const request = this.first.read().pipe(takeUntilDestroyed(this.life));
    const { answer } = await this.answers.load(request, 'alert');
    if (answer) {
      this.hasCome = this.first.takeIn(answer);
    } else {
      await this.first.failed?.();
    }
    this.hasFailed = !this.hasCome;
  });
}
