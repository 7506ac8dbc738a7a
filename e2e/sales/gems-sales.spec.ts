import type { GemsItem } from '../../shop/model/items';
import { lend } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { addItem, answer, button } from '../taps';

test.use({ storedSession: 'jewellery' });

test('gems are sold by the carat, out of stock and memo, and changed', async ({
  page,
  running: { shop },
}) => {
  const carats = (item: GemsItem) => shop.goods.at(item, 'stock').wt;
  const stones = (item: GemsItem) => shop.goods.at(item, 'stock').pcs;
  const [lent, listed, scanned] = shop.gems.all.filter(
    item => carats(item) > 1 && stones(item) > 2,
  );
  if (!lent || !listed || !scanned) {
    throw new Error('The shop is too small.');
  }
  lend(shop, lent, { pcs: 1, wt: 0.5, nwt: 0 });
  const before = [lent, listed, scanned].map(carats);

  const form = page.locator('invoice-add:not(.ion-page-hidden)');
  const card = (item: GemsItem) => form.locator('line-card').filter({ hasText: item.number });
  const choose = async (hint: string, text: string) => {
    await page.getByPlaceholder(hint).fill(text);
    await page.locator('ion-modal').getByRole('button', { name: text }).click();
  };
  const save = async (name: string) => {
    await button(page, 'Payment Info').click();
    await button(page, name).click();
    await button(page, 'Ok').click();
    await expect(page.getByText('SUCCESS!')).toBeVisible();
    await button(page, 'Ok').click();
    await expect(form).toBeHidden();
  };

  await page.goto('/');
  await page.locator('menu-button:visible').click();
  await button(page, 'GEMS').click();
  await button(page, 'CREATE SALES').click();
  await form.getByRole('button', { name: /^Customer / }).click();
  await choose('Search Customer Name', 'Priya Nair');
  await button(page, 'Items').click();

  // A packet by its number: all of it is proposed, and what is on memo can be sold instead.
  await button(page, 'Find by sku no.').click();
  await choose('Select SKU No.', lent.number);
  await addItem(page);
  await card(lent).locator('summary').click();
  await card(lent).getByRole('checkbox', { name: 'Sale It' }).click();
  await expect(card(lent).getByPlaceholder('Enter weight')).toHaveValue('0.5');

  // Gems on memo can't go to a new customer.
  await button(page, 'Basic Info').click();
  await button(page, 'ADD NEW CUSTOMER').click();
  await answer(page, 'Your invoice items will remove.', 'No');
  await button(page, 'Items').click();

  // A packet from the list, where the quantity is said before.
  await button(page, 'SKU List').click();
  const list = page.locator('stock-list:not(.ion-page-hidden)');
  const packet = list.locator('article').filter({ hasText: listed.number });
  await list.getByRole('searchbox').fill(listed.number);
  await packet.getByPlaceholder('Enter weight').fill('');
  await packet.getByRole('button', { name: 'Add In List' }).click();
  await expect(page.getByText(`No. ${listed.number} wt is required`)).toBeVisible();
  await packet.getByPlaceholder('Enter weight').fill('0.75');
  await packet.getByPlaceholder('Price/cts').fill('200');
  await packet.getByRole('button', { name: 'Add In List' }).click();
  await expect(packet).toBeHidden();
  await list.locator('ion-back-button').click();
  await expect(card(listed)).toContainText('150.00');

  // A packet by its code.
  const scanner = page.locator('scan-page');
  await button(page, 'Scan').click();
  await scanner.getByLabel('Barcode').fill(scanned.number);
  await scanner.getByRole('button', { name: 'Ok' }).click();
  await expect(page.getByText('Add into Invoice.')).toBeVisible();
  await scanner.getByRole('button', { name: 'Cancel' }).click();

  // A card that lacks something opens at that field.
  await card(scanned).locator('summary').click();
  await card(scanned).getByPlaceholder('Price/cts').fill('');
  await card(listed).locator('summary').click();
  await expect(card(scanned).getByPlaceholder('Price/cts')).toBeHidden();
  await button(page, 'Payment Info').click();
  await expect(card(scanned).getByPlaceholder('Price/cts')).toBeFocused();
  await card(scanned).getByPlaceholder('Price/cts').fill('100');
  await card(scanned).getByPlaceholder('Enter weight').fill('1');
  await save('Generate Invoice');
  const left = () => [lent, listed, scanned].map((item, i) => (before[i] ?? 0) - carats(item));
  expect(left().map(wt => wt.toFixed(2))).toEqual(['0.00', '0.75', '1.00']);
  expect(shop.goods.at(lent, 'customer').wt).toBe(0);
  expect([listed, scanned].map(stones)).not.toContain(0); // The stones go with their carats.

  // A stored invoice comes back as it was; what is taken off returns to the stock.
  await button(page, 'EDIT').first().click();
  await button(page, 'Items').click();
  await expect(form.locator('line-card')).toHaveCount(3);
  await expect(card(listed)).toContainText('0.75 Cts. × ₹ 200.00');
  await card(listed).getByRole('button', { name: 'Delete' }).click();
  await button(page, 'Yes').click();
  await expect(card(listed)).toBeHidden();
  await save('Update Invoice');
  expect(left().map(wt => wt.toFixed(2))).toEqual(['0.00', '0.00', '1.00']);
});
