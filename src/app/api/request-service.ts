import { HttpClient, HttpHeaders } from '@angular/common/http';
import { inject } from '@angular/core';
import {
  catchError,
  identity,
  map,
  Subject,
  takeUntil,
  throwError,
  timeout,
  type Observable,
} from 'rxjs';
import { isPhone } from '../core/device';
import { InternetServiceProvider } from '../core/internet-service';
import { LoaderProvider } from '../core/loader';
import { LoginUserSessionProvider } from '../core/session';
import { settings } from '../core/settings';
import type { AnswerEnvelope } from './records';
import { multipartForm, queryText, type Field, type Query } from './request-fields';

/** Where a request is treated otherwise than most. */
export interface RequestRules {
  /** While offline the user is told, or not, or the request is sent all the same. */
  offline?: 'alert' | 'silent' | 'unchecked';
  /** `abortAllHttpRequest` ends it. */
  cancellable?: boolean;
  /** How long it may take, in milliseconds; 0 for no limit. */
  limit?: number;
  /** Runs before there is a session. */
  withoutSession?: boolean;
}

/** Details and reports: the page shows a panel of its own. */
export const SILENT: RequestRules = { offline: 'silent' };
/** Lists that a newer search or filter replaces. */
export const LIST: RequestRules = { offline: 'silent', cancellable: true };
/** What is offered to choose from while the user types. */
export const CHOICES: RequestRules = { cancellable: true };

/** Sends requests to the shop's server. One call is one request with one answer. */
export abstract class RequestService {
  private readonly http = inject(HttpClient);
  private readonly internet = inject(InternetServiceProvider);
  private readonly loader = inject(LoaderProvider);
  private readonly session = inject(LoginUserSessionProvider);

  /** For requests that bring no limit of their own. */
  protected readonly limit: number = 30_000;
  protected apiUrl = isPhone() ? settings.defaultServer : '/api';
  private readonly ngUnsubscribe = new Subject<void>();

  /** A page in a browser asks its own origin, which passes the request on. */
  setAuthUrl(address: string): void {
    this.apiUrl = isPhone() ? address : '/api_2';
  }

  /** Ends the pending cancellable requests of this service, whichever page made them. */
  abortAllHttpRequest(): void {
    this.ngUnsubscribe.next();
  }

  protected get<T extends AnswerEnvelope>(
    path: string,
    query: Query = {},
    rules: RequestRules = {},
  ): Observable<T> {
    const text = queryText(query);
    return this.send('GET', text ? `${path}?${text}` : path, undefined, rules);
  }

  protected post<T extends AnswerEnvelope>(
    path: string,
    fields: readonly Field[],
    rules: RequestRules = {},
  ): Observable<T> {
    return this.send('POST', path, multipartForm(fields), rules);
  }

  protected send<T extends AnswerEnvelope>(
    method: 'GET' | 'POST',
    path: string,
    body: FormData | undefined,
    { offline = 'alert', cancellable, limit = this.limit, withoutSession }: RequestRules,
    base = this.apiUrl,
  ): Observable<T> {
    if (offline !== 'unchecked' && !this.internet.isConnected) {
      this.loader.stopLoader();
      return this.internet.whatIsStatus(
        offline === 'alert',
      ) as Observable<AnswerEnvelope> as Observable<T>;
    }
    const headers = new HttpHeaders({
      Accept: 'application/json',
      'api-auth': settings.applicationKey,
      ...(withoutSession ? {} : { 'User-Auth': this.session.getUserAuthToken() ?? '' }),
    });
    return this.http.request<T | null>(method, base + path, { body, headers }).pipe(
      map(answer => {
        if (answer === null) {
          throw new Error('The answer is empty.');
        }
        return answer;
      }),
      limit > 0 ? timeout(limit) : identity,
      cancellable ? takeUntil(this.ngUnsubscribe) : identity,
      catchError((failure: unknown) => this.handleError(failure)),
    );
  }

  private handleError(failure: unknown): Observable<never> {
    console.debug('error in handleError', failure);
    return throwError(() => failure ?? 'No internet connection');
  }
}
