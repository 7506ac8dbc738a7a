/*
 * Follows two items of a business from their sale through their return, a change of that return,
 * and its filtering and sharing, and ends at the invoice they were sold on. What the page shows is
 * checked against the running shop, where the stock and the stored prices are read after each
 * save. The steps build on each other, since only items sold to this customer can be refunded to
 * her and the update changes the return saved before. A separate test at the end switches the
 * customer in the middle of a new return, while a dialog is still fading.
 */
import type { Item } from '../../shop/model/items';
import { atRest, expect, test } from '../fixtures';
import { cards, filter, openList, tickCustomer } from '../lists';
import { openInvoice, Selling } from '../sales/selling';
import { button, readCode } from '../taps';

const CUSTOMER = 'Priya Nair';

/** Each business's fields for a price: on the invoice, and on the return. */
for (const [business, soldAt, refundedAt] of [
  ['jewellery', 'Selling Price', 'Selling Price'],
  ['silver', 'Price pr unit', 'Price per unit'],
] as const) {
  test.describe(business, () => {
    test.use({ storedSession: business });

    test('what is sold comes back, and the return is changed, found and shared', async ({
      page,
      running: { shop },
    }) => {
      const selling = new Selling(page);
      const { form } = selling;
      const card = ({ number }: Item) => form.locator('return-card').filter({ hasText: number });
      const inStock = (item: Item) => shop.goods.at(item, 'stock').pcs;
      const items: Item[] = shop[business].all;
      // Both items must be in stock and not out on approval, so that the sale takes exactly one
      // piece of each from the stock.
      const [first, second] = items.filter(
        item => inStock(item) > 0 && shop.trade.onApproval(item).length === 0,
      );
      if (!first || !second) {
        throw new Error('The shop is too small.');
      }
      const before = [first, second].map(inStock);
      // Counts the pieces missing since the start, read anew at each call: 1 for an item that is
      // sold, 0 once it has come back.
      const away = () => [first, second].map((item, n) => (before[n] ?? 0) - inStock(item));
      const save = async (name: string) => {
        await selling.button(name).click();
        await selling.button('Yes').click();
        await selling.answer('SUCCESS!', 'Ok');
        // The form closes after the success message is answered. Until then the list below it
        // can't be used.
        await expect(form).toBeHidden();
      };

      await page.goto('/');
      await selling.button('CREATE SALES').click();
      await selling.chooseCustomer(CUSTOMER);
      await selling.button('Items').click();
      for (const { number } of [first, second]) {
        await selling.pick(number);
        // Silver also needs a quantity and a unit. With one piece priced by the piece, both
        // businesses reach 5000 per item.
        if (business === 'silver') {
          await selling.card(number).getByPlaceholder('Sale Pcs').fill('1');
          await selling.choose(selling.card(number), 'Qty unit', 'Price According To Pcs');
        }
        await selling.card(number).getByPlaceholder(soldAt).fill('5000');
      }
      await selling.button('Payment Info').click();
      await selling.save('Generate Invoice');
      const invoice = shop.documents.list(business, 'sale')[0]?.number ?? '';
      expect(away()).toEqual([1, 1]);

      // One item is found among the rows, the other by its code.
      await openList(page, business, 'Sales Return');
      await selling.button('Add').click();
      await selling.chooseCustomer(CUSTOMER);
      await expect(form).toContainText(shop.customers.named(CUSTOMER).phone_no);
      // The remark contains markup and signs with a meaning in addresses, to show further down
      // that it comes back as plain text.
      await form.getByPlaceholder('Remark if any...').fill('<b>Too small</b> & 5% off');
      await selling.button('Items').click();
      await card(first).getByRole('checkbox').check();
      // The price of the sale is proposed as the refund and may be lowered.
      await expect(card(first).getByPlaceholder(refundedAt)).toHaveValue('5000');
      await card(first).getByPlaceholder(refundedAt).fill('4500.50');
      await selling.button('Scan').click();
      await readCode(page, second.barcode);
      // The code narrows the rows to the item that was read, but it still has to be ticked.
      await expect(form.locator('return-card')).toHaveCount(1);
      await card(second).getByRole('checkbox').check();
      await selling.button('Selected Items').click();
      // Both ticked items count, although the scan had hidden the first: 4500.5 + 5000 = 9500.5.
      await expect(form.locator('.sum')).toHaveText('2 Items ₹ 9500.5');
      await save('Save Return');
      // A function, because the list changes with each save. After the update it gives the changed
      // return, not the state from before.
      const newest = () => shop.documents.list(business, 'return')[0];
      const prices = () => newest()?.lines.map(({ price }) => price);
      const row = cards(page).filter({ hasText: `${newest()?.number} ·` });
      await expect(row).toContainText('₹ 9,500.5');
      // Both pieces are back in stock, and the lines keep the order in which the items were
      // chosen.
      expect([away(), prices()]).toEqual([
        [0, 0],
        [4500.5, 5000],
      ]);

      // The second item is sold again when it is unticked; the first is refunded less.
      await button(row, 'EDIT').click();
      await card(first).getByPlaceholder(refundedAt).fill('4000');
      await button(form, 'Filter').click();
      // A price typed but not yet saved must survive the use of the filter.
      await expect(card(first).getByPlaceholder(refundedAt)).toHaveValue('4000');
      await card(second).getByRole('checkbox').uncheck();
      await selling.button('Edit Info').click();
      await expect(form.getByPlaceholder('Remark if any...')).toHaveValue(/^<b>Too small/);
      await form.locator('select-field').click();
      // The customer is fixed once the return is stored, so pressing the field brings a message
      // and no choice.
      await expect(page.getByText('Editing not allowed in update.')).toBeVisible();
      await selling.button('1 Items').click();
      await save('Update Return');
      await expect(row).toContainText('₹ 4,000');
      // The unticked item counts as sold again, hence [0, 1], and its line is gone, which leaves
      // the single price of 4000.
      expect([away(), prices()]).toEqual([[0, 1], [4000]]);

      await filter(page, () => tickCustomer(page, CUSTOMER));
      // The shop may hold earlier returns of this customer, so the expected number is counted and
      // not assumed to be 1.
      const hers = shop.documents
        .list(business, 'return')
        .filter(({ customer }) => customer.customer_name === CUSTOMER);
      await expect(cards(page)).toHaveCount(hers.length);
      // The wait for the file is set before the click that starts it, or a quick download would be
      // missed.
      const download = page.waitForEvent('download');
      await button(row, 'SHARE').click();
      expect((await download).suggestedFilename()).toBe(`${newest()?.number}.pdf`);

      await openInvoice(page, business, invoice);
      const returned = page.locator('invoice-detail .card').filter({ hasText: 'Returned' });
      await expect(returned).toContainText(first.number);
    });
  });
}

