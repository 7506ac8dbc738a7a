import { DestroyRef, inject } from '@angular/core';
import { Subject, takeUntil, type Observable } from 'rxjs';
import { Answers, type Shows } from './answers';
import type { Outcome } from './outcome';
import type { AnswerEnvelope } from './records';

/**
 * Asks under the busy indicator for what a page is to show or open. A newer question ends the one
 * before, and so does the end of the page. Made as a field of the page.
 */
export class NewestAnswer {
  private readonly answers = inject(Answers);
  private readonly outdated = new Subject<void>();

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      this.outdated.next();
    });
  }

  load<T extends AnswerEnvelope>(
    request: Observable<T>,
    shows: Shows,
    busyText?: string,
  ): Promise<Outcome<T>> {
    this.outdated.next();
    return this.answers.load(request.pipe(takeUntil(this.outdated)), shows, busyText);
  }
}
