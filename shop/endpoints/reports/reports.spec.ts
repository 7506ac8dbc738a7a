/*
 * Checks the sales, stock summary and evaluation reports through the app's own requests, comparing
 * the answers with each other and with what the shop holds. A sales report is read page by page
 * and its cards are added up again, to be held against its summary and its spreadsheet. Other
 * tests save, return, cancel or lend goods first and then look at how the figures move. Sales made
 * for a test are dated 2020-02-29, and the expected figures need that day to have no other sales
 * of the same business.
 */
import type { GemsAnswers } from '../../../src/app/api/gems/answers';
import type { GemsReportItem } from '../../../src/app/api/gems/documents';
import type { JewelleryAnswers } from '../../../src/app/api/jewellery/answers';
import type { JewelleryReportItem } from '../../../src/app/api/jewellery/documents';
import type { FileAnswer } from '../../../src/app/api/records';
import type { Values } from '../../../src/app/api/request-fields';
import type { SilverAnswers } from '../../../src/app/api/silver/answers';
import type { SilverReportItem } from '../../../src/app/api/silver/documents';
import { readPdf, readXlsx } from '../../files/read';
import type { Draft } from '../../model/documents';
import { pieces } from '../../model/quantity';
import { expect, lend, test, type App } from '../../testing';

const TODAY = '2024-03-05';
const sum = (numbers: unknown[]) => numbers.reduce<number>((all, one) => all + Number(one), 0);

type Totals = Partial<Record<'total_payable_amt' | 'profit', number>>;
/**
 * A card has the fields of just one business. The intersection lets the shared helpers read any of
 * them without a cast, so each worth must keep to its own fields.
 */
type Card = JewelleryReportItem & SilverReportItem & GemsReportItem;
interface Report {
  /**
   * The summary of a day has its figures directly in the row, while months and ranges put them
   * under the key 0 beside the group.
   */
  summary_report: (Totals & { 0?: Totals } & Partial<Pick<Card, 'Category' | 'Stone'>>)[];
  sales_items: Card[];
  paging_option?: { nextPage: boolean };
  paginator?: { nextPage: boolean };
}

/** All pages of a report, with the summary of the last. */
async function read(app: App, path: string, filter: Values, page = 1): Promise<Report> {
  const answer = await app.get<Report>(path, { ...filter, page, type: 'view' });
  // Gems answers carry their paging under another name than the other two businesses. Looking
  // under the wrong one would end the reading after the first page.
  if (!(path.startsWith('/gems') ? answer.paginator : answer.paging_option)?.nextPage) {
    return answer;
  }
  const rest = await read(app, path, filter, page + 1);
  // The cards of this page go before those of later pages, which keeps the report's order for
  // comparison with the file. The summary comes from the last page, so a summary that went missing
  // there would be noticed.
  return { ...rest, sales_items: [...answer.sales_items, ...rest.sales_items] };
}

/**
 * Page 2 is asked for on purpose: a file has to hold all rows, whatever page the screen is on.
 */
const fileOf = async (app: App, path: string, filter: Values, type = 'excel:download') =>
  (await app.get<FileAnswer>(path, { ...filter, page: 2, type })).file_full_http_path;

/** What a card stands for, in the base currency. */
const BUSINESSES = [
  {
    at: '/jewellery_sale',
    range: 'categoryWiseSales',
    worth: ({ JewellerySaleItem, JewellerySale, JewelleryStock: { cost_price } }: Card) => {
      // The rate is units of the sale's currency for one of the base currency, hence the division:
      // 100 at a rate of 0.0125 is 8000.
      const amount = Number(JewellerySaleItem.sales_amt) / Number(JewellerySale.rate);
      return { amount, profit: cost_price ? amount - Number(cost_price) : 0 };
    },
  },
  {
    at: '/sj/sales',
    range: 'categoryWiseSales',
    // The silver summary has no profit figure, so 0 here matches the 0 that the test puts in for
    // it.
    worth: ({ SilverJewellerySoldItem: sold, SilverJewellerySale: sale }: Card) => ({
      amount: Number(sold.value_after_discount) / Number(sale.rate),
      profit: 0,
    }),
  },
  {
    at: '/gems_sales',
    range: 'stoneWiseSales',
    worth: ({ GemsSoldItem: { sales_amt, wt }, GemsSale, GemsStock }: Card) => {
      // Rounded to two decimals after conversion, which adds a second rounding to the one already
      // in the card's price.
      const price = Number((Number(sales_amt) / Number(GemsSale.rate)).toFixed(2));
      const cost = Number(GemsStock.cost_price_per_cts);
      // A card has only the price of a carat, which is rounded to the cent.
      const leeway = (0.005 / Number(GemsSale.rate) + 0.005) * Number(wt);
      // The leeway is half a cent converted, plus half a unit of the last decimal, for every
      // carat. At a rate of 0.012 and 100 ct that is (0.4167 + 0.005) * 100, about 42.17.
      return { amount: price * Number(wt), leeway, profit: (price - cost) * Number(wt) };
    },
  },
];

