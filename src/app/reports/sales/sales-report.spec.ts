/*
 * Opens the sales pages of jewellery, silver and gems in a test app and answers their requests by
 * hand, so that each test decides when and with what a load ends. One load feeds two steps: the
 * summary, and the list behind "View Report List". The tests read the text of both, and follow
 * alerts, the busy indicator and the requests asked through empty answers, failures, changed
 * filters and returns to the page. The app and the request log are made anew for each test, so
 * counts start from the page's own first load.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GemsApiServiceProvider } from '../../api/gems/gems-api-service';
import { ApiServiceProvider } from '../../api/jewellery/jewellery-api-service';
import { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import { Dialogs } from '../../core/messages/dialogs';
import { openPage, type OpenPage } from '../../testing';
import { GemsDailySalesPage } from '../gems/gems-daily-sales';
import { GemsMonthlySalesPage } from '../gems/gems-monthly-sales';
import { GemsStoneWiseSalesPage } from '../gems/gems-stone-wise-sales';
import { CategoryWiseSalesPage } from '../jewellery/category-wise-sales';
import { DailySalesPage } from '../jewellery/daily-sales';
import { MonthlySalesPage } from '../jewellery/monthly-sales';
import { SilverCategoryWiseSalesPage } from '../silver/silver-category-wise-sales';
import { SilverDailySalesPage } from '../silver/silver-daily-sales';
import { SilverMonthlySalesPage } from '../silver/silver-monthly-sales';
import { reportApp, Request } from '../testing';

const NO_ANSWER = 'Server could not response. Please try later.';
const NO_RECORD = 'Report have not record. Sorry, can not be download.';

/**
 * A foreign currency, with a rate that tells the directions apart: jewellery multiplies its cost
 * by 0.5, while silver divides its sale by it.
 */
const SALE = { invoice_no: 'S-7', currency_code: 'USD', rate: 0.5 };
/** An item with the parts of all businesses: each reads its own. */
const ITEM = {
  JewelleryStock: { stock_no: 'J1', cost_price: 1000, selling_price: 1200.5 },
  JewellerySale: SALE,
  JewellerySaleItem: { sales_amt: '450.00' },
  SilverStock: { stock_no: 'S1', price_unit: 'gwt', cost_per_unit: 60, selling_per_unit: 80 },
  SilverJewellerySale: SALE,
  SilverJewellerySoldItem: {
    gwt: 10,
    price_unit: 'gwt',
    price_per_unit: 38,
    value_after_discount: 375.2,
  },
  GemsStock: { sku_no: 'G1', cost_price_per_cts: null, selling_price_per_cts: 200 },
  GemsSale: SALE,
  GemsSoldItem: { sales_amt: 90, wt: 1.5 },
  Currency: { unicode: '&#36;' },
  Category: { category_name: 'Ring' },
  Stone: { stone: 'Ruby' },
  Customer: { customer_name: '<i>Priya</i>' },
};
const COUNTS = { total_items: 2, total_pcs: 3, total_wt: 1.5, total_gwt: 10, total_nwt: 9.5 };
/**
 * A null profit removes the whole row where the summary has a profit cell, and changes nothing
 * where it has none.
 */
const totals = (profit: number | null) => ({ ...COUNTS, total_payable_amt: 1234.5, profit });
/**
 * The totals sit under the key 0, where the reports by month and by group look for them. Category
 * and Stone carry the same name, so one row serves every business.
 */
const group = (id: number, name: string, profit: number | null = 10) => ({
  Category: { id, category_name: name },
  Stone: { id, stone: name },
  0: totals(profit),
});

let app: ReturnType<typeof reportApp>;
let request: Request;

beforeEach(() => {
  app = reportApp();
  request = new Request();
  // Every service gets all four names, whichever of them its pages call. This happens before a
  // page is opened, so that no load gets past the request log.
  for (const service of [ApiServiceProvider, SilverApiServiceProvider, GemsApiServiceProvider]) {
    Object.assign(TestBed.inject<object>(service), {
      getDailySalesReport: request.send,
      getMonthlySalesReport: request.send,
      getCategryWiseSalesReport: request.send,
      getStoneWiseSalesReport: request.send,
    });
  }
});

const pick = ({ fixture }: OpenPage, value: string): void => {
  // Raises the event on the first date button directly, without going through a date picker. On a
  // range of days that button sets the start.
  fixture.debugElement.query(By.css('date-button')).triggerEventHandler('valueChange', value);
};

