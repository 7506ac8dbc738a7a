/*
 * Opens single items from the lists and checks what their detail page shows and changes: status,
 * photographs, loans and the cart. The tests choose items from the shop's own records by the
 * property they need, and read the page through a locator that leaves out hidden pages. Where a
 * status changes, the shop's record is checked as well as the screen.
 */
import type { Locator, Page } from '@playwright/test';
import { statusOf } from '../../shop/records/status';
import { lend } from '../../shop/testing';
import { atRest, expect, test } from '../fixtures';
import { answer, button, openHome } from '../taps';

/** The page that the user sees, not those below it. */
const detail = (page: Page): Locator => page.locator('stock-detail:not(.ion-page-hidden)');

/** Finds an item in a list of the home and opens it. */
async function open(page: Page, list: string, number: string): Promise<void> {
  await page.goto('/');
  await button(page, list).click();
  await page.getByRole('searchbox').fill(number);
  // The number is looked for within the button's name, which may hold more than the number.
  await button(page, new RegExp(number)).click();
  await expect(detail(page)).toContainText(number);
}

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });

  test('a piece that is lost leaves the cart', async ({ page, running: { shop } }) => {
    const piece = shop.jewellery.all.find(
      item => item.gallery.length > 1 && statusOf(shop.goods, item) === 1,
    );
    await open(page, 'ALL STOCK', piece?.number ?? '');
    await button(page, 'Add To Cart').click();
    await expect(detail(page).locator('cart-button')).toHaveText('1');

    await button(page, 'Update Status').click();
    await expect(page.getByLabel('Lost')).toBeVisible();
    // Saving without a remark is tried first and must be refused with a message. The form stays
    // open behind it and is then filled in.
    await button(page, 'Save').click();
    await answer(page, 'Please write a remark.', 'Close');
    await page.getByLabel('Lost').check();
    await page.getByLabel('Remarks').fill('Not in its tray');
    await button(page, 'Save').click();
    await button(page, 'Ok').click();
    await expect(detail(page)).toContainText('Status Lost');
    await expect(button(page, 'Add To Cart')).toBeDisabled();
    // The piece was the only one in the cart, so its loss empties the cart and hides the button
    // with the count.
    await expect(detail(page).locator('cart-button')).toBeHidden();
    expect(piece && statusOf(shop.goods, piece)).toBe(6);
  });

  test('photographs are chosen by a tap and enlarged', async ({ page, running: { shop } }) => {
    const piece = shop.jewellery.all.find(({ gallery }) => gallery.length > 1);
    await open(page, 'ALL STOCK', piece?.number ?? '');
    // Each name fits more than one button: the first is the large photograph, which opens the
    // zoom, and the last is the small one that selects it.
    const [first, second] = [button(page, 'Photo 1'), button(page, 'Photo 2')];
    // The small photograph has to stand still before it is tapped.
    await atRest(second.last());
    await second.last().click();
    // At least nine tenths of the second photograph must be in view, so one stuck halfway between
    // two does not pass.
    await expect(second.first()).toBeInViewport({ ratio: 0.9 });
    await expect(first.first()).not.toBeInViewport();
    await expect(second.last()).toHaveAttribute('aria-current', 'true');
    await second.first().click();
    await expect(page.locator('photo-zoom img').first()).toBeVisible();
    await button(page, 'Close').click();
    await expect(page.locator('photo-zoom')).toBeHidden();
    await expect(second.first()).toBeInViewport({ ratio: 0.9 });
  });
});

test.describe('silver and gems', () => {
  test.use({ storedSession: 'silver' });

  test('what is lent stands above what is in stock', async ({ page, running: { shop } }) => {
    // With more than one piece in stock, lending one leaves at least one, so both rows have
    // something to show.
    const item = shop.silver.all.find(({ stock }) => stock.pcs > 1);
    if (item) {
      lend(shop, item, { pcs: 1, wt: item.stock.gw_per_pcs, nwt: item.stock.nw_per_pcs });
    }
    await open(page, 'ACTIVE STOCK', item?.number ?? '');
    const rows = detail(page).getByRole('row');
    // The texts must be found in different rows in this order, though other rows may lie between
    // them. "On Memo1" is the label and the count of one lent piece, read without a gap.
    await expect(rows).toContainText(['Log Type', 'On Memo1', 'Stock']);
  });

  test('a packet goes into the cart and out again', async ({ page }) => {
    await openHome(page, 'gems');
    await button(page, 'ALL STOCK').click();
    await page.locator('packet-card button').first().click();
    await button(page, 'Add To Cart').click();
    await expect(detail(page).locator('cart-button')).toHaveText('1');
    await button(page, 'Remove From Cart').click();
    await expect(detail(page).locator('cart-button')).toBeHidden();
  });
});
