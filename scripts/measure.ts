// How long the user waits, on a processor four times as slow as this one, as a phone's would be.
import { spawnSync } from 'node:child_process';
import { chromium, type Page } from '@playwright/test';
import { session, type House } from '../e2e/fixtures';
import { startShop } from '../shop/server';
import { findChromium } from './chromium';
import { ng } from './environment';
import { firstLoad } from './first-load';

const ROUNDS = 7;
const EMPTY = '.angular/empty';

interface Row {
  name: string;
  /** Who is logged in. */
  house?: House;
  /** Another build than the app's. */
  app?: string;
  /** Gives the milliseconds that count. */
  run: (page: Page) => Promise<number>;
}

const rows: Row[] = [
  { name: 'Empty page', app: EMPTY, run: page => open(page, 'page-empty') },
  { name: 'Login page', run: page => open(page, 'authentication-page ion-input') },
  { name: 'Home, logged in', house: 'jewellery', run: page => open(page, 'ion-menu-button') },
];

/** From the address to the first frame with the element. */
async function open(page: Page, selector: string): Promise<number> {
  await page.goto('/', { waitUntil: 'commit' });
  return seen(page, selector);
}

/** The page's clock, which starts with its address, at the first frame that shows the element. */
async function seen(page: Page, selector: string): Promise<number> {
  const time = await page.waitForFunction(wanted => {
    const element = document.querySelector(wanted);
    return element?.checkVisibility({ opacityProperty: true }) && performance.now();
  }, selector);
  return Number(await time.jsonValue());
}

spawnSync(process.execPath, [...ng('build'), '--configuration', 'empty'], { stdio: 'ignore' });
const kilobytes = (folder: string) => `${Math.round(firstLoad(folder) / 1000)} kB`;
console.log(`First load, compressed: ${kilobytes('dist')}; empty page ${kilobytes(EMPTY)}`);

const browser = await chromium.launch({ executablePath: findChromium() });
const times = new Map(rows.map(({ name }) => [name, [] as number[]]));
// Round by round, so that whatever else the computer does touches all rows alike.
for (let round = 0; round < ROUNDS; round++) {
  for (const { name, house, app, run } of rows) {
    const { address, close } = await startShop({ app });
    const localStorage = house ? [await session(address, house)] : [];
    const context = await browser.newContext({
      baseURL: address,
      viewport: { width: 390, height: 844 },
      storageState: { cookies: [], origins: [{ origin: address, localStorage }] },
    });
    const page = await context.newPage();
    const phone = await context.newCDPSession(page);
    await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    times.get(name)?.push(await run(page));
    await context.close();
    await close();
  }
}
await browser.close();

const median = (values: number[] = []) => values.sort((a, b) => a - b)[ROUNDS >> 1] ?? 0;
const empty = median(times.get('Empty page'));
for (const [name, values] of times) {
  const time = median(values);
  console.log(`${name.padEnd(24)}${time.toFixed(0).padStart(6)} ms ${(time / empty).toFixed(2)}`);
}