for (const { at, range, worth } of BUSINESSES) {
  test(`${at}: summary, cards and file agree`, async ({ app }) => {
    const names = new Set<string | undefined>();
    // The three filters cover a day written without its leading zero, a whole month, and a range
    // whose empty start leaves it open at that end.
    for (const [name, filter] of [
      ['dailySales', { date: '2024-3-05' }],
      ['monthlySales', { month: '2024-01' }],
      [range, { start_date: '', end_date: TODAY }],
    ] as const) {
      const path = `${at}/${name}.json`;
      const { summary_report, sales_items } = await read(app, path, filter);
      // Brings both shapes of summary row to one, so that the sums below work for a day as well as
      // for groups.
      const totals = summary_report.map(row => row[0] ?? row);
      const amount = sum(totals.map(row => row.total_payable_amt));
      // Guards against a period without sales, for which the comparisons would prove nothing.
      expect(amount).toBeGreaterThan(0);
      // A card may be off by half a cent unless its worth names a leeway of its own, which
      // replaces this one as it is spread later.
      const cards = sales_items.map(card => ({ leeway: 0.005, ...worth(card) }));
      expect(Math.abs(sum(cards.map(card => card.amount)) - amount)).toBeLessThan(
        sum(cards.map(card => card.leeway)),
      );
      // Precision 0 allows a difference below 0.5, since the rounding of many cards adds up.
      expect(sum(cards.map(card => card.profit))).toBeCloseTo(
        sum(totals.map(row => row.profit ?? 0)),
        0,
      );

      const address = await fileOf(app, path, filter);
      const { summary, details } = await readXlsx(address);
      const [headings = [], ...rows] = details;
      // Compared with the cards of all pages, so a file cut to one page would fail.
      expect(rows).toHaveLength(sales_items.length);
      expect(sum(rows.map(row => row[headings.indexOf('Amount')]))).toBeCloseTo(amount);
      // Adding the groups here can leave a binary remainder such as 0.30000000000000004, so the
      // sum is rounded before it is looked for in the total row.
      expect(summary.find(([first]) => first === 'Total')).toContain(Number(amount.toFixed(2)));
      names.add(address);
    }
    // Files of the same name replace each other on a phone, so each of the three reports needs an
    // address of its own.
    expect(names.size).toBe(3);
  });
}

// The 100 ct cost 102 less 5.1, so 96.9, and 96.9 / 0.012 is 8075. Going by the price of a carat,
// 0.969 rounded to 0.97, would give 97 / 0.012 = 8083.33 instead.
test('gems count for what is invoiced, however the price of a carat is rounded', async ({
  app,
  running: { shop },
}) => {
  const item = shop.gems.all.find(packet => shop.goods.at(packet, 'stock').wt > 100);
  const amounts = { discount_per: 5, discount_amt: 5.1, shipping_amt: 0, grand_total: 96.9 };
  shop.trade.save(shop.users.all[0], {
    id: 0,
    business: 'gems',
    kind: 'sale',
    date: '2020-02-29',
    customer: shop.customers.named('Emily Carter'),
    currency_code: 'USD',
    rate: 0.012,
    remarks: '',
    lines: [{ id: 0, item, quantity: { pcs: 1, wt: 100, nwt: 0 }, price: 102 }],
    sale: { ...amounts, payable_amount: 96.9, taxes: [], terms: [] },
  });
  const { summary_report } = await read(app, '/gems_sales/dailySales.json', { date: '2020-2-29' });
  expect(summary_report).toMatchObject([{ total_payable_amt: 8075 }]);
});