describe('what is shown', () => {
  // The third row has no profit and drops out, so three totals give two rows for jewellery and
  // gems.
  const DAY = [totals(-80.5), totals(0), totals(null)];
  // A group that gained 0 is marked as a loss, "-₹0.00", unlike a day with 0. The last row has no
  // totals at all, so it is missing from every summary.
  const GROUPS = [group(1, 'A', 250), group(2, 'B', 0), group(3, 'C', null), { Category: {} }];
  // The cost is 1000 * 0.5 = 500 and the sale 450, hence -$50 in the currency of the sale. The
  // tags around the customer's name must appear as plain text, not work as markup.
  const PIECE = 'Cost Price ₹1000 Selling Price ₹1200.5 Sold Price $450.00 Ring <i>Priya</i> -$50';
  const SILVER = 'Cost Price ₹60/Gms Selling Price ₹80/Gms Sold Price $38/Gms Ring <i>Priya</i>';
  // A missing cost reads as ₹0, and the profit is then ₹0 too rather than the full price.
  const PACKET =
    'Cost Price/Cts. ₹0 Selling Price/Cts. ₹200 Sold Price/Cts. $90 Sold Wt(In Cts.) 1.5 Ruby <i>Priya</i> ₹0';
  const CATEGORIES = ['A (2) ₹1234.50 ₹250.00', 'B (2) ₹1234.50 -₹0.00'];
  // Silver's summary has no profit cell, so C stays here although its profit is null.
  const WEIGHTS = ['A', 'B', 'C'].map(name => `${name} (2) 3 Pcs G.Wt. 10 N.Wt 9.5 ₹1234.50`);
  const stones = (pieces: string) => [
    `A ${pieces} 1.5 ₹1234.50 ₹250.00`,
    `B ${pieces} 1.5 ₹1234.50 -₹0.00`,
  ];

  // The columns are the page, the summary sent, the rows expected and the text of the first card.
  // Silver's profit is 375.2 / 0.5 - 60 * 10 = 150.4, which the day report shows as a whole
  // number. Reports by category or stone have no labels before the two numbers of a card.
  it.each([
    [
      'jewellery by day',
      DailySalesPage,
      DAY,
      ['2 ₹1234.50 -₹80.50', '2 ₹1234.50 ₹0.00'],
      `Stock No. J1 Invoice No. S-7 ${PIECE}`,
    ],
    [
      'jewellery by month',
      MonthlySalesPage,
      GROUPS,
      CATEGORIES,
      `Stock No. J1 Invoice No. S-7 ${PIECE}`,
    ],
    ['jewellery by category', CategoryWiseSalesPage, GROUPS, CATEGORIES, `J1 S-7 ${PIECE}`],
    [
      'silver by day',
      SilverDailySalesPage,
      [totals(null)],
      ['2 3 Pcs G.Wt. 10 N.Wt 9.5 ₹1234.5'],
      `Stock No. S1 Invoice No. S-7 ${SILVER} ₹150`,
    ],
    [
      'silver by month',
      SilverMonthlySalesPage,
      GROUPS,
      WEIGHTS,
      `Stock No. S1 Invoice No. S-7 ${SILVER} ₹150.4`,
    ],
    ['silver by category', SilverCategoryWiseSalesPage, GROUPS, WEIGHTS, `S1 S-7 ${SILVER} ₹150.4`],
    [
      'gems by day',
      GemsDailySalesPage,
      DAY,
      ['3 1.5 ₹1234.50 -₹80.50', '3 1.5 ₹1234.50 ₹0.00'],
      `SKU No. G1 Invoice No. S-7 ${PACKET}`,
    ],
    [
      'gems by month',
      GemsMonthlySalesPage,
      GROUPS,
      stones('(3 Pcs )'),
      `SKU No. G1 Invoice No. S-7 ${PACKET}`,
    ],
    ['gems by stone', GemsStoneWiseSalesPage, GROUPS, stones('(3 Pcs.)'), `G1 S-7 ${PACKET}`],
  ])(
    '%s: its summary, a card, and a card of which nothing is known',
    async (_, type, summary_report, rows, card) => {
      const report = await openPage(type);
      // The second item lacks every record that a card reads from, and must still give a card.
      request.answer({ summary_report, sales_items: [ITEM, { Customer: null }] });
      expect(await report.read('tbody tr')).toEqual(rows);
      await report.press('View Report List');
      const [known, unknown] = await report.read('sold-item-card');
      expect(known).toBe(card);
      // The exact words don't matter here, just that no raw value of a failed sum or lookup
      // reaches the page.
      expect(unknown).not.toMatch(/NaN|null|undefined|Infinity/);
    },
  );

  // Both pages mark the loss as bad, but only the one by month puts a minus before the 0.
  it.each([
    ['silver by month', SilverMonthlySalesPage, '-₹0'],
    ['silver by category', SilverCategoryWiseSalesPage, '₹0'],
  ])('%s: a loss of nothing, and what was sold by the other unit', async (_, type, loss) => {
    const report = await openPage(type);
    // The stock is priced by the gram. The first line matches that with a weight of 0, which gives
    // a loss of nothing. The second was sold by the piece, so no profit can be worked out and the
    // card shows dashes.
    const sold = [{ price_unit: 'gwt', gwt: 0 }, { price_unit: 'pcs' }];
    request.answer({ sales_items: sold.map(line => ({ ...ITEM, SilverJewellerySoldItem: line })) });
    await report.press('View Report List');
    expect(await report.read('sold-item-card > p > b.bad')).toEqual([loss]);
    expect(await report.read('sold-item-card > p > b:not(.bad)')).toEqual(['---']);
  });

  // Jewellery and gems get their paging under different keys, and each page must heed its own.
  it.each([
    ['paging_option', DailySalesPage],
    ['paginator', GemsDailySalesPage],
  ])('the list ends where %s says so', async (paging, type) => {
    const report = await openPage(type);
    request.answer({ sales_items: [ITEM], [paging]: { nextPage: false } });
    await report.press('View Report List');
    expect(await report.read('.list-end')).toEqual([]);
  });
});

