/*
 * Plays whole stock checks through the routes: beginning a run, listing and marking its pieces,
 * and finishing it. newRun begins a run and returns functions bound to its id, which the tests
 * then call in turn. Where the routes do not suffice, the tests reach into the running shop, to
 * rename pieces or to try a sale under a lock.
 */
import type { StockCheckAnswer } from '../../src/app/api/company/records';
import type { SuggestionAnswer } from '../../src/app/api/records';
import { createFromDataObject } from '../../src/app/api/request-fields';
import { ONE_PIECE } from '../model/quantity';
import { expect, lend, test, type App } from '../testing';

const AT = '/jewellery_stock_check';

const begin = (app: App, check_name: string, lock_active_stock = 0) =>
  app.post<{ saved_data?: { JewelleryStockCheck: { id: number } } }>(
    `${AT}/add.json?`,
    createFromDataObject('JewelleryStockCheck', { check_name, lock_active_stock }),
  );

/** Begins a run, and returns what the app asks about it. */
async function newRun(app: App, lock = 0) {
  const id = (await begin(app, 'Safe', lock)).saved_data?.JewelleryStockCheck.id ?? 0;
  // Asks for ten rows from the start unless more says otherwise; it is spread last so that it can
  // override them. The ids are pulled out because the tests compare order.
  const list = async (path: string, more: object = {}) => {
    const fields = { jewellery_stock_check_id: id, start: 0, length: 10, ...more };
    const answer = await app.post<StockCheckAnswer>(`${AT}/${path}.json`, Object.entries(fields));
    return { ...answer, ids: answer.data?.map(row => row.JewelleryStock.id) ?? [] };
  };
  return {
    id,
    unchecked: (more?: object) => list('stockCheckData', more),
    checked: (more?: object) => list('stockCheckedData', more),
    mark: (added_jewellery_stock_id: number[]) =>
      app.post(
        `${AT}/stockCheck.json`,
        createFromDataObject('JewelleryStockCheck', {
          jewellery_stock_check_id: id,
          added_jewellery_stock_id,
        }),
      ),
    finish: () => app.get(`${AT}/checkDone.json`, { jewellery_stock_check_id: id }),
  };
}

const names = async (app: App) =>
  (await app.get<SuggestionAnswer>(`${AT}/select2List.json`)).results?.map(
    ({ data_element, checked_count }) => `${data_element}: ${checked_count}`,
  );

test('a piece that is marked changes lists, once; a finished run is gone', async ({ app }) => {
  const { active_count } = await app.get<{ active_count: number }>(`${AT}/add.json`);
  const run = await newRun(app);
  const { ids, recordsTotal } = await run.unchecked();
  const [first = 0, second = 0, third = 0] = ids;
  // Counted before the run began, so a fresh run must hold every piece that was in stock.
  expect(recordsTotal).toBe(active_count);
  // Start counts rows, so 2 means the third piece and not a third page.
  expect((await run.unchecked({ start: 2, length: 1 })).ids).toEqual([third]);

  // One unknown id fails the whole request. The first piece is not marked by it either, or it
  // would come before the third in the checked list below.
  expect((await run.mark([first, -1])).response).toBe('error');
  await run.mark([third, first]);
  // Marking a piece again neither adds it twice nor moves it.
  await run.mark([third]);
  expect((await run.checked()).ids).toEqual([third, first]);
  // With the first and third gone, the second piece heads the unchecked list.
  expect(await run.unchecked({ length: 1 })).toMatchObject({
    ids: [second],
    recordsTotal: active_count - 2,
  });
  expect(await names(app)).toContain('Safe: 2');

  await run.finish();
  expect(await names(app)).not.toContain('Safe: 2');
  // The four requests are started together, and each must be refused by the finished run.
  for (const late of [run.unchecked(), run.checked(), run.mark([second]), run.finish()]) {
    expect((await late).errors).toEqual(['The stock check "Safe" is finished.']);
  }
});

test('a name must be there, and free among the unfinished runs', async ({ app }) => {
  const run = await newRun(app);
  // A name of blanks counts as missing.
  expect((await begin(app, '  ')).errors).toEqual(['Please enter a name for the stock check.']);
  expect((await begin(app, 'Safe')).errors).toEqual(['There is already a stock check "Safe".']);
  await run.finish();
  expect((await begin(app, 'Safe')).response).toBe('success');
});

test('a code finds its piece alone, other texts all that hold them', async ({ app, running }) => {
  const run = await newRun(app);
  const [piece, neighbour] = running.shop.stockChecks.running(run.id).pieces.values();
  if (!piece || !neighbour) {
    throw new Error('The shop is too small.');
  }
  // The numbers hold a literal %25, so decoding the search text twice would lose it. The second
  // number contains the first, which lets a text search and a scan give different results.
  piece.number = 'R&D 5%25';
  neighbour.number = 'R&D 5%25/b';
  const found = async (text: string, more?: object) =>
    (await run.unchecked({ general_search: encodeURI(text), ...more })).ids;
  // In lower case the text is no exact stock number, so it finds both pieces; spelled exactly, it
  // finds the one.
  expect(await found('r&d 5%25')).toEqual([piece.id, neighbour.id]);
  expect(await found(piece.number)).toEqual([piece.id]);
  expect(await found(piece.barcode)).toEqual([piece.id]);
  // The category filters apply to a scanned piece too.
  expect(await found(piece.number, { sub_category_id: -1 })).toEqual([]);
  await run.mark([piece.id]);
  expect(await found(piece.number)).toEqual([]);

  const { category } = neighbour.attributes;
  // A length of 1000 is meant to fetch all matches at once, so that the rows can be compared with
  // recordsFiltered.
  const narrow = await run.unchecked({ category_id: category, length: 1000 });
  expect(new Set(narrow.data?.map(row => row.Category?.category_name)).size).toBe(1);
  expect(narrow.recordsFiltered).toBe(narrow.ids.length);
  expect(narrow.recordsTotal).toBeGreaterThan(narrow.ids.length);
});

test('a lock keeps the pieces in the shop until the run is finished', async ({ app, running }) => {
  const { shop } = running;
  const run = await newRun(app, 1);
  const piece = shop.jewellery.withId((await run.unchecked()).ids[0] ?? 0);
  const why = `${piece.number} is locked by the stock check "Safe".`;
  const [sale] = shop.documents.list('jewellery', 'sale');
  // An existing sale serves as the pattern for new documents that hold just the locked piece.
  const lines = [{ id: 0, item: piece, quantity: ONE_PIECE, price: 100, price_per_unit: 100 }];
  const save = (kind: 'sale' | 'quotation') =>
    sale && shop.trade.save(shop.users.all[0], { ...sale, id: 0, kind, lines });
  expect(() => lend(shop, piece, ONE_PIECE)).toThrow(why);
  expect(() => save('sale')).toThrow(why);
  // A quotation passes despite the lock, while the sale above is refused.
  save('quotation');
  await run.finish();
  save('sale');
  expect(shop.goods.at(piece, 'sold').pcs).toBe(1);
});
