/*
 * Drives the quotation form in the browser and compares what it shows with what the shop has
 * stored. Items come from the shop's own data, the taps go through Quoting, and the newest
 * quotation is read back after each save. One long scenario runs for every business, from the cart
 * to the cancelling. Shorter ones cover the refusals in gems, and the silver designs that are
 * quoted without an item.
 */
import type { Business, Item } from '../../shop/model/items';
import type { Shop } from '../../shop/model/shop';
import { newest } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { cards, detail, openDetail, openList, shared, totalOf } from '../lists';
import { addItem, BUSINESSES, button, present } from '../taps';
import { Quoting } from './quoting';

/** Five items in stock, each with the number under which it is quoted: in silver, its design's. */
function toQuote(shop: Shop, business: Business) {
  const all: [string | undefined, Item][] =
    business === 'silver'
      ? shop.silver.all.map(item => [item.design?.number, item])
      : shop[business].all.map(item => [item.number, item]);
  // Items without a number or without pieces in stock drop out. The map then keeps one item per
  // number: two silver items of design 7 become a single offer, holding the later item, so no
  // number is offered twice.
  const offers = [...new Map(all.filter(([no, item]) => no && shop.goods.at(item, 'stock').pcs))];
  const offer = (n: number) => {
    const [number = '', item] = present(offers[n]);
    return { number, item };
  };
  return [offer(0), offer(1), offer(2), offer(3), offer(4)] as const;
}

/**
 * The placeholder of the price field differs between the businesses, so one pattern finds it in
 * all of them.
 */
const PRICE = /^(Selling Price|Price pr unit)$/;

for (const [business, house] of BUSINESSES) {
  test.describe(business, () => {
    test.use({ storedSession: house });

    test('the cart is quoted in dollars, read, changed, shared and cancelled', async ({
      page,
      running: { shop },
    }) => {
      // Triples the time limit, as this one test walks through the whole life of a quotation.
      test.slow();
      const app = new Quoting(page, business);
      const offers = toQuote(shop, business);
      const [older, newer, chosen, listed, scanned] = offers;
      // A function, so that the stock is looked up anew at the end and compared with the state
      // before the first tap.
      const stock = () => offers.map(({ item }) => shop.goods.at(item, 'stock'));
      const before = stock();

      await app.fromCart([older.item.number, newer.item.number]);
      // Without a customer the form refuses to go on to the items, so the customer has to be
      // chosen first.
      await app.button('Items').click();
      await app.answer('Please select customer name.', 'Close');
      await app.chooseCustomer('Priya Nair');
      // The form shows a number before anything is saved. It is kept to check that the quotation
      // is stored under the same one.
      const proposed = await app.form.locator('p.field').innerText();
      await app.button('Items').click();
      await app.pick(chosen.number);
      await app.pickFromList(listed.number);
      await app.button('Scan').click();
      // An unknown code comes first, to show that the scanner stays open after a refusal and still
      // takes the next code.
      await app.read('no such code');
      await expect(page.getByText(/^Not (available )?in (active )?stock\.$/)).toBeVisible();
      await app.read(scanned.number);
      await expect(page.getByText(/^Add(ed)? into Invoice\.$/)).toBeVisible();
      await app.closeScanner();
      // Each line added later goes on top, so the scanned one leads. The lines of the cart follow
      // at the end, in silver with the last one put in first.
      const ofCart = business === 'silver' ? [newer, older] : [older, newer];
      await expect(app.form.locator('line-card')).toContainText(
        [scanned, listed, chosen, ...ofCart].map(({ number }) => number),
      );

      // The locator looks the field up again at each use, so it still works after the change to
      // Basic Info and back. The price is entered before the currency: 1250 at a rate of 0.013
      // must turn into 16.25.
      const price = app.card(scanned.number).getByPlaceholder(PRICE);
      await price.fill('1250');
      await app.button('Basic Info').click();
      await app.chooseCurrency('USD');
      await app.form.getByPlaceholder('Rate').fill('0.013');
      await app.button('Items').click();
      await expect(price).toHaveValue('16.25');
      const sum = await app.form.locator('.sum b').innerText();
      await app.save('Generate Quotation');

      // A deep copy, so that the edits below cannot change the values they are compared with.
      const saved = structuredClone(newest(shop, business, 'quotation'));
      const { number } = saved;
      const total = totalOf(saved);
      expect(proposed).toContain(number);
      expect(saved).toMatchObject({ currency_code: 'USD', rate: 0.013, lines: { length: 5 } });
      // The form writes its sum without grouping, while totalOf groups in the Indian way:
      // 1,23,456.5 has to lose its commas to match 123456.5.
      expect(sum).toMatch(new RegExp(`^\\$\\s${total.replaceAll(',', '')}$`));
      await expect(cards(page).first()).toContainText(total);
      // Once quoted, the cart's first item may leave no trace in the browser's storage.
      expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(
        older.item.number,
      );

      await openDetail(page, number);
      await expect(detail(page)).toContainText(total);
      await app.button('Edit').click();
      await app.form.getByPlaceholder('Remark if any...').fill('Until Friday.');
      await app.button('Items').click();
      // Going through the fields without typing must not alter the line, for instance by rounding
      // a converted price again. The comparison after the save would show it.
      for (const field of await app.card(chosen.number).getByRole('textbox').all()) {
        await field.focus();
      }
      await app.save('Update Quotation');
      expect(newest(shop, business, 'quotation')).toMatchObject({
        ...saved,
        remarks: 'Until Friday.',
      });

      // This time the form is opened from the card in the list, where the edit before started from
      // the detail.
      await app.button('EDIT').click();
      await expect(app.form).toContainText(number);
      await app.button('Items').click();
      await button(app.card(listed.number), 'Delete').click();
      await app.answer('Do you want to delete item?', 'Yes');
      await app.save('Update Quotation');
      const changed = newest(shop, business, 'quotation');
      // The deleted line was the second of five, at index 1. The other four must be unchanged and
      // in their old order.
      expect(changed.lines).toEqual(saved.lines.toSpliced(1, 1));
      await expect(cards(page)).toContainText([totalOf(changed)]);

      // Gems are shared as a PDF at once. The other businesses ask for the format first.
      const taps = business === 'gems' ? ['SHARE'] : ['SHARE', 'Pdf'];
      expect(await shared(page, ...taps)).toBe(`${number}.pdf`);
      await app.button('CANCEL').click();
      await app.button('Yes').click();
      await expect(app.button('CANCELED')).toBeVisible();
      // Quoting, changing and cancelling together must leave the stock of all five items as it
      // was.
      expect(stock()).toEqual(before);
    });
  });
}

