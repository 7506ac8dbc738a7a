/*
 * Follows one lot of ten silver anklets through lending, a partial return and a sale. The loan is
 * made directly in the shop, the rest on the screen, and the shop's counts are compared after the
 * return and the sale. Each step builds on the stock left by the one before.
 */
import { lend } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { Selling } from '../sales/selling';
import { button } from '../taps';

test.use({ storedSession: 'silver' });

const weighed = (pcs: number) => ({ pcs, wt: 38.5 * pcs, nwt: 38.5 * pcs });

test('a lot goes in parts, priced by the gram, and every piece takes its weight along', async ({
  page,
  running: { shop },
}) => {
  const anklets = shop.silver.withNumber('S1076');
  expect(shop.goods.at(anklets, 'stock')).toEqual(weighed(10));
  const { number } = lend(shop, anklets, weighed(3));
  const selling = new Selling(page);
  const card = selling.card('S1076');

  await page.goto('/');
  await button(page, 'APPROVAL RETURN').click();
  const lent = page.locator('lent-card').filter({ hasText: number });
  await lent.getByLabel('Check For Return').check();
  await lent.getByLabel('Return Pcs').fill('1');
  await lent.getByLabel('Return Pcs').blur();
  await expect(lent.getByLabel('Return G.Wt.')).toHaveValue('38.50');
  await button(page, 'Return Stock').click();
  await selling.answer('Are you sure you want to return selected items?', 'Yes');
  await selling.answer('SUCCESS!', 'Ok');
  expect(shop.goods.at(anklets, 'customer')).toEqual(weighed(2));

  await selling.home();
  await button(page, 'CREATE SALES').click();
  await selling.chooseCustomer('Arjun Mehta');
  await button(page, 'Items').click();
  await selling.pick('S1076');
  // Ten pieces less three lent plus one returned leave 8, so the card starts at 8 × 38.5 × 142 =
  // 43736.
  await expect(card.locator('.total')).toContainText(String(8 * 38.5 * 142));
  await card.getByPlaceholder('Sale Pcs').fill('1');
  await card.getByPlaceholder('Sale Pcs').blur();
  // One piece costs 38.5 × 142 = 5467.
  await expect(card.locator('.total')).toContainText('5467');
  await button(page, 'Payment Info').click();
  await selling.save('Generate Invoice');
  expect(shop.goods.at(anklets, 'sold')).toMatchObject(weighed(1));
  // Of the 8 in stock one was sold, and two more are still with the customer.
  expect(shop.goods.at(anklets, 'stock')).toEqual(weighed(7));
});
