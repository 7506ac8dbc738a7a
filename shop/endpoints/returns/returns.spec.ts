/*
 * Tests the returns of jewellery and silver through the app's own form builders and HTTP requests,
 * then checks the answers against the model of the running shop. Most steps go the same way:
 * `soldPieces` asks what a customer can return, `back` turns an entry into a posted line, and
 * `save` posts it. The first test is one long story whose steps rely on the state left by those
 * before.
 */
import type { PostedReturn } from '../../../src/app/api/document-forms';
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { SoldJewellery } from '../../../src/app/api/jewellery/documents';
import { returnForm as jewelleryForm } from '../../../src/app/api/jewellery/forms';
import type { Figure, Id } from '../../../src/app/api/records';
import type { Values } from '../../../src/app/api/request-fields';
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import { returnForm as silverForm } from '../../../src/app/api/silver/forms';
import { ONE_PIECE } from '../../model/quantity';
import type { Shop } from '../../model/shop';
import { App, expect, lend, newest, test } from '../../testing';

const AT = '/jewellery_sales_return';

/**
 * The basics of a new return. An empty `id` makes a new document, and a test that changes a stored
 * return spreads its id over this.
 */
const header = (shop: Shop): PostedReturn => ({
  date: '2024-3-05',
  remarks: '',
  customer_id: shop.customers.named('Shreya Banerjee').id,
  id: '',
});

/** The shop always tells the sale. */
type SoldPiece = Required<SoldJewellery>;

/**
 * Asks for the customer's sold pieces as the form does. `query` is spread last, so a test can add
 * a search or a page, or even replace the customer.
 */
async function soldPieces(app: App, shop: Shop, query: Values = {}): Promise<SoldPiece[]> {
  const { customer_id } = header(shop);
  const path = `${AT}/soldList.json`;
  const answer = await app.get<JewelleryAnswers['getSoldItemsList']>(path, {
    customer_id,
    ...query,
  });
  return (answer.jewellery_stock ?? []) as SoldPiece[];
}

/**
 * A sold entry as the form posts it back, with the refund entered. The sale line is cut down to
 * its id and amount; `id` is that of the stored return line and stays undefined for a new one.
 */
const back = (sold: SoldPiece, return_amt: Figure, id?: Id) => ({
  ...sold,
  id,
  JewellerySaleItem: { id: sold.JewellerySaleItem.id, return_amt },
});

const save = (app: App, posted: PostedReturn, JewellerySoldItem: ReturnType<typeof back>[]) =>
  app.post(`${AT}/add.json`, jewelleryForm({ ...posted, JewellerySoldItem }));

test('a piece comes back, and is sold again when it is taken off its return', async ({
  app,
  running: { shop, address },
}) => {
  const page = await soldPieces(app, shop);
  expect(page).toHaveLength(10);
  const two = page.slice(0, 2);
  const items = two.map(({ JewelleryStock }) => shop.jewellery.withId(JewelleryStock.id));
  // This is a function because the counts are read anew after each step.
  const inStock = () => items.map(item => shop.goods.at(item, 'stock').pcs);
  // Counts the hits for the first piece alone, found by its barcode, so 1 means that it can be
  // returned and 0 that it can't.
  const listed = async (user = app) =>
    (await soldPieces(user, shop, { general_search: items[0]?.barcode })).length;
  await save(
    app,
    header(shop),
    two.map(sold => back(sold, '33.33')),
  );
  // Both pieces are in stock again, and the first is no longer among the sold ones. Saving has
  // closed the return, so its lines don't count as returnable either.
  expect([inStock(), await listed()]).toEqual([[1, 1], 0]);
  const { id, number: invoice_no, lines } = newest(shop, 'jewellery', 'return');
  // Two refunds of 33.33 add up to 66.66.
  expect(await app.get(`${AT}/index.json`, { general_search: invoice_no })).toMatchObject({
    sales_return_invoices: [{ JewellerySalesReturn: { sales_return_amount: 66.66 } }],
  });

  // The pieces of a return are listed to the user who has it open, until they begin another.
  await app.get(`${AT}/add.json`, { invoice_no });
  // The open return is kept by login token. The colleague has another token, so for the same
  // customer the piece stays hidden from them.
  const colleague = await new App(address).logIn('jewellery');
  expect([await listed(), await listed(colleague)]).toEqual([1, 0]);
  // Asking for a blank form forgets the open return, and the piece leaves the list again.
  await app.get(`${AT}/add.json`);
  expect(await listed()).toBe(0);

  // The new state of the return keeps the second piece alone, under its stored line id and with
  // another refund. Leaving out the first piece is what takes it off.
  const second = two.slice(1).map(sold => back(sold, 40, lines[1]?.id));
  // The first piece is lent out before the save. Dropping it from the return would make it sold
  // again, for which it has to be in stock, so the save is refused.
  const lent = items.slice(0, 1).map(item => lend(shop, item, ONE_PIECE));
  expect(await save(app, { ...header(shop), id }, second)).toMatchObject({
    errors: [`${items[0]?.number ?? ''} is not in stock.`],
  });
  // With the approval cancelled the piece is back in stock, and the very same save can go through.
  for (const approval of lent) {
    shop.trade.cancel(shop.users.all[0], approval);
  }
  await save(app, { ...header(shop), id }, second);
  // The first piece has left the stock and can be returned once more; the second stays in stock.
  // Its stored line has taken the new refund of 40.
  expect([inStock(), await listed()]).toEqual([[0, 1], 1]);
  expect(newest(shop, 'jewellery', 'return').lines).toMatchObject([{ price: 40 }]);
});