test.describe('gems', () => {
  test.use({ storedSession: 'jewellery' });

  test('need a phone number and carats, and the shop wants a line', async ({
    page,
    running: { shop },
  }) => {
    const app = new Quoting(page, 'gems');
    const [{ number }] = toQuote(shop, 'gems');
    await app.begin('Priya Nair');
    // The form lets an empty quotation through to the question, and the refusal comes after the
    // answer.
    await app.button('Generate Quotation').click();
    await app.answer('Do you want to save?', 'Ok');
    await app.answer('FAILED!', 'Close');

    await app.pick(number);
    const carats = app.form.getByPlaceholder('Enter weight');
    // An emptied weight brings two messages, one for the quotation and one for the line, and marks
    // the field.
    await carats.fill('');
    await app.button('Generate Quotation').click();
    await expect(page.getByText('Quotation wt must be greater than zero.')).toBeVisible();
    await expect(page.getByText(`SKU no ${number} weight must be greater`)).toBeVisible();
    await expect(app.form.locator('.missing')).toBeVisible();
    await carats.fill('5000');
    // The mark goes as soon as a weight is entered, without another attempt to save.
    await expect(app.form.locator('.missing')).toHaveCount(0);
    await app.form.getByPlaceholder('Selling Price').fill('2.5');
    // 5000 carats at 2.5 each make 12500.
    await expect(app.card(number)).toContainText('₹ 12500.00');

    await app.button('Basic Info').click();
    // A single space counts as no phone number.
    await app.form.getByPlaceholder('Phone number').fill(' ');
    await app.button('Items').click();
    await app.answer('Please enter customer phone number.', 'Close');
  });
});

