// How long the user waits, on a processor four times as slow as this one, as a phone's would be.
// `tsx scripts/measure.ts stock` measures only what has that in its name.
import { chromium, type Browser, type Page } from '@playwright/test';
import { session, type House } from '../e2e/fixtures';
import { startShop, type ServerOptions } from '../shop/server';
import { build } from './angular';
import { findChromium } from './chromium';
import { firstLoad } from './first-load';
import { longLists } from './long-lists';
import { measureLongLists } from './measure/long-list';
import { designSuggestions, lotSearch } from './measure/stock-form';

const ROUNDS = 10;
const EMPTY = '.angular/empty';

interface Row {
  name: string;
  /** Who is logged in. */
  house?: House;
  /** How the shop is opened, and with which build. */
  shop?: ServerOptions;
  /** Gives the milliseconds that count. */
  run: (page: Page) => Promise<number>;
}

/** What the others are compared with. */
const emptyPage: Row = {
  name: 'Empty page',
  shop: { app: EMPTY },
  run: page => open(page, 'page-empty'),
};

const rows: Row[] = [
  { name: 'Login page', run: page => open(page, 'authentication-page ion-input') },
  { name: 'Home, logged in', house: 'jewellery', run: page => open(page, 'page-home .tile') },
  { name: 'Lot search', house: 'jewellery', shop: { isLarge: true }, run: lotSearch },
  { name: 'Design suggestions', house: 'silver', shop: { isLarge: true }, run: designSuggestions },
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

async function measureRows(browser: Browser, rows: Row[]): Promise<void> {
  build('--configuration', 'empty');
  const kilobytes = (folder: string) => `${Math.round(firstLoad(folder) / 1000)} kB`;
  console.log(`First load, compressed: ${kilobytes('dist')}; empty page ${kilobytes(EMPTY)}`);

  const times = new Map(rows.map(({ name }) => [name, [] as number[]]));
  for (let round = 0; round < ROUNDS; round++) {
    for (const { name, house, shop: options, run } of rows) {
      const shop = await startShop(options);
      const localStorage = house ? [await session(shop.address, house)] : [];
      const context = await browser.newContext({
        baseURL: shop.address,
        viewport: { width: 390, height: 844 },
        storageState: { cookies: [], origins: [{ origin: shop.address, localStorage }] },
      });
      const page = await context.newPage();
      const phone = await context.newCDPSession(page);
      await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
      times.get(name)?.push(await run(page));
      await context.close();
      await shop.close();
    }
  }
  // Whatever else the computer does can only slow a round down, so the quickest tells most.
  const empty = Math.min(...(times.get(emptyPage.name) ?? []));
  for (const [name, values] of times) {
    const time = Math.min(...values);
    const ratio = (time / empty).toFixed(2);
    console.log(
      `${name.padEnd(20)}${time.toFixed(0).padStart(6)} ms, ${ratio} times the empty page`,
    );
  }
}

const wanted = new RegExp(process.argv[2] ?? '', 'i');
const named = <T extends { name: string }>(all: T[]) => all.filter(({ name }) => wanted.test(name));
const [namedRows, namedLists] = [named(rows), named(longLists)];
if (namedRows.length + namedLists.length === 0) {
  throw new Error(`There are only: ${[...rows, ...longLists].map(({ name }) => name).join('; ')}.`);
}
const browser = await chromium.launch({ executablePath: findChromium() });
if (namedRows.length > 0) {
  await measureRows(browser, [emptyPage, ...namedRows]);
}
if (namedLists.length > 0) {
  await measureLongLists(browser, namedLists);
}
await browser.close();
