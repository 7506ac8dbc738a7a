// How long the user waits, on a processor four times as slow as this one, as a phone's would be.
// `tsx scripts/measure.ts stock` measures only what has that in its name.
import { chromium, type Browser, type Page } from '@playwright/test';
import type { House } from '../e2e/fixtures';
import { startShop, type ServerOptions } from '../shop/server';
import { build } from './angular';
import { findChromium } from './chromium';
import { firstLoad } from './first-load';
import { longLists } from './long-lists';
import { measureLongLists } from './measure/long-list';
import { heavyPages, measureMemory } from './measure/memory';
import { newPage, slowDown } from './measure/new-page';
import { designSuggestions, lotSearch } from './measure/stock-form';
import { measureTaps, taps } from './measure/taps';

const ROUNDS = 20;
const EMPTY = '.angular/empty';

interface Row {
  name: string;
  /** The house whose staff is logged in. */
  house?: House;
  /** The shop's options, and the build that it serves. */
  shop?: ServerOptions;
  /** Measures, and returns the milliseconds that count. */
  run: (page: Page) => Promise<number>;
}

/** The page with which the others are compared. */
const emptyPage: Row = {
  name: 'Empty page',
  shop: { app: EMPTY },
  run: page => open(page, 'page-empty'),
};

const rows: Row[] = [
  { name: 'Login page', run: page => open(page, 'authentication-page input') },
  { name: 'Home, logged in', house: 'jewellery', run: page => open(page, 'page-home .tile') },
  { name: 'Lot search', house: 'jewellery', shop: { isLarge: true }, run: lotSearch },
  { name: 'Design suggestions', house: 'silver', shop: { isLarge: true }, run: designSuggestions },
];

/** How long a page takes from its address to the first frame with the element. */
async function open(page: Page, selector: string): Promise<number> {
  await page.goto('/', { waitUntil: 'commit' });
  return seen(page, selector);
}

/** The time from the page's address to the first frame that shows the element, by its own clock. */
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
      const page = await newPage(browser, shop, house);
      await slowDown(page);
      times.get(name)?.push(await run(page));
      await page.close();
      await shop.close();
    }
  }
  // Whatever else the computer does can only slow a round down, so the quickest tells most. The
  // middle one shows whether it was luck.
  const empty = times.get(emptyPage.name) ?? [];
  console.log(
    `Of ${ROUNDS} rounds the quickest and the middle one, and how many times the empty page`,
  );
  for (const [name, values] of times) {
    const figures = [0, ROUNDS / 2].map(place => {
      const time = nth(values, place);
      return `${time.toFixed(0).padStart(8)} ms  ${(time / nth(empty, place)).toFixed(2)}`;
    });
    console.log(name.padEnd(20) + figures.join(''));
  }
}

function nth(times: number[], place: number): number {
  return [...times].sort((a, b) => a - b)[place] ?? NaN;
}

const wanted = new RegExp(process.argv[2] ?? '', 'i');

/** Measures the wanted rows of a table, if it has any. */
function table<T extends { name: string }>(
  all: T[],
  measure: (browser: Browser, rows: T[]) => Promise<void>,
) {
  const rows = all.filter(({ name }) => wanted.test(name));
  return {
    names: all.map(({ name }) => name),
    run: (browser: Browser) => rows.length > 0 && measure(browser, rows),
  };
}

const tables = [
  table(rows, (browser, named) => measureRows(browser, [emptyPage, ...named])),
  table(taps, measureTaps),
  table(longLists, measureLongLists),
  table(heavyPages, measureMemory),
];
const names = tables.flatMap(({ names }) => names);
if (!names.some(name => wanted.test(name))) {
  throw new Error(`There are only: ${names.join('; ')}.`);
}
const browser = await chromium.launch({ executablePath: findChromium() });
for (const { run } of tables) {
  await run(browser);
}
await browser.close();