test.describe('designs', () => {
  test.use({ storedSession: 'silver' });

  test('are narrowed, picked, taken back and quoted by weight', async ({
    page,
    running: { shop },
  }) => {
    const app = new Quoting(page, 'silver');
    const designs = app.list.locator('stock-card');
    // Sorted from the dearest down, cut to two and turned round: prices of 900, 1500 and 1200 give
    // 1200 for onForm and 1500 for dearest. Sorting a copy leaves the shop's own order alone.
    const [onForm, dearest] = shop.designs.all
      .toSorted((a, b) => b.design.selling_per_unit - a.design.selling_per_unit)
      .slice(0, 2)
      .reverse();
    const { number, design } = present(dearest);
    await app.begin('Priya Nair');
    await app.pick(present(onForm).number);
    await app.button('Design No. List').click();

    await app.button('Filter').click();
    await app.button('Price').click();
    await page.getByLabel('PCS Wise').check();
    // The limit is the price of onForm itself, yet the dearest has to be the one design left in
    // the list.
    await page.getByLabel('Lower').fill(String(present(onForm).design.selling_per_unit));
    await app.button('Apply').click();
    await expect(designs).toHaveText([new RegExp(number)]);
    await expect(app.button('Filter')).toHaveAttribute('aria-pressed', 'true');

    await app.button('Add').click();
    await expect(page.locator('stock-detail')).toContainText(`${design.gwt} Gms / pcs`);
    // Closing the sheet adds nothing, so the card must still offer Add for the second attempt.
    await app.button('Close').click();
    await app.button('Add').click();
    await addItem(page);
    await expect(page.getByText(`Stock No. ( ${number} ) added in Quotation.`)).toBeVisible();
    await app.button('Remove').click();
    await expect(page.getByText('Removed sucessfully')).toBeVisible();
    await app.list.locator('ion-back-button').click();
    await expect(app.list).toHaveCount(0);

    const card = app.form.locator('line-card');
    // The design that was added and removed again leaves no line behind, just the one picked
    // before.
    await expect(card).toHaveCount(1);
    await card.getByPlaceholder('Issue Pcs').fill('500');
    await card.getByPlaceholder('Price pr unit').fill('10');
    // A weight of zero is refused once the price goes by weight, although there are 500 pieces.
    await card.getByPlaceholder('Issue G.Wt.').fill('0');
    await app.choose(card, 'Qty unit', 'Price According To G.Wt.');
    await app.button('Generate Quotation').click();
    await app.answer(`valid gwt for item design no.(${present(onForm).number})`, 'Close');
    await card.getByPlaceholder('Issue G.Wt.').fill('30.5');
    await app.button('Basic Info').click();
    // In silver the quotation is saved without a phone number, which gems refuse.
    await app.form.getByPlaceholder('Phone number').fill('');
    await app.button('Items').click();
    await app.save('Generate Quotation');
    // The price follows the weight, 30.5 × 10 = 305, and not the pieces, which would give 5000.
    expect(newest(shop, 'silver', 'quotation').lines).toMatchObject([
      { price: 305, price_unit: 'gwt', quantity: { pcs: 500, wt: 30.5 } },
    ]);
  });

  test("are looked at from a quotation's detail", async ({ page, running: { shop } }) => {
    // The design needs stones for the sheet to list, and a quotation that contains it, which is
    // looked up by the design's number.
    const { number, design, stones } = present(
      shop.designs.all.find(({ stones }) => stones.length),
    );
    const quotation = shop.documents
      .list('silver', 'quotation')
      .find(({ lines }) => lines.some(line => line.design?.number === number));
    const sheet = page.locator('stock-detail');
    await openList(page, 'silver', 'Quotation List');
    await openDetail(page, present(quotation).number);
    await detail(page).locator('detail-line').filter({ hasText: number }).click();
    await expect(sheet).toContainText(`${design.selling_per_unit}/${design.price_unit}`);
    await expect(sheet).toContainText(`Stones List (Total ${stones.length})`);
    await expect(sheet).toContainText(
      present(shop.masters.name(present(stones[0]).stone) ?? undefined),
    );
    // From a quotation the sheet is for reading, so it offers no way to add the design.
    await expect(button(sheet, 'Add Item')).toHaveCount(0);
    await button(sheet, 'Close').click();
    await expect(sheet).toHaveCount(0);
    // Closing the sheet leads back to the detail beneath it, not to the list.
    await expect(detail(page)).toBeVisible();
  });
});
