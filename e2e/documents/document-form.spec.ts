/*
 * Tests the forms for invoices, approvals, quotations and returns where their data fails to come,
 * or where a step, a day or a customer is changed. Page objects such as `Selling` and `Quoting` do
 * the tapping, while `page.route` and `changeAnswers` stand between the page and the shop to spoil
 * answers. Where the shop's own record matters, a test reads it from `running.shop`, to choose
 * pieces or to look at what was saved. An interception has to be set up before the tap that sends
 * its request.
 */
import type { Page } from '@playwright/test';
import { newest } from '../../shop/testing';
import { changeAnswers } from '../every-page/changed-answers';
import { expect, test } from '../fixtures';
import { openList, search } from '../lists';
import { Quoting } from '../quotations/quoting';
import { Selling } from '../sales/selling';
import { answer, button, present } from '../taps';

test.use({ storedSession: 'jewellery', expectedErrors: [/add\.json/] });

async function editFirstInvoice(page: Page, selling: Selling): Promise<void> {
  await openList(page, 'jewellery', 'Invoice List');
  await selling.button('EDIT').first().click();
}

test('an invoice that has not come cannot be filled, and is asked for again', async ({ page }) => {
  const selling = new Selling(page);
  const { form } = selling;
  // The answer claims success but brings no invoice, and does so for each request until `unroute`.
  await page.route(/add\.json/, route => route.fulfill({ json: { response: 'success' } }));
  await editFirstInvoice(page, selling);
  await answer(page, 'Server could not response.', 'Close');
  await expect(button(form, /^Customer /)).toBeDisabled();
  await selling.button('Items').click();
  await answer(page, 'Server could not response.', 'Close');
  await expect(form.getByText('ITEMS LIST')).toBeHidden();

  await page.unroute(/add\.json/);
  // The first tap only fetches the invoice, which enables the customer; the step changes with the
  // second.
  await selling.button('Items').click();
  await expect(button(form, /^Customer /)).toBeEnabled();
  await selling.button('Items').click();
  await expect(form.locator('line-card').first()).toBeVisible();
});

for (const [name, entry, filled] of [
  ['an approval', 'Approval List', 'customer-field'],
  ['a quotation', 'Quotation List', 'customer-field'],
  ['a return', 'Sales Return', 'return-card'],
] as const) {
  test(`${name} whose data got lost offers to ask again`, async ({ page }) => {
    await openList(page, 'jewellery', entry);
    // Set once the list is there, since it spoils just one answer: any earlier, the list would use
    // it up, and EDIT would get good data.
    await page.route(/\.json/, route => route.fulfill({ json: {} }), { times: 1 });
    await button(page, 'EDIT').first().click();
    await answer(page, 'Server could not response.', 'Close');
    await button(page, 'Retry').click();
    await expect(page.locator(filled).first()).toContainText(/[a-z]{4}/);
    await expect(button(page, 'Retry')).toBeHidden();
  });
}

test('a new invoice that cannot begin closes; an approval stays open', async ({ page }) => {
  const selling = new Selling(page);
  await page.route(/add\.json/, route => route.abort());
  await page.goto('/');
  // The number is how many forms are left after the alert. The sale goes first because its form
  // closes and frees the tiles for the approval's turn.
  for (const [tile, forms] of [
    ['CREATE SALES', 0],
    ['CREATE APPROVAL', 1],
  ] as const) {
    await selling.button(tile).click();
    await expect(page.locator('ion-alert')).toContainText('Server could not response.');
    await selling.button('Close').click();
    await expect(page.locator('ion-alert')).toHaveCount(0);
    await expect(page.locator('invoice-add')).toHaveCount(forms);
  }
});

test('cards go with their step at once; only a removed one takes its leave', async ({ page }) => {
  const selling = new Selling(page);
  const cards = selling.form.locator('line-card');
  await editFirstInvoice(page, selling);
  // With 1000 seconds to leave, a removed card is still there when it is counted. The same rule
  // proves the change of step: a card that took its leave there would keep the count from reaching
  // 0.
  await page.addStyleTag({ content: 'line-card.leaving { animation-duration: 1000s !important }' });
  await expect(selling.form.getByPlaceholder('Rate')).not.toBeEmpty();
  await selling.button('Items').click();
  await expect(cards.first()).toBeVisible();
  await selling.button('Basic Info').click();
  await expect(cards).toHaveCount(0);
  await selling.button('Items').click();
  await button(cards, 'Delete').first().click();
  await selling.button('Yes').click();
  await expect(selling.form.locator('line-card.leaving')).toHaveCount(1);
});

