/*
 * Checks which items the lists of jewellery, silver and gems show for a type, filters and a
 * search. Several tests lend an item first and then ask for the same item under different types,
 * so that the type alone decides whether it appears. They also hold the price scales to the list
 * before it is narrowed.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { Values } from '../../../src/app/api/request-fields';
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import { ONE_PIECE } from '../../model/quantity';
import { expect, lend, test, type App } from '../../testing';

const jewellery = (app: App, query: Values) =>
  app.get<JewelleryAnswers['getStockList']>('/jewellery_stock/getStockListFiltered.json', query);
const silver = (app: App, query: Values) =>
  app.get<SilverAnswers['getStockList']>('/sj/stockListApi.json', query);
const gems = (app: App, query: Values) =>
  app.get<GemsAnswers['getGemsStockList']>('/gems_stock/getStockListFiltered.json', query);

test('filters, search and picks narrow a list together, but not its price scale', async ({
  app,
  running: { shop },
}) => {
  const all = await jewellery(app, { type: 'active', page: 1 });
  // A page has 20 rows, and the active pieces must be more than that for a next page to exist.
  expect([all.jewellery_stock?.length, all.paging_option?.nextPage]).toEqual([20, true]);

  const rose = shop.masters.idOf('metal_color', 'Rose');
  const white = shop.masters.idOf('metal_color', 'White');
  // The two colours are alternatives, while the typed text must fit besides.
  const query = { type: 'active', metal_color_id: [rose, white], universal_search: 'halo RING' };
  const found = await jewellery(app, query);
  const numbers = (found.jewellery_stock ?? []).map(({ JewelleryStock }) => JewelleryStock);
  expect(numbers.length).toBeGreaterThan(1);
  const prices = numbers.map(({ selling_price }) => Number(selling_price));
  // The dearest piece is picked, so that leaving it out and capping the price just below it both
  // have something to remove.
  const [first] = numbers.filter(({ selling_price }) => selling_price === Math.max(...prices));
  const rest = await jewellery(app, { ...query, not_in_ids: first?.id });
  expect(rest.jewellery_stock).toHaveLength(numbers.length - 1);
  const cheap = await jewellery(app, { ...query, selling_price_to: Math.max(...prices) - 1 });
  expect(cheap.jewellery_stock?.length).toBeLessThan(numbers.length);
  // The cap narrows the rows but not the scale, which still equals that of the unfiltered list.
  expect(cheap.max_selling_price).toBe(all.max_selling_price);
  expect(cheap.max_selling_price).toBeGreaterThan(Math.max(...prices));
});

test('what a customer has on approval is offered to him alone', async ({
  app,
  running: { shop },
}) => {
  const ring = shop.jewellery.withNumber('J1122');
  const customer_id = lend(shop, ring, ONE_PIECE).customer.id;
  // The search for the number narrows the answer to this ring, so a length of 1 or 0 tells whether
  // the type lets it through.
  const has = async (query: Values) => {
    const { jewellery_stock } = await jewellery(app, { ...query, universal_search: 'J1122' });
    return jewellery_stock?.length === 1;
  };
  const type = 'activeNSelectCustomerPending';
  expect(await has({ type: 'active' })).toBe(false);
  // Types can be joined by commas, and one that fits is enough. "onStockCheck" names no place and
  // adds nothing; "pending" is what finds the lent ring.
  expect(await has({ type: 'active,pending,onStockCheck' })).toBe(true);
  expect(await has({ type, customer_id })).toBe(true);
  expect(await has({ type, customer_id: customer_id + 1 })).toBe(false);
  // Without a customer the id falls back to 0, and the ring isn't on approval to that one.
  expect(await has({ type })).toBe(false);
  // With several customers chosen, it is enough that one of them has the ring.
  expect(await has({ type: 'pending', customer_id: [1, customer_id] })).toBe(true);
  expect(await has({ type: 'pending', customer_id: [1, 2] })).toBe(false);
});

test('silver is narrowed by the unit of its price, and each unit has its own scale', async ({
  running,
  app,
}) => {
  const type = 'active';
  const byPiece = await silver(app, { type, price_unit: 'pcs', selling_price_from_per_unit: 4000 });
  const stock = byPiece.stock_data?.map(({ SilverStock }) => SilverStock) ?? [];
  expect(stock.length).toBeGreaterThan(0);
  expect(
    stock.every(item => item.price_unit === 'pcs' && Number(item.selling_per_unit) >= 4000),
  ).toBe(true);
  expect(byPiece.pcs_wise_max_selling_price).toBeGreaterThan(4000);
  // Prices by weight are far lower. A price per piece of over 4000 slipping into this scale would
  // break the limit of 200, even though the rows were filtered by piece.
  expect(byPiece.wt_wise_max_selling_price).toBeLessThan(200);

  const anklets = running.shop.silver.withNumber('S1076');
  // All pieces and the whole weight are lent, so that nothing stays in stock and "active" must
  // lose the item.
  lend(running.shop, anklets, { pcs: anklets.stock.pcs, wt: anklets.stock.total_gw, nwt: 1 });
  const search = { universal_search: 'S1076', price_unit: 'all' };
  expect((await silver(app, { type, ...search })).stock_data).toEqual([]);
  expect((await silver(app, { type: 'pending', ...search })).stock_data).toHaveLength(1);
});

test('a certified packet is found by its certificate, a lent one by who has it', async ({
  app,
  running: { shop },
}) => {
  // The colour may stand on the packet or on one of its certificates; the filter looks at both.
  const color_id = shop.masters.idOf('color', 'Pigeon Blood');
  const certified = await gems(app, {
    type: 'in_stock',
    color_id,
    certification_type: 'certified',
  });
  expect(certified.stock_data?.map(({ Stone }) => Stone?.stone)).toContain('Ruby');

  const ruby = shop.gems.withNumber(certified.stock_data?.[0]?.GemsStock.sku_no ?? '');
  const customer_id = lend(shop, ruby, { pcs: ruby.stock.pcs, wt: ruby.stock.wt, nwt: 0 }).customer
    .id;
  // `in_type` matters to "all_active" alone, so it can be sent along with the other types too.
  const search = { general_search: ruby.number, in_type: 'Stock' };
  expect((await gems(app, { type: 'in_stock', ...search })).stock_data).toEqual([]);
  expect((await gems(app, { type: 'all_active', ...search })).stock_data).toHaveLength(1);
  const lent = await gems(app, { type: 'in_stock_n_pending', customer_id, ...search });
  // Nothing is left in stock, and the whole weight shows as on approval to this customer.
  expect(lent.stock_data).toMatchObject([
    { GemsStock: { stock_wt: 0 }, memo_wt: ruby.stock.wt, memo_price_per_cts: 100 },
  ]);
});
