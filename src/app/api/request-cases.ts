import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { InternetServiceProvider } from '../core/phone/internet-service';
import { providers } from '../providers';
import type { RequestService } from './request-service';

type Request = (...given: never[]) => Observable<unknown>;
type Operation<S> = { [K in keyof S]: S[K] extends Request ? K : never }[keyof S];

/**
 * An operation, what it is given, and what it sends: method, address and fields of the form.
 * Between them stands "silent" where a user without a network isn't told, and "cancellable" where
 * a newer search ends the request.
 */
export type RequestCase<S> = {
  [K in Operation<S>]: [K, S[K] extends (...given: infer G) => unknown ? G : never, string];
}[Operation<S>];

/** Tests a whole service: each of its operations must have a case. */
export function testRequests<S extends RequestService>(
  service: Type<S>,
  cases: RequestCase<S>[],
): void {
  const make = () => {
    TestBed.configureTestingModule({ providers: [...providers, provideHttpClientTesting()] });
    return TestBed.inject(service);
  };

  it.each(cases)('%s', (operation, given, sends) => {
    const api = make();
    const request = api[operation] as (...given: unknown[]) => Observable<unknown>;
    expect(whatIsSent(api, () => request(...given))).toEqual(sends.trim().split(/\s+/));
  });

  it('sends nothing else', () => {
    const api = make();
    const operations = Object.keys(api).filter(key => typeof api[key as keyof S] === 'function');
    expect(new Set(cases.map(([operation]) => operation))).toEqual(new Set(operations));
  });
}

function whatIsSent(api: RequestService, ask: () => Observable<unknown>): string[] {
  const internet = TestBed.inject(InternetServiceProvider);
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  internet.isConnected = false;
  ask();
  internet.isConnected = true;
  const waiting = ask().subscribe();
  const sent = TestBed.inject(HttpTestingController).expectOne(() => true);
  api.abortAllHttpRequest();
  const { method, urlWithParams } = sent.request;
  const form = sent.request.body as FormData | null;
  const rules = [
    ...(alert.mock.calls.length > 0 ? [] : ['silent']),
    ...(sent.cancelled ? ['cancellable'] : []),
  ];
  waiting.unsubscribe(); // A request left open would fail a later test with its time-out.
  return [
    method,
    urlWithParams.replace('/api', ''),
    ...rules,
    ...[...(form ?? [])].map(([name, value]) => `${name}=${value as string}`),
  ];
}
