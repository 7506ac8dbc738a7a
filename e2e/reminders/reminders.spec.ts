/*
 * Checks the page of reminders, from its entry on the home page through narrowing, rescheduling,
 * deleting and opening a document. The first test runs against the shop as it is. The others step
 * in between page and server, to take a document out of an answer, to break the connection or to
 * refuse a request, and then watch which entries stay listed.
 */
import type { Page } from '@playwright/test';
import type { ReminderEntry } from '../../src/app/api/company/records';
import { expect, test } from '../fixtures';
import { button } from '../taps';

const entries = (page: Page) => page.locator('page-reminder article');

test.use({ storedSession: 'jewellery', shopOptions: { today: '2024-03-05' } });

test.beforeEach(async ({ page }) => {
  await page.goto('/');
});

test('reminders are narrowed, put off, deleted and opened', async ({ page }) => {
  await button(page, '2 APPROVAL').click();
  await expect(entries(page)).toHaveCount(2);
  for (const select of await page.locator('ion-select').all()) {
    await select.click();
    await page.getByRole('radio', { name: 'All' }).click();
    // The popover has to be gone before the next turn, or it would cover the select to be tapped.
    await expect(page.locator('ion-popover')).toHaveCount(0);
  }
  await expect(entries(page)).toHaveCount(18); // The list has two pages.

  // The second entry is deleted and the first put off, so the third must end up on top.
  const left = await entries(page).nth(2).textContent();
  // A double tap may delete just one reminder. With the one put off, 18 come down to 16, and a
  // second deletion would make it 15.
  await button(entries(page).nth(1), 'Delete').dblclick();
  await expect(page.getByText('Deleted successfully.')).toBeVisible();
  await button(entries(page).first(), 'Reschedule').click();
  await expect(page.getByText('Reschedule successfully.')).toBeVisible();
  await expect(entries(page)).toHaveCount(16);
  expect(await entries(page).first().textContent()).toBe(left);

  await entries(page).first().getByText('due').click();
  await button(page.locator('ion-modal.invoice-detail'), 'Close').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('a reminder whose document is gone opens nothing, and can be deleted', async ({ page }) => {
  await page.route('**/getNotifications.json?*', async route => {
    const json = (await (await route.fetch()).json()) as { notifications: [ReminderEntry] };
    // An undefined property is left out of the JSON, so the page gets this reminder without its
    // document.
    json.notifications[0].invoice_detail = undefined;
    await route.fulfill({ json });
  });
  await button(page, '2 APPROVAL').click();
  await entries(page).first().getByText('due').click();
  await button(entries(page).first(), 'Delete').click();
  await expect(entries(page)).toHaveCount(1);
  // Checked at the end, so that a modal slow to open would have had time to appear.
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test.describe('while the server fails', () => {
  test.use({ expectedErrors: [/ERR_FAILED.*getNotifications/] });

  test('nobody is told that there are no reminders', async ({ page, context }) => {
    await context.route('**/getNotifications.json?*', route => route.abort());
    await button(page, '2 APPROVAL').click();
    await expect(page.getByText('Server could not response.')).toBeVisible();
    // A failed request must not pass for an empty list.
    await expect(page.getByText('You have no new reminders.')).toBeHidden();
    await context.unroute('**/getNotifications.json?*');
    await button(page, 'Retry').click();
    await expect(entries(page)).toHaveCount(2);

    // A refusal arrives as a normal answer whose body says no. The entry has to stay until the
    // server agrees to the deletion.
    const json = { response: 'invalid_api_auth', message: 'No access today' };
    await context.route('**/notificationRead.json?*', route => route.fulfill({ json }));
    await button(page, 'Delete').first().click();
    await expect(page.getByText('No access today')).toBeVisible();
    await expect(entries(page)).toHaveCount(2);
    await context.unroute('**/notificationRead.json?*');
    await button(page, 'Delete').first().click();
    await expect(entries(page)).toHaveCount(1);
    // With one reminder left, the button is unique and needs no first(). Its deletion brings the
    // message for an empty list.
    await button(page, 'Delete').click();
    await expect(page.getByText('You have no new reminders.')).toBeVisible();
  });
});
