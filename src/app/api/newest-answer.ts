import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  catchError,
  defer,
  filter,
  map,
  of,
  Subject,
  switchMap,
  takeUntil,
  throwError,
  type Observable,
} from 'rxjs';
import { LoaderProvider } from '../core/messages/loader';
import { Presence } from '../core/pages/presence';
import { Answers, type Shows } from './answers';
import type { Outcome } from './outcome';
import type { AnswerEnvelope } from './records';

/**
 * What the user asks for by a tap, under the busy indicator, to see it. While the indicator is there,
 * a further tap is the second one of a double tap; once the user has closed it, a tap begins anew, and
 * only the newest request counts. Who has left the page hears no more of it. Made as a field of the
 * page; a save isn't asked for in this way, since it may be done already.
 */
export class NewestAnswer {
  private readonly answers = inject(Answers);
  private readonly life = inject(DestroyRef);
  private readonly loader = inject(LoaderProvider);
  private readonly presence = new Presence();
  private readonly outdated = new Subject<void>();
  private asking?: Observable<unknown>;

  get isAsking(): boolean {
    return this.asking !== undefined;
  }

  /** Asks for the page itself, which takes the answer in also below another page or a window. */
  async load<T extends AnswerEnvelope>(
    request: Observable<T>,
    shows: Shows,
    busyText?: string,
  ): Promise<Outcome<T>> {
    if (this.asking && this.loader.isLoaderShowing) {
      return { dealtWith: true };
    }
    this.outdated.next();
    this.asking = request;
    const wanted = request.pipe(takeUntil(this.outdated), takeUntilDestroyed(this.life));
    const outcome = await this.answers.load(wanted, shows, busyText);
    this.asking = this.asking === request ? undefined : this.asking;
    return outcome;
  }

  /** Asks for what opens above the page, and drops the answer if the user has gone on since. */
  lookUp<T extends AnswerEnvelope>(request: Observable<T>, shows: Shows): Promise<Outcome<T>> {
    const isWanted = defer(() => of(this.presence.isFree)).pipe(filter(Boolean));
    const wanted = request.pipe(
      switchMap(answer => isWanted.pipe(map(() => answer))),
      catchError(failure => isWanted.pipe(switchMap(() => throwError(() => failure as Error)))),
      takeUntil(this.presence.left),
    );
    return this.load(wanted, shows);
  }
}
