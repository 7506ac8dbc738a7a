/*
 * Cancels the open approvals in the running shop while the user is on another page, and checks
 * that the home's count falls from 2 to 0 on the way back, without a reload.
 */
import { expect, heading, test } from '../fixtures';
import { button } from '../taps';

test.use({ storedSession: 'jewellery' });

test('the reminders are counted anew whenever the user comes home', async ({ page, running }) => {
  const { shop } = running;
  const approvals = shop.documents.list('jewellery', 'approval');
  await page.goto('/');
  const reminders = button(page, /^\d+ APPROVAL$/);
  await expect(reminders).toHaveText('2 APPROVAL');
  await button(page, 'STOCK CHECK').click();
  await expect(heading(page, 'Jewellery')).toBeHidden();
  // Those already cancelled are passed over.
  for (const approval of approvals.filter(({ isCancelled }) => !isCancelled)) {
    shop.trade.cancel(shop.users.all[0], approval);
  }
  await page.locator('ion-back-button:visible').click();
  await expect(reminders).toHaveText('0 APPROVAL');
});
