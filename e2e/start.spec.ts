import { expect, test } from './fixtures';

test.use({ storedSession: 'silver' });

test('a stored session is there when the app starts', async ({ page }) => {
  await page.goto('/');
  const stored = await page.evaluate(() => localStorage.getItem('logedInUserData'));
  expect(stored).toContain('"jewellery_type":"silver"');
});
