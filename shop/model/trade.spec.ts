/*
 * Runs approvals, invoices, returns and cancellations through the trade of a real Shop and checks
 * where the goods end up. Each test builds its own small shop, writes documents with the save
 * helper and reads piece counts in stock, on approval and sold with where. Documents are linked by
 * line ids: a line's takes names the approval or invoice lines that its goods come from. Where a
 * step must be refused, the message is checked, and in several tests also that the goods stayed
 * put.
 */
import { expect, test } from '@playwright/test';
import type { Customer } from './customers';
import type { DocumentLine, Kind, ShopDocument } from './documents';
import type { Described, GemsItem, Item, JewelleryItem, SilverItem } from './items';
import { ONE_PIECE, pieces as weighed, type Quantity } from './quantity';
import { Shop } from './shop';

/** A shop with two customers and one item of each business. */
function smallShop() {
  const shop = new Shop('2024-03-05');
  const [user] = shop.users.all;
  const customer = (customer_name: string): Customer =>
    shop.customers.add({
      customer_name,
      phone_no: '',
      email: '',
      address: '',
      location: '',
      tax_id: '',
      contacts: [],
      terms: [],
    });
  const described = (number: string): Described => ({
    id: shop.newId(),
    number,
    barcode: '',
    attributes: {},
    gallery: [],
  });
  // Goods enter stock by a real movement, so the item starts with one entry in its history. The
  // first test counts on that when it expects a length of 1 after a refused sale.
  const enter = <I extends Item>(item: I, quantity: Quantity): I => {
    shop.goods.move(user, { item, quantity, from: { place: 'outside' }, to: { place: 'stock' } });
    return item;
  };
  const stock = {} as never; // The goods' values don't matter here.
  const ring: JewelleryItem = { ...described('J1'), business: 'jewellery', stones: [], stock };
  const anklets: SilverItem = { ...described('S1'), business: 'silver', stones: [], stock };
  const rubies: GemsItem = { ...described('G1'), business: 'gems', certificates: [], stock };
  return {
    shop,
    user,
    asha: customer('Asha'),
    ben: customer('Ben'),
    ring: enter(ring, ONE_PIECE),
    anklets: enter(anklets, pieces(10)),
    rubies: enter(rubies, { pcs: 8, wt: 4, nwt: 0 }),
    // With stored, the document is saved under its own id, as a change; otherwise the id is 0. The
    // spread comes after the defaults, so a line copied from a saved document keeps its id and
    // price. The business is read from the first line's item.
    save: (kind: Kind, buyer: Customer, lines: Partial<DocumentLine>[], stored?: ShopDocument) =>
      shop.trade.save(user, {
        id: stored?.id ?? 0,
        business: lines[0]?.item?.business ?? 'silver',
        kind,
        date: shop.clock.today,
        customer: buyer,
        currency_code: 'INR',
        rate: 1,
        remarks: '',
        lines: lines.map(line => ({ id: 0, quantity: ONE_PIECE, price: 100, ...line })),
      }),
    /** Pieces in stock, on approval and sold. */
    where: (item: Item) =>
      (['stock', 'customer', 'sold'] as const).map(place => shop.goods.at(item, place).pcs),
  };
}

/** Anklets of 20 grams each, 19 of them metal. */
const pieces = (pcs: number) => weighed(pcs, 20, 19);

test('a piece is sold once, and only to whom it is lent', () => {
  const { shop, user, asha, ben, ring, anklets, save, where } = smallShop();
  const approval = save('approval', asha, [{ item: ring }]);
  // The anklets, which could be sold, stand before the ring, which can't. The refusal must
  // therefore come before the first line has moved anything.
  const both = [{ item: anklets, quantity: pieces(2) }, { item: ring }];
  expect(() => save('sale', ben, both)).toThrow('J1 is not in stock.');
  expect(where(anklets)).toEqual([10, 0, 0]);
  expect(shop.goods.history(anklets)).toHaveLength(1);

  const sale = save('sale', asha, [{ item: ring }]);
  expect(where(ring)).toEqual([0, 0, 1]);
  expect(() => save('sale', asha, [{ item: ring }])).toThrow('J1 is not in stock.');
  // The ring has already passed from the approval to the invoice, so cancelling the approval must
  // not fetch it back. Cancelling the invoice does, and puts it in stock.
  shop.trade.cancel(user, approval);
  expect(where(ring)).toEqual([0, 0, 1]);
  shop.trade.cancel(user, sale);
  expect(where(ring)).toEqual([1, 0, 0]);
  expect(() => {
    shop.trade.cancel(user, sale);
  }).toThrow('already cancelled');
});

