/*
 * Walks through the app's frame in a plain browser: login, menu, languages, profile, the offer of
 * an update, and what still works when the line drops. Some tests log in by hand, others begin
 * from a stored session, which skips the form. Requests are held or the context is set offline at
 * a chosen moment, so promises for requests, answers and popups are made before the action that
 * causes them. The session's end is checked in the page's local storage as well as on screen.
 */
import type { Page } from '@playwright/test';
import { fileOf } from '../every-page/pages/page-classes';
import { expect, heading, logIn, test } from '../fixtures';
import { hold } from '../held';
import { openList } from '../lists';
import { answer, button, fromMenu } from '../taps';

/**
 * Reads the property set directly on the root element. A value that came from a style sheet would
 * give an empty string here.
 */
const themeColor = (page: Page): Promise<string> =>
  page.evaluate(() => document.documentElement.style.getPropertyValue('--themeColor'));

test('a login needs a name and the right password', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Login').click();
  await answer(page, 'Please enter username!', 'Close');
  const username = page.getByLabel('Username/ Id');
  const password = page.getByLabel('Password', { exact: true });
  // The blanks around the name are dropped: after the refused login the field holds 'jewellery',
  // and the second attempt uses it as it stands.
  await username.fill(' jewellery ');
  await password.fill('wrong');
  await page.keyboard.press('Enter');
  await answer(page, 'Username or password is wrong.', 'Close');
  await expect(username).toHaveValue('jewellery');
  await password.fill('demo');
  await expect(password).toHaveAttribute('type', 'password');
  await button(page, 'Show password').click();
  await expect(password).toHaveAttribute('type', 'text');
  await page.keyboard.press('Enter'); // The eye has left the focus in the field.
  await expect(heading(page, 'Jewellery')).toBeVisible();
});

test('a tap in the menu while it still slides in closes it too', async ({ page }) => {
  await logIn(page, 'jewellery');
  await page.locator('ion-menu').evaluate(menu => {
    const gems = () => menu.querySelector<HTMLElement>('.lines > :last-child');
    // The click is made inside the page because Playwright's own would wait until the entry stands
    // still. ionWillOpen comes before the slide, and one frame later the menu is on its way.
    menu.addEventListener('ionWillOpen', () => requestAnimationFrame(() => gems()?.click()));
  });
  await page.locator('menu-button:visible').click();
  await expect(heading(page, 'Gems')).toBeVisible();
  await expect(page.locator('ion-menu')).toBeHidden();
});

test('the menu leads through both lines and languages, and out', async ({ page }) => {
  await logIn(page, 'silver');
  await expect(heading(page, 'Silver')).toBeVisible();
  expect(await themeColor(page)).toBe('#1b262c');
  await fromMenu(page, 'GEMS');
  await expect(heading(page, 'Gems')).toBeVisible();
  expect(await themeColor(page)).toBe('#36bfbf');
  await fromMenu(page, 'Invoice List');
  await expect(page.getByText('INVOICE LIST', { exact: true })).toBeVisible();
  // Ionic keeps earlier pages in the document, so the button has to be looked for on the visible
  // one.
  await page.locator('ion-back-button:visible').click();
  // In this house the entry leads back to silver, not to jewellery.
  await fromMenu(page, 'JEWELS');
  await expect(heading(page, 'Silver')).toBeVisible();

  await fromMenu(page, 'Change Language');
  // The menu has changed its language without a reload. The first logout is cancelled, which must
  // leave the user logged in for the second.
  await fromMenu(page, 'ログアウト');
  await button(page, 'キャンセル').click();
  await fromMenu(page, 'ログアウト');
  await button(page, 'はい').click();
  await expect(page.getByPlaceholder('パスワードを入力')).toBeVisible();
  await page.reload();
  await expect(page.getByPlaceholder('Enter Password')).toBeVisible(); // Logged out, in English.
});

test.describe('on a weak line', () => {
  test.use({
    storedSession: 'jewellery',
    expectedErrors: [/ERR_INTERNET_DISCONNECTED|Failed to fetch/],
  });

  test('a logout ends the session at once, and waits for no late answer', async ({ page }) => {
    await page.goto('/');
    // The answer is held and not released in this test, so whatever follows has happened without
    // it.
    const { asked } = await hold(page, /logout\.json/);
    const logout = page.waitForRequest(/logout\.json/);
    await fromMenu(page, 'Logout');
    await button(page, 'Yes').click();
    await asked;
    // The request still carries the user's token although the stored session is already gone, so
    // the header has to be filled before the storage is cleared.
    expect((await logout).headers()['user-auth']).toMatch(/\w/);
    expect(await page.evaluate(() => localStorage.getItem('logedInUserData'))).toBeNull();
    await expect(button(page, 'Login')).toBeVisible();
  });

  test('the home of gems and the login open while it is down', async ({ page, context }) => {
    await page.goto('/');
    // The line may drop only after the start has got as far as the menu. Before that there would
    // be nothing to tap.
    await expect(page.locator('ion-menu')).toBeAttached();
    await context.setOffline(true);
    await fromMenu(page, 'GEMS');
    await expect(heading(page, 'Gems')).toBeVisible();
    await fromMenu(page, 'Logout');
    await button(page, 'Yes').click();
    await expect(button(page, 'Login')).toBeVisible();
  });
});

test('help opens at the server that the app talks to', async ({ page }) => {
  await logIn(page, 'jewellery');
  // The popup is awaited before the tap, since it may open before the tap's promise is fulfilled.
  const tab = page.waitForEvent('popup');
  await fromMenu(page, 'Guideline');
  await expect(await tab).toHaveTitle('Guideline');
});

