/*
 * Plays a stock check through the pages, from naming a run to ticking, saving and finishing, and
 * compares the first run with the shop's own record of it. The next tests open a run that the shop
 * already has, through openRun, and then cancel it, or have the list of names stall or fail. The
 * last one uses a phone's back button on a run that was just made.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, heading, test } from '../fixtures';
import { onPhone, pressBack } from '../phone';
import { answer, button, readCode } from '../taps';

test.use({ storedSession: 'jewellery' });

/**
 * Ionic keeps a page that was left in the document and marks it hidden, so a plain selector could
 * find the wrong one.
 */
const shown = (page: Page): Locator => page.locator('page-stock-check:not(.ion-page-hidden)');
const field = (page: Page): Locator => button(page, /^Select Stock Check/);

/**
 * Returns only when the run's pieces are on the page and the picker's alert is gone, so that a
 * test's next tap can't land on the alert.
 */
async function openRun(page: Page, name: string): Promise<void> {
  await page.goto('/');
  await button(page, 'STOCK CHECK').click();
  await field(page).click();
  await page.getByRole('radio', { name }).click();
  await button(page, 'Ok').click();
  await button(page, 'View Stock').click(); // The picker still fades.
  await expect(shown(page).getByRole('checkbox').first()).toBeVisible();
  await expect(page.locator('ion-alert')).toHaveCount(0);
}

test('a run from its name to its end', async ({ page, running }) => {
  const { stockChecks, masters } = running.shop;
  // The name has characters with a meaning in markup and in replacement patterns, where `$&`
  // stands for the matched text. It has to show up unchanged on the button and in the alert.
  const name = 'Safe <b> & 50% $&';
  const card = (number: string) => shown(page).locator('.card').filter({ hasText: number });
  // The test needs three different pieces, and `far` is the last in stock. With only two pieces
  // `others` is empty and `far` undefined, which the check below catches.
  const [first, second, ...others] = stockChecks.inStock;
  const far = others.at(-1);
  if (!first || !second || !far) {
    throw new Error('The shop is too small.');
  }

  await page.goto('/');
  await button(page, 'STOCK CHECK').click();
  await button(page, 'View Stock').click();
  await answer(page, 'Please select stock check name.', 'Close');
  await button(page, 'New Name').click();
  // `others` lacks the first two pieces, so 2 is added to get the whole stock.
  await expect(page.getByText(`(Active Stock Now is: ${others.length + 2})`)).toBeVisible();
  await page.getByLabel('Lock Active Stock').check();
  await button(page, 'Save').click();
  await answer(page, 'Please enter a name for the stock check.', 'Close');
  await page.getByPlaceholder('Stock check name').fill(name);
  await button(page, 'Save').click();
  await answer(page, 'SUCCESS!', 'Ok');
  await expect(field(page)).toContainText(name);
  // The shop's own record of the run is kept here, and read again after the saving and the
  // finishing.
  const run = stockChecks.unfinished.at(-1);
  expect(run).toMatchObject({ name, isLocked: true });

  // Ticks outlive a scan and a filter.
  await button(page, 'View Stock').click();
  await expect(button(page, 'Save')).toBeDisabled();
  // The second piece is ticked before the first, so that the order of ticking differs from that of
  // the stock.
  await card(second.number).click();
  await card(first.number).click();
  await button(page, 'Scan').click();
  await readCode(page, far.barcode);
  await expect(card(far.number).getByRole('checkbox')).toBeChecked();
  await shown(page).getByRole('searchbox').fill('no such piece');
  await expect(page.getByText('Searching stock not found!')).toBeVisible();
  await shown(page).getByRole('searchbox').fill('');
  await button(page, 'Filter').click();
  const { category } = first.attributes;
  await page.getByRole('checkbox', { name: masters.name(category) ?? '', exact: true }).check();
  await button(page, 'Apply').click();
  const alike = stockChecks.inStock.filter(({ attributes }) => attributes.category === category);
  await expect(button(page, 'Filter')).toHaveText(`(${alike.length})`);
  await expect(card(first.number).getByRole('checkbox')).toBeChecked();

  // The filter is still on, yet the count takes in all three ticks, whatever category the scanned
  // piece has.
  await button(page, 'Save (3)').click();
  await answer(page, 'SAVE!', 'yes');
  await answer(page, 'SUCCESS!', 'Ok');
  // The run has the pieces in the order in which they were ticked, with the scanned one last.
  expect([...(run?.checked ?? [])]).toEqual([second, first, far]);
  // Three pieces have left the open list: of a stock of 10, `others` has 8, and 7 remain.
  await expect(shown(page).getByText(`Items ${others.length - 1}`)).toBeVisible();
  await expect(card(first.number)).toBeHidden();
  await button(page, 'CHECKED STOCK ITEMS 3').click();
  await expect(shown(page).locator('piece-card')).toContainText(
    [second, first, far].map(({ number }) => number),
  );
  await shown(page).locator('ion-back-button').click();

  // The title leads to the names, with this one marked; the run goes on where it was.
  await button(page, name).click();
  await expect(page.getByRole('radio', { name })).toBeChecked();
  await answer(page, name, 'Ok');
  await button(page, 'View Stock').click();
  await expect(button(page, 'CHECKED STOCK ITEMS 3')).toBeVisible();
  await expect(button(page, 'View Stock')).toBeHidden();
  await button(page, 'Finish').click();
  await answer(page, 'FINISH!', 'Yes');
  await answer(page, 'SUCCESS!', 'Ok');
  await expect(field(page)).toContainText('Please select name');
  expect(run?.isFinished).toBe(true);
});

