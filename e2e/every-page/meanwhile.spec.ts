// What the user does while an answer is on its way, once the back button has freed the page.
import type { Page } from '@playwright/test';
import { ONE_PIECE } from '../../shop/model/quantity';
import { lend } from '../../shop/testing';
import { expect, heading, test } from '../fixtures';
import { hold } from '../held';
import { cards, openList } from '../lists';
import { onPhone, pressBack } from '../phone';
import { Selling } from '../sales/selling';
import { addItem, answer, button, fromMenu, present } from '../taps';
import { Visitor } from './pages/visitor';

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

  test('back goes a step back in a form whose window has just begun to close', async ({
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
    await selling.button('Items').click(); // The back button has led a step back.
    await expect(selling.card(piece.number)).toBeVisible();
  });

  test('a document that is saved after its form was left is in the list', async ({
    page,
    running: { shop },
  }) => {
    const piece = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    await openList(page, 'jewellery', 'Quotation List');
    const numbers = () => cards(page).locator('small').allTextContents();
    const before = await numbers();
    const selling = new Selling(page);
    await selling.button('Add').click();
    await selling.chooseCustomer('Priya Nair');
    await selling.button('Items').click();
    await selling.pick(piece.number);
    const saved = await hold(page, /quotation\/add/, 1);
    await selling.button('Generate Quotation').click();
    await selling.button('Ok').click();
    await saved.asked;
    await closeIndicator(page);
    await pressBack(page);
    await expect(selling.button('Items')).toBeVisible();
    await pressBack(page);
    await answer(page, 'CANCELLATION!', 'Yes');
    await expect.poll(numbers).toEqual(before);
    saved.release();
    await answer(page, 'SUCCESS!', 'Ok');
    await expect.poll(async () => (await numbers())[0]).not.toBe(before[0]);
  });

  test('a piece that a colleague has lent before its new status was saved shows that', async ({
    page,
    running,
  }) => {
    const { shop } = running;
    await new Visitor(page, shop).visit('UpdateStockStatusPage');
    const detail = page.locator('stock-detail');
    const number = /J\d{4}/.exec(await detail.innerText())?.[0] ?? '';
    lend(shop, shop.jewellery.withNumber(number), ONE_PIECE);
    await page.getByRole('radio').first().click();
    await page.getByPlaceholder('Write remark here...').fill('Not in its tray');
    await button(page, 'Save').click();
    await answer(page, 'Somebody else has changed this', 'Ok');
    await expect(detail).toContainText('Active');
    await button(page, 'Cancel').click();
    await expect(detail).toContainText('Pending');
  });

  test('a customer who is saved after the window was left is told of', async ({ page }) => {
    await page.goto('/');
    await button(page, 'CREATE SALES').click();
    await button(page, 'ADD NEW CUSTOMER').click();
    await page.getByLabel('Customer Name').fill('Nila Rao');
    await page.getByPlaceholder('Customer phone no.').fill('12345');
    const saved = await hold(page, /customer\/add/, 1);
    await button(page, 'Add').click();
    await saved.asked;
    await closeIndicator(page);
    await pressBack(page);
    await expect(page.locator('page-add-new-customer')).toHaveCount(0);
    saved.release();
    await answer(page, 'Nila Rao', 'Ok');
  });
});
