/*
 * Tests the form that lends goods to a customer, from the fields on screen to the request sent and
 * what the shop then holds. Lending drives the page, while the running shop is read, and once
 * changed, directly from the test. The cases cover dates, prices under changing rates and
 * currencies, limits set by the stock, and editing a stored approval. Where the request matters,
 * waiting for it begins before the save and ends after it.
 */
import type { Page } from '@playwright/test';
import { ONE_PIECE } from '../../shop/model/quantity';
import { lend, newest } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { present } from '../taps';
import { Lending, toLend } from './lending';

/** The names of the header's fields in the next save, with what they hold. */
async function postedHeader(page: Page, model: string): Promise<string[]> {
  // Call this before the save and await it afterwards. The method is checked too, so that merely
  // loading the form from the same address does not count.
  const request = await page.waitForRequest(
    sent => sent.method() === 'POST' && sent.url().includes('memo_issue/add.json'),
  );
  // In a multipart form an empty line parts name and value: "JewelleryMemoIssue[rate]", then 1,
  // gives rate=1. The dot stops at the line's end, and names with a further bracket do not match,
  // which leaves the goods' lines out.
  const fields = request
    .postData()
    ?.matchAll(new RegExp(`"${model}\\[(\\w+)\\]"\\r\\n\\r\\n(.*)`, 'g'));
  return [...(fields ?? [])].map(([, name, value]) => `${name}=${value}`);
}

// The dates below are worked out from this day.
test.use({ storedSession: 'jewellery', shopOptions: { today: '2024-03-05' } });

test('the cart is lent; a refusal keeps it and the form, success empties it', async ({
  page,
  running: { shop },
}) => {
  const app = new Lending(page, 'jewellery');
  const { form } = app;
  await app.home();
  await app.button('ACTIVE STOCK').click();
  await page.getByLabel('Add to cart').nth(0).check();
  await page.getByLabel('Add to cart').nth(1).check();
  await app.button('Cart').click();
  await page.locator('cart-page ion-fab-button').click();
  await app.button(/^Create Approval/).click();
  await app.answer('create Approval?', 'Ok');

  // Ten days after today, the 5th, without anything typed.
  await expect(form).toContainText('15/Mar/2024');
  // The day before the creation date, so it is refused and the 15th stays.
  await app.chooseDay('Due Date', '2024-03-04');
  await app.answer('Due date must be greater than approval date.', 'Close');
  // The due date stays when the creation date moves back, and the days follow: from the 2nd to the
  // 15th is 13.
  await app.chooseDay('Creation Date', '2024-03-02');
  await expect(form.getByPlaceholder('Due days')).toHaveValue('13');
  await app.chooseCustomer('Priya Nair');
  // A lone blank counts as no number, and the form does not go on to the items.
  await form.getByPlaceholder('Phone number').fill(' ');
  await app.button('Items').click();
  await app.answer('Please enter customer phone number.', 'Close');
  await form.getByPlaceholder('Phone number').fill('555');
  await app.button('Items').click();
  await expect(form.locator('line-card')).toHaveCount(2);

  // A colleague lends one of the items first.
  const [gone = ''] = (await form.locator('line-card b').first().innerText()).split(' ');
  // Done in the shop behind the page's back, so the form still takes the item for available until
  // it saves.
  lend(shop, shop.jewellery.withNumber(gone), ONE_PIECE);
  // Typed into the card that remains after the refusal. The same figure in the stored approval
  // shows that the form was kept.
  await form.getByPlaceholder('Selling Price').last().fill('1234.50');
  await app.button('Generate Approval').click();
  await app.answer('Do you want to save?', 'Ok');
  await app.answer(gone, 'Close');
  await app.button('Scan').click();
  await app.read(gone);
  await app.answer('Already added, Do want to delete item from invoice?', 'Delete');
  // The first reading took the item out of the form. This one looks it up afresh and finds that it
  // is lent.
  await app.read(gone);
  await expect(page.getByText('Not available in active stock.')).toBeVisible();
  await app.closeScanner();

  const header = postedHeader(page, 'JewelleryMemoIssue');
  await app.save('Generate Approval');
  expect((await header).join()).toBe(
    'date=2024-3-02,due_date=2024-3-15,due_days=13,customer_name=Priya Nair,phone_no=555,' +
      'currency_code=INR,rate=1,remarks=,id=',
  );
  // One line alone: the item that the colleague took was not lent a second time.
  expect(newest(shop, 'jewellery', 'approval').lines).toMatchObject([{ price: 1234.5 }]);
  await page.locator('page-invoice ion-back-button').click();
  await app.button('ACTIVE STOCK').click();
  await app.button('Cart').click();
  await expect(page.locator('cart-page')).toBeVisible();
  // The success emptied the cart, which the earlier refusal had not done.
  await expect(page.locator('cart-page').getByPlaceholder('Selling Price')).toHaveCount(0);
});

