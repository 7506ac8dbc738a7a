import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, takeUntil } from 'rxjs';
import { Answers } from '../api/answers';
import type { AnswerEnvelope } from '../api/records';
import { Original, type OriginalSource } from './original';

interface FirstAnswer<A extends AnswerEnvelope> extends OriginalSource<A> {
  /** Fills the form; false when that can't be done in whole, and the user knows. */
  takeIn: (answer: A) => boolean;
  /** It didn't come, and has not been asked for again. */
  failed?: () => unknown;
}

/**
 * The answer that a form begins with: the record to change, or what a new one is made from. Nothing
 * can be saved without it: while it is late, or when it has failed, the form's button asks again, and
 * only the newest answer counts. Made as a field of the page.
 */
export class Beginning<A extends AnswerEnvelope> {
  private readonly answers = inject(Answers);
  private readonly destroyed = inject(DestroyRef);
  private readonly asked = new Subject<void>();
  private turn = 0;
  /** For the save of the form. */
  readonly original: Original<A>;
  /** The form has taken it in. */
  hasCome = false;

  constructor(private readonly first: FirstAnswer<A>) {
    this.original = new Original(first);
  }

  async load(): Promise<void> {
    const turn = ++this.turn;
    this.asked.next();
    const request = this.first
      .read()
      .pipe(takeUntil(this.asked), takeUntilDestroyed(this.destroyed));
    const { answer } = await this.answers.load(request, 'alert');
    if (answer) {
      this.original.see(answer);
      this.hasCome = this.first.takeIn(answer);
    } else if (turn === this.turn && !this.destroyed.destroyed) {
      this.first.failed?.();
    }
  }
}
