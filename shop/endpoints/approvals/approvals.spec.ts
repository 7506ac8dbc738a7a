/*
 * Tests approvals, which are goods lent to a customer, in jewellery, silver and gems. Requests are
 * built with the app's own forms and sent through `app`, and the outcome is read both from the
 * answers and from the model of the running shop. Where a loan or a return is only the setting of
 * a test, it is made directly in that model. The expected figures rest on goods, customers and
 * amounts that the shop begins with, so changing those can break tests here.
 */
import type { PostedApproval } from '../../../src/app/api/document-forms';
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import { approvalForm as gemsForm } from '../../../src/app/api/gems/forms';
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import { approvalForm as jewelleryForm } from '../../../src/app/api/jewellery/forms';
import type { Figure, Id, SuggestionAnswer } from '../../../src/app/api/records';
import { lineFields, type Values } from '../../../src/app/api/request-fields';
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import { approvalForm as silverForm } from '../../../src/app/api/silver/forms';
import { ONE_PIECE, pieces } from '../../model/quantity';
import { lineStatus } from '../../records/documents';
import { expect, lend, newest, test } from '../../testing';

/**
 * The 10 due days contradict the dates on purpose of the first test: from 5 March to 2 April are
 * 28 days, and 28 is what the stored approval must say. Months are written without a leading zero,
 * while stored dates have one.
 */
const HEADER: PostedApproval = {
  date: '2024-3-05',
  due_date: '2024-4-02',
  due_days: 10,
  customer_name: 'Priya Nair',
  phone_no: '12345',
  currency_code: 'USD',
  rate: 0.012,
  remarks: '',
  id: '',
};

/**
 * `line` is the id of a line that the approval already has; it is left out for a piece that is new
 * on it.
 */
const piece = (id: Id, selling_price: Figure, line?: Id) => ({
  id: line,
  JewelleryStock: { id, selling_price },
});

test('pieces are lent, changed and called off; what came back stays on the approval', async ({
  app,
  running: { shop },
}) => {
  const at = '/jewellery_memo_issue';
  const [ring, chain, pendant] = [
    shop.jewellery.withNumber('J1122'),
    shop.jewellery.withNumber('J1115'),
    shop.jewellery.withNumber('J1118'),
  ];
  // How many of the ring, the chain and the pendant are with a customer, in this order: `[1, 1,
  // 0]` means that only the pendant is not.
  const where = () => [ring, chain, pendant].map(item => shop.goods.at(item, 'customer').pcs);
  const save = (id: Id, JewellerySaleItem: ReturnType<typeof piece>[]) =>
    app.post(`${at}/add.json`, jewelleryForm({ ...HEADER, id, JewellerySaleItem }));
  // Asked for before saving, as this is the number that the next approval gets; the test finds it
  // again by this number.
  const { default_invoice_no: invoice_no } = await app.get<{ default_invoice_no: string }>(
    `${at}/add.json`,
  );
  await save('', [piece(ring.id, '100.10'), piece(chain.id, 50)]);
  expect(where()).toEqual([1, 1, 0]);
  // A ring that is lent can't be lent again, so its barcode finds nothing.
  expect(await app.get(`${at}/stockDetail.json`, { barcode: ring.barcode })).toMatchObject({
    stock_data: [],
  });
  const offered = await app.get<SuggestionAnswer>(`${at}/toMemoList.json`, {
    need_paging: 'no',
    notInvalues: [pendant.id],
  });
  const numbers = offered.results?.map(({ data_element }) => data_element);
  // Of these three, the ring is lent and the pendant is excluded by `notInvalues`, so only J1121
  // is left to offer.
  expect(['J1122', 'J1118', 'J1121'].filter(number => numbers?.includes(number))).toEqual([
    'J1121',
  ]);

  const stored = await app.get<JewelleryAnswers['getPendingDataForEdit']>(`${at}/add.json`, {
    invoice_no,
  });
  const header = stored.memo_issue_data?.JewelleryMemoIssue;
  expect(header).toMatchObject({ due_days: 28, phone_no: '12345', total_price: 150.1 });
  const ringLine = stored.stock_data?.[0]?.JewelleryMemoIssuedItem?.id ?? 0;
  // The ring comes back before the approval is saved again, so its line is already settled when
  // the form names it.
  shop.trade.takeBack(shop.users.all[0], { id: ringLine, item: ring }, ONE_PIECE);
  // The chain is missing from this form, which brings it home. The pendant goes out, and the ring
  // keeps its line but isn't lent anew, hence `[0, 0, 1]`.
  await save(header?.id ?? 0, [piece(pendant.id, 7), piece(ring.id, '100.10', ringLine)]);
  expect(where()).toEqual([0, 0, 1]);

  await app.get(`${at}/deactivate.json`, { invoice_no });
  expect(where()).toEqual([0, 0, 0]);
  // The pendant was still out and is now deleted, while the ring stays returned. The total counts
  // both: 7 + 100.10 = 107.1.
  expect(await app.get(`${at}/view.json`, { invoice_no })).toMatchObject({
    memo_invoice_data: {
      JewelleryMemoIssue: { status: 2, total_price: 107.1 },
      JewelleryMemoIssuedItem: [{ status: 2 }, { status: 3 }],
    },
    status_des: { 2: 'Deleted', 3: 'Returned', 4: 'Sold' },
  });
});

