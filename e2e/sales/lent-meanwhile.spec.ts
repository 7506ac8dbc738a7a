// Goods out of an approval of which a colleague has taken some back while the invoice is made.
import { ONE_PIECE, pieces } from '../../shop/model/quantity';
import type { Shop } from '../../shop/model/shop';
import { lend, newest } from '../../shop/testing';
import { expect, test, type House } from '../fixtures';
import { openList, search } from '../lists';
import { present } from '../taps';
import { Selling } from './selling';

/** Puts an item on a new invoice for the customer who has it, up to the last tap. */
async function bill(selling: Selling, number: string): Promise<void> {
  await selling.begin();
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
    // One piece in stock is enough, since a single piece is lent and then billed.
    const item = present(shop.jewellery.all.find(one => shop.goods.at(one, 'stock').pcs > 0));
    const approval = lend(shop, item, ONE_PIECE);
    await bill(selling, item.number);
    // Cancelled in the shop itself and not through the page, so the open form still counts on the
    // approval.
    shop.trade.cancel(shop.users.all[0], approval);
    await refused(selling);
    // The piece is back in stock through the cancelling, and the refused invoice has not taken it
    // out again.
    expect(shop.goods.at(item, 'stock').pcs).toBe(1);
  });
});

/** Lends all of a lot or packet, of which a colleague can take some pieces back. */
function lendLot(shop: Shop, business: 'silver' | 'gems') {
  // More than 7 pieces leave room for selling 3 and taking back 3 in all, with some still on
  // approval.
  const item = present(shop[business].all.find(one => shop.goods.at(one, 'stock').pcs > 7));
  // Read before lending, because the whole stock goes out and the invoice then has only the
  // approval to draw on.
  const all = shop.goods.at(item, 'stock');
  // Weights are passed per piece: 10 pieces weighing 50 give 5 for each, whatever number is asked
  // for.
  const some = (pcs: number) => pieces(pcs, all.wt / all.pcs, all.nwt / all.pcs);
  const { customer, lines } = lend(shop, item, all);
  const { id } = present(lines[0]);
  const takeBack = (pcs: number): void => {
    shop.trade.takeBack(shop.users.all[0], { id, item }, some(pcs));
  };
  // `takes` names the approval line a sale is drawn from, the same line that `takeBack` reduces.
  return { item, all, some, customer, takes: [id], takeBack };
}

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
      const { item, takeBack } = lendLot(shop, business);
      await bill(selling, item.number);
      // The form was filled while all pieces were lent, so it now asks for 3 more than the
      // customer has.
      takeBack(3);
      await refused(selling);
      expect(shop.goods.at(item, 'sold').pcs).toBe(0);
    });

    test('of two approvals one may come back, but not be written anew', async ({
      page,
      running: { shop },
    }) => {
      const selling = new Selling(page, business);
      const item = present(shop[business].all.find(one => shop.goods.at(one, 'stock').pcs > 7));
      const all = shop.goods.at(item, 'stock');
      const half = pieces(all.pcs / 2, all.wt / all.pcs, all.nwt / all.pcs);
      const approvals = [lend(shop, item, half), lend(shop, item, half)];
      // Bills a single piece out of the two approvals. `bill` ends at the payment step, so the
      // items have to be opened again to lower the quantity.
      const sellSome = async () => {
        await bill(selling, item.number);
        await selling.button('View Items').click();
        const card = selling.card(item.number);
        if (business === 'gems') {
          await card.locator('summary').click();
        }
        // Gems are sold by weight, so one piece is entered as the weight of one; silver takes the
        // count itself.
        const quantity = business === 'gems' ? half.wt / half.pcs : 1;
        await card.getByPlaceholder(/Sale Pcs|Enter weight/).fill(String(quantity));
        await selling.button('Payment Info').click();
      };

      await sellSome();
      shop.trade.cancel(shop.users.all[0], present(approvals[1]));
      // The customer holds as much as before, say 5 + 5 of 10, but one half is now a new approval
      // the open form has not seen. An equal total is not enough, and the invoice is refused.
      lend(shop, item, half);
      await refused(selling);

      await sellSome();
      // This time an approval only goes and none is added. The older half still covers the one
      // piece, so the invoice is saved.
      shop.trade.cancel(shop.users.all[0], newest(shop, business, 'approval'));
      await selling.save('Generate Invoice');
      expect(shop.goods.at(item, 'sold').pcs).toBe(1);
    });

    test('an invoice out of an approval is changed unless it sells what came back', async ({
      page,
      running: { shop },
    }) => {
      const selling = new Selling(page, business);
      const { item, all, some, customer, takes, takeBack } = lendLot(shop, business);
      const sold = { id: 0, item, quantity: some(3), price: 100, price_per_unit: 100, takes };
      // Borrows the newest sale's other fields and replaces customer and lines; the number that
      // `save` returns is what `edit` searches for.
      const sale = { ...newest(shop, business, 'sale'), id: 0, customer, lines: [sold] };
      const { number } = shop.trade.save(shop.users.all[0], sale);
      const edit = async () => {
        await openList(page, business, 'Invoice List');
        await search(page, number);
        await selling.button('EDIT').click();
        await expect(selling.form).toContainText(number);
        await selling.button('Items').click();
      };

      await edit();
      await selling.button('Payment Info').click();
      // Of 10 lent pieces 3 are sold and 7 still out; taking 2 back leaves 5 and doesn't touch the
      // sold ones, so the update goes through.
      takeBack(2);
      await selling.save('Update Invoice');

      await edit();
      const card = selling.card(item.number);
      if (business === 'gems') {
        await card.locator('summary').click();
      }
      // Asks for all that can still be sold: with 10 pieces, the 3 sold and the 5 left make 8.
      const quantity = business === 'gems' ? some(all.pcs - 2).wt : all.pcs - 2;
      await card.getByPlaceholder(/Sale Pcs|Enter weight/).fill(String(quantity));
      await selling.button('Payment Info').click();
      // Now only 3 + 4 = 7 can be had while the form asks for 8, so the update must fail and the
      // invoice keep its 3.
      takeBack(1);
      await selling.button('Update Invoice').click();
      await selling.answer('Do you want to update?', 'Ok');
      await selling.answer('Somebody else has changed this', 'Ok');
      expect(shop.goods.at(item, 'sold').pcs).toBe(3);
    });
  });
}
