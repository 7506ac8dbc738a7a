/*
 * Adds a customer as a user would, from the form of a new sale. After a blank name, a missing
 * phone number and a taken name have been refused, the dialog must close, the sale must show the
 * new customer, and the shop must hold the address, persons and terms that were typed.
 */
import { expect, test } from '../fixtures';
import { answer, button } from '../taps';

test.use({ storedSession: 'jewellery' });

test('a new customer is there with all that was typed', async ({ page, running }) => {
  await page.goto('/');
  await button(page, 'CREATE SALES').click();
  await button(page, 'ADD NEW CUSTOMER').click();
  const name = page.getByLabel('Customer Name');
  await name.fill('  ');
  await button(page, 'Add').click();
  await answer(page, 'Customer name required.', 'Close');

  await name.fill('priya nair');
  await button(page, 'Add').click();
  await answer(page, 'Phone no. required.', 'Close');

  await page.getByPlaceholder('Customer phone no.').fill('12345');
  await page.getByPlaceholder('Address').fill('7 Marine Drive, Kochi');
  const persons = page.getByPlaceholder('Person name');
  // With a single person row there is nothing to delete; the buttons come with the added rows.
  await expect(button(page, 'Delete')).toHaveCount(0);
  await button(page, 'New').click();
  await button(page, 'New').click();
  for (const [place, person] of ['Anil', 'Wrong', 'Bela'].entries()) {
    await persons.nth(place).fill(person);
  }
  await button(page, 'Delete').nth(1).click();
  await button(page, 'More Terms').click();
  const days = page.getByLabel('Terms Days');
  const percents = page.getByLabel('Amount Percents');
  await expect(percents.last()).toHaveValue('');
  await days.last().fill('30');
  // The first share passes through 140 before it settles at 12.50, after the last has got its
  // 87.50. The two make 100, and the shop must keep nothing of the detour.
  await percents.first().fill('140');
  await percents.last().fill('87.50');
  await percents.first().fill('12.50');
  await button(page, 'Add').click();
  await answer(page, 'priya nair is already a customer.', 'Close');

  // The refused form has kept its rows, so a new name is enough.
  await name.fill('Priya Nair & Daughters');
  await button(page, 'Add').click();
  await expect(page.locator('page-add-new-customer')).toHaveCount(0);
  await expect(page.locator('customer-field')).toContainText('Priya Nair & Daughters');
  const { address, contacts, terms } = running.shop.customers.named('Priya Nair & Daughters');
  expect(address).toBe('7 Marine Drive, Kochi');
  expect(contacts.map(({ person_name }) => person_name)).toEqual(['Anil', 'Bela']);
  expect(terms.map(({ term_days, amt_percent }) => [term_days, amt_percent])).toEqual([
    [0, 12.5],
    [30, 87.5],
  ]);
});
