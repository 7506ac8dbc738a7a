// Goods out of an approval of which a colleague has taken some back while the invoice is made.
import { ONE_PIECE, pieces } from '../../shop/model/quantity';
import { lend, newest } from '../../shop/testing';
import { expect, test, type House } from '../fixtures';
import { openList, search } from '../lists';
import { present } from '../taps';
import { Selling } from './selling';

/** Puts an item on a new invoice for the customer who has it, up to the last tap. */
async function bill(selling: Selling, number: string): Promise<void> {
  await selling.home();
  await selling.button('CREATE SALES').click();
  await selling.chooseCustomer('Priya Nair');
  await selling.button('Items').click();
  await selling.pick(number);
  await selling.button('Payment Info').click();
}

/** Saves the invoice, and learns that some of it has come back. */
async function refused(selling: Selling): Promise<void> {
  await selling.button('Generate Invoice').click();
  await selling.answer('Do you want to save?', 'Ok');
  await selling.answer('The customer has less of this on approval by now.', 'Close');
}

test.describe('jewellery', () => {
  test.use({ storedSession: 'jewellery' });

  test('a piece that came back from approval meanwhile is not billed unseen', async ({
    page,
    running: { shop },
  }) => {
    const selling = new Selling(page);
    const item = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    const approval = lend(shop, item, ONE_PIECE);
    await bill(selling, item.number);
    shop.trade.cancel(shop.users.all[0], approval);
    await refused(selling);
    expect(shop.goods.at(item, 'stock').pcs).toBe(1);
  });
});

for (const [business, house] of [
  ['silver', 'silver'],
  ['gems', 'jewellery'],
] as ['silver' | 'gems', House][]) {
  test.describe(business, () => {
    test.use({ storedSession: house });

    test('no more is sold from an approval than is left of it', async ({
      page,
      running: { shop },
    }) => {
      const selling = new Selling(page, business);
      const item = present(shop[business].all.find(one => shop.goods.at(one, 'stock').pcs > 7));
      const all = shop.goods.at(item, 'stock');
      const [line] = lend(shop, item, all).lines;
      await bill(selling, item.number);
      const back = pieces(3, all.wt / all.pcs, all.nwt / all.pcs);
      shop.trade.takeBack(shop.users.all[0], { id: line?.id ?? 0, item }, back);
      await refused(selling);
      expect(shop.goods.at(item, 'sold').pcs).toBe(0);
    });

    test('an invoice out of an approval is changed unless it sells what came back', async ({
      page,
      running: { shop },
    }) => {
      const selling = new Selling(page, business);
      const item = present(shop[business].all.find(one => shop.goods.at(one, 'stock').pcs > 7));
      const all = shop.goods.at(item, 'stock');
      const some = (pcs: number) => pieces(pcs, all.wt / all.pcs, all.nwt / all.pcs);
      const approval = lend(shop, item, all);
      const [lent] = approval.lines;
      const takes = [lent?.id ?? 0];
      const sold = { id: 0, item, quantity: some(3), price: 100, price_per_unit: 100, takes };
      const { customer } = approval;
      const sale = { ...newest(shop, business, 'sale'), id: 0, customer, lines: [sold] };
      const { number } = shop.trade.save(shop.users.all[0], sale);
      const takeBack = (pcs: number) => {
        shop.trade.takeBack(shop.users.all[0], { id: lent?.id ?? 0, item }, some(pcs));
      };
      const edit = async () => {
        await openList(page, business, 'Invoice List');
        await search(page, number);
        await selling.button('EDIT').click();
        await expect(selling.form).toContainText(number);
        await selling.button('Items').click();
      };

      await edit();
      await selling.button('Payment Info').click();
      takeBack(2);
      await selling.save('Update Invoice');

      await edit();
      const card = selling.card(item.number);
      if (business === 'gems') {
        await card.locator('summary').click();
      }
      const quantity = business === 'gems' ? some(all.pcs - 2).wt : all.pcs - 2;
      await card.getByPlaceholder(/Sale Pcs|Enter weight/).fill(String(quantity));
      await selling.button('Payment Info').click();
      takeBack(1);
      await selling.button('Update Invoice').click();
      await selling.answer('Do you want to update?', 'Ok');
      await selling.answer('Somebody else has changed this', 'Ok');
      expect(shop.goods.at(item, 'sold').pcs).toBe(3);
    });
  });
}
