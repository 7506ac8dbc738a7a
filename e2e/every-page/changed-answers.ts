import type { Page } from '@playwright/test';

export type Change = (value: unknown, key: string) => unknown;

/** Changes every value in the shop's answers from now on. */
export async function changeAnswers(page: Page, change: Change): Promise<void> {
  await page.route(/\/api(_2)?\/.*\.json/, async route => {
    const real = await (await route.fetch()).text();
    const json: unknown = JSON.parse(real, (key, value: unknown) => change(value, key));
    await route.fulfill({ json });
  });
}