test('a wrong approval is refused, and nothing moves', async ({ app, running: { shop } }) => {
  const anklets = shop.silver.withNumber('S1076');
  // Taken before the refused requests, to be compared with the stock after them.
  const before = shop.goods.at(anklets, 'stock');
  const line = (issued_pcs: Figure) => ({
    SilverStock: {
      id: anklets.id,
      issued_pcs,
      issued_gw_per_pcs: 38.5,
      issued_nw_per_pcs: 38.5,
      price_unit: 'pcs' as const,
      selling_per_unit: 10,
      selling_total: 10,
    },
  });
  // A change to the header, the lines, and the error they must cause. In the fifth case the second
  // line alone asks for exactly what is in stock, so only adding up both lines shows that one
  // piece is lacking. The last two give the id of a sale, and of an approval in another business.
  const cases: [Partial<PostedApproval>, ReturnType<typeof line>[], string][] = [
    [{}, [], 'Please add an item.'],
    [{}, [line('')], 'S1076: please enter a quantity.'],
    [{}, [line(-1)], 'S1076: no figure can be below 0.'],
    [{}, [line(1.5)], 'S1076: please enter whole pieces.'],
    [{}, [line(1), line(before.pcs)], 'S1076 is not there in that quantity.'],
    [{ due_date: '2024-3-04' }, [line(1)], 'The due date is before the date of the approval.'],
    [{ customer_name: 'Nobody' }, [line(1)], 'Please choose a customer.'],
    [{ id: newest(shop, 'silver', 'sale').id }, [line(1)], 'This is no approval.'],
    [{ id: newest(shop, 'gems', 'approval').id }, [line(1)], 'This is no approval.'],
  ];
  for (const [header, JewellerySaleItem, error] of cases) {
    const fields = silverForm({ ...HEADER, ...header, JewellerySaleItem });
    expect(await app.post('/sj/memo_issue/add.json', fields)).toMatchObject({ errors: [error] });
  }
  expect(shop.goods.at(anklets, 'stock')).toEqual(before);
});

test('an approval of which something came back stays with its customer', async ({
  app,
  running: { shop },
}) => {
  const at = '/sj/memo_issue/add.json';
  const anklets = shop.silver.withNumber('S1076');
  const { id, number, lines } = lend(shop, anklets, pieces(3, 38.5, 38));
  const line = { id: lines[0]?.id ?? 0, item: anklets };
  // One of the three pieces comes back, and that is what ties the approval to its customer.
  shop.trade.takeBack(shop.users.all[0], line, pieces(1, 38.5, 38));
  expect(await app.get(at, { invoice_no: number })).toMatchObject({
    stock_data: [{ SilverMemoIssuedItem: { pcs: 3, return_pcs: 1, sold_pcs: 0 } }],
  });
  // The weights are those of all three pieces, whatever the names say: 3 × 38.5 = 115.5 and 3 × 38
  // = 114.
  const SilverStock = {
    id: anklets.id,
    issued_pcs: 3,
    issued_gw_per_pcs: 115.5,
    issued_nw_per_pcs: 114,
    price_unit: 'pcs' as const,
    selling_per_unit: 10,
    selling_total: 30,
  };
  const saveFor = (customer_name: string) => {
    const JewellerySaleItem = [{ id: line.id, SilverStock }];
    return app.post(at, silverForm({ ...HEADER, id, customer_name, JewellerySaleItem }));
  };
  // The two requests differ in the customer alone, so the refusal can't come from the lines.
  expect(await saveFor('Adil Merchant')).toMatchObject({
    errors: [`${number} stays with Priya Nair, who has returned or bought some of it.`],
  });
  expect(await saveFor('Priya Nair')).toMatchObject({ response: 'success' });
});

