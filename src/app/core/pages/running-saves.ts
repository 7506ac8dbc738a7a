import { Injectable } from '@angular/core';
import { from, of, switchMap, type Observable } from 'rxjs';

interface RunningSave {
  concerns: readonly string[];
  ended: Promise<unknown>;
  /** Whether the server has saved; undefined if nobody knows. Asked once the save has ended. */
  isDone: () => boolean | undefined;
}

/** Whether one of these is so; undefined if it isn't known of all. */
export const anyOf = (known: readonly (boolean | undefined)[]): boolean | undefined =>
  known.includes(true) || (known.includes(undefined) ? undefined : false);

/**
 * The saves that are on their way, also those whose pages the user has left. What was read before
 * one has ended may lack it: whoever then saves something of the same waits, and looks again. Each
 * names what it concerns; saves that have none of it in common go their own ways.
 */
@Injectable({ providedIn: 'root' })
export class RunningSaves {
  private readonly running = new Set<RunningSave>();

  isAny(concerns: readonly string[] = []): boolean {
    return this.of(concerns).length > 0;
  }

  /** Counts a save in until it has ended, whatever becomes of it. */
  async add<T>(
    ended: Promise<T>,
    concerns: readonly string[],
    isDone: RunningSave['isDone'] = () => undefined,
  ): Promise<T> {
    const save = { concerns, ended, isDone };
    this.running.add(save);
    try {
      return await ended;
    } finally {
      this.running.delete(save);
    }
  }

  /** Resolves once all of these have ended that run now: whether one is done, if that is known. */
  async ended(concerns: readonly string[] = []): Promise<boolean | undefined> {
    const saves = this.of(concerns);
    await Promise.allSettled(saves.map(({ ended }) => ended));
    return anyOf(saves.map(save => save.isDone()));
  }

  /** Resolves once none of all that run now is on its way any more. */
  async rest(): Promise<void> {
    await Promise.allSettled([...this.running].map(({ ended }) => ended));
  }

  /** Asks once more when a save was on its way that may change what the answer says. */
  upToDate<A>(request: Observable<A>, concernsOf: (answer: A) => readonly string[]): Observable<A> {
    return request.pipe(
      switchMap(answer => {
        const concerns = concernsOf(answer);
        return this.isAny(concerns)
          ? from(this.ended(concerns)).pipe(switchMap(() => request))
          : of(answer);
      }),
    );
  }

  private of(concerns: readonly string[]): RunningSave[] {
    return [...this.running].filter(save => save.concerns.some(one => concerns.includes(one)));
  }
}