test('a sale counts on its date, less its discount and what came back, until it is cancelled', async ({
  app,
  running: { shop },
}) => {
  const [user] = shop.users.all;
  // Four pieces of the first item are sold below, so it must have at least that many in stock.
  const [first, second] = shop.silver.all.filter(item => shop.goods.at(item, 'stock').pcs >= 4);
  const draft: Draft = {
    id: 0,
    business: 'silver',
    kind: 'sale',
    date: '2020-02-29',
    customer: shop.customers.named('Priya Nair'),
    currency_code: 'USD',
    rate: 0.0125,
    remarks: '',
    lines: [
      { id: 0, item: first, quantity: pieces(4, 10, 9), price: 80, price_unit: 'pcs' },
      { id: 0, item: second, quantity: pieces(1, 5, 5), price: 20, price_unit: 'pcs' },
    ],
  };
  // The lines come to 100 and the discount takes 10. The shipping of 7 is in the grand total but
  // must not count as sales.
  const amounts = { discount_per: 10, discount_amt: 10, shipping_amt: 7, grand_total: 97 };
  const sale = shop.trade.save(user, {
    ...draft,
    sale: { ...amounts, payable_amount: 97, taxes: [], terms: [] },
  });
  const day = async () =>
    (await read(app, '/sj/sales/dailySales.json', { date: '2020-2-29' })).summary_report;
  // 90 / 0.0125 is 7200. The weights given to pieces are for one piece: 4 * 10 + 5 = 45 gross and
  // 4 * 9 + 5 = 41 net.
  expect(await day()).toEqual([
    { total_items: 2, total_pcs: 5, total_gwt: 45, total_nwt: 41, total_payable_amt: 7200 },
  ]);

  // One piece of the first line, and all of the second.
  const lines = sale.lines.map(line => ({
    ...line,
    id: 0,
    takes: [line.id],
    quantity: line.item === first ? pieces(1, 10, 9) : line.quantity,
  }));
  // The return has a later date, yet it must lower the figures of the day of the sale. Three
  // pieces at 20 remain, 60 less 10%, and 54 / 0.0125 is 4320.
  shop.trade.save(user, { ...draft, kind: 'return', date: TODAY, lines });
  expect(await day()).toEqual([
    { total_items: 1, total_pcs: 3, total_gwt: 30, total_nwt: 27, total_payable_amt: 4320 },
  ]);

  shop.trade.cancel(user, sale);
  // With no sales left the day has no row at all, not a row of zeros.
  expect(await day()).toEqual([]);
});

test('a range keeps every group in its summary while its cards and file show one', async ({
  app,
}) => {
  const path = '/gems_sales/stoneWiseSales.json';
  const period = { start_date: '2024-1-01', end_date: TODAY };
  const all = await read(app, path, period);
  // Takes the second group, since a filter that always gave the first would otherwise pass.
  const { id = 0, stone = '' } = all.summary_report[1]?.Stone ?? {};
  const one = await read(app, path, { ...period, stone_id: id });
  // The app offers the groups of the summary to choose from, so choosing one must not remove the
  // others.
  expect(one.summary_report).toEqual(all.summary_report);
  expect(one.sales_items).toEqual(all.sales_items.filter(({ Stone }) => Stone.id === id));

  const address = await fileOf(app, path, { ...period, stone_id: id }, 'pdf:download');
  // The start was sent as 2024-1-01 and has to appear in the name with its zero.
  expect(address).toContain(
    `/Gems-stone-wise-sales-from-2024-01-01-until-${TODAY}-${stone.replace(' ', '-')}.pdf`,
  );
  const [page] = await readPdf(address);
  // An invoice with two such items appears twice on both sides. Only the first page is read, so
  // the sales of the chosen stone must fit on it.
  expect(page?.match(/GS-\d+/g)).toEqual(one.sales_items.map(card => card.GemsSale.invoice_no));
});

test('what is no day or month is refused', async ({ app }) => {
  // A month needs its two digits, though a day is accepted as 2024-3-05. An empty value is refused
  // here, while a range takes it as an open end.
  for (const month of ['2024-3', '2024-13', '']) {
    expect((await app.get('/sj/sales/monthlySales.json', { month })).response).toBe('error');
  }
  expect((await app.get('/sj/sales/dailySales.json', { date: '' })).response).toBe('error');
});

test('the stock summaries count every piece once, where it is', async ({
  app,
  running: { shop },
}) => {
  const jewels = await app.get<JewelleryAnswers['getStockSummaryReport']>(
    '/jewellery_stock/stockSummary.json',
  );
  // Looks up the figures by the ids of the listed categories, so a category missing from either
  // part makes the sums fall short.
  const entries = (jewels.available_categories ?? []).map(
    ({ Category }) => jewels.stock_summary_data?.[Category.id ?? 0],
  );
  const inStock = shop.jewellery.all.filter(item => shop.goods.at(item, 'stock').pcs > 0);
  expect(sum(entries.map(entry => entry?.in_stock.total_pcs))).toBe(inStock.length);
  expect(sum(entries.map(entry => entry?.in_stock.total_gross_wt))).toBeCloseTo(
    sum(inStock.map(({ stock }) => stock.gross_wt)),
  );

  const silver = await app.get<SilverAnswers['getStockSummaryReport']>('/sj/stockSummary.json');
  const places = Object.values(silver.stock_summary_data ?? {}).flatMap(entry => [
    entry.Stock,
    entry.Approval,
    entry.Sale,
  ]);
  // All that was bought must be in stock, on approval or sold. This holds only while the shop's
  // silver has no lost or broken pieces, which the summary leaves out.
  const bought = sum(shop.silver.all.map(({ stock }) => stock.pcs));
  expect(sum(places.map(place => place.total_pcs))).toBe(bought);
  // The expected worth is taken from each whole purchase, the reported one from its parts in three
  // places, so the sums may differ by a little under 0.5.
  expect(sum(places.map(place => place.total_sp))).toBeCloseTo(
    sum(
      shop.silver.all.map(
        ({ stock }) =>
          stock.selling_per_unit * (stock.price_unit === 'gwt' ? stock.total_gw : stock.pcs),
      ),
    ),
    0,
  );
  const [page] = await readPdf(await fileOf(app, '/sj/stockSummary.json', {}, 'pdf:download'));
  // Pieces are the first figure after the label, with Indian digit grouping, such as 1,23,456. The
  // closing space keeps a longer number from matching.
  expect(page).toContain(`Total ${bought.toLocaleString('en-IN')} `);
});

