/*
 * Follows one approval through its whole life, once for each business: four items are lent, one is
 * taken off, one returned, one sold, and the rest is cancelled. After each step the test compares
 * the shop's stock with the count on the home and the entry in the reminder. The steps build on
 * each other, so the quantities noted at the beginning serve as the measure to the end. The table
 * holds what differs between the businesses in wording and fields.
 */
import type { Business, Item } from '../../shop/model/items';
import { NOTHING } from '../../shop/model/quantity';
import { newest } from '../../shop/testing';
import { expect, test, type House } from '../fixtures';
import { button, present } from '../taps';
import { Lending, toLend } from './lending';

/**
 * One run of the test. The house is the login, the business the line of goods: gems have no login
 * of their own here and are reached through jewellery's.
 */
interface Way {
  business: Business;
  house: House;
  /** What the app says after a scan. */
  added: string;
  /** The figures to type to lend two pieces of a lot, and to return one; jewellery has none. */
  lentPart: Record<string, string>;
  part: Record<string, string>;
  /** The labels of the lines that were returned and sold. */
  labels: [returned: string, sold: string];
}

const WAYS: Way[] = [
  {
    business: 'jewellery',
    house: 'jewellery',
    added: 'Added into Invoice.',
    lentPart: {},
    part: {},
    labels: ['(Returned)', '(Sold)'],
  },
  {
    business: 'silver',
    house: 'silver',
    added: 'Added into approval.',
    lentPart: { 'Issue Pcs': '2' },
    part: { 'Return Pcs': '1', 'Return G.Wt.': '0.5', 'Return N.Wt.': '0.5' },
    labels: ['', '(Sold)'],
  },
  {
    business: 'gems',
    house: 'jewellery',
    added: 'Add into Invoice.',
    lentPart: { 'Enter pcs': '2', 'Enter weight': '0.75' },
    part: { 'Return Pcs': '1', 'Return Wt': '0.25' },
    labels: ['Returned', 'Sold'],
  },
];

