/*
 * Checks what the app is told about single items: their status, who has them, and what their
 * history adds up to. The tests send requests through `app` and, where they need to, lend goods
 * straight in `running.shop`, which the answers then reflect. Within a test the order of the steps
 * matters, as each one builds on the moves made before it.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import { createFromDataObject } from '../../../src/app/api/request-fields';
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import { ONE_PIECE } from '../../model/quantity';
import { expect, lend, test, type App } from '../../testing';

const detail = (app: App, stock_no: string) =>
  app.get<JewelleryAnswers['getStockItemDetail']>('/jewellery_stock/stockDetail.json', {
    stock_no,
  });
/**
 * Unwraps the rows, and gives an empty list if the answer has no history, so that a failed request
 * shows up as a mismatch.
 */
const history = async (app: App, stock_no: string) => {
  const path = '/jewellery_stock/history.json';
  const answer = await app.get<JewelleryAnswers['getJewelItemHistory']>(path, { stock_no });
  return answer.history?.map(({ JewelleryStockHistory }) => JewelleryStockHistory) ?? [];
};

test('a piece changes its status with a remark, and its history tells so', async ({ app }) => {
  const update = (update_status: string, remarks: string) => {
    const fields = createFromDataObject('JewelleryStock', { update_status, remarks });
    return app.post('/jewellery_stock/updateStatus.json?stock_no=J1122', fields);
  };
  // Both fields are empty, and each has its own message: the two are gathered before the status
  // itself is checked.
  expect((await update('', '')).errors).toHaveLength(2);
  // Here the remark is given, but 4 isn't among the statuses that the staff can give.
  expect(await update('4', 'Sold')).toMatchObject({ response: 'error' });
  // The angle brackets are there for the history below, which must give them back escaped.
  expect(await update('6', 'Behind the <safe>')).toMatchObject({ response: 'success' });

  expect((await detail(app, 'J1122')).stock_data?.JewelleryStock.status).toBe(6);
  // Of 1, 6, 7 and 8, the present status 6 isn't offered again.
  expect(await app.get('/jewellery_stock/updateStatus.json', { stock_no: 'J1122' })).toMatchObject({
    stock_data: { JewelleryStock: { status: 6 } },
    status_to_be_update: { 1: 'Active', 7: 'Broken', 8: 'Repair' },
  });
  // An array must match in length too, so this also shows that the two refused tries left no move
  // behind.
  expect(await history(app, 'J1122')).toMatchObject([
    { title_of_particular: 'Added to Stock' },
    { title_of_particular: 'Lost', particular: 'Behind the &lt;safe&gt;' },
  ]);
});

test('a lent piece names its customer, and comes back once', async ({ app, running: { shop } }) => {
  const item = shop.jewellery.withNumber('J1122');
  lend(shop, item, ONE_PIECE);
  const { stock_data, memo_item_data } = await detail(app, 'J1122');
  expect(memo_item_data?.Customer?.customer_name).toBe('Priya Nair');

  const takeBack = (ref_id: unknown) =>
    app.get('/jewellery_memo_issue/returnMemoItem.json', {
      return_using: 'usingStock',
      'ref_data[0][ref_id]': Number(ref_id),
      'ref_data[0][jewellery_stock_id]': item.id,
    });
  // The approval line is read while the piece is still lent, and is used again after its return.
  const line = stock_data?.JewelleryStock.ref_id;
  // A line number that is one too high must be refused and leave the piece lent, or the proper
  // return after it would fail.
  expect(await takeBack(Number(line) + 1)).toMatchObject({ response: 'error' });
  expect(await takeBack(line)).toMatchObject({ response: 'success' });
  // The same request a second time finds nothing left to take back.
  expect(await takeBack(line)).toMatchObject({ response: 'error' });
  expect((await detail(app, 'J1122')).stock_data?.JewelleryStock.status).toBe(1);
  expect((await history(app, 'J1122')).at(-1)).toMatchObject({
    title_of_particular: 'Returned from Approval',
    particular: expect.stringContaining('Priya Nair'),
  });
  // For an unknown number the endpoint itself gives an empty object, so nothing but the general
  // "success" remains.
  expect(await detail(app, 'J9999')).toEqual({ response: 'success' });
});

test('the history of silver and gems adds up to what is in stock', async ({ app, running }) => {
  const { goods, silver, gems } = running.shop;
  for (const item of silver.all) {
    const query = { stock_id: item.id };
    const answer = await app.get<SilverAnswers['getJewelItemHistory']>('/sj/history.json', query);
    const rows = answer.history?.map(({ SilverStockHistory }) => SilverStockHistory) ?? [];
    // Rows from another place are left out. With 10 pieces added, 2 lent and those 2 sold, the sum
    // is 10 - 2 = 8, and the sale out of the approval doesn't count.
    const moved = rows.filter(({ from_log_type }) => from_log_type === 'Stock');
    expect(moved.reduce((sum, { pcs }) => sum + Number(pcs), 0)).toBe(goods.at(item, 'stock').pcs);
  }
  // Gems come with unsigned weights and a type, where silver has signed numbers, so the sign is
  // put on here.
  const SIGNS = { plus: 1, minus: -1, none: 0 };
  for (const item of gems.all) {
    const query = { id: item.id };
    const answer = await app.get<GemsAnswers['getItemHistory']>('/gems_stock/history.json', query);
    const rows = answer.history?.map(({ GemsStockHistory }) => GemsStockHistory) ?? [];
    const left = rows.reduce((sum, { type, wt }) => sum + SIGNS[type] * Number(wt), 0);
    // Weights are fractions, and their sum can be off by a tiny rounding error.
    expect(left).toBeCloseTo(Number(answer.stock_data?.GemsStock.stock_wt), 3);
  }
});

test('silver tells what is in stock and what is out, and picks know both', async ({
  app,
  running: { shop },
}) => {
  const item = shop.silver.withNumber('S1076');
  const two = { pcs: 2, wt: 77, nwt: 77 };
  const approval = lend(shop, item, two);
  const path = '/sj/stockDetail.json';
  const { jewellery_stock_logs } = await app.get<SilverAnswers['getStockItemDetail']>(path, {
    stock_no: 'S1076',
  });
  // `item.stock.pcs` still has the full count after the lending. What is left comes from the
  // moves, hence the 2 taken off here.
  expect(jewellery_stock_logs).toMatchObject([
    { SilverStockLog: { type: 'Stock', pcs: item.stock.pcs - 2 } },
    { SilverStockLog: { type: 'Memo', pcs: 2, gwt: 77 } },
  ]);
  const pick = { silver_stock_id: item.id, customer_id: approval.customer.id };
  expect(await app.get('/sj/sales/stockDetail.json', pick)).toMatchObject({
    stock_data: [{ memo_pcs: 2, memo_issued_item_ids: String(approval.lines[0]?.id) }],
    gallery_data: [{ is_no_image: false }, { is_no_image: false }],
  });
  const scan = { barcode: 'unknown', customer_id: '' };
  // An unknown barcode gives an empty list and no error.
  expect(await app.get('/sj/sales/stockDetail.json', scan)).toMatchObject({ stock_data: [] });
});