test.describe('the profile', () => {
  test.use({ storedSession: 'jewellery' });

  test.beforeEach(async ({ page }) => {
    await page.goto('/');
    await fromMenu(page, 'Profile');
    await expect(page.getByText('14 Johari Bazaar, Jaipur')).toBeVisible();
    await button(page, 'Change Password').click();
    await page.getByLabel('Old Password').fill('demo');
    // The blank at the end is deliberate, and so is the misspelt confirmation below: each test
    // corrects what it needs to.
    await page.getByLabel('New Password').fill('diamond ');
    await page.getByLabel('Confirm Password').fill('diamand');
  });

  test('a new password opens the app, with a blank typed behind it or not', async ({ page }) => {
    await button(page, 'RE-SET').click();
    await expect(page.getByText('New Password not matched')).toBeVisible();
    // The mismatch is caught before the app asks for confirmation, so no alert may follow.
    await expect(page.locator('ion-alert')).toBeHidden();
    // Matches 'diamond ' with its blank, so blanks at the ends do not count in the comparison.
    await page.getByLabel('Confirm Password').fill('diamond');
    await page.getByText('Logout profile.').click();
    await button(page, 'RE-SET').click();
    await button(page, 'Yes').click();
    await answer(page, 'Password changed successfully.', 'Ok');
    await expect(page.locator('ion-modal')).toBeHidden();
    // The menu must not be within reach on the login page after this kind of logout either.
    await expect(page.locator('ion-menu')).not.toHaveClass(/menu-enabled/);
    await page.getByLabel('Username/ Id').fill('jewellery');
    // Logging in without the blank shows that the password was stored without it.
    await page.getByLabel('Password', { exact: true }).fill('diamond');
    await button(page, 'Login').click();
    await expect(heading(page, 'Jewellery')).toBeVisible();
  });

  test('two different passwords are told of, however the form is sent', async ({ page }) => {
    const told = page.getByText('New Password not matched');
    await page.getByLabel('Confirm Password').press('Enter');
    await expect(told).toBeVisible();
    // The first message has to fade before the form is sent again, or the last check could be met
    // by the old one.
    await expect(told).toBeHidden();
    await page.getByLabel('Confirm Password').fill('diamond');
    // The confirmation is right for a moment, then the first field changes. The comparison
    // therefore has to be made anew at sending.
    await page.getByLabel('New Password').fill('ruby');
    await button(page, 'RE-SET').click();
    await expect(told).toBeVisible();
  });

  test('a session that the server has ended leads to the login', async ({ page, running }) => {
    const stored = await page.evaluate(() => localStorage.getItem('logedInUserData'));
    // Ends the session in the shop alone. The page still holds its token and learns of the end
    // from the answer to its next request.
    running.shop.users.end((JSON.parse(stored ?? '') as { auth_token: string }).auth_token);
    await page.getByLabel('Confirm Password').fill('diamond');
    await button(page, 'RE-SET').click();
    await button(page, 'Yes').click();
    await answer(page, 'Login session expired. Please login again.', 'Close');
    await expect(button(page, 'Login')).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('logedInUserData'))).toBeNull();
  });
});

test.describe('a newer version', () => {
  test.use({ shopOptions: { newVersion: '5.0' } });

  test('is offered until the user puts it off', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByText('Update version 5.0 is available')).toBeVisible();
    await button(page, 'May be later').click();
    await expect(page.locator('ion-popover')).toBeHidden();
  });
});

test.describe('with nothing else to do, in a browser whose line drops', () => {
  test.use({
    storedSession: 'jewellery',
    hasIdleTime: true,
    expectedErrors: [/ERR_INTERNET_DISCONNECTED/],
  });

  test('all that a tap can open has been fetched in advance', async ({ page, context }) => {
    // The waits stand ready before the list opens, as the files are fetched without a tap, at a
    // time the test does not choose.
    const fetched = (['UpdateStockStatusPage', 'ScanPage', 'CropPage'] as const).map(name =>
      page.waitForResponse(`**${fileOf(name)}`),
    );
    await openList(page, 'jewellery', 'Quotation List');
    await Promise.all(fetched);
    await context.setOffline(true);
    await button(page, 'SHARE').first().click();
    await expect(page.getByText('Choose an action')).toBeVisible();
  });

  test('the app loses what is fetched just then, and every other page opens', async ({
    page,
    context,
  }) => {
    const lost: string[] = [];
    page.on('requestfailed', request => lost.push(new URL(request.url()).pathname));
    const next = fileOf('AddNewCustomerPage');
    // Stops the fetching in advance at this page's file, so that the request is still under way
    // when the line drops.
    const { asked, release } = await hold(page, new RegExp(next));
    await page.goto('/');
    await expect(button(page, /^\d+ REPORTS$/)).toBeVisible();
    await asked;
    await context.setOffline(true);
    // Let go only now, the held request runs into the dead line and fails.
    release();
    // The reports' file had not been fetched yet, so the tap needs the network and the app says
    // that it is missing.
    await button(page, /^\d+ REPORTS$/).click();
    await answer(page, 'Please check your internet Connection.', 'Close');
    await context.setOffline(false);
    await button(page, 'STOCK CHECK').click();
    await expect(page.locator('page-stock-check')).toBeVisible();
    // Just these two requests failed, in this order. The stock check opened once the line was
    // back.
    expect(lost).toEqual([next, fileOf('ReportCategoryPage')]);
  });
});
