/*
 * Plays the phone's side of the app in a browser. The tests push native events into listeners that
 * the page has put under window.phone.heard, preset an answer under window.phone.answers, and read
 * from window.phone.calls what the app asked of the phone. Each test starts from a stored
 * jewellery session, with the start's last answer received and the home on screen. From there they
 * follow messages, the back button, the login form and the colour under the clock.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { onPhone, pressBack } from '../phone';
import { answer, button, fromMenu } from '../taps';

/**
 * A snapshot of the calls so far. The app makes them in its own time, so the tests poll this
 * instead of reading it once.
 */
const calls = (page: Page) => page.evaluate(() => window.phone.calls);
/**
 * Waits for the app to register its listener. Without the wait, the optional call would drop an
 * early event silently and the test would fail somewhere later.
 */
const tell = async (page: Page, event: string, data: object) => {
  await page.waitForFunction(name => name in window.phone.heard, event);
  await page.evaluate(([name, told]) => window.phone.heard[name]?.(told), [event, data] as const);
};

test.use({ storedSession: 'jewellery' });
onPhone();

test.beforeEach(async ({ page }) => {
  // Listening begins before the page opens, or a quick answer could come and go unnoticed.
  const lastOfTheStart = page.waitForResponse('**/checkVersion');
  await page.goto('/');
  await lastOfTheStart;
  await expect(page.getByRole('heading', { name: 'Jewellery' })).toBeVisible();
});

test('says when the network goes and when it is back', async ({ page }) => {
  const network = (connected: boolean) => tell(page, 'Network.networkStatusChange', { connected });
  const offline = page.getByText('Internet connection closed.');
  const online = page.getByText('Internet connected!');
  // The same news is told twice on purpose: the count of one shows that a repeated event does not
  // pile up a second message.
  await network(false);
  await network(false);
  await expect(offline).toHaveCount(1);
  await network(true);
  await expect(offline).toHaveCount(0);
  await expect(online).toBeVisible();
  await network(false);
  await expect(offline).toBeVisible();
  await expect(online).toHaveCount(0);
  // Back closes the message though the network is still away, so the later return has only its own
  // message to show.
  await pressBack(page);
  await expect(offline).toHaveCount(0);
  await network(true);
  await online.click();
  await expect(online).toHaveCount(0);
});

test('a start without a network says so, and asks for no version', async ({ page }) => {
  const asked: string[] = [];
  // Attached after the first start, whose version request is therefore not in the list. The init
  // script, too, takes effect only with the reload below.
  page.on('request', request => asked.push(request.url()));
  await page.addInitScript(() => {
    // An iPhone, where no question about its storage holds the start up.
    Object.assign(window, {
      androidBridge: undefined,
      webkit: { messageHandlers: { bridge: {} } },
    });
    window.phone.answers['Network.getStatus'] = { connected: false };
  });
  await page.reload();
  await expect(page.getByText('Please check your internet Connection.')).toBeVisible();
  // A start without a network has its own wording. The message for a connection lost on the way
  // must not join it.
  await expect(page.getByText('Internet connection closed.')).toHaveCount(0);
  expect(asked.filter(address => address.endsWith('/checkVersion'))).toEqual([]);
});

test('without a network the user can still log out', async ({ page }) => {
  await tell(page, 'Network.networkStatusChange', { connected: false });
  await button(page, 'Ok').click();
  await fromMenu(page, 'Logout');
  await button(page, 'Yes').click();
  // The login appears while the connection message still shows, so logging out does not depend on
  // reaching the server.
  await expect(page.getByPlaceholder('Enter Password')).toBeVisible();
  await expect(page.getByText('Please check your internet Connection.')).toBeVisible();
});

test('a reminder opens from a message, in the app and from the tray', async ({ page }) => {
  // The activity travels as JSON text inside the data: 'First' becomes {"title":"First"} as a
  // string, which the app has to parse.
  const message = (title: string) => ({ data: { activity: JSON.stringify({ title }) } });
  const reminders = page.locator('page-reminder');
  await tell(page, 'PushNotifications.pushNotificationReceived', message('First'));
  await expect(page.getByText('First')).toBeVisible();
  // Arrives while the first message is still open, and has to replace it.
  await tell(page, 'PushNotifications.pushNotificationReceived', message('Second'));
  await expect(page.getByText('Second')).toBeVisible();
  await expect(page.getByText('First')).toHaveCount(0);
  await answer(page, 'Second', 'View');
  await expect(reminders).toBeVisible();
  await pressBack(page);
  await expect(reminders).toBeHidden();
  // A tap in the tray wraps the message in "notification", while one received in the open app
  // comes bare.
  const notification = message('From the tray');
  await tell(page, 'PushNotifications.pushNotificationActionPerformed', { notification });
  await expect(reminders).toBeVisible();
});

test('a reminder that opens above a form leaves what was typed', async ({ page }) => {
  await button(page, 'CREATE SALES').click();
  await button(page, 'ADD NEW CUSTOMER').click();
  const name = page.getByLabel('Customer Name');
  await name.fill('Asha');
  // An activity without a title has to open the reminder as well.
  const notification = { data: { activity: '{}' } };
  await tell(page, 'PushNotifications.pushNotificationActionPerformed', { notification });
  await expect(page.locator('page-reminder')).toBeVisible();
  await pressBack(page);
  // The reminder has to leave the document, not just be covered, before the form beneath is
  // checked.
  await expect(page.locator('page-reminder')).toHaveCount(0);
  await expect(name).toHaveValue('Asha');
  await expect(name).toBeVisible();
  await pressBack(page);
  await expect(name).toHaveCount(0);
});

