import type { Page } from '@playwright/test';
import type { RunningShop } from '../../../shop/server';
import { test as base } from '../../fixtures';
import { ANDROID, pretendPhone } from '../../phone';
import { LAYERS } from '../../user';
import { GoBetween } from './go-between';
import { setPace } from './pace';
import { watchScreen } from './screen';

/** The test function for journeys that try out so much that they can't wait for the screen. */
export const test = base.extend<{ between: GoBetween }>({
  between: async ({ running }, use) => {
    const between = new GoBetween(running.address);
    await use(between);
    between.close();
  },
  proxy: async ({ between }, use) => {
    await use({ server: await between.open() });
  },
  userAgent: ANDROID, // Only a phone knows that it has no network.
  deviceScaleFactor: 0.5, // A small picture is drawn sooner.
  actionTimeout: 20_000,
});

/** Runs the journey on a pretended phone that paints only what is left in the end. */
export async function unpainted(
  page: Page,
  running: RunningShop,
  journey: () => Promise<void>,
): Promise<void> {
  await page.addInitScript(pretendPhone, `${running.address}/api`);
  await page.addInitScript(setPace);
  await page.addInitScript(watchScreen, LAYERS);
  try {
    await journey();
  } finally {
    await page
      .evaluate(() => {
        pace.paint();
      })
      .catch(() => undefined); // The page may be gone.
  }
}
