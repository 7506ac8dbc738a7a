/*
 * Tests how requests are sent, answered, timed out and ended, by way of the concrete API services
 * that pages call. Before each test the clock is faked and Angular gets the app's own providers
 * together with a testing backend, which holds requests until the test settles them. `heard`
 * subscribes and keeps a running record of answers, failure and completion, which the tests
 * compare at chosen moments of the faked clock. Services are made on the first `TestBed.inject`,
 * so whatever they read while being made has to be set up before that.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import type { Observable } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LoaderProvider } from '../core/messages/loader';
import { ProSpecificLib } from '../core/messages/pro-specific-lib';
import { InternetServiceProvider } from '../core/phone/internet-service';
import { LoginUserSessionProvider } from '../core/session/session';
import { settings } from '../core/settings';
import { providers } from '../providers';
import { GlobalApiService } from './company/global-api-service';
import { ApiServiceProvider } from './jewellery/jewellery-api-service';
import { SilverApiServiceProvider } from './silver/silver-api-service';

const login = {
  username: 'asha',
  password: 'secret',
  device_type: 'not found',
  device_id: 'not found',
  device_token: null,
} as const;

let http: HttpTestingController;

beforeEach(() => {
  // The clock is faked before a request starts, since `timeout` sets its timer on subscription and
  // would otherwise wait in real time.
  vi.useFakeTimers();
  // The testing backend comes last: of several providers for one token Angular takes the last.
  TestBed.configureTestingModule({ providers: [...providers, provideHttpClientTesting()] });
  http = TestBed.inject(HttpTestingController);
});

afterEach(() => {
  localStorage.clear();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** What a page hears of a request, in order. */
function heard(request: Observable<unknown>): unknown[] {
  const events: unknown[] = [];
  request.subscribe({
    next: answer => events.push(answer),
    // Without an error callback RxJS would throw the failure later, from a timer of its own.
    error: () => events.push('failed'),
    complete: () => events.push('over'),
  });
  // The array goes on filling after it is returned, so a test can read it again after an answer or
  // a step of the clock.
  return events;
}

it('sends nothing while offline, and answers when the call is over', () => {
  // This has to precede the call: the connection is looked at when the method is called, not on
  // subscription.
  TestBed.inject(InternetServiceProvider).isConnected = false;
  const stopLoader = vi.spyOn(TestBed.inject(LoaderProvider), 'stopLoader');
  const alert = vi.spyOn(TestBed.inject(ProSpecificLib), 'showAlert').mockReturnValue();
  const api = TestBed.inject(ApiServiceProvider);
  const answer = heard(api.getSalesDetail('J1'));
  expect(stopLoader).toHaveBeenCalledOnce();
  expect(alert).not.toHaveBeenCalled();
  // The loader is stopped during the call itself, whereas the answer waits for the timers.
  expect(answer).toEqual([]);
  vi.runAllTimers();
  expect(answer).toEqual([{ response: 'internet', status: false }, 'over']);
  heard(api.cancelInvoice('J1'));
  expect(alert).toHaveBeenCalledExactlyOnceWith(
    'INTERNET!',
    'Please check your internet Connection.',
  );
  // Fails if a request is still open at the backend, so it covers both calls above.
  http.verify();
});

it('asks for the counts even while offline', () => {
  TestBed.inject(InternetServiceProvider).isConnected = false;
  heard(TestBed.inject(GlobalApiService).reminderCount());
  http.expectOne('/api/dashboard/getCount.json');
});

it('hands on what the server answers, and fails without an answer', () => {
  const api = TestBed.inject(ApiServiceProvider);
  const ask = () => heard(api.getActiveStockCount());
  const refusal = { response: 'error', message: 'No' };
  // The four requests are equal and told apart by order alone, as `match` returns them in the
  // order they were sent. A refusal with status 200 is an answer; the same body with status 500 is
  // a failure, and so are an empty body and a lost connection.
  const asked = [ask(), ask(), ask(), ask()];
  const [answered, broken, empty, lost] = http.match('/api/jewellery_stock_check/add.json');
  answered?.flush(refusal);
  broken?.flush(refusal, { status: 500, statusText: 'Broken' });
  empty?.flush(null);
  lost?.error(new ProgressEvent('error'));
  expect(asked).toEqual([[refusal, 'over'], ['failed'], ['failed'], ['failed']]);
});

