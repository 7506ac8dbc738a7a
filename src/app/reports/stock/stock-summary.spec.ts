/*
 * Tests the stock summary pages of three businesses against one shared answer. `request` holds
 * every question back until a test answers it or lets it fail, so the state in between can be
 * checked too. The answer mixes numbers, strings, gaps and text that is no number, to show what
 * the sums make of them.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { beforeEach, expect, it } from 'vitest';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { openPage } from '../../testing';
import { GemsStockReportPage } from '../gems/gems-stock-report';
import { StockReportPage } from '../jewellery/stock-report';
import { SilverStockReportPage } from '../silver/silver-stock-report';
import { reportApp, Request } from '../testing';

/**
 * Gives one weight under the field names of all three businesses, so that the same place can serve
 * each of them.
 */
const figures = (total_pcs: unknown, wt: unknown) => ({
  total_pcs,
  ...{ total_stone_wt: wt, total_gross_wt: wt, total_net_wt: wt },
  ...{ total_gwt: wt, total_nwt: wt, total_wt: wt },
  ...{ total_pkts: 3, total_cost: 50_000.25, total_sp: 60_000 },
});
const [here, lent, little] = [figures(2, '12.500'), figures('', 0.004), { total_wt: 0.004 }];
const NAMES = ['Ring', 'Chain', 'Unknown'];
/**
 * Ring has its places under both sets of names, as silver says Stock, Approval and Sale. Unknown,
 * with id 2, has no stock data at all and must count as nothing.
 */
const ANSWER = {
  available_categories: NAMES.map((category_name, id) => ({ Category: { id, category_name } })),
  available_stones: NAMES.map((stone, id) => ({ Stone: { id, stone } })),
  stock_summary_data: {
    0: {
      in_stock: here,
      on_memo: lent,
      Stock: here,
      Approval: lent,
      total_packet_count: { total_pkts: 4 },
    },
    1: { sold: { ...little, total_pcs: 123_454 }, Sale: { total_pcs: 'many' } },
  },
};

let app: ReturnType<typeof reportApp>;
let request: Request;

beforeEach(() => {
  app = reportApp();
  request = new Request();
  // The silver page reads `getStockSummaryReport` off its service while it is constructed, so the
  // stubs have to be in place before a page opens.
  for (const service of [ApiServiceProvider, SilverApiServiceProvider, GemsApiServiceProvider]) {
    Object.assign(TestBed.inject<object>(service), { getStockSummaryReport: request.send });
  }
});

const WEIGHTS = ['12.504 gms GROSS WEIGHT', '12.504 gms NET WEIGHT'];
const PRICES = ['₹ 1,00,000.5 COST PRICE', '₹ 1,20,000 SELLING PRICE'];

// Pieces are 2 + 0 + 123454 = 1,23,456, as '' counts as 0; silver has 'many' for its sold pieces,
// which counts as 0 too and leaves 2. The gems weight is 12.5 + 0.004 + 0.004 = 12.508, shown with
// two decimals as 12.51, while gross and net weight keep three.
it.each([
  [
    'jewellery',
    StockReportPage,
    ['1,23,456 PIECES', '12.5 cts STONE WEIGHT', ...WEIGHTS, ...PRICES],
  ],
  ['silver', SilverStockReportPage, ['2 PIECES', ...WEIGHTS, ...PRICES]],
  ['gems', GemsStockReportPage, ['4 PACKTES', '1,23,456 PIECES', '12.51 cts WEIGHT', PRICES[0]]],
])(
  'the summary of %s adds up all places of all groups, anew at each load',
  async (_, type, tiles) => {
    const report = await openPage<unknown>(type);
    expect(await report.read('skeleton-rows > .card')).toHaveLength(8);
    expect(app.busy).toBeUndefined();
    request.answer(ANSWER);
    expect(await report.read('.tile')).toEqual(tiles);
    // A second load must give the same tiles, not twice the sums.
    await report.enter();
    request.answer(ANSWER);
    expect(await report.read('.tile')).toEqual(tiles);
  },
);

