import type { Browser } from '@playwright/test';
import { memoryAfterVisits } from '../../e2e/every-page/pages/memory';
import type { PageName } from '../../e2e/every-page/pages/page-classes';
import { houseOf, Visitor } from '../../e2e/every-page/pages/visitor';
import { ways } from '../../e2e/every-page/pages/ways';
import { startShop } from '../../shop/server';
import { newPage } from './new-page';

/** How many visits to count after. During the first ones the app still fetches its other pages. */
const COUNTS = [10, 30, 50];

const HEAVY: PageName[] = [
  'ActiveStockPage',
  'ActiveStockItemDetailPage',
  'ActiveStockFilterPage',
  'AddStockPage',
  'SalesAddPage',
  'SalesDetailPage',
  'GemsStockForSalesPage',
  'DailySalesPage',
];

export const heavyPages = HEAVY.map(page => ({ name: `Memory, ${page}`, page }));

/** What is held after a page was opened and left must not grow with the number of visits. */
export async function measureMemory(browser: Browser, rows: typeof heavyPages): Promise<void> {
  const shop = await startShop();
  for (const { name, page: visited } of rows) {
    const page = await newPage(browser, shop, houseOf(ways[visited].business));
    const held = await memoryAfterVisits(new Visitor(page, shop.shop), visited, COUNTS);
    await page.close();
    console.log(`${name}, after ${COUNTS.join(', ')} visits`);
    for (const what of ['kilobytes', 'objects', 'nodes', 'listeners'] as const) {
      console.log(`  ${what.padEnd(12)}${held.map(at => String(at[what]).padStart(8)).join('')}`);
    }
  }
  await shop.close();
}