it('keeps the answer to a login out of the log', () => {
  const log = vi.spyOn(console, 'debug').mockReturnValue();
  heard(TestBed.inject(GlobalApiService).loginUser(login));
  http
    .expectOne('/api/users/loginAPI.json')
    .flush({ auth_token: 'T0KEN' }, { status: 500, statusText: 'Broken' });
  expect(log).toHaveBeenCalledOnce();
  // All logged arguments are searched: had the failure object been logged in place of its message,
  // the reply's body would bring the token along.
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/T0KEN|secret/);
});

it('gives up after its time', () => {
  const jewellery = TestBed.inject(ApiServiceProvider);
  const common = TestBed.inject(GlobalApiService);
  const line = heard(jewellery.getSalesDetail('J1'));
  const global = heard(common.logoutUser());
  const patient = [
    heard(jewellery.getLotNoForJewellery(1, '', '')),
    heard(common.loginUser(login)),
  ];
  // All four requests start at the same faked moment. 29,999 + 1 reaches the 30,000 ms of the
  // jewellery service.
  vi.advanceTimersByTime(29_999);
  expect(line).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(line).toEqual(['failed']);
  // 30,000 + 269,999 + 1 makes 300,000 ms, the limit of the company service.
  vi.advanceTimersByTime(269_999);
  expect(global).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(global).toEqual(['failed']);
  vi.advanceTimersByTime(3_600_000);
  expect(patient).toEqual([[], []]);
});

it('ends the searches of its own service, time and again, and nothing else', () => {
  const jewellery = TestBed.inject(ApiServiceProvider);
  const silver = TestBed.inject(SilverApiServiceProvider);
  const others = [heard(jewellery.getCustomerList(1)), heard(silver.getMetalsList(1))];
  // Two rounds show that ending requests leaves the service usable: the subject only emits and
  // isn't completed, so later searches can be ended too.
  for (const search of ['a', 'b']) {
    const searches = [heard(jewellery.getMetalsList(1, search)), heard(jewellery.getStonesList(1))];
    expect(searches).toEqual([[], []]);
    jewellery.abortAllHttpRequest();
    // An ended search completes without an answer or a failure.
    expect(searches).toEqual([['over'], ['over']]);
  }
  expect(others).toEqual([[], []]);
});

it('says who asks', () => {
  const session = vi.spyOn(TestBed.inject(LoginUserSessionProvider), 'getUserAuthToken');
  session.mockReturnValue('T0KEN');
  const api = TestBed.inject(GlobalApiService);
  const headers = (request: Observable<unknown>) => {
    heard(request);
    // `expectOne` also takes the request off the open ones, so the next call again finds exactly
    // one.
    const { headers } = http.expectOne(() => true).request;
    return ['Accept', 'api-auth', 'User-Auth'].map(name => headers.get(name));
  };
  const app = ['application/json', settings.applicationKey];
  expect(headers(api.logoutUser())).toEqual([...app, 'T0KEN']);
  // The session has a token here, yet a login doesn't send it. `null` means that the header is
  // absent, not that it is empty.
  expect(headers(api.loginUser(login))).toEqual([...app, null]);
  expect(headers(api.checkVersion())).toEqual([...app, null]);
});

it.each([
  ['web', '/api', '/api_2'],
  ['android', settings.defaultServer, 'https://shop.example'],
  ['ios', settings.defaultServer, 'https://shop.example'],
])('asks the right server on %s', (platform, start, shop) => {
  // The platform is set before the first `inject`, because a service settles its base address
  // while it is made.
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform);
  const api = TestBed.inject(GlobalApiService);
  heard(api.logoutUser());
  api.setAuthUrl('https://shop.example');
  heard(api.logoutUser());
  // The version check still goes to the starting server after the shop's address is set.
  heard(api.checkVersion());
  expect(http.match(() => true).map(({ request }) => request.url)).toEqual([
    `${start}/users/logout.json`,
    `${shop}/users/logout.json`,
    `${start}/checkVersion`,
  ]);

  TestBed.inject(ProSpecificLib).setAuthenticateURL('https://shop.example');
  heard(TestBed.inject(ApiServiceProvider).getActiveStockCount()); // The service is new.
  http.expectOne(`${shop}/jewellery_stock_check/add.json`);
});
