// What the user does while an answer is on its way, once the back button has freed the page.
import type { Page } from '@playwright/test';
import { expect, heading, test } from '../fixtures';
import { hold } from '../held';
import { onPhone, pressBack } from '../phone';
import { Selling } from '../sales/selling';
import { addItem, button, fromMenu, present } from '../taps';

const busy = (page: Page) => page.locator('ion-loading');

async function closeIndicator(page: Page): Promise<void> {
  await expect(busy(page)).toBeVisible();
  await pressBack(page);
  await expect(busy(page)).toHaveCount(0);
}

onPhone();

test.describe('without a session', () => {
  test('a login that gets no answer can be tried again', async ({ page }) => {
    await page.goto('/');
    await page.getByPlaceholder('Enter Username/ Id').fill('jewellery');
    await page.getByPlaceholder('Enter Password').fill('demo');
    const login = await hold(page, /loginAPI/, 1);
    await button(page, 'Login').click();
    await login.asked;
    await closeIndicator(page);
    await button(page, 'Login').click();
    await expect(heading(page, 'Jewellery')).toBeVisible();
  });
});

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });

  test('a logout that gets no answer can be tried again', async ({ page }) => {
    const logout = await hold(page, /logout\.json/, 1);
    await page.goto('/');
    for (let times = 0; times < 2; times++) {
      await fromMenu(page, 'Logout');
      await button(page, 'Yes').click();
      if (times === 0) {
        await logout.asked;
        await closeIndicator(page);
      }
    }
    await expect(page.getByPlaceholder('Enter Password')).toBeVisible();
  });

  test('another item can be looked up, and only its details open', async ({ page }) => {
    const selling = new Selling(page);
    await selling.home();
    await selling.button('CREATE SALES').click();
    await selling.chooseCustomer('Priya Nair');
    await selling.button('Items').click();
    await selling.button('Stock List').click();
    const list = page.locator('stock-list:not(.ion-page-hidden)');
    const add = button(list, /^Add/);
    const second = list.locator('stock-card').nth(1);
    await expect(second).toBeVisible();
    const number = /J\d{4}/.exec(await second.innerText())?.[0] ?? '';
    const first = await hold(page, /stockDetail/, 1);
    await add.nth(0).click();
    await first.asked;
    await closeIndicator(page);
    await add.nth(1).click();
    const details = page.locator('stock-detail');
    await expect(details).toContainText(number);
    first.release();
    await addItem(page);
    await expect(details).toHaveCount(0);
  });

  test('back takes no form along whose window has just begun to close', async ({
    page,
    running: { shop },
  }) => {
    const selling = new Selling(page);
    const piece = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    await selling.home();
    await selling.button('CREATE SALES').click();
    await selling.chooseCustomer('Priya Nair');
    await selling.button('Items').click();
    await selling.button(/^Find by /).click();
    const list = page.locator('ion-modal');
    await list.getByRole('searchbox').fill(piece.number);
    await button(list, new RegExp(piece.number)).click();
    await addItem(page);
    await pressBack(page);
    await expect(page.locator('stock-detail')).toHaveCount(0);
    await expect(selling.form).toContainText('Priya Nair');
    await expect(selling.card(piece.number)).toBeVisible();
  });
});
