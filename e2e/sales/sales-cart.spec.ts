/*
 * Sells what is in the cart, once for each kind of goods, and checks where the app leads
 * afterwards. `Visitor` moves between pages and `Selling` fills in the invoice; the shop's list of
 * sales is counted before and after.
 */
import { houseOf, Visitor } from '../every-page/pages/visitor';
import { expect, test } from '../fixtures';
import { cards } from '../lists';
import { button } from '../taps';
import { Selling } from './selling';

for (const [business, cart, list] of [
  ['jewellery', 'ActiveStockCartPage', 'SalesListPage'],
  ['silver', 'ActiveSilverStockCartPage', 'SilverSalesListPage'],
  ['gems', 'ActiveGemsStockCartPage', 'GemsSalesListPage'],
] as const) {
  test.describe(business, () => {
    test.use({ storedSession: houseOf(business) });

    test('the cart is sold, and the list takes the place of the form', async ({
      page,
      running: { shop },
    }) => {
      const user = new Visitor(page, shop);
      const selling = new Selling(page);
      // Counted before the cart is opened, so that the invoice made below is the only difference.
      const before = shop.documents.list(business, 'sale').length;
      await user.visit(cart);
      await user.tap(user.first('ion-fab-button'));
      await user.tap(button(page, /^Create Sales Invoice/i), 'Ok');
      await selling.chooseCustomer('Priya Nair');
      await selling.button('Items').click();
      await expect(selling.form.locator('line-card')).toHaveCount(1);
      await selling.button('Payment Info').click();
      await selling.save('Generate Invoice');

      await user.arrive(list);
      await expect(cards(page).first()).toContainText('Priya Nair');
      expect(shop.documents.list(business, 'sale')).toHaveLength(before + 1);
      // Had the form stayed beneath the list, going back would open it again instead of a page
      // that offers the stock.
      await user.tap(user.first('ion-back-button'), 'ACTIVE STOCK', 'Cart');
      await expect(selling.button('Go to Active Stock')).toBeVisible();
    });
  });
}