test('a stored price is the same after every edit, at a rate in the base currency too', async ({
  page,
  running: { shop },
}) => {
  const app = new Lending(page, 'jewellery');
  const ring = present(toLend(shop, 'jewellery')[0]).number;
  const price = app.form.getByPlaceholder('Selling Price');
  await app.home();
  await app.button('CREATE APPROVAL').click();
  await app.chooseCustomer('Priya Nair');
  await app.form.getByPlaceholder('Rate').fill('2');
  await app.button('Items').click();
  await app.pick(ring);
  // At a rate of 2 this is worth 100 in the base currency, and that worth has to outlast the
  // edits.
  await price.fill('200');
  await app.save('Generate Approval');

  await app.edit(newest(shop, 'jewellery', 'approval').number);
  await app.button('Items').click();
  // Loaded again, the 100 is shown at the stored rate: 100 × 2 = 200.
  await expect(price).toHaveValue('200.00');
  await app.button('Basic Info').click();
  await expect(app.form.getByPlaceholder('Rate')).toHaveValue('2');
  await app.form.getByPlaceholder('Rate').fill('3');
  await app.button('Items').click();
  // The same 100 at the new rate of 3. Multiplying the 200 shown before would have given 600.
  await expect(price).toHaveValue('300.00');
});

test('carats stop at the stock, follow the currency, and are needed', async ({
  page,
  running: { shop },
}) => {
  const app = new Lending(page, 'gems');
  const { form } = app;
  const packet = present(toLend(shop, 'gems')[0]);
  // The whole weight in stock, which is the most that can be lent.
  const { wt } = shop.goods.at(packet, 'stock');
  const [weight, price] = [
    form.getByPlaceholder('Enter weight'),
    form.getByPlaceholder('Price/cts'),
  ];
  await app.home();
  await app.button('CREATE APPROVAL').click();
  await app.chooseCustomer('Priya Nair');
  await app.button('Items').click();
  await app.pick(packet.number);
  await form.locator('summary').click();
  await weight.pressSequentially('999'); // Another key may still take one of them back.
  // The weight is cut down when the field is left, and the three nines together may bring up one
  // message only.
  await weight.blur();
  await expect(weight).toHaveValue(String(wt));
  await expect(page.getByText('wt should be less or equal to available stock wt.')).toHaveCount(1);
  await price.fill('750');
  // Left empty on purpose: changing currency has to work without a weight, and the save further
  // down has to refuse it.
  await weight.fill('');

  // Passing through the rate changes nothing, and the price goes along to another currency.
  await app.button('Basic Info').click();
  await form.getByPlaceholder('Rate').click();
  await app.button('Items').click();
  await expect(price).toHaveValue('750');
  await app.button('Basic Info').click();
  await app.chooseCurrency('USD');
  await app.button('Items').click();
  await app.button('Generate Approval').click();
  await expect(page.getByText(`SKU no ${packet.number} weight must be greater`)).toBeVisible();
  await expect(weight).toBeFocused();
  // 750 rupees have become 9 dollars, a rate of 0.012. The refused save left the price alone.
  await expect(price).toHaveValue('9.00');
  await expect(form).toContainText('Selling Price(In $)');
  await weight.fill('0.5');
  await app.save('Generate Approval');

  const { id, number } = newest(shop, 'gems', 'approval');
  // The form needs neither the approval's id nor its symbol from the answer, nor a phone number that
  // nobody can enter any more.
  await page.route(/memo_issue\/add\.json\?/, async route => {
    const response = await route.fetch();
    // The first pattern stays within the approval's own object, as it cannot cross a closing
    // brace, so other ids remain. The second renames the symbol's key, and the third empties each
    // phone number.
    const body = (await response.text())
      .replace(/("GemsMemoIssue":\{[^}]*?)"id":\d+,/, '$1')
      .replace(/("memo_issue_data".*?)"unicode":/, '$1"other":')
      .replace(/"phone_no":"[^"]*"/g, '"phone_no":null');
    await route.fulfill({ response, body });
  });
  await app.edit(number);
  await app.button('ADD NEW CUSTOMER').click();
  // The customer of a stored approval is fixed, so a new one cannot be added from here.
  await expect(page.getByText('Not editable.')).toBeVisible();
  await app.button('Items').click();
  await expect(form).toContainText('Selling Price(In $)');
  const header = postedHeader(page, 'GemsMemoIssue');
  await app.save('Update Approval');
  // The id is sent although the approval came without it, so the form has to know it from
  // elsewhere. Without it the save could not name the approval to change.
  expect((await header).slice(-2)).toEqual([`id=${id}`, `invoice_no=${number}`]);
});

