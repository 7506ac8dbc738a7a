// What a text expander types, or a quick hand, stays where it was typed.
import type { Locator } from '@playwright/test';
import { expect, test } from '../fixtures';
import { openList } from '../lists';
import { Selling } from '../sales/selling';
import { present } from '../taps';

test.use({ storedSession: 'jewellery' });

/** Types behind what stands in the field, with no pause between the keys, and presses Enter. */
async function type(field: Locator, text: string): Promise<void> {
  // The caret goes behind what the field already holds, so the keys add to it. The search below
  // relies on this: its first character is there before the rest is typed.
  await field.press('End');
  await field.pressSequentially(text);
  await field.press('Enter');
}

test('keys without a pause, and Enter, leave a price and a description as typed', async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page, 'gems');
  const { number } = present(shop.gems.all.find(packet => shop.goods.at(packet, 'stock').pcs > 0));
  const card = selling.card(number);
  const price = card.getByPlaceholder('Price/cts');
  const description = card.getByPlaceholder('Write Description');
  await selling.begin();
  await selling.pick(number);
  await card.locator('summary').click();
  // Emptied first, so that the value checked later is only what the keys made.
  await price.fill('');
  await type(price, '1250');
  await description.fill('');
  await type(description, 'Oval, eye clean');
  await expect(price).toHaveValue('1250');
  // In the description Enter is a line break and stays in the value, while the price above keeps
  // only its digits.
  await expect(description).toHaveValue('Oval, eye clean\n');
});

test('keys without a pause, and Enter, leave a search and a refund as typed', async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page);
  const card = selling.form.locator('return-card');
  const search = selling.form.getByRole('searchbox');
  const refund = card.getByPlaceholder('Selling Price');
  const sale = present(
    shop.documents.list('jewellery', 'sale').find(({ isCancelled }) => !isCancelled),
  );
  const { number } = present(sale.lines[0]?.item);
  await openList(page, 'jewellery', 'Sales Return');
  await selling.button('Add').click();
  await selling.chooseCustomer(sale.customer.customer_name);
  await selling.button('Items').click();
  // One character is put in at once and the rest follows key by key: for a number such as "A123",
  // "A" and then "123". A search that writes back an older value would lose some of them.
  await search.fill(number.slice(0, 1));
  await type(search, number.slice(1));
  await expect(search).toHaveValue(number);
  await card.getByRole('checkbox').click();
  await refund.fill('');
  await type(refund, '4321');
  await expect(refund).toHaveValue('4321');
  // Looked at again, because typing the refund must not disturb the search either.
  await expect(search).toHaveValue(number);
});
