import { TestBed } from '@angular/core/testing';
import { Subject, type Observable } from 'rxjs';
import { vi } from 'vitest';
import { LoaderProvider } from '../core/messages/loader';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { LoginUserSessionProvider, type SessionRecord } from '../core/session/session';
import { providers } from '../providers';

/** A request that waits until the test answers it. */
export class Request {
  readonly asked: unknown[][] = [];
  private readonly replies: Subject<never>[] = [];

  readonly send = (...query: unknown[]): Observable<never> => {
    const reply = new Subject<never>();
    this.asked.push(query);
    this.replies.push(reply);
    return reply;
  };

  /** Answers the newest request, unless another is named. */
  answer(body: object, which = -1): void {
    this.replies.at(which)?.next({ response: 'success', ...body } as never);
  }

  fail(): void {
    this.replies.at(-1)?.error(new Error('Timed out'));
  }
}

/** An app whose base currency is the rupee. It notes its alerts and its busy indicator. */
export function reportApp() {
  TestBed.configureTestingModule({ providers });
  const app = { alerts: [] as string[], busy: undefined as string | undefined };
  const Currency = { code: 'INR', currency_code: 'INR', unicode: '&#8377;' };
  const session = { currency_data: { Currency } } as SessionRecord;
  vi.spyOn(TestBed.inject(LoginUserSessionProvider), 'getUserSessionData').mockReturnValue(session);
  TestBed.inject(ProSpecificLib).showAlert = (_, message) => app.alerts.push(message);
  Object.assign(TestBed.inject(LoaderProvider), {
    startLoader: (text = '') => (app.busy ??= text),
    stopLoader: () => (app.busy = undefined),
  });
  return app;
}