test('lists are bounded by the due date, under the names of each business', async ({
  app,
  running: { shop },
}) => {
  // The businesses differ in their path, in the key around each row and in the names of the
  // bounds: gems has `start_date` and `end_date`, though they bound the due date as well.
  for (const [business, at, model, from, to] of [
    ['jewellery', '/jewellery_memo_issue', 'JewelleryMemoIssue', 'start_due_date', 'end_due_date'],
    ['silver', '/sj/memo_issue', 'SilverMemoIssue', 'start_due_date', 'end_due_date'],
    ['gems', '/gems_memo_issue', 'GemsMemoIssue', 'start_date', 'end_date'],
  ] as const) {
    const { memo_invoices } = await app.get<{
      memo_invoices: Record<typeof model, { invoice_no: string }>[];
    }>(`${at}/index.json`, { [from]: '2024-3-08', [to]: '2024-3-16' });
    // Text can be compared here because stored dates have two digits for month and day. A document
    // without a due date counts as '', which lies below the lower bound and drops out.
    const due = shop.documents
      .list(business, 'approval')
      .filter(({ due_date = '' }) => due_date >= '2024-03-08' && due_date <= '2024-03-16');
    // Keeps the comparison below from passing on two empty lists.
    expect(due.length).toBeGreaterThan(2);
    expect(memo_invoices.map(row => row[model].invoice_no)).toEqual(
      due.map(({ number }) => number),
    );
  }
});

test('silver comes back in part, all of a return or none of it', async ({
  app,
  running: { shop },
}) => {
  const anklets = shop.silver.withNumber('S1076');
  // Two approvals of the same anklets, with 2 pieces on the first and 1 on the second, so 3 are
  // out.
  const [first, second] = [2, 1].map(pcs => lend(shop, anklets, pieces(pcs, 38.5, 38)));
  const entry = (return_pcs: Figure, return_gwt: Figure, return_nwt: Figure, of = first) =>
    lineFields('SilverMemoIssuedItem', {
      return_pcs,
      return_gwt,
      return_nwt,
      silver_memo_issued_item_id: of?.lines[0]?.id,
    });
  // Puts the fields of several entries into one request, which is what lets the test mix a good
  // entry with a wrong one.
  const giveBack = (...entries: ReturnType<typeof entry>[]) =>
    app.post('/sj/memo_issue/returnMemoItem.json', entries.flat());
  const out = async (query: Values) =>
    (await app.get<SilverAnswers['getPendingItemsList']>('/sj/memo_issue/memoReturn.json', query))
      .issued_data;

  // The first approval has 2 pieces of 38.5 out, 77 in all. So 3 pieces are too many even at a
  // small weight, and 77.001 is too heavy by a thousandth even for one piece.
  for (const [wrong, fault] of [
    [entry(1, '', 38), 'please enter what comes back.'],
    [entry(0, 0, 0), 'please enter what comes back.'],
    [entry(1, -1, 38), 'no quantity can be below 0.'],
    [entry(3, 38.5, 38), 'that is more than is out.'],
    [entry(1, 77.001, 38), 'that is more than is out.'],
  ] as const) {
    // The entry for the second approval is correct and comes first, yet the whole request must be
    // refused.
    expect(await giveBack(entry(1, 38.5, 38, second), [...wrong])).toMatchObject({
      errors: [`SD-101 of ${first?.number ?? ''}: ${fault}`],
    });
  }
  // Still 2 + 1: the correct entries were not booked either.
  expect(shop.goods.at(anklets, 'customer').pcs).toBe(3);

  await giveBack(entry(1, 38.5, 38, second), entry(1, 38.2, 37.9));
  // The second approval is settled and gone from the list. The first stays with what was lent, 2
  // pieces and 77, beside what came back, 1 piece and 38.2.
  expect(await out({ general_search: 'priya sd-101' })).toMatchObject([
    { SilverMemoIssuedItem: { pcs: 2, gwt: 77, return_pcs: 1, return_gwt: 38.2, sold_pcs: 0 } },
  ]);
  expect(await out({ general_search: 'priya sd-101', date_from: '2024-3-06' })).toEqual([]);
  expect(await giveBack(entry(1, 38.5, 38, second))).toMatchObject({
    errors: [`SD-101 of ${second?.number ?? ''}: it is no longer on approval.`],
  });
});

