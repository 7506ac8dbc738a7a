/*
 * Feeds the stock pages answers whose values are null or whose lists have become records, and
 * checks that list, filter, sheet and history still show something readable. The last test loses
 * one answer and empties another, and checks that the user is told and can retry.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from '../fixtures';
import { button, openHome } from '../taps';
import { changeAnswers, type Change } from './changed-answers';

/** What the app finds its way by; the rest is for the user to read. */
const KEPT = /^(response|id|stock_no|\w+_id|\w+_url|nextPage|more)$/;

/**
 * An object goes through whole, and so does null, whose typeof is 'object'; of the rest, a key
 * such as stock_no keeps its value and one such as remark turns null. A list [a, b, c] becomes {
 * 0: a, 2: b, 4: c }, with gaps between its keys.
 */
const changes: Record<string, Change> = {
  'every text, figure and date null': (value, key) =>
    typeof value === 'object' || KEPT.test(key) ? value : null,
  'its lists as records': value =>
    Array.isArray(value) ? Object.fromEntries(value.map((row, place) => [2 * place, row])) : value,
};

async function isSound(part: Locator): Promise<void> {
  // The order counts: a part that is absent has no skeletons either, and one that is still loading
  // has no wrong text yet.
  await expect(part).toBeVisible();
  await expect(part.locator('skeleton-rows, ion-skeleton-text')).toHaveCount(0);
  await expect(part).not.toContainText(/null|undefined|NaN|\[object/);
}

test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }));

for (const business of ['jewellery', 'silver', 'gems'] as const) {
  test.describe(business, () => {
    // Gems has no house of its own and logs in as jewellery.
    test.use({ storedSession: business === 'silver' ? 'silver' : 'jewellery' });

    for (const [name, change] of Object.entries(changes)) {
      test(`the stock pages bear an answer with ${name}`, async ({ page }) => {
        await changeAnswers(page, change);
        await openHome(page, business);
        await button(page, 'ACTIVE STOCK').click();
        const cover = page.locator('stock-list .cover').first();
        await expect(cover).toBeVisible();
        await isSound(page.locator('stock-list'));

        await button(page, 'Filter').click();
        await expect(page.locator('facet-pane .tick').nth(1)).toBeVisible();
        await isSound(page.locator('filter-frame'));
        await button(page, 'Close').click();
        await expect(page.locator('filter-frame')).toHaveCount(0);

        await cover.click();
        await isSound(page.locator('stock-sheet'));
        await button(page, 'History').click();
        const history = page.locator('stock-item-histroy');
        // Without this wait an empty history would pass as sound.
        await expect(history.getByRole('listitem').first()).toBeVisible();
        await isSound(history);
      });
    }
  });
}

test.describe('without data', () => {
  test.use({ storedSession: 'jewellery', expectedErrors: [/ERR_FAILED/] });

  test('a list that did not come is not taken for an empty one, nor is a history', async ({
    page,
  }) => {
    const told = page.getByText('Server could not response. Please try later.');
    // Fails once, so that Retry gets through.
    await page.route(/stockList/i, route => route.abort(), { times: 1 });
    // This answer claims success but brings no history with it.
    await page.route(/history\.json/, route => route.fulfill({ json: { response: 'success' } }), {
      times: 1,
    });
    await page.goto('/');
    await button(page, 'ACTIVE STOCK').click();
    await expect(told).toBeVisible();
    // An absence is met at once, so it is checked after the message has come.
    await expect(page.locator('.nothing-found')).toHaveCount(0);
    await button(page, 'Retry').click();

    await page.locator('stock-list .cover').first().click();
    await button(page, 'History').click();
    await expect(told).toBeVisible();
    await button(page, 'Retry').click();
    await expect(page.locator('stock-item-histroy li').first()).toBeVisible();
  });
});