test('a wrong return is refused, and nothing moves', async ({ app, running: { shop } }) => {
  const one = (await soldPieces(app, shop)).slice(0, 1);
  const number = one[0]?.JewelleryStock.stock_no ?? '';
  const other = shop.customers.named('Zoya Khan').id;
  // Each case has what differs from a correct header, the refunds to post and the error expected.
  // There is one line per refund, all for the same piece: none at all tests an empty return, and
  // two test a piece that is returned twice.
  const cases: [Partial<PostedReturn>, Figure[], string][] = [
    [{ customer_id: '' }, [1], 'Please choose a customer.'],
    [{}, [], 'Please add an item.'],
    [{}, [''], `${number}: please enter an amount.`],
    [{}, ['1,500'], 'price: "1,500" is not a number.'],
    [{}, [-1], `${number}: no figure can be below 0.`],
    [{}, [1, 1], `${number} is already returned.`],
    [{ customer_id: other }, [1], `${number} was not sold to Zoya Khan.`],
    [{ id: newest(shop, 'silver', 'return').id }, [1], 'This is no sales return.'],
  ];
  for (const [wrong, amounts, error] of cases) {
    const lines = amounts.flatMap(amount => one.map(sold => back(sold, amount)));
    expect(await save(app, { ...header(shop), ...wrong }, lines)).toMatchObject({
      errors: [error],
    });
  }
  // After all the refusals the piece still counts as sold, so no failed save has moved it.
  expect(shop.goods.at(shop.jewellery.withNumber(number), 'sold').pcs).toBe(1);
});

test('nobody is credited with more than was paid', async ({ app, running: { shop } }) => {
  // Works out independently what a sale line cost the customer in the base currency. A price of
  // 1000 with 5 percent off at a rate of 2 gives 1000 * 0.95 / 2 = 475. An id without a sale gives
  // 0.
  const paid = (id = 0) => {
    const sale = shop.documents.ofLine(id);
    const price = sale?.lines.find(line => line.id === id)?.price ?? 0;
    return (price * (1 - (sale?.sale?.discount_per ?? 0) / 100)) / (sale?.rate ?? 1);
  };
  // Goes through the returns that the shop holds already, of both businesses. Their prices are in
  // the base currency, so they compare with `paid` directly.
  for (const { takes, price } of (['jewellery', 'silver'] as const)
    .flatMap(business => shop.documents.list(business, 'return'))
    .flatMap(({ lines }) => lines)) {
    expect(Math.abs(price - paid(takes?.[0]))).toBeLessThan(0.02);
  }

  // Takes the first two pages of the sold list, to cover more sales than one page shows.
  const offered = [1, 2].map(page => soldPieces(app, shop, { page }));
  // An offered price is in the currency of its sale, so it is divided by the rate first. The wider
  // tolerance leaves room for rounding.
  for (const { JewellerySale, JewellerySaleItem } of (await Promise.all(offered)).flat()) {
    const price = Number(JewellerySaleItem.price) / Number(JewellerySale.rate);
    expect(Math.abs(price - paid(JewellerySaleItem.id))).toBeLessThan(1);
  }
});

test('silver is offered less its share of the discount, and comes back in rupees', async ({
  app,
  running: { shop },
}) => {
  const at = '/sj/sales_return';
  // Any silver sale of this customer will do. Searching by its number then narrows the list to the
  // items on it.
  const sale = shop.documents
    .list('silver', 'sale')
    .find(({ customer }) => customer.id === header(shop).customer_id);
  const { silver_stock = [] } = await app.get<SilverAnswers['getSoldItemsList']>(
    `${at}/getStockListFiltered.json`,
    { customer_id: sale?.customer.id, universal_search: sale?.number },
  );
  // An item may come with several sales. The first one is kept and laid flat beside its stock
  // record, the shape in which the form posts a line.
  const sold = silver_stock.flatMap(({ SilverStock, sales_invoice_data }) =>
    (sales_invoice_data ?? [])
      .slice(0, 1)
      .map(first => ({ SilverStock, ...(first as Required<typeof first>) })),
  );
  expect(sold).toHaveLength(4);
  // Entries are paired with the sale's lines by position, so this also relies on the list keeping
  // their order. The factor 0.95 is a discount of 5 percent.
  sold.forEach(({ SilverJewellerySoldItem: { value_after_discount } }, n) => {
    expect(value_after_discount).toBeCloseTo((sale?.lines[n]?.price ?? 0) * 0.95, 1);
  });

  // Posts the first line with a unit price of more than two decimals: 2 pieces at 166.665 make
  // 333.33. Both figures have to come back unchanged.
  const SilverJewellerySoldItem = sold.slice(0, 1).map(line => ({
    ...line,
    SilverJewellerySoldItem: {
      ...line.SilverJewellerySoldItem,
      value_per_unit: 166.665,
      value_after_discount: '333.33',
    },
  }));
  await app.post(`${at}/add.json`, silverForm({ ...header(shop), SilverJewellerySoldItem }));
  const { number: invoice_no } = newest(shop, 'silver', 'return');
  expect(await app.get(`${at}/add.json`, { invoice_no })).toMatchObject({
    sales_return_issue_data: { Currency: { currency_code: 'INR', rate: 1 } },
    stock_data: [
      {
        SilverSalesReturnItem: { pcs: 2, price_per_unit: 166.665, price: 333.33 },
        sales_invoice_data: { SilverJewellerySale: { invoice_no: sale?.number } },
      },
    ],
  });
  // Of the sale's four lines, the one that came back has another status than the three still sold.
  expect(await app.get('/sj/sales/view.json', { invoice_no: sale?.number })).toMatchObject({
    sale_invoice_data: {
      SilverJewellerySoldItem: [{ status: 3 }, { status: 1 }, { status: 1 }, { status: 1 }],
    },
  });
});
