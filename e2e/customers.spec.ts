/*
 * Drives two customer dialogs in the browser, each opened by its class name through `openPage`
 * once `beforeEach` has loaded the app. The first adds a customer: three refusals come first, then
 * the stored record and the dialog's closing data are compared with what was typed. The second
 * gets its contact data handed in directly and looks at the link for calling.
 */
import { expect, test } from './fixtures';
import { openPage } from './open-page';

test.use({ storedSession: 'jewellery' });

test.beforeEach(async ({ page }) => {
  await page.goto('/');
});

test('a new customer is there with all that was typed', async ({ page, running }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await openPage(page, 'AddNewCustomerPage', {}, 'ion-modal');
  const name = page.getByLabel('Customer Name');
  // Two blanks are more than an empty field, yet must be refused as no name.
  await name.fill('  ');
  await button('Add').click();
  await expect(page.getByText('Customer name required.')).toBeVisible();
  await page.locator('ion-alert button').click();

  // This name is taken as well, but the missing phone number is told first; the clash shows only
  // at a later Add.
  await name.fill('priya nair');
  await button('Add').click();
  await expect(page.getByText('Phone no. required.')).toBeVisible();
  await page.locator('ion-alert button').click();

  await page.getByPlaceholder('Customer phone no.').fill('12345');
  await page.getByPlaceholder('Address').fill('7 Marine Drive, Kochi');
  const persons = page.getByPlaceholder('Person name');
  await expect(button('Delete')).toHaveCount(0);
  await button('New').click();
  await button('New').click();
  // Two taps on New make three rows, as one is there from the start. The places count from 0, so
  // 'Wrong' is at 1, where Delete then strikes.
  for (const [place, person] of ['Anil', 'Wrong', 'Bela'].entries()) {
    await persons.nth(place).fill(person);
  }
  await button('Delete').nth(1).click();
  await button('More Terms').click();
  const days = page.getByLabel('Terms Days');
  const percents = page.getByLabel('Amount Percents');
  await expect(percents.last()).toHaveValue('');
  // Days are typed for the last row only; the first one's are expected as 0 in the shop.
  await days.last().fill('30');
  await percents.first().fill('12.50');
  await percents.last().fill('87.50');
  await button('Add').click();
  await expect(page.getByText('priya nair is already a customer.')).toBeVisible();
  await page.locator('ion-alert button').click();

  await name.fill('Priya Nair & Daughters');
  await button('Add').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  const { id, address, contacts, terms } = running.shop.customers.named('Priya Nair & Daughters');
  expect(address).toBe('7 Marine Drive, Kochi');
  expect(contacts.map(({ person_name }) => person_name)).toEqual(['Anil', 'Bela']);
  expect(terms.map(({ term_days, amt_percent }) => [term_days, amt_percent])).toEqual([
    [0, 12.5],
    [30, 87.5],
  ]);
  expect(await page.evaluate(() => window.closedWith)).toMatchObject({
    status: true,
    customer_data: { Customer: { id, customer_name: 'Priya Nair & Daughters', phone_no: '12345' } },
  });
});

test('a customer is called with the number that is shown', async ({ page }) => {
  const customerContactInfo = {
    Customer: { customer_name: 'Priya Nair', phone_no: '+91 98470-55012 #7', email: '' },
    Location: { location_name: null },
  };
  await openPage(page, 'CustomerContactInfoPage', { customerContactInfo }, 'ion-popover');
  const phone = page.getByRole('link', { name: '+91 98470-55012 #7' });
  // Blanks become %20 and # becomes %23; a bare # would begin a fragment and cut the 7 off the
  // number.
  await expect(phone).toHaveAttribute('href', 'tel:+91%2098470-55012%20%237');
  // A tap beside the popover must not close it.
  await page.mouse.click(10, 800);
  await expect(phone).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.locator('ion-popover')).toHaveCount(0);
});
