/*
 * Drives the customer balances through the browser, first for each business along the menus from
 * home to the invoices and on to the balance list, then in the silver shop through one payment.
 * The payment test enters through the reports menu, narrows the list to a single customer and
 * compares the balance shown there before and after. Its steps depend on one another: a cancelled
 * payment leaves the search as typed, a refused one leaves the form as filled in, and a saved one
 * empties the search, so the customer has to be found again.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { answer, BUSINESSES, button, fromMenu } from '../taps';

const accounts = (page: Page) => page.locator('customer-balance-sheet article');
const search = (page: Page) => page.getByPlaceholder('Search customer...');

async function openBalances(page: Page): Promise<void> {
  await page.goto('/');
  await button(page, /REPORTS$/).click();
  await button(page, /^CUSTOMERS BALANCE/).click();
  await expect(accounts(page).first()).toBeVisible();
}

/** Kamala Devi has saved 70,000 and bought nothing. */
async function findSaver(page: Page, balance: string): Promise<void> {
  await search(page).fill('kamala');
  await expect(accounts(page)).toHaveCount(1);
  await expect(accounts(page)).toContainText(`Balance ${balance}`);
}

async function choose(page: Page, field: 0 | 1, name: RegExp): Promise<void> {
  // The field is the position of the select in the form: 0 holds the currency, 1 the side of the
  // entry, such as Dr.
  await page.locator('add-payment ion-select').nth(field).click();
  await page.getByRole('radio', { name }).click();
  // The sheet has to be gone before the next field is used, or it could still lie over the form.
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
}

for (const [business, house] of BUSINESSES) {
  test.describe(business, () => {
    test.use({ storedSession: house });

    test('the menus lead from the home to the invoices and the balances', async ({
      page,
      running,
    }) => {
      const sales = running.shop.documents.list(business, 'sale');
      const counted = () => page.waitForResponse(/getCount/);
      // The wait starts together with the navigation, because a response that arrived before the
      // listener was set would be missed.
      await Promise.all([counted(), page.goto('/')]);
      if (business === 'gems') {
        await Promise.all([counted(), fromMenu(page, 'GEMS')]);
      }
      await expect(button(page, /^\d+ APPROVAL$/)).toBeVisible();
      await button(page, /LISTING$/).click();
      // Cancelled invoices are left out of the total but not out of the list, so the first row is
      // compared with the unfiltered sales.
      const total = sales.filter(({ isCancelled }) => !isCancelled).length;
      await button(page, `SALES INVOICE Total ${total} VIEW`).getByText('VIEW').click();
      await expect(page.locator('page-invoice article').first()).toContainText(
        `${sales[0]?.number ?? ''} ·`,
      );
      // The invoices were opened from the listing, so they are left first, and each page must be
      // gone before the next arrow is pressed.
      for (const left of ['page-invoice', 'page-listing']) {
        await page.locator(`${left} ion-back-button`).click();
        await expect(page.locator(left)).toHaveCount(0);
      }

      await button(page, /REPORTS$/).click();
      await button(page, /^CUSTOMERS BALANCE/).click();
      // Scrolling may bring in more rows and so change which one is last. The short timeout makes
      // a failed look scroll again soon instead of waiting on the same row.
      await expect(async () => {
        await accounts(page).last().scrollIntoViewIfNeeded();
        await expect(accounts(page).last()).toContainText('山田 花子', { timeout: 100 });
      }).toPass();
    });
  });
}

test.describe('a payment', () => {
  test.use({ storedSession: 'silver' });

  test('is refused, put right and saved, and the balance follows', async ({ page }) => {
    await openBalances(page);
    await findSaver(page, '₹70000 (Cr)');
    // A double click may open one form only: a second would remain after CANCEL and break the
    // count of 0 below.
    await button(page, 'Add Payment').dblclick();
    await expect(page.getByLabel('RATE OF ₹1')).toHaveValue('1');
    await button(page, 'CANCEL').click();
    await expect(page.locator('add-payment')).toHaveCount(0);
    await expect(search(page)).toHaveValue('kamala');

    await button(page, 'Add Payment').click();
    await expect(page.getByLabel('RATE OF ₹1')).toHaveValue('1');
    await page.getByLabel('RATE OF ₹1').fill('3');
    await choose(page, 0, /^USD\s\$$/);
    // Choosing a currency replaces the rate of 3 typed before it with that currency's own rate.
    await expect(page.getByLabel('RATE OF ₹1')).toHaveValue('0.012');
    await choose(page, 1, /^Dr$/);
    await page.getByPlaceholder('Payment').fill('0');
    await page.getByPlaceholder('Remark if need').fill('Paid back');
    await button(page, 'SAVE').click();
    await answer(page, 'The amount must be a number above 0.', 'Close');
    await expect(page.getByPlaceholder('Remark if need')).toHaveValue('Paid back');

    await page.getByPlaceholder('Payment').fill('900');
    await button(page, 'SAVE').dblclick();
    await expect(page.locator('add-payment')).toHaveCount(0);
    await expect(search(page)).toHaveValue('');
    // At the rate of 0.012, 900 dollars are 900 / 0.012 = ₹75000, which turns 70000 (Cr) into 5000
    // (Dr). Had the double click saved twice, it would read 80000 (Dr).
    await findSaver(page, '₹5000 (Dr)');
  });
});