test('gems are lent, found and taken back to the thousandth', async ({
  app,
  running: { shop },
}) => {
  const at = '/gems_memo_issue';
  const diamonds = shop.gems.withNumber('G1077');
  // The value is the weight times the price: 1.236 × 500 = 618.
  const GemsMemoIssue = [
    {
      default_description: 'Melee',
      GemsStock: { id: diamonds.id },
      TempValueObject: { pcs: 100, wt: '1.236', selling_price: 500, value: 618 },
    },
  ];
  await app.post(`${at}/add.json`, gemsForm({ ...HEADER, GemsMemoIssue }));
  const { number: invoice_no, lines, customer } = newest(shop, 'gems', 'approval');
  const giveBack = (return_pcs: Figure, return_wt: Figure) =>
    app.post(
      `${at}/returnMemoItem.json`,
      lineFields('GemsMemoIssuedItem', {
        return_pcs,
        return_wt,
        gems_memo_issued_item_id: lines[0]?.id,
      }),
    );
  const out = async (stone_ids?: number) =>
    (
      await app.get<GemsAnswers['getPendingItemsList']>(`${at}/memoReturn.json`, {
        customer_ids: customer.id,
        stone_ids,
        due_date_start: '2024-4-02',
      })
    ).issued_items;
  // While it is edited, an approval sees the stock as if its own 100 stones were at home: 240
  // pieces and 2.4, the same as at the end of this test.
  expect(await app.get(`${at}/add.json`, { invoice_no })).toMatchObject({
    stock_data: [{ GemsStock: { stock_pcs: 240, stock_wt: 2.4 } }],
  });

  // All the pieces, but 0.004 more than the 1.236 that was lent.
  expect(await giveBack(100, '1.24')).toMatchObject({ response: 'error' });
  await giveBack(40, 0.5);
  expect(await out(diamonds.attributes.stone)).toMatchObject([
    { GemsMemoIssuedItem: { wt: 1.236, return_pcs: 40, return_wt: 0.5, sale_wt: 0 } },
  ]);
  expect(await out(shop.masters.idOf('stone', 'Ruby'))).toEqual([]);
  // Completes the return exactly: 40 + 60 = 100 pieces and 0.5 + 0.736 = 1.236, after which
  // nothing is pending.
  await giveBack(60, '0.736');
  expect(await out()).toEqual([]);
  // Exactly 2.4, with no remainder from adding and subtracting decimal fractions.
  expect(shop.goods.at(diamonds, 'stock')).toMatchObject({ pcs: 240, wt: 2.4 });
});

test('every business has pages of approvals, in every state', ({ running: { shop } }) => {
  for (const business of ['jewellery', 'silver', 'gems'] as const) {
    const approvals = shop.documents.list(business, 'approval');
    // An approval is repeated for each of its lines that is still out, so the length of `open`
    // counts lines and not approvals.
    const open = approvals.flatMap(approval =>
      approval.lines
        .filter(lent => lineStatus(shop.goods, approval, lent) === 1)
        .map(() => approval),
    );
    expect(Math.min(approvals.length, open.length)).toBeGreaterThan(20);
    // The set holds true and false, so some of what is out is overdue and some is not.
    expect(new Set(open.map(({ due_date = '' }) => due_date < shop.clock.today)).size).toBe(2);
    const mixed = newest(shop, business, 'approval');
    const states = mixed.lines.map(lent => lineStatus(shop.goods, mixed, lent));
    // The newest approval must begin with a line that is out, one returned and one sold, in this
    // order.
    expect(states.slice(0, 3)).toEqual([1, 3, 4]);
  }
});