describe('nothing found', () => {
  // The number is how many summary rows remain when totals came but no items: silver's day report
  // hides them, the others keep them. The pattern ends with the chosen date or month, which the
  // range leaves out.
  it.each([
    ['jewellery by day', DailySalesPage, 1, /selected date\. Date \d\d\/\w{3}\/\d{4}$/],
    ['silver by day', SilverDailySalesPage, 0, /selected date\. Date /],
    ['jewellery by month', MonthlySalesPage, 1, /selected month\. Month \w{3} \d{4}$/],
    ['jewellery by category', CategoryWiseSalesPage, 1, /selected date\.$/],
  ])('%s: both steps say so, and there is no file', async (_, type, rows, text) => {
    const report = await openPage(type);
    // Totals stand both at the top level, where a day report reads them, and under the key 0 for
    // the reports by group.
    request.answer({ summary_report: [{ ...totals(5), ...group(1, 'A') }], sales_items: [] });
    expect(await report.read('.nothing-found')).toEqual([expect.stringMatching(text)]);
    expect(await report.read('tbody tr')).toHaveLength(rows);
    await report.press('View Report List');
    // In the list even the report by month speaks of the selected date; its own wording belongs to
    // the summary.
    expect(await report.read('.nothing-found')).toEqual([
      'Records not found of the selected date.',
    ]);
    await report.press('Download Excel');
    // The count is still 1: the download is refused on the page, without asking the server.
    expect([app.alerts, request.asked.length]).toEqual([[NO_RECORD], 1]);
  });

  it("silver's range goes by its summary at first, then by its items", async () => {
    const report = await openPage(SilverCategoryWiseSalesPage);
    // Items without a summary count as nothing found on the first load. After "Clear" the same
    // answer is enough.
    request.answer({ sales_items: [ITEM] });
    await report.press('View Report List');
    expect(await report.read('.nothing-found')).toHaveLength(1);
    await report.press('Clear');
    request.answer({ sales_items: [ITEM] });
    expect(await report.read('.nothing-found')).toEqual([]);
  });

  it('is what an unknown response means', async () => {
    const report = await openPage(DailySalesPage);
    request.answer({ response: 'closed' });
    expect(await report.read('.nothing-found')).toHaveLength(1);
    expect(app.alerts).toEqual([]);
  });

  // The first failure is told by an alert. The one after "Retry" in the list shows in the panel
  // instead, so the number of alerts stays at 1.
  it('is not what a failure means: that is told in either step, and tried again', async () => {
    const report = await openPage(DailySalesPage);
    request.fail();
    expect(await report.read('.nothing-found')).toEqual([]);
    expect(app).toEqual({ alerts: [NO_ANSWER], busy: undefined });
    await report.press('View Report List');
    await report.press('Retry');
    request.fail();
    expect(await report.read('load-panel')).toEqual([`${NO_ANSWER} Retry`]);
    expect(app.alerts).toHaveLength(1);
    await report.press('Retry');
    request.answer({ sales_items: [ITEM] });
    expect(await report.read('sold-item-card')).toHaveLength(1);
  });
});

