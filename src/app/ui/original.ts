import { catchError, map, of, type Observable } from 'rxjs';
import { needed } from '../api/needed';
import type { AnswerEnvelope } from '../api/records';

export interface OriginalSource<A extends AnswerEnvelope> {
  read: () => Observable<A>;
  /** The part of the answer that a save would write over, and nothing that has a life of its own. */
  part: (answer: A) => unknown;
  /** Shows what others have changed, beside what the user has typed. */
  renew?: (answer: A) => void;
}

/**
 * What a save would write over, as its form has last seen it. `Saving` reads it again before it
 * posts, since others work in the same shop, and an answer can get lost.
 */
export class Original<A extends AnswerEnvelope = AnswerEnvelope> {
  private seen?: string;

  constructor(private readonly source: OriginalSource<A>) {}

  /** Notes the answer as it came, before the form makes its records its own. */
  see(answer: A): void {
    this.seen = JSON.stringify(this.source.part(answer));
  }

  /** Whether others have changed it; undefined if it can't be read, or has not been seen before. */
  hasChanged(): Observable<boolean | undefined> {
    return needed(this.source.read()).pipe(
      map(answer => {
        if (answer.response === 'internet') {
          return false; // Without a network nothing can be saved either, and the user is told why.
        }
        return answer.response === 'success' ? this.differs(answer) : undefined;
      }),
      catchError(() => of(undefined)),
    );
  }

  /** Compares the answer with the one before, and keeps it: the next save is decided on by it. */
  private differs(answer: A): boolean | undefined {
    const before = this.seen;
    this.see(answer);
    if (before === undefined || this.seen === undefined) {
      this.seen ??= before; // The answer has no such part.
      return undefined;
    }
    const isOther = this.seen !== before;
    if (isOther) {
      this.source.renew?.(answer);
    }
    return isOther;
  }
}
