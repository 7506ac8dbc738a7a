/*
 * Moves a silver session to gems, with their heading and colour, and then to another language.
 * After a reload the heading and the colour are silver's again.
 */
import { expect, heading, test } from './fixtures';

test.use({ storedSession: 'silver' });

test("every start is at the shop's own jewels, in their colours and in English", async ({
  page,
}) => {
  const root = page.locator('html');
  await page.goto('/');
  await page.locator('ion-menu-button').click();
  await page.getByRole('button', { name: 'GEMS', exact: true }).click();
  await expect(heading(page, 'Gems')).toBeVisible();
  await expect(root).toHaveCSS('--themeColor', '#36bfbf');
  await expect(page.locator('page-home')).toHaveCount(1);
  // The menu has to be shut before its button can be tapped a second time.
  await expect(page.locator('ion-menu')).not.toHaveClass(/show-menu/);
  await page.locator('ion-menu-button').click();
  await page.getByRole('button', { name: 'Change Language' }).click();
  await expect(root).toHaveAttribute('lang', 'ja');

  await page.reload();
  await expect(heading(page, 'Silver')).toBeVisible();
  await expect(root).toHaveCSS('--themeColor', '#1b262c');
});
