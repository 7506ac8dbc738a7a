/*
 * Sells jewellery through the invoice form in a browser and checks the outcome on the page and in
 * the running shop's own records. A `Selling` object does most of the tapping, while `shop` is
 * read directly, so a piece's status or a payment is compared with what was stored. The first test
 * follows one invoice from its making to its change; the others empty, hold back or break the
 * request for a customer's terms. Each of those routes has to be in place before the customer it
 * is meant for is chosen.
 */
import type { Shop } from '../../shop/model/shop';
import { statusOf } from '../../shop/records/status';
import { expect, test } from '../fixtures';
import { button, present } from '../taps';
import { Selling } from './selling';

test.use({ storedSession: 'jewellery' });

const inStock = ({ goods, jewellery }: Shop): string =>
  present(jewellery.all.find(piece => statusOf(goods, piece) === 1)).number;

test('jewellery is sold, paid in two parts, changed, and gone from the stock', async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page);
  const { form } = selling;
  // Looks the piece up anew at each call, so the same helper shows the state after the sale and
  // again after the change.
  const status = (number: string) => statusOf(shop.goods, shop.jewellery.withNumber(number));
  // Chosen before anything is sold: all three start with status 1, the one the bangle must have
  // again at the end.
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
  // 60000 turns into 720.00, a rate of 0.012, so the three prices of 120000 together make 1440.
  await expect(selling.card(ring).getByPlaceholder('Selling Price')).toHaveValue('720.00');
  await selling.button('Payment Info').click();
  await form.getByPlaceholder('Dis. Amount').fill('40');
  await form.getByText('IGST').click();
  await form.getByPlaceholder('Shipping Amount').fill('8');
  // 40 off 1440 is 2.777…%, which the form rounds to 2.78.
  await expect(form.getByPlaceholder('Discount %')).toHaveValue('2.78');
  const payable = form.getByPlaceholder('Sub total');
  await payable.fill(''); // Nobody gives the pieces away by that.
  // Moving the focus leaves the emptied field, and the computed sum returns: 1440 - 40 = 1400,
  // plus 42 of tax (3%) and 8 for shipping, is 1450.
  await form.getByPlaceholder('Shipping Amount').focus();
  await expect(payable).toHaveValue('1450');

  const term = form.locator('fieldset').first();
  await term.getByPlaceholder('Amount paid').fill('100');
  await selling.button('Generate Invoice').click();
  await expect(page.locator('ion-alert')).toContainText('payment method in term number 1 !');
  await selling.button('Close').click();
  await selling.choose(term, 'Payment method', 'Card');
  // What is left of 1450 after the 100 entered in the first term.
  await expect(form.getByRole('definition').last()).toHaveText('$ 1350');
  await selling.save('Generate Invoice');
  expect([ring, chain, bangle].map(status)).toEqual([4, 4, 4]);
  await selling.pay(shop);

  await selling.button('EDIT').first().click();
  await expect(form).toContainText('Priya Nair');
  await selling.button('Items').click();
  await button(selling.card(bangle), 'Delete').click();
  await selling.button('Yes').click();
  await expect(selling.card(bangle)).toBeHidden();
  await selling.button('Payment Info').click();
  await selling.save('Update Invoice');
  // The change frees just the deleted piece; the two that stayed on the invoice keep the status
  // the sale gave them.
  expect([ring, chain, bangle].map(status)).toEqual([4, 4, 1]);

  await page.locator('page-invoice ion-back-button').click();
  await selling.button('ACTIVE STOCK').click();
  const list = page.locator('stock-list');
  await list.getByRole('searchbox').fill(ring);
  await expect(list).toContainText('not found');
});

test("another customer's terms that don't come leave none of the former one's", async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page);
  await selling.home();
  await selling.button('CREATE SALES').click();
  await selling.chooseCustomer('Bluebell Boutique');
  // Routed after the first customer was chosen, so that only the second one's terms come back
  // empty.
  await page.route('**/customerTerms.json?*', route => route.fulfill({ json: {} }));
  await selling.chooseCustomer('Aanya Kapoor');
  await selling.answer('Server could not response. Please try later.', 'Close');
  await selling.button('Items').click();
  await selling.pick(inStock(shop));
  await selling.button('Payment Info').click();
  // Seeing this button first proves that the payment step is open; a count of 0 would also hold on
  // a step not yet drawn.
  await expect(selling.button('More Terms')).toBeVisible();
  await expect(selling.form.getByPlaceholder('Amt%')).toHaveCount(0);
});

test('terms that come late leave the payment that was entered meanwhile', async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page);
  const { form } = selling;
  let answer = (): void => undefined;
  // The executor runs at once and puts the resolver into `answer`, so requests for terms wait here
  // until the test calls it.
  const late = new Promise<void>(resolve => (answer = resolve));
  await page.route('**/customerTerms.json?*', async route => {
    await late;
    await route.continue();
  });
  await selling.home();
  await selling.button('CREATE SALES').click();
  await selling.chooseCustomer('Bluebell Boutique');
  await selling.button('Items').click();
  await selling.pick(inStock(shop));
  await selling.button('Payment Info').click();
  await selling.button('More Terms').click();
  await form.getByPlaceholder('Amt%').fill('100');
  await form.getByPlaceholder('Amount paid').fill('300');
  await selling.choose(form.locator('fieldset'), 'Payment method', 'Cash');
  await selling.button('Generate Invoice').click();
  await expect(page.getByText('Do you want to save?')).toBeVisible();

  // The wait starts before the answer is let go, or the response could pass unnoticed. The terms
  // thus arrive while the question about saving is still open.
  const terms = page.waitForResponse('**/customerTerms.json?*');
  answer();
  await (await terms).finished();
  await selling.button('Ok').click();
  await expect(page.getByText('SUCCESS!')).toBeVisible();
  const [sale] = shop.documents.list('jewellery', 'sale');
  expect(shop.payments.paid(present(sale))).toBe(300);
});

test.describe('over a weak line', () => {
  test.use({ expectedErrors: [/customerTerms/] });

  test('the terms of a customer are asked for again as the payment step opens', async ({
    page,
    running: { shop },
  }) => {
    const selling = new Selling(page);
    // With `times: 1` the next request gets through, so the three terms can only come from asking
    // a second time.
    await page.route('**/customerTerms.json?*', route => route.abort(), { times: 1 });
    await selling.home();
    await selling.button('CREATE SALES').click();
    await selling.chooseCustomer('Bluebell Boutique');
    await selling.button('Items').click();
    await selling.pick(inStock(shop));
    await selling.button('Payment Info').click();
    await expect(selling.form.getByPlaceholder('Amt%')).toHaveCount(3);
  });
});