for (const { business, house, added, lentPart, part, labels } of WAYS) {
  test.describe(business, () => {
    test.use({ storedSession: house, shopOptions: { today: '2024-03-05' } });

    test('goods are lent, changed, returned and sold in part, and the rest is cancelled', async ({
      page,
      running: { shop },
    }) => {
      // Triples the time allowed, as the whole life runs in one test.
      test.slow();
      const app = new Lending(page, business);
      // Named after what will become of each: the second is sold, the third stays lent until the
      // approval is cancelled, and the fourth is taken off it.
      const [returned, sold, kept, dropped] = toLend(shop, business);
      if (!returned || !sold || !kept || !dropped) {
        throw new Error('The shop is too small.');
      }
      const items = [returned, sold, kept, dropped];
      const inStock = (item: Item) => shop.goods.at(item, 'stock').pcs;
      // The pieces before anything is lent, to which the stock is compared later.
      const [r = 0, s = 0, k = 0, d = 0] = items.map(inStock);
      // What stays in stock of the item to be sold: a lot of 10 leaves 8 after two are lent, while
      // a piece of jewellery leaves nothing.
      const rest = business === 'jewellery' ? 0 : s - 2;
      const reminders = app.button(/^\d+ APPROVAL$/);

      await app.home();
      // The count has to be loaded before it is read, or a passing 0 would spoil each later sum.
      await expect(reminders).not.toHaveText(/^\s*0/);
      const others = parseInt(await reminders.innerText());
      await app.button('CREATE APPROVAL').click();
      // Due on the same day, so that the approval appears among the reminders at once.
      await app.form.getByPlaceholder('Due days').fill('0');
      await app.chooseCurrency('USD');
      await app.chooseCustomer('Priya Nair');
      await app.button('Items').click();
      await app.pick(returned.number);
      await app.pickFromList(sold.number);
      if (business === 'gems') {
        // The fields for pieces and weight lie in a part of the card that has to be unfolded
        // first.
        await app.card(sold.number).locator('summary').click();
      }
      for (const [field, figure] of Object.entries(lentPart)) {
        await app.card(sold.number).getByPlaceholder(field).fill(figure);
      }
      await app.button('Scan').click();
      for (const { number } of [kept, dropped]) {
        await app.read(number);
        await expect(page.getByText(added)).toBeVisible();
      }
      await app.closeScanner();
      await app.save('Generate Approval');
      const { number, lines } = newest(shop, business, 'approval');
      await expect(page.locator('page-invoice article').first()).toContainText(number);

      /** The pieces in stock, and what the home and the reminder say is out. */
      const expectState = async (stock: number[], out: number) => {
        expect(items.map(inStock)).toEqual(stock);
        await app.home();
        // An approval counts once, however many of its items are out. With 3 others, 4 items out
        // give 4 approvals, and none out gives 3 again.
        await app.button(`${others + Math.sign(out)} APPROVAL`).click();
        const entries = page.locator('page-reminder article');
        await expect(entries).toHaveCount(others + Math.sign(out));
        // With nothing out the list is empty, which demands that no entry has this number.
        await expect(entries.filter({ hasText: number })).toHaveText(
          out ? [new RegExp(`${out} items? to come back by 05/Mar/2024`)] : [],
        );
      };
      await expectState([0, rest, 0, 0], 4);
      // What the customer holds of this item now, kept to compare with what the sale records.
      const out = shop.goods.at(sold, 'customer');

      // Lots are compared by the price of a unit, goods without one by their whole price. The line
      // about to be deleted is left out.
      const prices = lines
        .filter(({ item }) => item !== dropped)
        .map(lent => lent.price_per_unit ?? lent.price);
      await app.edit(number);
      await app.button('Items').click();
      await button(app.card(dropped.number), 'Delete').click();
      await app.answer('Do you want to delete item?', 'Yes');
      await app.save('Update Approval');
      const changed = newest(shop, business, 'approval');
      expect(changed.number).toBe(number);
      // Both sides are sorted, so the order of the lines does not matter. Changing an approval
      // must not shift the prices of those that stay.
      expect(changed.lines.map(lent => lent.price_per_unit ?? lent.price).sort()).toEqual(
        prices.sort(),
      );
      // The deleted item is back in full, and three lines are still out.
      await expectState([0, rest, 0, d], 3);

      await app.home();
      await app.button('APPROVAL RETURN').click();
      const lent = page.locator('stock-card, lent-card');
      await expect(lent.first()).toBeVisible(); // Entering the page empties its search.
      await page.getByPlaceholder('Search approval').fill(returned.number);
      // The search has to have narrowed the list to one card, or the tick below would be
      // ambiguous.
      await expect(lent).toHaveCount(1);
      await lent.getByLabel('Check For Return').check();
      // Jewellery has no figures, so its piece goes back whole.
      for (const [field, figure] of Object.entries(part)) {
        await lent.getByLabel(field).fill(figure);
      }
      await app.button('Return Stock').click();
      if (business === 'jewellery') {
        await app.button('RETURN').click();
      }
      await app.answer('Are you sure you want to return selected', 'Yes');
      await app.answer('SUCCESS!', 'Ok');
      // One piece came back. If there was just one, the line is closed and this is 0. With 5, four
      // are still out and it is 1.
      const restOut = Math.sign(r - 1);
      await expectState([1, rest, 0, d], 2 + restOut);

      await app.home();
      await app.button('CREATE SALES').click();
      await app.chooseCustomer('Priya Nair');
      await app.button('Items').click();
      await app.pick(sold.number);
      if (business === 'gems') {
        await app.card(sold.number).locator('summary').click();
      }
      if (business !== 'jewellery') {
        await app.card(sold.number).getByRole('checkbox', { name: 'Sale It' }).click();
      }
      await app.button('Payment Info').click();
      await app.save('Generate Invoice');
      // The sale takes the goods from what the customer had on approval. The stock stays as it
      // was, as the next check of the state shows.
      expect(shop.goods.at(sold, 'customer')).toEqual(NOTHING);
      expect(present(newest(shop, business, 'sale').lines[0]).quantity).toEqual(out);
      // Left over are the kept item and, for a lot, the rest of the one returned in part.
      await expectState([1, rest, 0, d], 1 + restOut);

      // What has become of a line closes it, and the approval stays with its customer.
      await app.edit(number);
      await expect(button(app.form, /^Customer /)).toBeDisabled();
      await expect(app.form.getByPlaceholder('Phone number')).not.toBeEditable();
      await app.button('Items').click();
      await expect(app.card(returned.number)).toContainText(labels[0]);
      await expect(app.card(sold.number)).toContainText(labels[1]);
      await expect(button(app.card(sold.number), 'Delete')).toHaveCount(0);
      // Apart from hidden and read-only ones, a sold line may have no field left to type in.
      await expect(
        app.card(sold.number).locator('input:not([readonly], [type=hidden])'),
      ).toHaveCount(0);
      // Saving the approval with closed lines must not lend them again: stock and reminder stay as
      // before.
      await app.save('Update Approval');
      await expectState([1, rest, 0, d], 1 + restOut);

      await app.find(number);
      await app.button('CANCEL').click();
      await app.answer(number, 'Yes');
      await expect(app.button('CANCELED')).toBeVisible();
      // Cancelling brings back what was still out, so the returned and the kept item are complete
      // again. What was sold stays sold, and the reminder loses the entry.
      await expectState([r, rest, k, d], 0);
    });
  });
}
