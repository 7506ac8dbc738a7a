/*
 * Scrolls, searches and loads pictures in the stock list, with some answers lost on the way. The
 * first test gathers numbers while cards come and go, because the page does not hold the whole
 * list at once. The second carries a search and a tick to the detail page and back. The last lets
 * one photograph fail and looks at what is shown in its place.
 */
import { expect, test } from '../fixtures';
import { button } from '../taps';

test.use({ storedSession: 'jewellery' });

test('a long list shows every piece once, and keeps few of them on the page', async ({
  page,
  running: { shop },
}) => {
  const inStock = shop.jewellery.all.filter(item => shop.goods.at(item, 'stock').pcs > 0);
  const cards = page.locator('stock-card');
  const numbers = new Set<string>();
  // The third page is lost on its way.
  await page.route(/page=3&/, route => route.fulfill({ json: { response: 'lost' } }), { times: 1 });

  await page.goto('/');
  await button(page, 'ACTIVE STOCK').click();
  await expect(cards.first()).toBeVisible();
  // The wheel acts at the place of the pointer, so the pointer is first put over the list.
  await page.mouse.move(200, 500);
  // The block is run again until the count at its end is right. Each round taps "Retry" if it is
  // there, collects the visible numbers and scrolls on. The set lives outside the block, so cards
  // that have since left the page still count, and those seen twice count once.
  await expect(async () => {
    const retry = button(page, 'Retry');
    if (await retry.isVisible()) {
      await retry.click();
    }
    for (const text of await cards.locator('small').allTextContents()) {
      numbers.add(text);
    }
    await page.mouse.wheel(0, 2000);
    expect(numbers.size).toBe(inStock.length);
  }).toPass({ intervals: [50] });
  await page.mouse.wheel(0, 20_000);
  // Up to seven screens of six cards stay, by where the last step of the scrolling fell.
  expect(inStock.length).toBeGreaterThan(55);
  // With more than 55 pieces in stock, at most 44 cards can remain only if others were taken off
  // the page.
  await expect.poll(() => cards.count()).toBeLessThanOrEqual(44);
});

test('what is found goes into the cart, and is marked after a look at its detail', async ({
  page,
}) => {
  await page.goto('/');
  await button(page, 'Search').click();
  const cards = page.locator('stock-card');
  await expect(cards.filter({ hasText: 'Necklace' }).first()).toBeVisible();
  await expect(page.locator('ion-loading')).toBeHidden();
  const search = page.getByRole('searchbox');
  await search.pressSequentially('halo ring');
  // The necklace seen earlier shows that the list was not yet narrowed. Now no card without "Ring"
  // may be left, in capitals or small letters.
  await expect(cards.filter({ hasNotText: 'Ring' })).toHaveCount(0);
  const box = cards.first().getByRole('checkbox');
  const badge = page.locator('cart-button ion-badge');
  await box.click();
  await expect(badge).toHaveText('1');

  const number = (await cards.first().locator('small').textContent()) ?? '';
  await button(page, new RegExp(number)).click();
  await expect(page.getByText('Remove From Cart')).toBeVisible();
  await page.locator('stock-detail ion-back-button').click();
  // Going back must restore the search as well as the tick, or the first card would be another
  // piece.
  await expect(search).toHaveValue('halo ring');
  await expect(box).toBeChecked();
  await box.click();
  await expect(badge).toBeHidden();
  await search.fill('nothing like it');
  await expect(page.getByText('Searching record not found!')).toBeVisible();
});

test.describe('on a poor line', () => {
  test.use({ expectedErrors: [/pictures/] });

  test('a photograph that does not come has a stand-in', async ({ page }) => {
    let lost = '';
    await page.route('**/pictures/*/medium', route => {
      // The first address asked for is kept as the lost one. It fails again on a repeated request,
      // while the other photographs go through.
      lost ||= route.request().url();
      return route.request().url() === lost ? route.abort() : route.continue();
    });
    await page.goto('/');
    await button(page, 'ACTIVE STOCK').click();
    const photographs = page.locator('stock-card .photo > img:first-child');
    await expect(async () => {
      const seen = await photographs.evaluateAll(images =>
        images
          .slice(0, 6)
          .map(image => (image instanceof HTMLImageElement && image.naturalWidth ? image.src : '')),
      );
      expect(seen.filter(url => url.includes('no-image'))).toHaveLength(1);
      expect(seen.filter(url => url.includes('/pictures/'))).toHaveLength(5);
    }).toPass();
  });
});