test('a run is finished among the names, and only that one goes', async ({ page }) => {
  await openRun(page, 'Showroom count');
  await button(page, 'Cancel').click();
  await answer(page, 'Are you sure you want to cancel stock check?', 'Yes');
  await field(page).click();
  await page.getByRole('radio', { name: 'Quarterly audit' }).click();
  await answer(page, 'Quarterly audit', 'Ok');
  await button(page, 'Finish').click();
  await answer(page, 'ALERT!', 'Yes');
  await answer(page, 'SUCCESS!', 'Ok');
  // The shop had two runs. With the audit finished the picker is left without a chosen run, so
  // there is nothing to finish, and the cancelled count is still among the names.
  await expect(button(page, 'Finish')).toBeHidden();
  await field(page).click();
  // A list of texts also fixes how many radios there are, so this fails if the finished run is
  // still there.
  await expect(page.getByRole('radio')).toHaveText(['Showroom count']);
});

test('names that are long in coming leave the picker free', async ({ page }) => {
  await openRun(page, 'Showroom count');
  // A handler that neither answers nor aborts leaves the request open. The picker must therefore
  // work with the names it already has.
  await page.route(/jewellery_stock_check\/select2List/, () => undefined); // The names never come.
  await button(page, 'Showroom count').click();
  await page.getByRole('radio', { name: 'Quarterly audit' }).click();
  await answer(page, 'Quarterly audit', 'Ok');
  await expect(field(page)).toContainText('Quarterly audit');
});

test.describe('without the server', () => {
  // The browser reports an aborted request as an error, which this test brings about itself.
  test.use({ expectedErrors: [/ERR_FAILED/] });

  test('names that do not come close the picker and lead home', async ({ page }) => {
    await openRun(page, 'Showroom count');
    await page.route(/jewellery_stock_check\/select2List/, route => route.abort());
    await button(page, 'Showroom count').click();
    await answer(page, 'Server could not response.', 'Close');
    await expect(heading(page, 'Jewellery')).toBeVisible();
    // Neither the picker nor the page of the run may stay behind the home.
    await expect(page.locator('ion-alert, page-stock-check')).toHaveCount(0);
  });
});

test.describe('on a phone', () => {
  // Called inside the group, so that it holds for this group's test alone.
  onPhone();

  test('the back button loses no new run, and asks before a run is left', async ({ page }) => {
    await page.goto('/');
    await button(page, 'STOCK CHECK').click();
    await button(page, 'New Name').click();
    await page.getByPlaceholder('Stock check name').fill('Safe');
    await button(page, 'Save').click();
    await expect(page.getByText('SUCCESS!')).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);
    // The alert of success is still open here. Going back must not drop the run that was just
    // saved, so its name has to stand in the field.
    await pressBack(page);
    await expect(field(page)).toContainText('Safe');
    await button(page, 'View Stock').click();
    await shown(page).getByRole('checkbox').first().check();
    await pressBack(page);
    await answer(page, 'Are you sure you want to cancel stock check?', 'No');
    // The answer No keeps both the page and the tick on it.
    await expect(button(page, 'Save (1)')).toBeVisible();
  });
});