test('a sale takes from the approval first, and what comes back comes back once', () => {
  const { shop, user, asha, anklets, save, where } = smallShop();
  const [lent] = save('approval', asha, [{ item: anklets, quantity: pieces(4) }]).lines;
  const line = { id: lent?.id ?? 0, item: anklets };
  shop.trade.takeBack(user, line, pieces(1));
  // Of the 4 lent, 1 came back, which leaves 3 on approval and 7 in stock. The 5 sold are those 3
  // and 2 from stock, so stock ends at 5.
  const sale = save('sale', asha, [{ item: anklets, quantity: pieces(5), takes: [line.id] }]);
  expect(where(anklets)).toEqual([5, 0, 5]);
  const nothing = { pcs: 0, wt: 0, nwt: 0 };
  expect(shop.goods.fate(anklets, line.id)).toEqual({
    open: nothing,
    returned: pieces(1),
    sold: pieces(3),
  });
  expect(() => {
    shop.trade.takeBack(user, line, pieces(1));
  }).toThrow('S1 is no longer on approval.');
  // Stock still has 5, but the named approval line is used up, and the sale is refused instead of
  // being filled from stock.
  const again = [{ item: anklets, quantity: pieces(3), takes: [line.id] }];
  expect(() => save('sale', asha, again)).toThrow('S1 is no longer on approval.');

  const takes = [sale.lines[0]?.id ?? 0];
  // After this return 3 of the 5 are still sold, so 4 more is too many, and a return that names no
  // invoice line is refused too. Cancelling then brings back just those 3: 7 + 3 = 10.
  save('return', asha, [{ item: anklets, quantity: pieces(2), takes }]);
  expect(() => save('return', asha, [{ item: anklets, quantity: pieces(4), takes }])).toThrow('S1');
  expect(() => save('return', asha, [{ item: anklets, quantity: pieces(1) }])).toThrow('S1');
  shop.trade.cancel(user, sale);
  expect(where(anklets)).toEqual([10, 0, 0]);
});

test('what was sold out of an approval is returned there once the invoice is cancelled', () => {
  const { shop, user, asha, ring, anklets, save, where } = smallShop();
  for (const [item, lent, sold] of [
    [ring, ONE_PIECE, ONE_PIECE],
    [anklets, pieces(4), pieces(6)],
  ] as const) {
    const [line] = save('approval', asha, [{ item, quantity: lent }]).lines;
    // Read after lending, so this is 0 for the ring and 6 for the anklets. The 6 anklets sold are
    // the 4 lent and 2 from stock, and cancelling must give 6 + 4 = 10 in stock, with only the 4
    // counted as returned to the approval.
    const [left = 0] = where(item);
    const sale = save('sale', asha, [{ item, quantity: sold, takes: [line?.id ?? 0] }]);
    shop.trade.cancel(user, sale);
    expect(where(item)).toEqual([left + lent.pcs, 0, 0]);
    const fate = shop.goods.fate(item, line?.id ?? 0);
    expect([fate.returned.pcs, fate.sold.pcs]).toEqual([lent.pcs, 0]);
  }
});

test('a changed invoice still sells from the approval that its goods came from', () => {
  const { shop, user, asha, anklets, save, where } = smallShop();
  const lend = (pcs: number) => save('approval', asha, [{ item: anklets, quantity: pieces(pcs) }]);
  const [first, second] = [lend(4), lend(3)];
  const takes = [first, second].map(({ lines }) => lines[0]?.id ?? 0);
  const sale = save('sale', asha, [{ item: anklets, quantity: pieces(4), takes }]);
  shop.trade.cancel(user, first);
  // All 4 sold came from the first approval, which is cancelled by now. The 2 given up therefore
  // go to stock, 3 + 2 = 5, and the second approval keeps its 3.
  save('sale', asha, [{ ...sale.lines[0], quantity: pieces(2) }], sale);
  expect(where(anklets)).toEqual([5, 3, 2]);
});

