import type { Browser, Page } from '@playwright/test';
import { session, setClock, type House } from '../../e2e/fixtures';
import type { RunningShop } from '../../shop/server';

/** A phone's screen with nothing in its caches, logged in where a house is given. */
export async function newPage(
  browser: Browser,
  { address, shop }: RunningShop,
  house?: House,
): Promise<Page> {
  const localStorage = house ? [await session(address, house)] : [];
  const page = await browser.newPage({
    baseURL: address,
    viewport: { width: 390, height: 844 },
    storageState: { cookies: [], origins: [{ origin: address, localStorage }] },
  });
  await page.addInitScript(setClock, shop.clock.ahead);
  return page;
}

/** Makes the page's processor four times as slow, as a phone's would be. */
export async function slowDown(page: Page): Promise<void> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}