test.describe('another customer', () => {
  test.use({ storedSession: 'jewellery' });

  test('begins without the lines of the one before', async ({ page }) => {
    const selling = new Selling(page);
    const { form } = selling;
    await openList(page, 'jewellery', 'Sales Return');
    await selling.button('Add').click();
    await selling.chooseCustomer('Shreya Banerjee');
    await selling.button('Items').click();
    await form.getByRole('checkbox').first().check();
    await selling.button('Back').click();
    // Going back to the first step keeps the ticked line, so there is something to lose when the
    // customer changes.
    await expect(selling.button('1 Items')).toBeVisible();
    await button(form, /^Customer /).click();
    const question = page.locator('ion-alert');
    await atRest(question);
    const devtools = await page.context().newCDPSession(page);
    // Animations run at a fiftieth of their speed, so that the next customer can be chosen before
    // the question has faded. This uses the DevTools protocol, which only Chromium browsers offer.
    await devtools.send('Animation.setPlaybackRate', { playbackRate: 0.02 });
    await selling.button('Ok').click();
    await button(page.locator('ion-modal'), new RegExp(CUSTOMER)).click();
    await expect(question).toHaveCount(1); // The question still fades.
    // Normal speed is restored before waiting for the end, as the fading would otherwise take
    // fifty times as long.
    await devtools.send('Animation.setPlaybackRate', { playbackRate: 1 });
    await expect(question).toHaveCount(0);
    await selling.button('Items').click();
    await selling.button('Selected Items').click();
    // No item is selected any more, so the line ticked for the first customer has not passed to
    // the second.
    await expect(page.getByText('Please select item.')).toBeVisible();
  });
});