test('a day after today can be tapped, and is refused', async ({ page }) => {
  const selling = new Selling(page);
  await page.goto('/');
  await selling.button('CREATE SALES').click();
  // Today is 5 March in these tests. The 6th can be tapped but the form keeps the 5th, and the 4th
  // is taken.
  await selling.chooseDay('Creation Date', '2024-03-06');
  await expect(page.locator('ion-alert')).toContainText(
    'Creation date must be less than equal to today.',
  );
  await selling.button('Close').click();
  await expect(selling.form).toContainText('05/Mar/2024');
  await selling.chooseDay('Creation Date', '2024-03-04');
  await expect(selling.form).toContainText('04/Mar/2024');
});

test('a form that got no start asks for it again, and then has what lay in the cart', async ({
  page,
  running: { shop },
}) => {
  const quoting = new Quoting(page, 'jewellery');
  const [first, second] = shop.jewellery.all.filter(one => shop.goods.at(one, 'stock').pcs > 0);
  // Only the first request fails, so the one sent by Items can bring the start, and the save by
  // the same path goes through later.
  await page.route(/quotation\/add\.json/, route => route.abort(), { times: 1 });
  await quoting.fromCart([present(first).number, present(second).number]);
  await quoting.answer('Server could not response.', 'Close');
  await quoting.chooseCustomer('Priya Nair');
  await quoting.button('Items').click();
  // A rate of 1 shows that the start has come; only then does a second tap open the items.
  await expect(quoting.form.getByPlaceholder('Rate')).toHaveValue('1');
  await quoting.button('Items').click();
  await expect(quoting.form.locator('line-card')).toHaveCount(2);
  await quoting.save('Generate Quotation');
  expect(newest(shop, 'jewellery', 'quotation')).toMatchObject({ currency_code: 'INR' });
});

test('a line whose piece has gone keeps its invoice from being changed', async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page);
  const sale = present(
    shop.documents
      .list('jewellery', 'sale')
      .find(({ isCancelled, lines }) => !isCancelled && lines.length > 1),
  );
  const gone = present(sale.lines[1]?.item).id;
  // The piece stays in the shop; just the answers have null in its place where they hold it under
  // `JewelleryStock`. This has to run before EDIT fetches the invoice.
  await changeAnswers(page, (value, key) =>
    key === 'JewelleryStock' && (value as { id: number }).id === gone ? null : value,
  );
  await openList(page, 'jewellery', 'Invoice List');
  await search(page, sale.number);
  await selling.button('EDIT').click();
  await selling.answer('The item of line 2 is no longer in the shop', 'Close');
  await selling.button('Items').click();
  await selling.answer('The item of line 2 is no longer in the shop', 'Close');
  await expect(selling.form.getByText('ITEMS LIST')).toBeHidden();
});

test('the lines stay with a customer who is new, and go before another one is chosen', async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page);
  const ring = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
  await selling.begin();
  await selling.pick(ring.number);
  await selling.button('Basic Info').click();
  await selling.button('ADD NEW CUSTOMER').click();
  await page.getByLabel('Customer Name').fill('Meera Pillai');
  await page.getByPlaceholder('Customer phone no.').fill('12345');
  await selling.button('Add').click();
  await expect(page.locator('customer-field')).toContainText('Meera Pillai');
  await selling.button('Items').click();
  await expect(selling.card(ring.number)).toBeVisible();

  await selling.button('Basic Info').click();
  await button(selling.form, /^Customer.*Meera Pillai$/).click(); // The step's heading has the name, too.
  // A new customer kept the lines, but changing to another asks first, and the customer list opens
  // only after Ok.
  await selling.answer('Your invoice items will remove.', 'Ok');
  await button(page.locator('ion-modal'), /^Priya Nair/).click();
  await selling.button('Items').click();
  await expect(selling.form.locator('line-card')).toHaveCount(0);
});
