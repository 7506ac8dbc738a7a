import { inject } from '@angular/core';
import { NewestAnswer } from '../api/newest-answer';
import type { AnswerEnvelope } from '../api/records';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { Original, type OriginalSource } from './original';

interface FirstAnswer<A extends AnswerEnvelope> extends OriginalSource<A> {
  /** Fills the form; false when that can't be done in whole, and the user knows. */
  takeIn: (answer: A) => boolean;
  /** What to do when the answer didn't come, and has not been asked for again. */
  failed?: () => unknown;
}

/**
 * The answer that a form begins with: the record to change, or what a new one is made from. Nothing
 * can be saved without it: where it is late or has failed, the form's button asks again. Made as a
 * field of the page.
 */
export class Beginning<A extends AnswerEnvelope> {
  private readonly newest = new NewestAnswer();
  private readonly pro = inject(ProSpecificLib);
  /** The answer as it came, for the save of the form. */
  readonly original: Original<A>;
  /** The form has taken the answer in. */
  hasCome = false;

  constructor(private readonly first: FirstAnswer<A>) {
    this.original = new Original(first);
  }

  /** Where an answer has a shape that nobody foresaw, the form is filled in part: it can't be saved. */
  private isTakenIn(answer: A): boolean {
    try {
      return this.first.takeIn(answer);
    } catch (error) {
      console.debug('The answer is not taken in.', error);
      this.pro.tellNoAnswer();
      return false;
    }
  }

  async load(): Promise<void> {
    const { answer } = await this.newest.load(this.first.read(), 'alert');
    if (answer) {
      this.original.see(answer);
      this.hasCome = this.isTakenIn(answer);
    } else if (!this.newest.isAsking) {
      this.first.failed?.();
    }
  }
}
