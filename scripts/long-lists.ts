import type { Browser, Page } from '@playwright/test';
import { session, type House } from '../e2e/fixtures';
import { startShop, type RunningShop } from '../shop/server';

const ROUNDS = 3;
const ITEMS = 2000;
const PAGE = 20;
const CARD = ':is(stock-card, packet-card)';

interface Line {
  name: string;
  house: House;
  /** It lies behind the menu. */
  isGems?: boolean;
}

const lines: Line[] = [
  { name: 'Jewellery', house: 'jewellery' },
  { name: 'Silver', house: 'silver' },
  { name: 'Gems', house: 'jewellery', isGems: true },
];

/**
 * How the stock lists do when 2,000 of 5,000 items are loaded into them, on this computer as it is.
 * A task is what keeps the page from answering its user.
 */
export async function measureLongLists(browser: Browser): Promise<void> {
  const shop = await startShop({ isLarge: true });
  for (const line of lines) {
    const rounds: Record<string, number>[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      rounds.push(await measure(browser, shop, line));
    }
    console.log(`${line.name}, ${ITEMS} items`);
    for (const name of Object.keys(rounds[0] ?? {})) {
      const quickest = Math.min(...rounds.map(times => times[name] ?? NaN));
      console.log(`  ${name.padEnd(38)}${quickest.toFixed(0).padStart(6)} ms`);
    }
  }
  await shop.close();
}

async function measure(browser: Browser, shop: RunningShop, { house, isGems }: Line) {
  const localStorage = [await session(shop.address, house)];
  const context = await browser.newContext({
    baseURL: shop.address,
    viewport: { width: 390, height: 844 },
    storageState: { cookies: [], origins: [{ origin: shop.address, localStorage }] },
  });
  const page = await context.newPage();
  await page.goto('/');
  if (isGems) {
    await page.locator('ion-menu-button').click();
    await page.getByRole('button', { name: 'GEMS', exact: true }).click();
  }
  await page.getByRole('button', { name: 'ACTIVE STOCK', exact: true }).click();
  await page.locator(CARD).first().waitFor();

  const few = await search(page, 'a');
  await browser.startTracing(page, { categories: ['toplevel'] });
  const start = performance.now();
  await scrollTo(page, ITEMS);
  const loading = performance.now() - start;
  const task = longestTask(await browser.stopTracing());
  const many = await search(page, 'e');
  await context.close();
  return {
    'until they are there': loading,
    'longest task meanwhile': task,
    'from a key to its request': many.request,
    'from a key to the rows found': many.rows,
    'the same with a single page loaded': few.rows,
  };
}

async function scrollTo(page: Page, items: number): Promise<void> {
  let pages = 1;
  page.on('response', response => (pages += Number(/stockList/i.test(response.url()))));
  await page.mouse.move(200, 500);
  while (pages * PAGE < items) {
    await page.mouse.wheel(0, 2000);
  }
}

/** From a change of the text to its request, and to the first frame with new rows. */
function search(page: Page, text: string): Promise<{ request: number; rows: number }> {
  return page
    .locator('stock-list input')
    .first()
    .evaluate(
      async (input: HTMLInputElement, { text, card }) => {
        document.querySelectorAll(card).forEach(old => {
          old.classList.add('old');
        });
        performance.clearResourceTimings();
        const start = performance.now();
        input.value = text;
        input.dispatchEvent(new Event('input'));
        while (!document.querySelector(`${card}:not(.old)`)) {
          await new Promise(requestAnimationFrame);
        }
        const rows = performance.now() - start;
        const requests = performance.getEntriesByType('resource');
        const request = requests.find(({ name }) => /stockList/i.test(name));
        return { request: (request?.startTime ?? NaN) - start, rows };
      },
      { text, card: CARD },
    );
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Microseconds for which the processor worked at it, whatever else it had to do. */
  tdur?: number;
  args: { name?: string };
}

function longestTask(trace: Buffer): number {
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  const isOfPages = new Set(
    traceEvents
      .filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
      .map(({ pid, tid }) => `${pid} ${tid}`),
  );
  return traceEvents
    .filter(({ name, pid, tid }) => name.endsWith('RunTask') && isOfPages.has(`${pid} ${tid}`))
    .reduce((longest, { tdur = 0 }) => Math.max(longest, tdur / 1000), 0);
}
