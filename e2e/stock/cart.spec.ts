/*
 * Takes pieces from the stock list through the cart: pricing, removal, and the start of a
 * quotation. The jewellery tests tick pieces in the list and then work on the cart page, whose
 * prices have to outlive leaving it. One of them withholds the code of the quotation form, so that
 * the cart must also outlive a reload. The silver test checks how the total follows the chosen
 * unit.
 */
import { fileOf } from '../every-page/pages/page-classes';
import { expect, test } from '../fixtures';
import { answer, button } from '../taps';

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });

  test('what a customer likes is priced, put aside and quoted', async ({ page }) => {
    await page.goto('/');
    await button(page, 'ACTIVE STOCK').click();
    for (const piece of [0, 1, 2]) {
      await page.getByLabel('Add to cart').nth(piece).check();
    }
    await button(page, 'Cart').click();
    const cart = page.locator('cart-page');
    const prices = cart.getByLabel('Selling Price (In ₹)');
    await prices.nth(0).fill('1500.50');
    await prices.nth(1).fill('200');
    await prices.nth(2).fill('');
    // The empty third price counts as nothing, and the sum drops its last zero: 1500.50 + 200 =
    // 1700.5.
    await expect(cart).toContainText('Total : ₹ 1700.5');
    const widths = await prices.evaluateAll(fields => fields.map(field => field.clientWidth));
    // A set keeps equal widths once, so a size of 1 means that the three fields are equally wide.
    expect(new Set(widths).size, 'widths of the prices').toBe(1);

    await button(cart, 'Delete').nth(1).click();
    await button(page, 'Ok').click();
    await expect(page.getByText('Deleted successfully')).toBeVisible();
    await page.locator('ion-back-button:visible').click();
    // The second row of the cart was deleted, and the second box of the list must have lost its
    // tick. This relies on the cart keeping the order in which the pieces were ticked.
    await expect(page.getByLabel('Add to cart').nth(1)).not.toBeChecked();
    await button(page, 'Cart').click();
    await expect(prices).toHaveCount(2);
    await expect(prices.first()).toHaveValue('1500.50');

    await button(cart, 'Create').click();
    await button(cart, 'Create Quotation (All)').click();
    await button(page, 'Ok').click();
    // Exactly one of these pages may remain in the document, whichever it is. The pages passed on
    // the way must not stay stacked beneath it.
    await expect(page.locator('page-home, stock-list, cart-page')).toHaveCount(1);
    await expect(page.locator('ion-loading')).toBeHidden();
  });
});

test.describe('a new build has taken the place of the one that is open', () => {
  test.use({ storedSession: 'jewellery', expectedErrors: [/404/] });

  test('a form that is missing costs one tap, and not the cart', async ({ page }) => {
    // Runs once before the reload and once after it. It adds nothing to the cart, so the second
    // run depends on what the first visit left there.
    const createQuotation = async () => {
      await button(page, 'Cart').click();
      await button(page, 'Create').click();
      await button(page, 'Create Quotation (All)').click();
      await answer(page, 'create Quotation?', 'Ok');
    };
    const form = `**${fileOf('QuotationAddPage')}`;
    await page.route(form, route => route.fulfill({ status: 404 }));
    await page.goto('/');
    await button(page, 'ACTIVE STOCK').click();
    await page.getByLabel('Add to cart').first().check();
    await createQuotation();
    await expect(page.getByText('This page could not be loaded.')).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);
    // "Retry" loads the whole page anew, and the wait for that must be in place before the tap.
    const loaded = page.waitForEvent('load');
    await button(page, 'Retry').click();
    await loaded;
    // The form is let through again after the reload. No piece is ticked from here on, so reaching
    // the form shows that the cart was kept.
    await page.unroute(form);
    await button(page, 'ACTIVE STOCK').click();
    await createQuotation();
    await expect(page.locator('invoice-add')).toContainText('BASIC INFO');
  });
});

test.describe('silver', () => {
  test.use({ storedSession: 'silver' });

  test('is priced by the piece or by the gram', async ({ page }) => {
    await page.goto('/');
    await button(page, 'ACTIVE STOCK').click();
    await page.getByLabel('Add to cart').first().check();
    await button(page, 'Cart').click();
    const cart = page.locator('cart-page');
    await cart.getByLabel('Gwt.').fill('2.25');
    await cart.getByLabel(/^Price \(Per/).fill('10.5');
    const choose = async (unit: string) => {
      await cart.locator('ion-select').click();
      await page.getByRole('radio', { name: unit }).click();
      // The next step has to wait until the popover is gone, since it would lie over the fields.
      await expect(page.locator('ion-popover')).toBeHidden();
    };
    await choose('Price According To G.Wt.');
    // By weight the total is 2.25 × 10.5 = 23.625, shown rounded to 23.63.
    await expect(cart).toContainText('Total Amount : ₹ 23.63');
    await choose('Price According To PCS');
    await cart.getByLabel('Pcs', { exact: true }).fill('2.7');
    // A tap on another field takes the focus away, after which 2.7 pieces have become 2 and the
    // total is 2 × 10.5 = 21.
    await cart.getByLabel('Nwt.').click();
    await expect(cart.getByLabel('Pcs', { exact: true })).toHaveValue('2');
    await expect(cart).toContainText('Total Amount : ₹ 21');
  });
});
