/*
 * Sells three gem packets on one invoice, each added in a different way: by its number, from the
 * stock list and by its code. It then has the invoice paid, takes one line off and saves it again.
 * The weights are compared with the shop's stock after both saves, so the figures depend on the
 * order of lending, measuring and selling.
 */
import type { GemsItem } from '../../shop/model/items';
import { lend } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { button } from '../taps';
import { Selling } from './selling';

test.use({ storedSession: 'jewellery' });

test('gems are sold by the carat, out of stock and memo, paid, and changed', async ({
  page,
  running: { shop },
}) => {
  const carats = (item: GemsItem) => shop.goods.at(item, 'stock').wt;
  // Each packet needs more than 1 carat, enough for the 0.5, 0.75 and 1 carat used below.
  const [lent, listed, scanned] = shop.gems.all.filter(item => carats(item) > 1);
  if (!lent || !listed || !scanned) {
    throw new Error('The shop is too small.');
  }
  lend(shop, lent, { pcs: 1, wt: 0.5, nwt: 0 });
  // Measured after the lending, so the half carat on memo is already out of these figures.
  const before = [lent, listed, scanned].map(carats);

  const selling = new Selling(page, 'gems');
  const card = ({ number }: GemsItem) => selling.card(number);

  await selling.home();
  await selling.button('CREATE SALES').click();
  await selling.chooseCustomer('Priya Nair');
  await selling.button('Items').click();

  // A packet by its number: all of it is proposed, and what is on memo can be sold instead.
  await selling.pick(lent.number);
  await card(lent).locator('summary').click();
  await card(lent).getByRole('checkbox', { name: 'Sale It' }).click();
  // The weight on memo takes the place of the weight proposed from the stock.
  await expect(card(lent).getByPlaceholder('Enter weight')).toHaveValue('0.5');

  // A packet from the list, where the quantity is said before.
  await selling.button('SKU List').click();
  // The page left behind stays in the document, marked as hidden, and must not be matched.
  const list = page.locator('stock-list:not(.ion-page-hidden)');
  const packet = list.locator('article').filter({ hasText: listed.number });
  await list.getByRole('searchbox').fill(listed.number);
  await packet.getByPlaceholder('Enter weight').fill('');
  await button(packet, 'Add In List').click();
  await expect(page.getByText(`No. ${listed.number} wt is required`)).toBeVisible();
  await packet.getByPlaceholder('Enter weight').fill('0.75');
  await packet.getByPlaceholder('Price/cts').fill('200');
  await button(packet, 'Add In List').click();
  await expect(packet).toBeHidden();
  await list.locator('ion-back-button').click();
  // 0.75 carats at 200 make 150.00.
  await expect(card(listed)).toContainText('150.00');

  // A packet by its code.
  await selling.button('Scan').click();
  await selling.read(scanned.number);
  await expect(page.getByText('Add into Invoice.')).toBeVisible();
  await selling.closeScanner();

  // A card that lacks something opens at that field, where what is typed replaces the 0.00.
  await card(scanned).locator('summary').click();
  await card(scanned).getByPlaceholder('Price/cts').fill('0.00');
  // Opening one card folds the other, so the field without a price is out of sight when Payment
  // Info is pressed.
  await card(listed).locator('summary').click();
  await expect(card(scanned).getByPlaceholder('Price/cts')).toBeHidden();
  await selling.button('Payment Info').click();
  await expect(card(scanned).getByPlaceholder('Price/cts')).toBeFocused();
  // Typed on the keyboard without clearing the field, so that 100 appears only if the old 0.00 was
  // selected.
  await page.keyboard.type('100');
  await expect(card(scanned).getByPlaceholder('Price/cts')).toHaveValue('100');
  await card(scanned).getByPlaceholder('Enter weight').fill('1');
  await selling.button('Payment Info').click();
  await selling.save('Generate Invoice');
  const left = () => [lent, listed, scanned].map((item, i) => (before[i] ?? 0) - carats(item));
  // The first packet was sold from memo, so its stock doesn't move. Rounding to two places keeps
  // fractions of the subtraction out of the comparison.
  expect(left().map(wt => wt.toFixed(2))).toEqual(['0.00', '0.75', '1.00']);
  // Nothing is left on memo, as the sale has used up the half carat lent.
  expect(shop.goods.at(lent, 'customer').wt).toBe(0);

  await selling.pay(shop);

  // A stored invoice comes back as it was; what is taken off returns to the stock.
  await selling.button('EDIT').first().click();
  await selling.button('Items').click();
  await expect(selling.form.locator('line-card')).toHaveCount(3);
  await expect(card(listed)).toContainText('0.75 Cts. × ₹ 200.00');
  await button(card(listed), 'Delete').click();
  await selling.button('Yes').click();
  await expect(card(listed)).toBeHidden();
  await selling.button('Payment Info').click();
  await selling.save('Update Invoice');
  // The removed line gives its 0.75 carats back to the stock, while the other two lines stay as
  // they were sold.
  expect(left().map(wt => wt.toFixed(2))).toEqual(['0.00', '0.00', '1.00']);
});
