/*
 * Takes one silver invoice from an empty form through payment to a later change, and checks the
 * shop's own books after the steps that move pieces. Three items with more than two pieces each
 * come in by three ways: one lent out beforehand and found by its number, one from the stock list,
 * and one scanned and deleted again. Selling drives the page, while the running shop gives the
 * counts that the expected sums are worked out from.
 */
import type { SilverItem } from '../../shop/model/items';
import { lend } from '../../shop/testing';
import { expect, test } from '../fixtures';
import { button } from '../taps';
import { Selling } from './selling';

test.use({ storedSession: 'silver' });

test('silver is sold out of stock and approval, in another currency, paid, and changed', async ({
  page,
  running: { shop },
}) => {
  const selling = new Selling(page, 'silver');
  const { form } = selling;
  const inStock = (item: SilverItem) => shop.goods.at(item, 'stock').pcs;
  const [lent, listed, scanned] = shop.silver.all.filter(item => inStock(item) > 2);
  if (!lent || !listed || !scanned) {
    throw new Error('The shop is too small.');
  }
  // Both counts are read before anything moves, because inStock asks the shop anew at each call.
  const [pcs, all] = [inStock(lent), inStock(listed)];
  const { gw_per_pcs: wt, nw_per_pcs: nwt } = lent.stock;
  lend(shop, lent, { pcs, wt: pcs * wt, nwt: pcs * nwt });

  await page.goto('/');
  await selling.button('CREATE SALES').click();
  await selling.chooseCurrency('USD');
  await selling.chooseCustomer('Priya Nair');
  await selling.button('Items').click();

  await selling.pick(lent.number);
  const onApproval = selling.card(lent.number);
  await expect(onApproval.getByRole('checkbox', { name: 'Sale It' })).toBeChecked();
  await onApproval.getByPlaceholder('Sale Pcs').fill('2');
  await onApproval.getByPlaceholder('Price pr unit').fill('50');
  await selling.choose(onApproval, 'Qty unit', 'Price According To Pcs');

  await selling.pickFromList(listed.number);
  const fromStock = selling.card(listed.number);
  // The total below is that of `all` pieces, not of 99, so the form has to bring the count down to
  // the stock.
  await fromStock.getByPlaceholder('Sale Pcs').fill('99');
  await fromStock.getByPlaceholder('Price pr unit').fill('');
  await selling.button('Payment Info').click();
  await expect(page.locator('ion-alert')).toContainText(`unit price for item (${listed.number})`);
  await selling.button('Close').click();
  await fromStock.getByPlaceholder('Price pr unit').fill('100');
  await expect(fromStock).toContainText(`$ ${all * 100}`);

  await selling.scan(scanned.number);
  await button(selling.card(scanned.number), 'Delete').click();
  await selling.button('Yes').click();
  await expect(selling.card(scanned.number)).toBeHidden();

  await selling.button('Payment Info').click();
  await form.getByPlaceholder('Discount %').fill('10');
  await form.getByText('IGST').click();
  // Two lent pieces at 50 make the 100; then come 10 % off and 3 % tax on what is left.
  const payable = (all * 100 + 100) * 0.9 * 1.03;
  await expect(form.getByPlaceholder('Sub total')).toHaveValue(String(Number(payable.toFixed(2))));
  await selling.save('Generate Invoice');
  await expect(page.locator('page-invoice .card').first()).toContainText('Priya Nair');
  expect(shop.goods.at(lent, 'customer').pcs).toBe(pcs - 2);
  expect([listed, scanned].map(inStock)).toEqual([0, inStock(scanned)]);
  await selling.pay(shop);

  await selling.button('EDIT').first().click();
  await expect(form).toContainText('Priya Nair');
  await selling.button('Items').click();
  // A locator is looked up at each use, so the two cards from the first form are found in the
  // reopened one too.
  await expect(onApproval.getByPlaceholder('Price pr unit')).toHaveValue('50.00');
  await fromStock.getByPlaceholder('Sale Pcs').fill('1');
  await selling.button('Payment Info').click();
  // One piece at 100 and two at 50 make 200; less 10 % that is 180, and with 3 % tax 185.4.
  await expect(form.getByPlaceholder('Sub total')).toHaveValue('185.4');
  await selling.save('Update Invoice');
  await expect(page.locator('page-invoice .card').first()).toContainText('$ 185.4');
  expect(inStock(listed)).toBe(all - 1);
});