// Lending one piece leaves the rest in stock, so the packet then counts in both places. The total
// goes by distinct packets and must stay the same.
test('a packet in two places is one in the total', async ({ app, running: { shop } }) => {
  const packet = shop.gems.withNumber('G1077');
  const counts = async () => {
    const answer = await app.get<GemsAnswers['getStockSummaryReport']>(
      '/gems_stock/stockSummary.json',
    );
    const entry = answer.stock_summary_data?.[packet.attributes.stone ?? 0];
    return [entry?.in_stock, entry?.on_memo, entry?.total_packet_count].map(group =>
      Number(group?.total_pkts),
    );
  };
  const [inStock, onMemo = 0, total] = await counts();
  lend(shop, packet, { pcs: 1, wt: 0.01, nwt: 0 });
  expect(await counts()).toEqual([inStock, onMemo + 1, total]);
});

test('the evaluation knows what the sales report knows, and finds packets', async ({ app }) => {
  const path = '/gems_stock/stockEvaluation.json';
  const rows = async (filter: Values) =>
    (await app.get<GemsAnswers['getStockEvaluationReport']>(path, filter)).gems_stocks_data ?? [];
  const { summary_report } = await read(app, '/gems_sales/stoneWiseSales.json', {});
  const rubies = summary_report.find(({ Stone }) => Stone?.stone === 'Ruby');
  const stone_id = rubies?.Stone?.id ?? 0;
  const packets = await rows({ stone_id });
  // NaN is close to no number, so the test fails if there are no ruby sales, where 0 could pass
  // unnoticed.
  const earned = rubies?.[0]?.total_payable_amt ?? NaN;
  expect(sum(packets.map(row => row.StockWiseTotalSale.total_sold_amt))).toBeCloseTo(earned);
  const { details } = await readXlsx(await fileOf(app, path, { stone_id }));
  expect(sum(details.slice(1).map(row => row[details[0]?.indexOf('Sold for') ?? 0]))).toBeCloseTo(
    earned,
  );

  const numbers = async (universal_search: string) =>
    (await rows({ universal_search })).map(({ GemsStock }) => GemsStock.sku_no);
  // The search ignores spaces around the term and the case of its letters. The second term finds
  // packets by something other than their sku_no, highest number first.
  expect(await numbers(' g1003 ')).toEqual(['G1003']);
  expect(await numbers('L-240')).toEqual(['G1004', 'G1003', 'G1002', 'G1001']);
});

test.describe('on the first of a month', () => {
  test.use({ shopOptions: { today: '2025-01-01' } });

  // Makes sure that the shop's own data shows the special cases even when the month has only
  // begun: a missing cost, a foreign currency, a loss, and silver sold by another unit than its
  // tag's.
  test('the shop has the odd cases to show', async ({ app }) => {
    const cards = async (at: string) =>
      (await read(app, `${at}/monthlySales.json`, { month: '2025-01' })).sales_items;
    const jewels = await cards('/jewellery_sale');
    expect(jewels.some(card => card.JewelleryStock.cost_price === null)).toBe(true);
    expect(jewels.some(card => card.Currency.currency_code !== 'INR')).toBe(true);
    expect(jewels.some(card => (BUSINESSES[0]?.worth(card).profit ?? 0) < 0)).toBe(true);
    const silver = await cards('/sj/sales');
    expect(silver.length).toBeGreaterThan(20);
    expect(
      silver.some(card => card.SilverStock.price_unit !== card.SilverJewellerySoldItem.price_unit),
    ).toBe(true);

    const { details } = await readXlsx(await fileOf(app, '/gems_stock/stockEvaluation.json', {}));
    // The heading is part of the column, which does no harm to a search for the number 0. An empty
    // cell would not match it.
    const column = (name: string) => details.map(row => row[details[0]?.indexOf(name) ?? 0]);
    expect(column('In stock ct')).toContain(0);
    expect(column('Needed per ct')).toContain(0);
  });
});
