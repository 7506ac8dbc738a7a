import type { Browser, Locator } from '@playwright/test';
import { card, type Step } from '../../e2e/steps';
import { User } from '../../e2e/user';
import { startShop } from '../../shop/server';
import type { TextKey } from '../../src/app/core/texts';
import { newPage, slowDown } from './new-page';

const ROUNDS = 5;

interface Tap {
  name: string;
  /** Leads from the home to the button that counts. */
  way?: Step;
  button: TextKey;
  /** The page's element, and what it shows once it has its data. */
  page: string;
  data: string;
}

export const taps: Tap[] = [
  { name: 'Tap to a form', button: 'CREATE SALES', page: 'invoice-add', data: 'select-field' },
  { name: 'Tap to a list', button: 'ACTIVE STOCK', page: 'stock-list', data: '.cover' },
  {
    name: 'Tap to a report',
    way: card('REPORTS'),
    button: 'STOCK SUMMARY',
    page: 'stock-report',
    data: '.tile',
  },
];

/** The first time comes right after the start, before the app has fetched the page in advance. */
export async function measureTaps(browser: Browser, rows: Tap[]): Promise<void> {
  const shop = await startShop();
  for (const tap of rows) {
    const rounds = { first: [] as Times[], second: [] as Times[] };
    for (let round = 0; round < ROUNDS; round++) {
      const page = await newPage(browser, shop, 'jewellery');
      const user = new User(page, shop.shop);
      await slowDown(page);
      await page.goto('/');
      await tap.way?.(user);
      for (const times of Object.values(rounds)) {
        times.push(await timed(user.first('ion-content button', tap.button), tap));
        await user.leave();
      }
      await page.close();
    }
    console.log(tap.name);
    for (const [which, times] of Object.entries(rounds)) {
      const quickest = (of: keyof Times) => Math.min(...times.map(time => time[of])).toFixed(0);
      console.log(`  ${which} time: ${quickest('frame')} ms, with its data ${quickest('data')} ms`);
    }
  }
  await shop.close();
}

interface Times {
  frame: number;
  data: number;
}

/** Times a tap to the first frame of the page that slides in and to that of its data. */
function timed(button: Locator, { page, data }: Tap): Promise<Times> {
  const selectors = [page, `${page} ${data}`];
  return button.evaluate(async (element: HTMLElement, selectors) => {
    const start = performance.now();
    const times: number[] = [];
    element.click();
    for (const selector of selectors) {
      while (!document.querySelector(selector)?.checkVisibility({ opacityProperty: true })) {
        await new Promise(requestAnimationFrame);
      }
      times.push(performance.now() - start);
    }
    return { frame: Math.min(...times), data: Math.max(...times) };
  }, selectors);
}