test.describe('silver', () => {
  test.use({ storedSession: 'silver' });

  test('pieces are capped before the save, and the form has its own words', async ({
    page,
    running: { shop },
  }) => {
    const app = new Lending(page, 'silver');
    const { form } = app;
    const item = present(toLend(shop, 'silver')[0]);
    const { pcs } = shop.goods.at(item, 'stock');
    await app.home();
    await app.button('CREATE APPROVAL').click();
    await app.chooseCustomer('Priya Nair');
    // Checked on leaving the field, not while typing, when a lone minus sign would already be
    // wrong.
    await form.getByPlaceholder('Due days').fill('-2');
    await form.getByPlaceholder('Due days').blur();
    await app.answer('Please enter valid due days.', 'Close');
    await form.getByPlaceholder('Due days').fill('2');
    await app.button('Cancel').click();
    await app.answer('Are you sure you want to cancel approval?', 'No');
    await app.button('Items').click();
    await app.button('Generate Approval').click();
    await app.answer('Please add item.', 'Close');
    await app.pick(item.number);
    await form.getByPlaceholder('Issue Pcs').fill('0');
    await app.button('Generate Approval').click();
    await app.answer(`Please enter valid pcs for item (${item.number})`, 'Close');
    // Far more than the stock. It is cut down instead of refused, unlike the zero before.
    await form.getByPlaceholder('Issue Pcs').fill('9999');
    const header = postedHeader(page, 'SilverMemoIssue');
    await app.save('Generate Approval');
    expect((await header).slice(-3)).toEqual(['id=', 'invoice_no=', 'location_id=']);
    // The customer has exactly what was in stock, so the cap held in what was stored and not just
    // on screen.
    expect(shop.goods.at(item, 'customer').pcs).toBe(pcs);
  });

  test('a stored line stays as it is, and a typed weight until the pieces change', async ({
    page,
    running: { shop },
  }) => {
    const app = new Lending(page, 'silver');
    const pieces = app.form.getByPlaceholder('Issue Pcs');
    const gross = app.form.getByPlaceholder('Issue G.Wt.');
    const item = present(toLend(shop, 'silver')[0]);
    const { pcs, wt } = shop.goods.at(item, 'stock');
    // A function, because each save changes the approval and the line has to be read anew.
    const lent = () => present(newest(shop, 'silver', 'approval').lines[0]);
    await app.home();
    await app.button('CREATE APPROVAL').click();
    await app.chooseCurrency('USD');
    // An awkward rate, chosen so that rounding shows in the price.
    await app.form.getByPlaceholder('Rate').fill('0.0123457');
    await app.chooseCustomer('Priya Nair');
    await app.button('Items').click();
    await app.pick(item.number);
    await app.save('Generate Approval');
    const { price, price_per_unit = 0, quantity } = lent();
    // Makes sure that the case is worth testing: if unit price times pieces gave the stored price,
    // a needless recalculation would go unnoticed.
    expect(price.toFixed(2)).not.toBe((price_per_unit * quantity.pcs).toFixed(2));

    const { number } = newest(shop, 'silver', 'approval');
    await app.edit(number);
    await app.button('Items').click();
    // Enters the field without changing it. The save must then send price and quantity back
    // untouched.
    await pieces.click();
    await app.save('Update Approval');
    expect(lent()).toMatchObject({ price, price_per_unit, quantity });

    await app.button('EDIT').click();
    await expect(app.form).toContainText(number);
    await app.button('Items').click();
    await gross.fill('37.5');
    // Visiting the pieces without a change must not replace the weight just typed.
    await pieces.click();
    await pieces.blur();
    await expect(gross).toHaveValue('37.5');
    await pieces.fill('1');
    await pieces.blur();
    // One piece has its share of the stock's weight, to two places: 50 over 8 pieces gives 6.25.
    // Number drops closing zeros, so 6.50 is expected as 6.5.
    await expect(gross).toHaveValue(String(Number((wt / pcs).toFixed(2))));
  });
});
