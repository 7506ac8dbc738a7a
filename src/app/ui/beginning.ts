import { NewestAnswer } from '../api/newest-answer';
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
 * can be saved without it: where it is late or has failed, the form's button asks again. Made as a
 * field of the page.
 */
export class Beginning<A extends AnswerEnvelope> {
  private readonly newest = new NewestAnswer();
  /** For the save of the form. */
  readonly original: Original<A>;
  /** The form has taken it in. */
  hasCome = false;

  constructor(private readonly first: FirstAnswer<A>) {
    this.original = new Original(first);
  }

  async load(): Promise<void> {
    const { answer } = await this.newest.load(this.first.read(), 'alert');
    if (answer) {
      this.original.see(answer);
      this.hasCome = this.first.takeIn(answer);
    } else if (!this.newest.isAsking) {
      this.first.failed?.();
    }
  }
}
