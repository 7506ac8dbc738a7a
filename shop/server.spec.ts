/*
 * Starts the shop's server and asks it over HTTP, checking what comes back for logins, customers,
 * pictures, the app's own files and requests passed on to a real shop. Tests that take `running`
 * or `app` from the fixtures get a demonstration shop of their own, so a changed password or a new
 * customer reaches no other test. The others call `startShop` themselves because they need other
 * options, and have to close what they opened. Where a real shop is needed, a small local server
 * plays it and notes what it was asked.
 */
import { once } from 'node:events';
import { createServer, get, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { CountsAnswer } from '../src/app/api/company/global-api-service';
import type { SuggestionAnswer } from '../src/app/api/records';
import { createFromDataObject } from '../src/app/api/request-fields';
import { settings } from '../src/app/core/settings';
import { startShop } from './server';
import { App, expect, test } from './testing';

test('only the app is answered, and only its users', async ({ running }) => {
  // No one is logged in here: these headers carry the app's key but no user's token.
  const app = new App(running.address);
  const path = '/dashboard/getCount.json';
  // The empty object replaces the default headers, so even the key is left out, and that is
  // refused before the user is looked at.
  expect(await new App(running.address, {}).get(path)).toMatchObject({
    response: 'invalid_api_auth',
    message: 'This app has no access to the shop.',
  });
  expect(await app.get(path)).toMatchObject({ response: 'invalid_user_auth' });
  expect(await app.get('/checkVersion')).toMatchObject({ response: 'success' });

  // `logIn` returns a new `App` with the token and leaves `app` as it was.
  const user = await app.logIn('silver');
  expect(await user.get(path)).toMatchObject({ response: 'success' });
  await user.get('/users/logout.json');
  // `user` still sends its old token, so a refusal here shows that the server has dropped it, not
  // merely that the client forgot it.
  expect(await user.get(path)).toMatchObject({ response: 'invalid_user_auth' });
});

test('a password is changed with the old one', async ({ running, app }) => {
  const change = (old_password: string, password: string, conforrmpassword: string) => {
    const passwords = { old_password, password, conforrmpassword };
    return app.post('/users/changePassword.json', createFromDataObject('User', passwords));
  };
  // Order matters: both refused attempts must leave the password as it was, since the third still
  // gives `demo` as the old one.
  expect(await change('wrong', 'new', 'new')).toMatchObject({ response: 'error' });
  expect(await change('demo', 'new', 'old')).toMatchObject({ response: 'error' });
  expect(await change('demo', 'new', 'new')).toMatchObject({ response: 'success' });

  const login = createFromDataObject('User', { username: 'jewellery', password: 'demo' });
  const refused = await new App(running.address).post('/users/loginAPI.json', login);
  expect(refused).toMatchObject({ response: 'error', errors: ['Username or password is wrong.'] });
});

test('a new customer can be chosen at once', async ({ app }) => {
  const list = (query: Record<string, string | number>) =>
    app.get<SuggestionAnswer>('/customer/select2List.json', { page: 1, ...query });
  const first = await list({ need_paging: 'yes' });
  expect([first.results?.length, first.more]).toEqual([20, true]);
  // With 20 to a page, this and the line before hold for 21 to 60 customers in the seed.
  expect((await list({ need_paging: 'yes', page: 3 })).more).toBe(false);

  // The terms travel as parallel lists whose names end in `[]`; one entry in each makes the single
  // term that is read back below.
  const fields = [
    ...createFromDataObject('Customer', {
      customer_name: 'Zara "Z" Ali',
      phone_no: '9',
      email: '',
    }),
    ['CustomerTerm[term_days][]', 30] as [string, number],
    ['CustomerTerm[amt_percent][]', 100] as [string, number],
    ['CustomerTerm[id][]', ''] as [string, string],
  ];
  expect(await app.post('/customer/add.json', fields)).toMatchObject({
    customer_data: { Customer: { customer_name: 'Zara "Z" Ali' } },
  });
  expect(await app.post('/customer/add.json', fields)).toMatchObject({ response: 'error' });

  // Searching ignores case and may begin inside the name: `z" aLI` is found in `Zara "Z" Ali`. One
  // result also shows that the refused second attempt stored nothing.
  const found = await list({ need_paging: 'no', q: 'z" aLI' });
  expect(found.results).toHaveLength(1);
  const terms = { customer_id: found.results?.[0]?.id };
  expect(await app.get('/customer/customerTerms.json', terms)).toMatchObject({
    terms: [{ CustomerTerm: { term_days: 30, amt_percent: 100 } }],
  });
});

test('a photograph has an address in every size; nothing else is taken for one', async ({
  app,
}) => {
  const upload = (file: string) => app.post('/gallery/uploadGallaryBase64.json', [['file', file]]);
  const photograph = Buffer.from('a photograph').toString('base64');
  const { url } = (await upload(`data:image/jpg;base64,${photograph}`)) as { url?: object[] };
  for (const address of ['small_url', 'medium_url', 'main_url']) {
    // A missing size becomes an empty address, on which `fetch` rejects, so the test fails instead
    // of skipping it.
    const picture = await fetch((url?.[0] as Record<string, string>)[address] ?? '');
    expect(picture.headers.get('content-type')).toBe('image/jpeg');
    expect(await picture.text()).toBe('a photograph');
  }
  // The same bytes are refused under another declared type, so the type in the prefix decides, not
  // the content.
  expect(await upload(`data:text/html;base64,${photograph}`)).toMatchObject({ response: 'error' });
  expect(await upload('false')).toMatchObject({ response: 'error' });
});

test('the day of the opening decides what is due, in both houses', async ({ app, running }) => {
  const counts = await app.get<CountsAnswer>('/dashboard/getCount.json');
  // A second shop opened for the same day must give equal counts, which holds only while the seed
  // yields the same goods and dates at each start.
  const again = await startShop({ today: '2024-03-05' });
  const other = await (
    await new App(again.address).logIn('jewellery')
  ).get('/dashboard/getCount.json');
  await again.close();
  expect(other).toEqual(counts);
  expect(
    counts.old_notification_count?.map(({ ParticularTemplate }) => ParticularTemplate?.id),
  ).toEqual([16, 15, 36, 41]);
  const silver = await (
    await new App(running.address).logIn('silver')
  ).get<CountsAnswer>('/dashboard/getCount.json');
  // The count of jewellery sales depends on which house asks, while that of gems is the same for
  // both.
  expect(silver.jewellery_sales_count).not.toBe(counts.jewellery_sales_count);
  expect(silver.gems_sales_count).toBe(counts.gems_sales_count);
});

test('the app has every address that is not a file, and no file beside its folder', async () => {
  // The sources stand for a build.
  const running = await startShop({ app: 'src' });
  const ask = (path: string, headers = {}) => fetch(running.address + path, { headers });
  const page = await ask('/any/page');
  expect(await page.text()).toContain('<app-root>');
  const known = { 'if-none-match': page.headers.get('etag') ?? '' };
  // The etag came from `/any/page` yet fits `/`, because both are answered with the same page.
  expect((await ask('/', known)).status).toBe(304);
  expect((await ask('/styles/app.css')).headers.get('content-type')).toContain('text/css');
  expect((await ask('/missing.js')).status).toBe(404);
  // The encoded slash in the first path keeps `fetch` from resolving the dots itself, so they
  // reach the server as written.
  for (const path of ['/..%2fpackage.json', '/%2e%2e/package.json']) {
    expect(await (await ask(path)).text()).not.toContain('lustrelink');
  }
  // What can't be answered doesn't end the shop.
  await expect(ask('/', { range: 'bytes=5-2' })).rejects.toThrow();
  expect((await ask('/')).ok).toBe(true);
  await running.close();
});

test('a real shop answers in place of the demonstration', async () => {
  const asked: string[] = [];
  const real = createServer((request, response) => {
    asked.push(
      `${request.method ?? ''} ${request.url ?? ''} ${String(request.headers['user-auth'])}`,
    );
    response.end('{"response":"success","from":"real"}');
  }).listen(0);
  // Port 0 takes any free port; the shop can be pointed at it only once it is read back.
  const { port } = real.address() as AddressInfo;
  const running = await startShop({ server: `http://localhost:${port}/shop` });
  // Headers given to `App` replace its defaults, so the key has to be listed again beside the
  // token.
  const headers = { 'api-auth': settings.applicationKey, 'User-Auth': 'token' };
  const app = new App(running.address, headers);
  expect(await app.get('/list.json', { q: 'a&b' })).toMatchObject({ from: 'real' });
  expect(await app.post('/users/x.json', [['a', 'b']])).toMatchObject({ from: 'real' });
  // `/api` gives way to the real shop's own path: `/api/list.json?q=a%26b` arrives as
  // `/shop/list.json?q=a%26b`, with the query still encoded and the token kept.
  expect(asked).toEqual(['GET /shop/list.json?q=a%26b token', 'POST /shop/users/x.json token']);
  // Any other computer would have this one's access. Linux has more addresses than this for itself.
  await expect(fetch(running.address.replace('localhost', '127.0.0.2'))).rejects.toThrow();
  real.close();
  // `close` only stops new connections; those kept alive must be dropped too before the shop finds
  // no one to pass the request to.
  real.closeAllConnections();
  expect((await fetch(`${running.address}/api/checkVersion`)).status).toBe(502);
  await running.close();
});

test("a real shop's files come from all its addresses, and none from elsewhere", async () => {
  const asked: (string | undefined)[] = [];
  const policies: unknown[] = [];
  const real = createServer((request, response) => {
    asked.push(request.url);
    // The real shop sends a lax policy of its own, to show that the sandbox takes its place.
    response.setHeader('Content-Security-Policy', 'default-src *').end('%PDF');
  }).listen(0);
  const { port } = real.address() as AddressInfo;
  const running = await startShop({ server: `http://localhost:${port}/shop` });
  // `fetch` would tidy the addresses up.
  const ask = async (path: string) => {
    const sent = get({ port: new URL(running.address).port, path });
    const [answer] = (await once(sent, 'response')) as [IncomingMessage];
    // Answers are noted in the order of asking, so the first three entries belong to the files.
    policies.push(answer.headers['content-security-policy']);
    return Buffer.concat(await answer.toArray()).toString();
  };
  expect(await ask('/api_files/files/May%205.pdf?of=2')).toBe('%PDF');
  await ask('/api_files//other.example/a');
  await ask('/api_files/\\other.example/a');
  // What follows the prefix is put behind the real shop's origin, without `/shop`. Two slashes
  // therefore stay part of the path and don't name a new host, and a backslash arrives as a slash.
  expect(asked).toEqual(['/files/May%205.pdf?of=2', '//other.example/a', '//other.example/a']);
  await ask('/api_files@other.example/a');
  await ask('/api_files.other.example/a');
  await ask('http://other.example/api_files/a');
  expect(asked).toHaveLength(3);
  // Without the sandbox, a page among the files could read the app's login.
  expect(policies.slice(0, 3)).toEqual(['sandbox', 'sandbox', 'sandbox']);
  real.close();
  real.closeAllConnections();
  await running.close();
});

test('the login names the base currency by its code', async ({ running }) => {
  const login = createFromDataObject('User', { username: 'jewellery', password: 'demo' });
  // Asked directly because `logIn` keeps just the token of this answer. The currency's sign comes
  // as an HTML character reference, not as the character itself.
  expect(await new App(running.address).post('/users/loginAPI.json', login)).toMatchObject({
    currency_data: { Currency: { currency_code: 'INR', code: 'INR', unicode: '&#8377;' } },
  });
});