test('the login tells the server which phone it is', async ({ page }) => {
  // The token comes while somebody is logged in. It has to outlast the logout to be sent with the
  // next login.
  await tell(page, 'PushNotifications.registration', { value: 'push-token' });
  await fromMenu(page, 'Logout');
  await button(page, 'Yes').click();
  await page.getByLabel('Username/ Id').fill('silver');
  await page.getByLabel('Password', { exact: true }).fill('demo');
  const login = page.waitForRequest('**/loginAPI.json');
  await button(page, 'Login').click();
  // The form is multipart, with a line break between name and value. Blanks in their place let the
  // pattern's dots run across the fields.
  const form = (await login).postData()?.replaceAll('\r\n', ' ');
  expect(form).toMatch(
    /\[device_type]"\s+android .*\[device_id]"\s+phone-7 .*\[device_token]"\s+push-token /,
  );
  await expect(page.getByRole('heading', { name: 'Silver' })).toBeVisible();
});

test("the phone's white clock stands on the colour of the business", async ({ page }) => {
  // Red, green and blue from 0 to 255. The colour of gems below is #36bfbf in hexadecimal.
  const JEWELLERY = [8, 139, 207];
  const GEMS = [54, 191, 191];
  const CLOCK = 40;
  /** How far the picture at this height is from the colour. A bar's own changes a little downwards. */
  const difference = async (y: number, colour: number[]) => {
    const shot = await page.screenshot({ clip: { x: 0, y, width: 1, height: 1 } });
    // The page's own canvas decodes the picture into red, green, blue and alpha. Alpha is not
    // compared, as the colours have three parts.
    const pixel = await page.evaluate(async png => {
      const image = new Image();
      image.src = `data:image/png;base64,${png}`;
      await image.decode();
      const context = new OffscreenCanvas(1, 1).getContext('2d');
      context?.drawImage(image, 0, 0);
      return [...(context?.getImageData(0, 0, 1, 1).data ?? [])];
    }, shot.toString('base64'));
    // The part that is furthest off counts: 10, 139, 207 against the jewellery colour gives 2,
    // which passes. A missing pixel gives NaN, which is not less than 3, so it fails.
    return Math.max(...colour.map((part, i) => Math.abs(part - (pixel[i] ?? NaN))));
  };
  // A desktop browser has no bar of its own, so the inset that makes room for the clock is set by
  // hand.
  await page.evaluate(height => {
    document.documentElement.style.setProperty('--safe-area-inset-top', `${height}px`);
  }, CLOCK);
  await expect
    .poll(() => calls(page))
    .toEqual(expect.arrayContaining(['SystemBars setStyle DARK StatusBar', 'SplashScreen hide']));
  await expect.poll(() => difference(0, JEWELLERY)).toBeLessThan(3);
  await fromMenu(page, 'GEMS');
  await expect.poll(() => difference(0, GEMS)).toBeLessThan(3);
  await fromMenu(page, 'Logout');
  await button(page, 'Yes').click();
  await expect(page.getByPlaceholder('Enter Password')).toBeVisible();
  // Measured at 39, the last row below the clock, to show that the colour fills the whole inset.
  // The login keeps the colour of the business just left.
  await expect.poll(() => difference(CLOCK - 1, GEMS)).toBeLessThan(3);
});

test('the back button closes what is on top, goes back, and ends the app', async ({ page }) => {
  const prompt = page.getByText('Do you want to close the app?');
  await fromMenu(page, 'Profile');
  await button(page, 'Change Password').click();
  await expect(page.locator('page-reset-password')).toBeVisible();
  await pressBack(page);
  await expect(page.locator('page-reset-password')).toHaveCount(0);
  // The menu now lies over the profile. The first press may close only the menu, and the next one
  // leaves the page.
  await page.locator('page-profile menu-button').click();
  await button(page, 'Guideline').hover(); // Waits until the menu stands still.
  await pressBack(page);
  await expect(page.locator('ion-menu')).toBeHidden();
  await pressBack(page);
  await expect(page.locator('page-profile')).toHaveCount(0);
  await pressBack(page);
  await expect(prompt).toBeVisible();
  // With the question open, back takes it away and does not count as a yes. It has to be asked
  // again before the button ends the app.
  await pressBack(page);
  await expect(prompt).toHaveCount(0);
  await pressBack(page);
  await button(page, 'Close App').click();
  await expect.poll(() => calls(page)).toContain('App exitApp');
});

test('the list hears of a return whose success the back button closes', async ({ page }) => {
  await button(page, 'APPROVAL RETURN').click();
  await page.getByLabel('Check For Return').first().check();
  for (const name of ['Return Stock', 'RETURN', 'Yes']) {
    await button(page, name).click();
  }
  await expect(button(page, 'Ok')).toBeVisible();
  // Back takes the place of the Ok button, so the list must learn of the return however the
  // message is closed.
  await pressBack(page);
  await expect(page.locator('ion-alert, .stock-for-return')).toHaveCount(0);
  // The button goes once the list has taken in the return and nothing is ticked any more.
  await expect(button(page, 'Return Stock')).toBeHidden();
});
