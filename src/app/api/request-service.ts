import { HttpClient } from '@angular/common/http';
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
import { LoaderProvider } from '../core/messages/loader';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { InternetServiceProvider } from '../core/phone/internet-service';
import { LoginUserSessionProvider } from '../core/session/session';
import { settings } from '../core/settings';
import type { ReportPage } from './queries';
import type { AnswerEnvelope } from './records';
import { multipartForm, queryText, type Field, type Values } from './request-fields';
import { soundAnswer } from './sound-answer';

/** How a request is treated, where that isn't as most are. */
export interface RequestRules {
  /** While offline the user is told, or not, or the request is sent all the same. */
  offline?: 'alert' | 'silent' | 'unchecked';
  /** Whether `abortAllHttpRequest` ends the request. */
  cancellable?: boolean;
  /** How long the request may take, in milliseconds; 0 for as long as it likes. */
  timeLimit?: number;
  /** The request runs before there is a session. */
  withoutSession?: boolean;
  /** The server that is asked in place of the shop's. */
  server?: string;
}

/** For details and reports, whose page shows a panel of its own. */
export const SILENT: RequestRules = { offline: 'silent' };
/** For lists that a newer search or filter replaces. */
export const LIST: RequestRules = { offline: 'silent', cancellable: true };
/** For what is offered to choose from while the user types. */
export const CHOICES: RequestRules = { cancellable: true };

/**
 * Sends requests to the shop's server: one when the answer is listened for, which then comes, fails
 * or, after `abortAllHttpRequest`, stays away.
 */
export abstract class RequestService {
  private readonly http = inject(HttpClient);
  private readonly internet = inject(InternetServiceProvider);
  private readonly loader = inject(LoaderProvider);
  private readonly session = inject(LoginUserSessionProvider);

  /** The limit of requests that bring none of their own, in milliseconds. */
  protected readonly timeLimit: number = 30_000;
  /** The server that is asked while the app knows no shop's. */
  readonly baseApiUrl = isPhone() ? settings.defaultServer : '/api';
  private apiUrl = this.baseApiUrl;
  private readonly ngUnsubscribe = new Subject<void>();

  /** Each service is made when the first page needs it, and finds the shop's server by itself. */
  constructor() {
    const address = inject(ProSpecificLib).getAuthenticateURL();
    if (address !== null) {
      this.setAuthUrl(address);
    }
  }

  /** Takes the shop's address. In a browser the page's own server passes the requests on. */
  setAuthUrl(address: string): void {
    this.apiUrl = isPhone() ? address : '/api_2';
  }

  /** Ends the pending cancellable requests of this service, whichever page made them. */
  abortAllHttpRequest(): void {
    this.ngUnsubscribe.next();
  }

  protected get<T extends AnswerEnvelope>(
    path: string,
    query: Values = {},
    rules: RequestRules = {},
  ): Observable<T> {
    const text = queryText(query);
    return this.send<T>('GET', text ? `${path}?${text}` : path, rules);
  }

  /** Asks for a page of a list, mostly with an empty "limit" at the end. */
  protected getPage<T extends AnswerEnvelope>(
    path: string,
    page: ReportPage,
    query: Values,
    rules: RequestRules,
  ): Observable<T> {
    return this.get<T>(path, { page, ...query, limit: '' }, rules);
  }

  protected post<T extends AnswerEnvelope>(
    path: string,
    fields: readonly Field[],
    rules: RequestRules = {},
  ): Observable<T> {
    return this.send<T>('POST', path, rules, multipartForm(fields));
  }

  private send<T extends AnswerEnvelope>(
    method: 'GET' | 'POST',
    path: string,
    rules: RequestRules,
    body?: FormData,
  ): Observable<T> {
    const { offline = 'alert', timeLimit = this.timeLimit, server = this.apiUrl } = rules;
    if (offline !== 'unchecked' && !this.internet.isConnected) {
      this.loader.stopLoader();
      const answer: Observable<AnswerEnvelope> = this.internet.whatIsStatus(offline === 'alert');
      return answer as Observable<T>;
    }
    // Some hosts let a browser keep every answer, whatever was saved since.
    const sent = { body, headers: this.headers(rules), cache: 'no-store' } as const;
    return this.http.request<unknown>(method, server + path, sent).pipe(
      map(answer => soundAnswer(answer) as T),
      timeLimit > 0 ? timeout(timeLimit) : identity,
      rules.cancellable ? takeUntil(this.ngUnsubscribe) : identity,
      catchError((failure: Error) => this.handleError(failure)),
    );
  }

  private headers({ withoutSession }: RequestRules): Record<string, string> {
    return {
      Accept: 'application/json',
      'api-auth': settings.applicationKey,
      ...(withoutSession ? {} : { 'User-Auth': this.session.getUserAuthToken() ?? '' }),
    };
  }

  /** Logs the message alone: a reply that can't be read may hold the token of a login. */
  private handleError(failure: Error): Observable<never> {
    console.debug('error in handleError', failure.message);
    return throwError(() => failure);
  }
}