it('one group is open at a time: its places as they came, and their total', async () => {
  const report = await openPage(GemsStockReportPage);
  const tab = (index: number) => {
    const tabs = report.fixture.debugElement.query(By.css('ion-segment'));
    tabs.triggerEventHandler('ngModelChange', index);
    return report.read('dd');
  };
  request.answer(ANSWER);
  await report.press('View Summary List');
  await report.press('Ring');
  // A place shows '12.500' and '50000.25' as they were sent; only the total is rounded and gets
  // separators.
  expect(await report.read('dd')).toEqual(['3', '2', '12.500', '₹ 50000.25', '₹ 60000']);
  expect(await tab(1)).toEqual(['3', '0', '0.004', '₹ 50000.25', '₹ 60000']);
  // The packets come from `total_packet_count`, so they are 4 and not 3 + 3. The weight 12.504
  // becomes 12.5.
  expect(await tab(3)).toEqual(['4', '2', '12.5', '₹ 1,00,000.5', '₹ 1,20,000']);

  await report.press('Chain');
  // Opening Chain goes back to the first tab, where it has nothing. Had the total tab stayed open,
  // its pieces would be 1,23,454.
  expect(await report.read('dd')).toEqual(['0', '0', '0', '₹ 0', '₹ 0']);
  await report.press('Chain');
  // The figures of a closed group stay until its animation ends, so the test has to send that
  // event itself.
  report.all('.closing')[0]?.dispatchEvent(new Event('animationend'));
  expect(await report.read('dd')).toEqual([]);
});

// The two numbers tell what "Retry" shows while it waits: grey rows for jewellery, the panel that
// is already there for gems.
it.each([
  ['jewellery', StockReportPage, 1, 0],
  ['gems', GemsStockReportPage, 0, 1],
])(
  'the summary of %s that failed offers "Retry" above tiles of 0',
  async (_, type, skeletons, panels) => {
    const report = await openPage<unknown>(type);
    request.fail();
    expect(await report.read('.tile')).toContain('₹ 0 COST PRICE');
    await report.press('Retry');
    expect(await report.read('skeleton-rows')).toHaveLength(skeletons);
    expect(await report.read('load-panel p')).toHaveLength(panels);
    expect(app.alerts).toEqual([]);

    // A failure on the first step is told by the panel alone. Here the user has moved on to the
    // list before the retry fails, and an alert comes as well.
    await report.press('View Summary List');
    request.fail();
    await report.read('load-panel');
    expect(app.alerts).toEqual(['Server could not response. Please try later.']);
  },
);

// Silver forgets "Record not found!" at the next load and shows its five tiles; jewellery keeps it
// even though the second answer has data.
it.each([
  ['jewellery', StockReportPage, 0],
  ['silver', SilverStockReportPage, 5],
])('the summary of %s that was not found: what the next load brings', async (_, type, tiles) => {
  const report = await openPage<unknown>(type);
  request.answer({ response: 'none' });
  expect(await report.read('ion-content, step-headers, ion-footer')).toEqual(['Record not found!']);
  await report.press('Download PDF');
  // With nothing found, pressing the download sends no request.
  expect(request.asked).toEqual([['view']]);
  await report.enter();
  request.answer(ANSWER);
  expect(await report.read('.tile')).toHaveLength(tiles);
});

// An empty list of categories is still an answer, so the tiles show 0 and the PDF can be asked
// for.
it('a shop without categories has a summary, of nothing', async () => {
  const report = await openPage(StockReportPage);
  request.answer({ available_categories: [] });
  expect(await report.read('.tile')).toContain('0 PIECES');
  await report.press('Download PDF');
  expect(request.asked).toEqual([['view'], ['pdf:download']]);
});
