/*
 * Checks how the app comes up: the business, colour and language after a reload, what the first
 * pages load, and a tap that arrives too early. The stored session is a silver one, so Silver is
 * what a start has to show.
 */
import { expect, heading, test } from '../fixtures';
import { button, fromMenu } from '../taps';

test.use({ storedSession: 'silver' });

test("every start is at the shop's own jewels, in their colours and in English", async ({
  page,
}) => {
  const root = page.locator('html');
  await page.goto('/');
  await fromMenu(page, 'GEMS');
  await expect(heading(page, 'Gems')).toBeVisible();
  await expect(root).toHaveCSS('--themeColor', '#36bfbf');
  await expect(page.locator('page-home')).toHaveCount(1);
  await expect(page.locator('ion-menu')).not.toHaveClass(/show-menu/);
  await fromMenu(page, 'Change Language');
  await expect(root).toHaveAttribute('lang', 'ja');

  // Gems and Japanese were chosen above so that the reload has something to undo.
  await page.reload();
  await expect(heading(page, 'Silver')).toBeVisible();
  await expect(root).toHaveCSS('--themeColor', '#1b262c');
});

test('the home and the login need no code but the first load, and the home no picture', async ({
  page,
}) => {
  const pictures: string[] = [];
  // Listening starts before the page is opened, so its first requests are counted too.
  page.on('request', request => request.url().endsWith('.png') && pictures.push(request.url()));
  // The handler neither answers nor aborts, so a page that needed such a chunk would wait for
  // good.
  await page.route(/chunk-.*\.js/, () => undefined); // The other pages never come.
  await page.goto('/');
  await expect(button(page, /^\d+ APPROVAL$/)).toBeVisible();
  expect(pictures).toEqual([]);

  // Without what is stored there, the reload leads to the login.
  await page.evaluate(() => {
    localStorage.clear();
  });
  await page.reload();
  await button(page, 'Login').click();
  await expect(page.getByText('Please enter username!')).toBeVisible();
  // A picture and its mask are one request.
  expect(pictures.filter(address => address.endsWith('/eye.png'))).toHaveLength(1);
});

test('a tap that comes before the menu has been made opens it', async ({ page }) => {
  // Runs before the page's own scripts and clicks as soon as the button is there without a menu.
  // The observer stops first, so the changes that the click causes do not click again.
  await page.addInitScript(() => {
    new MutationObserver((_changes, observer) => {
      const button = document.querySelector<HTMLElement>('menu-button button');
      if (button && !document.querySelector('ion-menu')) {
        observer.disconnect();
        button.click();
      }
    }).observe(document, { childList: true, subtree: true });
  });
  await page.goto('/');
  await expect(button(page, 'Logout')).toBeVisible();
});
