import type { Browser, Page } from '@playwright/test';
import type { PageName } from '../../e2e/every-page/pages/page-classes';
import { houseOf, Visitor } from '../../e2e/every-page/pages/visitor';
import { ways } from '../../e2e/every-page/pages/ways';
import { TODAY } from '../../e2e/fixtures';
import type { Step } from '../../e2e/steps';
import { startShop, type RunningShop } from '../../shop/server';
import { newPage } from './new-page';

const ROUNDS = 3;

export interface LongList {
  name: string;
  /** The page that has the list, and what leads to it there. */
  on: PageName;
  open?: Step;
  /** The selector of one row. */
  card: string;
  /** Matches the address of a page's request. */
  request: RegExp;
  /** How many pages are loaded, and how many rows each has. The large shop must have as many. */
  pages: number;
  pageSize: number;
  /** The search's input and two texts that each find rows; a list without a search has none. */
  search?: { input: string; texts: [string, string] };
  /** The buttons that lead away from the long list and back to it, where a page has steps. */
  detour?: string[];
  /** The selectors of a row's box to tick, and of a field that a ticked row has to type in. */
  touch?: { box: string; field?: string };
}

/**
 * How lists do when much of the large shop is loaded into them, on this computer as it is. A task
 * is what keeps the page from answering its user.
 */
export async function measureLongLists(browser: Browser, lists: LongList[]): Promise<void> {
  const shop = await startShop({ isLarge: true, today: TODAY });
  for (const list of lists) {
    const rounds: Record<string, number>[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      rounds.push(await measure(browser, shop, list));
    }
    console.log(`${list.name}, ${list.pages * list.pageSize} rows`);
    for (const name of Object.keys(rounds[0] ?? {})) {
      const quickest = Math.min(...rounds.map(times => times[name] ?? NaN));
      console.log(`  ${name.padEnd(38)}${quickest.toFixed(0).padStart(6)} ms`);
    }
  }
  await shop.close();
}

async function measure(browser: Browser, shop: RunningShop, list: LongList) {
  const page = await newPage(browser, shop, houseOf(ways[list.on].business));
  const visitor = new Visitor(page, shop.shop);
  await visitor.visit(list.on);
  await list.open?.(visitor);
  await page.locator(list.card).first().waitFor();

  const few = await search(page, list, 0);
  const touchedEarly = await touch(page, list, 'with a single page');
  await browser.startTracing(page, { categories: ['toplevel'] });
  const start = performance.now();
  await scrollThrough(page, list);
  const loading = performance.now() - start;
  const task = longestTask(await browser.stopTracing());
  const detour = await takeDetour(browser, page, list);
  const touchedLate = await touch(page, list, 'with all loaded');
  const many = await search(page, list, 1);
  await page.close();
  return {
    'until they are there': loading,
    'longest task meanwhile': task,
    ...(detour !== undefined && { 'longest task away and back': detour }),
    ...touchedEarly,
    ...touchedLate,
    ...(few &&
      many && {
        'from a key to its request': many.request,
        'from a key to the rows found': many.rows,
        'the same with a single page loaded': few.rows,
      }),
  };
}

/** A list that ends too soon would be scrolled for ever. */
const PATIENCE = 20_000;

async function scrollThrough(page: Page, list: LongList): Promise<void> {
  let pages = 1;
  let lastPage = performance.now();
  page.on('response', response => {
    if (list.request.test(response.url())) {
      pages++;
      lastPage = performance.now();
    }
  });
  await page.mouse.move(200, 500);
  while (pages < list.pages) {
    await page.mouse.wheel(0, 2000);
    if (performance.now() - lastPage > PATIENCE) {
      throw new Error(`${list.name} ends after ${pages} of ${list.pages} pages.`);
    }
  }
}

async function takeDetour(browser: Browser, page: Page, { detour, card }: LongList) {
  if (!detour) {
    return undefined;
  }
  await browser.startTracing(page, { categories: ['toplevel'] });
  for (const name of detour) {
    await page.getByRole('button', { name }).click();
  }
  await page.locator(card).first().waitFor();
  return longestTask(await browser.stopTracing());
}

/** Times a tick, and a key in the field that it brings, to the end of the next frame. */
async function touch(page: Page, { touch }: LongList, when: string) {
  const timed = (selector: string) =>
    page
      .locator(selector)
      .last()
      .evaluate(async (input: HTMLInputElement) => {
        const start = performance.now();
        if (input.type === 'checkbox') {
          input.click();
        } else {
          input.value = '1';
          input.dispatchEvent(new Event('input', { bubbles: true }));
        }
        await new Promise(requestAnimationFrame);
        await new Promise(resolve => setTimeout(resolve));
        return performance.now() - start;
      });
  return {
    ...(touch && { [`a tick, ${when}`]: await timed(`${touch.box}:not(:checked)`) }),
    ...(touch?.field && { [`a key in a field, ${when}`]: await timed(touch.field) }),
  };
}

/** Times a change of the text to its request, and to the first frame with new rows. */
async function search(page: Page, { search, card, request }: LongList, which: 0 | 1) {
  if (!search) {
    return undefined;
  }
  return page
    .locator(search.input)
    .first()
    .evaluate(
      async (input: HTMLInputElement, { text, card, address }) => {
        document.querySelectorAll(card).forEach(old => {
          old.classList.add('old');
        });
        performance.clearResourceTimings();
        const start = performance.now();
        input.value = text;
        input.dispatchEvent(new Event('input'));
        while (!document.querySelector(`:is(${card}):not(.old)`)) {
          await new Promise(requestAnimationFrame);
        }
        const rows = performance.now() - start;
        const asked = performance
          .getEntriesByType('resource')
          .find(({ name }) => address.test(name));
        return { request: (asked?.startTime ?? NaN) - start, rows };
      },
      { text: search.texts[which], card, address: request },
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
