import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { startShop, type RunningShop, type ServerOptions } from '../shop/server';
import { App } from '../shop/testing';
import type { LoginAnswer } from '../src/app/api/company/global-api-service';
import { createFromDataObject } from '../src/app/api/request-fields';

export { expect };

/** Who logs in: the staff of a jewellery shop or of a silver shop. */
export type House = 'jewellery' | 'silver';

/**
 * The day at whose noon a test begins, in the shop and in the browser: it gives the same result at
 * any hour, and no midnight passes while it runs.
 */
export const TODAY = '2024-03-05';

interface Fixtures {
  /** The session of tests that begin logged in: `test.use({ storedSession: 'silver' })`. */
  storedSession: House | undefined;
  /** How the shop is opened: `test.use({ shopOptions: { today: '2024-03-15' } })`. */
  shopOptions: ServerOptions;
  /** Errors in the browser's console that a test means to bring about. */
  expectedErrors: RegExp[];
  /** Whether the app fetches all its pages in advance at full speed, as it does for a user. */
  hasIdleTime: boolean;
  /** The running shop, which no other test sees; `running.shop` is what it holds. */
  running: RunningShop;
}

export const test = base.extend<Fixtures>({
  storedSession: [undefined, { option: true }],
  shopOptions: [{}, { option: true }],
  expectedErrors: [[], { option: true }],
  hasIdleTime: [false, { option: true }],

  running: async ({ shopOptions }, use) => {
    const running = await startShop({ today: TODAY, ...shopOptions });
    await use(running);
    await running.close();
  },

  baseURL: async ({ running }, use) => {
    await use(running.address);
  },

  storageState: async ({ running, storedSession }, use) => {
    const localStorage = storedSession ? [await session(running.address, storedSession)] : [];
    await use({ cookies: [], origins: [{ origin: running.address, localStorage }] });
  },

  // `SLOWDOWN=4 npx playwright test` runs the journeys on a processor four times as slow.
  page: async ({ page, context }, use) => {
    const rate = Number(process.env['SLOWDOWN']);
    if (rate > 1) {
      const browser = await context.newCDPSession(page);
      await browser.send('Emulation.setCPUThrottlingRate', { rate });
    }
    await use(page);
  },

  context: async ({ context, running, expectedErrors, hasIdleTime }, use) => {
    await context.addInitScript(setClock, running.shop.clock.ahead);
    if (!hasIdleTime) {
      await context.addInitScript(rationIdleTime);
    }
    const errors: string[] = [];
    context.on('weberror', error => errors.push(String(error.error())));
    context.on('console', message => {
      if (message.type() === 'error') {
        errors.push(`${message.text()} (${message.location().url})`);
      }
    });
    await use(context);
    const unexpected = errors.filter(text => !expectedErrors.some(error => error.test(text)));
    expect(unexpected, 'errors in the browser').toEqual([]);
  },
});

/** Runs in the page, and sets its clock ahead by so many milliseconds. */
export function setClock(ahead: number): void {
  const now = Date.now.bind(Date);
  Date.now = () => now() + ahead;
  window.Date = new Proxy(Date, {
    construct: (date, given: unknown[], made) =>
      Reflect.construct(date, given.length > 0 ? given : [Date.now()], made) as Date,
  });
}

/**
 * Runs in the page. Fetching every page in advance would cost more than many a journey does, so
 * after those of the start an idle moment is long in coming.
 */
function rationIdleTime(): void {
  const whenIdle = window.requestIdleCallback.bind(window);
  const later = window.setTimeout.bind(window);
  let atOnce = 5;
  window.requestIdleCallback = task =>
    atOnce-- > 0 ? whenIdle(task) : later(() => whenIdle(task), 5000);
}

/** Logs in as a user does. */
export async function logIn(page: Page, house: House): Promise<void> {
  await page.goto('/');
  await page.getByPlaceholder('Enter Username/ Id').fill(house);
  await page.getByPlaceholder('Enter Password').fill('demo');
  await page.getByRole('button', { name: 'Login' }).click();
  await expect(page.getByPlaceholder('Enter Password')).toBeHidden();
}

/** The name of what a page shows: the home has that of its business. */
export const heading = (page: Page, name: string): Locator =>
  page.getByRole('heading', { name, exact: true });

/**
 * Waits until the element shows and nothing slides any more. A click on what still moves is tried
 * again after scrolling, which turns a calendar's month or moves a page.
 */
export async function atRest(element: Locator): Promise<void> {
  await expect(element).toBeVisible();
  await element
    .page()
    .waitForFunction(() =>
      [document, ...[...document.querySelectorAll('ion-modal')].map(modal => modal.shadowRoot)]
        .flatMap(root => root?.getAnimations() ?? [])
        .every(
          ({ playState, effect }) =>
            playState !== 'running' || effect?.getTiming().iterations === Infinity,
        ),
    );
}

/** The entry that the app keeps of a login. */
export async function session(
  address: string,
  username: House,
): Promise<{ name: string; value: string }> {
  const login = createFromDataObject('User', { username, password: 'demo' });
  const answer = await new App(address).post<LoginAnswer>('/users/loginAPI.json', login);
  const { auth_token, user_data, currency_data, basics, site_info } = answer;
  const applicationLogo = site_info?.logo_thumb;
  const parts = { auth_token, user_data, currency_data, site_info, applicationLogo };
  return { name: 'logedInUserData', value: JSON.stringify({ ...parts, prmissionData: basics }) };
}