test('a changed invoice gives back what it no longer sells', () => {
  const { asha, anklets, ring, save, where } = smallShop();
  const sale = save('sale', asha, [{ item: anklets, quantity: pieces(6) }, { item: ring }]);
  const [sold] = sale.lines;
  save('return', asha, [{ item: anklets, quantity: pieces(2), takes: [sold?.id ?? 0] }]);

  // Stock holds 4 + 2 = 6, but going from 6 sold to 13 needs 7 more. The ring is missing from the
  // new lines, yet it stays sold because the whole change is refused.
  expect(() => save('sale', asha, [{ ...sold, quantity: pieces(13) }], sale)).toThrow('S1');
  expect([where(anklets), where(ring)]).toEqual([
    [6, 0, 4],
    [0, 0, 1],
  ]);
  // Two of the anklets have come back through the return, so the line can't shrink below 2.
  expect(() => save('sale', asha, [{ ...sold, quantity: pieces(1) }], sale)).toThrow('returned');

  // The 5 include the 2 returned, so only 1 more goes back to stock and 3 stay sold. The ring,
  // left out of the lines, returns to stock.
  save('sale', asha, [{ ...sold, quantity: pieces(5) }], sale);
  expect([where(anklets), where(ring)]).toEqual([
    [7, 0, 3],
    [1, 0, 0],
  ]);
  // Leaving out the anklets gives back the 3 still sold, but their line stays on the invoice with
  // the 2 that the return refers to.
  const emptied = save('sale', asha, [{ item: ring }], sale);
  expect(where(anklets)).toEqual([10, 0, 0]);
  expect(emptied.lines.map(({ item, quantity }) => [item?.number, quantity.pcs])).toEqual([
    ['J1', 1],
    ['S1', 2],
  ]);
});

test('carats are counted to the last one, and stones are not', () => {
  const { asha, rubies, save, where } = smallShop();
  // In floating point, three times 1.1 adds up to slightly more than 3.3. Without rounding, the
  // last 0.7 of the 4 carats could not be sold.
  for (const wt of [1.1, 1.1, 1.1]) {
    save('sale', asha, [{ item: rubies, quantity: { pcs: 2, wt, nwt: 0 } }]);
  }
  const rest = { pcs: 2, wt: 0.7, nwt: 0 };
  expect(() => save('sale', asha, [{ item: rubies, quantity: { ...rest, wt: 0.701 } }])).toThrow(
    'G1 is not there in that quantity.',
  );
  // Only 2 stones are left, but carats decide for gems, so 3 are accepted. The count moved stops
  // at what is there: 8 sold, not 9, and stock at 0, not -1.
  save('sale', asha, [{ item: rubies, quantity: { ...rest, pcs: 3 } }]);
  expect(where(rubies)).toEqual([0, 0, 8]);
});

test('nothing moves backwards through a negative quantity', () => {
  const { shop, user, asha, anklets, rubies, save } = smallShop();
  // The first case is negative throughout, the second in net weight alone, and the third in stones
  // alone, although its carats are fine.
  for (const [item, lent, back] of [
    [anklets, pieces(4), pieces(-1)],
    [anklets, pieces(2), { pcs: 1, wt: 20, nwt: -19 }],
    [rubies, { pcs: 2, wt: 1, nwt: 0 }, { pcs: -1, wt: 0.5, nwt: 0 }],
  ] as const) {
    const id = save('approval', asha, [{ item, quantity: lent }]).lines[0]?.id ?? 0;
    expect(() => {
      shop.trade.takeBack(user, { id, item }, back);
    }).toThrow(`${item.number}: no quantity can be below 0.`);
    expect(shop.goods.at(item, 'customer', id)).toEqual(lent);
  }
});

test('what an invoice gives back to a cancelled approval is in stock again', () => {
  const { shop, user, asha, anklets, save, where } = smallShop();
  const approval = save('approval', asha, [{ item: anklets, quantity: pieces(4) }]);
  const takes = approval.lines.map(({ id }) => id);
  const sale = save('sale', asha, [{ item: anklets, quantity: pieces(3), takes }]);
  shop.trade.cancel(user, approval);
  // Cancelling the approval returned the 1 anklet still out, making 7 in stock. The 2 that the
  // invoice now gives up must join them, 7 + 2 = 9, and not reopen the approval.
  save('sale', asha, [{ ...sale.lines[0], quantity: pieces(1) }], sale);
  expect(where(anklets)).toEqual([9, 0, 1]);
});

test('lent silver is sold with the weight that the invoice gives it', () => {
  const { shop, asha, anklets, save, where } = smallShop();
  const approval = save('approval', asha, [{ item: anklets, quantity: pieces(2) }]);
  const takes = approval.lines.map(({ id }) => id);
  // The 2 anklets were lent at 40 grams gross and 38 net, so the invoice asks for more weight than
  // went out. It must still be accepted, and the sold goods must carry the invoice's weights.
  const quantity = { pcs: 2, wt: 40.6, nwt: 38.5 };
  save('sale', asha, [{ item: anklets, quantity, takes }]);
  expect(where(anklets)).toEqual([8, 0, 2]);
  expect(shop.goods.at(anklets, 'sold')).toEqual(quantity);
});
