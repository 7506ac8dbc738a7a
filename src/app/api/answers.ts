import { inject, Injectable } from '@angular/core';
import { catchError, firstValueFrom, map, NEVER, of, takeUntil, type Observable } from 'rxjs';
import { GlobalCustomLib } from '../core/messages/global-custom-lib';
import { LoaderProvider } from '../core/messages/loader';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { LoginUserSessionProvider } from '../core/session/session';
import { isUnknown, NOTHING, type Outcome } from './outcome';
import { Panel } from './panel';
import type { AnswerEnvelope } from './records';

/**
 * Where the messages of an answer go. "alert": the one standard alert. "list": the same, but a
 * refusal's errors as a list, after a save. A panel: in place of the page's data.
 */
type Place = 'alert' | 'list' | 'nowhere' | Panel;

/** A place for each trouble that doesn't go where the `others` do: `{ blank: panel, others: 'alert' }`. */
interface Places {
  /** No answer came: a time-out, a broken connection, an error of the server, an unknown word. */
  failed?: Place;
  /** The answer has no `response`. */
  blank?: Place;
  /** The server said "invalid_api_auth". */
  wrongKey?: Place;
  /** The server said "error". */
  refused?: Place;
  /** There is no network. Most requests tell of it themselves: here an alert has to be named. */
  offline?: Place;
  others: Place;
}

export type Shows = Place | Places;

const CANCELLED = { response: 'cancelled' } as const;

/** Reads what the server wraps around its answers, for the whole app. */
@Injectable({ providedIn: 'root' })
export class Answers {
  private readonly lib = inject(GlobalCustomLib);
  private readonly loader = inject(LoaderProvider);
  private readonly pro = inject(ProSpecificLib);
  private readonly session = inject(LoginUserSessionProvider);

  /** How many requests run under the busy indicator. */
  private loads = 0;

  /** Asks, and always settles: a request that failed doesn't reject. */
  async ask<T extends AnswerEnvelope>(request: Observable<T>, shows: Shows): Promise<Outcome<T>> {
    return this.read(request, shows);
  }

  /**
   * Asks under the busy indicator, which ends before anything is shown. A request that was
   * cancelled leaves it to the newer one, if that has one too.
   */
  async load<T extends AnswerEnvelope>(
    request: Observable<T>,
    shows: Shows,
    busyText = '',
  ): Promise<Outcome<T>> {
    this.loads++;
    this.loader.startLoader(busyText);
    return this.read(request, shows, isCancelled => {
      this.loads--;
      if (!isCancelled || this.loads === 0) {
        this.loader.stopLoader();
      }
    });
  }

  /** Waits until the request is over, whatever becomes of it, and shows nothing. */
  async settle(request: Observable<unknown>): Promise<void> {
    await firstValueFrom(request.pipe(catchError(() => of(null))), { defaultValue: null });
  }

  private async read<T extends AnswerEnvelope>(
    request: Observable<T>,
    shows: Shows,
    ended?: (isCancelled: boolean) => void,
  ): Promise<Outcome<T>> {
    const places = typeof shows === 'string' || shows instanceof Panel ? { others: shows } : shows;
    const panel = places.others instanceof Panel ? places.others : undefined;
    const askedWith = this.session.getUserAuthToken();
    const settling = request.pipe(
      map(answer => (isUnknown(answer) ? null : answer)),
      catchError(() => of(null)),
      takeUntil(panel?.outdated ?? NEVER),
    );
    const answer = await firstValueFrom(settling, { defaultValue: CANCELLED });
    ended?.(answer === CANCELLED);
    if (answer === CANCELLED) {
      return { dealtWith: true };
    }
    panel?.clear();
    if (answer?.response === 'success') {
      return answer === NOTHING ? { dealtWith: false } : { answer, dealtWith: false };
    }
    const dealtWith = this.report(answer, places, askedWith);
    return answer?.response ? { dealtWith } : { dealtWith, failed: !answer, isUnclear: true };
  }

  /** Tells of trouble; true when nothing is left for the page to do. */
  private report(answer: AnswerEnvelope | null, places: Places, askedWith?: string): boolean {
    const { others } = places;
    if (!answer?.response) {
      return this.tell(
        this.pro.serverNotRespMsg,
        (answer ? places.blank : places.failed) ?? others,
      );
    }
    // A refusal that gives no reason is told all the same.
    const { response, message = this.pro.serverNotRespMsg, errors = [] } = answer;
    switch (response) {
      case 'invalid_user_auth':
        // A late answer to the session before must not end the one that has begun since.
        if (askedWith && askedWith === this.session.getUserAuthToken()) {
          this.lib.forceFullyLogout();
        }
        return true;
      case 'invalid_api_auth':
        return this.tell(message, places.wrongKey ?? others);
      case 'error':
        return this.refusal(message, errors, places.refused ?? others);
      default:
        return this.offline(places);
    }
  }

  private offline({ offline, others }: Places): boolean {
    const shows = offline ?? others;
    if (shows instanceof Panel) {
      shows.show('internet');
    } else if (offline) {
      this.tell(this.pro.noInternetMsg, offline);
    }
    return shows !== 'nowhere';
  }

  private tell(message: string, shows: Place): boolean {
    if (shows instanceof Panel) {
      shows.show('message', message);
    } else if (shows !== 'nowhere') {
      this.pro.showAlert('ALERT!', message);
    }
    return shows !== 'nowhere';
  }

  private refusal(message: string, errors: string[], shows: Place): boolean {
    const errorsGo = shows instanceof Panel ? shows.errorsGo : shows;
    if (shows instanceof Panel) {
      shows.show('error');
    }
    if (errorsGo === 'list') {
      void this.lib.showErrorAlert(errors.length > 0 ? errors : [message]);
    } else if (errorsGo === 'alert') {
      this.pro.showAlert('ALERT!', message);
    }
    return shows !== 'nowhere';
  }
}
