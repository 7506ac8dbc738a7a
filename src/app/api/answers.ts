import { inject, Injectable } from '@angular/core';
import { catchError, firstValueFrom, of, type Observable } from 'rxjs';
import { GlobalCustomLib } from '../core/global-custom-lib';
import { LoaderProvider } from '../core/loader';
import { ProSpecificLib } from '../core/pro-specific-lib';
import { LoginUserSessionProvider } from '../core/session';
import type { AnswerEnvelope } from './records';

/**
 * What a page shows in place of its data after a load: no network, a message instead of an
 * answer, or an error. `errorsGo` says whether the user is told of an error beside the panel, and
 * `mark` ends the short texts about the network.
 */
export class Panel {
  reason?: 'internet' | 'message' | 'error';
  message = '';

  constructor(
    readonly errorsGo: 'alert' | 'list' | 'nowhere' = 'nowhere',
    readonly mark: '' | '!' = '',
  ) {}

  show(reason: Panel['reason'], message = ''): void {
    this.reason = reason;
    this.message = message;
  }

  clear(): void {
    this.show(undefined);
  }
}

/**
 * Where the messages of an answer go. "alert": the one standard alert. "list": the same, but a
 * refusal's errors as a list, after a save. A panel: in place of the page's data.
 */
export type Shows = 'alert' | 'list' | 'nowhere' | Panel;

/**
 * How every request ends for a page: with an `answer`; with nothing usable (both unset: go on
 * without data); or `dealtWith` (shown, logged out or cancelled: do nothing more).
 */
export interface Outcome<T> {
  answer?: T;
  dealtWith: boolean;
}

const CANCELLED = { response: 'cancelled' } as const;

/** Reads what the server wraps around its answers, for the whole app. */
@Injectable({ providedIn: 'root' })
export class Answers {
  private readonly lib = inject(GlobalCustomLib);
  private readonly loader = inject(LoaderProvider);
  private readonly pro = inject(ProSpecificLib);
  private readonly session = inject(LoginUserSessionProvider);

  /** Always settles, and never rejects. */
  async ask<T extends AnswerEnvelope>(request: Observable<T>, shows: Shows): Promise<Outcome<T>> {
    return this.read(request, shows, false);
  }

  /**
   * The same under the busy indicator, which ends before anything is shown. It stays when the
   * request was cancelled, since a newer one runs.
   */
  async load<T extends AnswerEnvelope>(
    request: Observable<T>,
    shows: Shows,
    busyText = '',
  ): Promise<Outcome<T>> {
    this.loader.startLoader(busyText);
    return this.read(request, shows, true);
  }

  /** Waits until the request is over, whatever becomes of it, and shows nothing. */
  async settle(request: Observable<unknown>): Promise<void> {
    await firstValueFrom(request.pipe(catchError(() => of(null))), { defaultValue: null });
  }

  private async read<T extends AnswerEnvelope>(
    request: Observable<T>,
    shows: Shows,
    busy: boolean,
  ): Promise<Outcome<T>> {
    const askedWith = this.session.getUserAuthToken();
    const settling = request.pipe<T | null>(catchError(() => of(null)));
    const answer = await firstValueFrom(settling, { defaultValue: CANCELLED });
    if (answer === CANCELLED) {
      return { dealtWith: true };
    }
    if (busy) {
      this.loader.stopLoader();
    }
    if (!answer) {
      return { dealtWith: false };
    }
    if (shows instanceof Panel) {
      shows.clear();
    }
    if (answer.response === 'success') {
      return { answer, dealtWith: false };
    }
    return { dealtWith: this.refused(answer, shows, askedWith) };
  }

  /** True when nothing is left for the page to do. */
  private refused(answer: AnswerEnvelope, shows: Shows, askedWith: string | undefined): boolean {
    const { response, message = '', errors = [] } = answer;
    switch (response) {
      case undefined:
      case '':
        return this.tell(this.pro.serverNotRespMsg, shows);
      case 'invalid_user_auth':
        // A late answer to the session before must not end the one that has begun since.
        if (askedWith && askedWith === this.session.getUserAuthToken()) {
          this.lib.forceFullyLogout();
        }
        return true;
      case 'invalid_api_auth':
        return this.tell(message, shows);
      case 'error':
        return this.refusal(message, errors, shows);
      case 'internet': // The request service has told the user, where it should.
        if (shows instanceof Panel) {
          shows.show('internet');
        }
        return shows !== 'nowhere';
      default:
        return false;
    }
  }

  private tell(message: string, shows: Shows): boolean {
    if (shows instanceof Panel) {
      shows.show('message', message);
    } else if (shows !== 'nowhere') {
      this.pro.showAlert('ALERT!', message);
    }
    return shows !== 'nowhere';
  }

  private refusal(message: string, errors: string[], shows: Shows): boolean {
    const errorsGo = shows instanceof Panel ? shows.errorsGo : shows;
    if (shows instanceof Panel) {
      shows.show('error');
    }
    if (errorsGo === 'list') {
      void this.lib.showErrorAlert(errors);
    } else if (errorsGo === 'alert') {
      this.pro.showAlert('ALERT!', message);
    }
    return shows !== 'nowhere';
  }
}
