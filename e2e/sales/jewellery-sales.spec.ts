import { statusOf } from '../../shop/records/status';
import { expect, test } from '../fixtures';
import { Selling } from './selling';

test.use({ storedSession: 'jewellery' });

test('jewellery is sold, paid in part, changed, and gone from the stock', async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page);
  const { form } = selling;
  const status = (number: string) => statusOf(shop.goods, shop.jewellery.withNumber(number));
  const [ring = '', chain = '', bangle = ''] = shop.jewellery.all
    .filter(piece => statusOf(shop.goods, piece) === 1)
    .map(({ number }) => number);

  await page.goto('/');
  await selling.button('CREATE SALES').click();
  await selling.chooseCustomer('Priya Nair');
  await selling.button('Items').click();
  await selling.pick(ring);
  await selling.card(ring).getByPlaceholder('Selling Price').fill('60000');
  await selling.pickFromList(chain);
  await selling.card(chain).getByPlaceholder('Selling Price').fill('40000');
  await selling.scan(bangle);
  await selling.card(bangle).getByPlaceholder('Selling Price').fill('20000');

  // Typed prices last through another currency.
  await selling.button('Basic Info').click();
  await selling.chooseCurrency('USD');
  await selling.button('Items').click();
  await expect(selling.card(ring).getByPlaceholder('Selling Price')).toHaveValue('720.00');
  await selling.button('Payment Info').click();
  await form.getByPlaceholder('Dis. Amount').fill('40');
  await form.getByText('IGST').click();
  await form.getByPlaceholder('Shipping Amount').fill('8');
  await expect(form.getByPlaceholder('Discount %')).toHaveValue('2.78');
  await expect(form.getByPlaceholder('Sub total')).toHaveValue('1450');

  const term = form.locator('fieldset').first();
  await term.getByPlaceholder('Amount paid').fill('100');
  await selling.button('Generate Invoice').click();
  await expect(page.locator('ion-alert')).toContainText('payment method in term number 1 !');
  await selling.button('Close').click();
  await selling.choose(term, 'Payment method', 'Card');
  await expect(form.getByRole('definition').last()).toHaveText('$ 1350');
  await selling.save('Generate Invoice');
  expect([ring, chain, bangle].map(status)).toEqual([4, 4, 4]);

  await selling.button('EDIT').first().click();
  await expect(form).toContainText('Priya Nair');
  await selling.button('Items').click();
  await selling.card(bangle).getByRole('button', { name: 'Delete' }).click();
  await selling.button('Yes').click();
  await expect(selling.card(bangle)).toBeHidden();
  await selling.button('Payment Info').click();
  await selling.save('Update Invoice');
  expect([ring, chain, bangle].map(status)).toEqual([4, 4, 1]);

  await page.locator('page-invoice ion-back-button').click();
  await selling.button('ACTIVE STOCK').click();
  const list = page.locator('stock-list');
  await list.getByRole('searchbox').fill(ring);
  await expect(list).toContainText('not found');
});

test("a blank answer to the customer's terms is told, and the sale goes on", async ({ page }) => {
  const selling = new Selling(page);
  await page.route('**/customerTerms.json?*', route => route.fulfill({ json: {} }));
  await selling.home();
  await selling.button('CREATE SALES').click();
  await selling.chooseCustomer('Priya Nair');
  await selling.answer('Server could not response. Please try later.', 'Close');
  await selling.button('Items').click();
  await expect(selling.button('Scan')).toBeVisible();
});
