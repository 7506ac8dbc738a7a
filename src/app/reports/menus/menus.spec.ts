/*
 * Checks the report and listing menus of the three businesses by rendering each one, clicking its
 * cards and noting where they lead. cardsOf does this with navigation replaced by a spy and
 * returns one text per card, which the two tables of cases compare in full and in order.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { Navigation } from '../../core/pages/navigation';
import { pages } from '../../pages';
import { providers } from '../../providers';
import { openPage } from '../../testing';
import { GemsListingPage, GemsReportCategoryPage } from './gems-menus';
import { ListingPage, ReportCategoryPage } from './jewellery-menus';
import type { MenuPage } from './menu';
import { SilverListingPage, SilverReportCategoryPage } from './silver-menus';

/**
 * Turns the pages table round, from page to name, so that a pushed page can be reported by its
 * key.
 */
const nameOf = new Map<unknown, string>(Object.entries(pages).map(([name, page]) => [page, name]));

/** Each card as "what it says: where its VIEW leads". */
async function cardsOf(menu: Type<MenuPage>, counts = {}): Promise<string[]> {
  TestBed.configureTestingModule({ providers });
  // Keeps the message that a menu logs on opening out of the test output, so the spy must be in
  // place before openPage.
  vi.spyOn(console, 'debug').mockReturnValue();
  // The spy stops the real navigation and records the page that a click asks for.
  const push = vi.spyOn(TestBed.inject(Navigation), 'push').mockResolvedValue();
  const { all } = await openPage(menu, counts);
  return all('.menu-card').map(card => {
    // The click must come before lastCall is read below. If nothing was ever pushed, the name is
    // left empty; a later card without a chip would repeat the page of the card before it and so
    // fail the comparison.
    card.querySelector<HTMLElement>('.chip')?.click();
    const words = [...card.querySelectorAll('b, small')].map(part => part.textContent.trim());
    return `${words.join(', ')}: ${nameOf.get(push.mock.lastCall?.[0]) ?? ''}`;
  });
}

// The first value is both part of the test's name and the prefix of the expected page names; it is
// empty for jewellery.
it.each([
  ['', ReportCategoryPage, 'CATEGORY WISE SALES: CategoryWiseSalesPage'],
  ['Silver', SilverReportCategoryPage, 'CATEGORY WISE SALES: SilverCategoryWiseSalesPage'],
  ['Gems', GemsReportCategoryPage, 'STONE WISE SALES: GemsStoneWiseSalesPage'],
])("%sReportCategoryPage leads to its own line's reports", async (line, menu, range) => {
  expect(await cardsOf(menu)).toEqual([
    `DAILY SALES: ${line}DailySalesPage`,
    `MONTHLY SALES: ${line}MonthlySalesPage`,
    range,
    'CUSTOMERS BALANCE: CustomerBalanceSheetPage',
    `STOCK SUMMARY: ${line}StockReportPage`,
    ...(line === 'Gems' ? ['STOCK EVALUATION: GemsStockEvaluationPage'] : []),
  ]);
});

// The approvals page has a column of its own because the one for gems does not follow the prefix
// pattern.
it.each([
  ['', ListingPage, 'PendingListPage'],
  ['Silver', SilverListingPage, 'SilverPendingListPage'],
  ['Gems', GemsListingPage, 'MemoOutListPage'],
])('%sListingPage shows the counts as they were passed', async (line, menu, approvals) => {
  // quotation_count is left out on purpose to show that an unset count gives a bare Total, while a
  // count of 0 is still printed as Total 0.
  expect(
    await cardsOf(menu, { sales_count: 1200, pending_count: 0, salesreturn_count: 3 }),
  ).toEqual([
    `SALES INVOICE, Total 1200: ${line}SalesListPage`,
    `APPROVAL INVOICE, Total 0: ${approvals}`,
    `QUOTATION INVOICE, Total: ${line}QuotationListPage`,
    ...(line === 'Gems' ? [] : [`SALES RETURN, Total 3: ${line}SalesReturnListPage`]),
  ]);
});