it('a report that times out after it was left says nothing', async () => {
  (await openPage(DailySalesPage)).fixture.destroy();
  request.fail();
  // Waiting for the indicator to go shows that the failure has been handled. Without it, the check
  // for alerts could pass too early.
  await vi.waitFor(() => {
    expect(app.busy).toBeUndefined();
  });
  expect(app.alerts).toEqual([]);
});

describe('another filter', () => {
  // The last two columns are the indicator after a pick, where an empty text means busy and
  // undefined means none, and the number of placeholder cards. Only the day report of these three
  // is busy while filtering.
  it.each([
    ['jewellery by day', DailySalesPage, '2020-3-05', { date: '2020-3-05' }, '', 8],
    ['jewellery by month', MonthlySalesPage, '2020-03', { month: '2020-03' }, undefined, 8],
    [
      'jewellery by category',
      CategoryWiseSalesPage,
      '2020-3-05',
      { start_date: '2020-3-05' },
      undefined,
      3,
    ],
  ])('%s: begins anew, and outlasts a return', async (_, type, value, filter, busy, skeletons) => {
    const report = await openPage(type);
    expect(app.busy).toBe('');
    request.answer({ sales_items: [ITEM] });
    await report.press('View Report List');
    pick(report, value);
    expect(await report.read('skeleton-rows > .card')).toHaveLength(skeletons);
    expect(app.busy).toBe(busy);
    request.answer({ sales_items: [ITEM] });
    await report.read('sold-item-card');

    // Calls Ionic's hook by hand, as a return to the page would. It loads page 1 again, with the
    // picked filter still in place.
    report.page.ionViewWillEnter();
    request.answer({ sales_items: [ITEM] });
    expect(await report.read('sold-item-card')).toHaveLength(1);
    // The first request is the load on opening, made before the pick.
    expect(request.asked.slice(1)).toMatchObject([
      [filter, 1],
      [filter, 1],
    ]);
  });

  // The report by month shows no indicator while filtering, so one that is still there could only
  // belong to the first load.
  it('ends the indicator of the load that it overtakes, whose answer is dropped', async () => {
    const report = await openPage(MonthlySalesPage);
    await report.press('View Report List');
    pick(report, '2020-03');
    // The 0 selects the opening request, which the pick has already replaced. Its error must
    // neither raise an alert nor end the placeholders of the newer load.
    request.answer({ response: 'error', message: 'Too late' }, 0);
    expect(await report.read('skeleton-rows')).toHaveLength(1);
    expect(app).toEqual({ alerts: [], busy: undefined });
  });

  it('that is refused keeps the rows', async () => {
    const report = await openPage(DailySalesPage);
    request.answer({ sales_items: [ITEM] });
    await report.press('View Report List');
    pick(report, '2999-1-01');
    expect(await report.read('sold-item-card')).toHaveLength(1);
    expect(app.alerts).toEqual(['Filter date must be less than equal to today.']);
    // A refused day sends nothing, so the rows on the page still match the filter.
    expect(request.asked).toHaveLength(1);
  });

  it('is a stone of the latest summary that came, for the file too', async () => {
    // Resolving to undefined stands for a dialog closed without a choice, which leaves the stone
    // as it was.
    const choose = vi.spyOn(TestBed.inject(Dialogs), 'choose').mockResolvedValue(undefined);
    const offered = () => choose.mock.lastCall?.[0].entries.map(({ value }) => value);
    const report = await openPage(GemsStoneWiseSalesPage);
    request.answer({ summary_report: [group(4, 'Ruby'), group(5, 'Opal')], sales_items: [ITEM] });
    await report.press('Opal');
    await report.press('STONES Opal');
    // The load for Opal is still open here, so the choices come from the first summary. The empty
    // value stands for all stones.
    expect(offered()).toEqual(['', 4, 5]);
    request.answer({ summary_report: [group(4, 'Ruby')], sales_items: [ITEM] });
    await report.press('Download PDF');
    choose.mockResolvedValue('');
    await report.press('STONES Opal');
    // The newer summary has no Opal, so it is no longer offered, although it is still the chosen
    // stone and the download above was asked for it.
    expect(offered()).toEqual(['', 4]);
    expect(await report.read('button.beside')).toEqual(['STONES All']);
    expect(request.asked.slice(1)).toMatchObject([
      [{ stone_id: 5, type: 'view' }, 1],
      [{ stone_id: 5, type: 'pdf:download' }, ''],
      [{ stone_id: '', type: 'view' }, 1],
    ]);
  });
});
