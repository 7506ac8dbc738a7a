/*
 * Checks the homes of the three businesses through their rendered buttons, and how the counts on
 * them follow the server's answers. Navigation is replaced by a recorder that writes each push
 * into `pushed` as text, so a test taps everything and compares strings. The recorder is set up
 * anew before each test, and a test opens its page after that.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { GlobalApiService, type CountsAnswer } from '../api/company/global-api-service';
import { GlobalCustomLib } from '../core/messages/global-custom-lib';
import { Navigation } from '../core/pages/navigation';
import { pages } from '../pages';
import { providers } from '../providers';
import { openPage } from '../testing';
import type { BusinessHome } from './business-home';
import { GemsHomePage } from './gems/gems-home';
import { HomePage } from './jewellery/home';
import { SilverHomePage } from './silver/silver-home';

/**
 * Turned round, from page to name, so that a pushed page can be written down by the name it has in
 * `pages`.
 */
const nameOf = new Map<unknown, string>(Object.entries(pages).map(([name, page]) => [page, name]));
/**
 * Filled by the spy below and emptied before each test, so no test sees the pushes of another.
 */
let pushed: string[];

// The providers come first, because `TestBed.inject` creates the injector and it can't be
// configured afterwards.
beforeEach(() => {
  TestBed.configureTestingModule({ providers });
  pushed = [];
  vi.spyOn(TestBed.inject(Navigation), 'push').mockImplementation((page, params = {}) => {
    // Page name, then the bare values of the parameters in their order: { allStock: true, parent:
    // 'home' } for ActiveStockPage becomes 'ActiveStockPage true home'.
    pushed.push([nameOf.get(page), ...Object.values(params)].join(' '));
    return Promise.resolve();
  });
});

async function open(home: Type<BusinessHome>) {
  const { page, all, settle } = await openPage(home);
  return {
    all,
    // Calls the lifecycle hook by hand, then lets the page settle before its figures are read.
    enter: async () => {
      await page.ionViewWillEnter();
      await settle();
    },
    // The order of the buttons becomes the order in `pushed`, on which the expected strings rely.
    tapAll: () => {
      all('button').forEach(button => {
        button.click();
      });
    },
  };
}

// The lists page stands without figures here, as no counts have been read and `lists` is still
// empty.
it.each([
  [
    'jewellery',
    HomePage,
    'AddStockPage; SalesAddPage dashboard; PendingAddPage dashboard; QuotationAddPage dashboard; ReminderPage jewels approval; ReminderPage jewels sales; ActiveStockPage; ActiveStockPage true home; PendingStockPage approvalReturn; StockCheckNamePage; ListingPage; ReportCategoryPage',
  ],
  [
    'silver',
    SilverHomePage,
    'AddSilverStockPage; SilverSalesAddPage dashboard; SilverPendingAddPage dashboard; SilverQuotationAddPage dashboard; ReminderPage jewels approval; ReminderPage jewels sales; ActiveSilverStockPage; ActiveSilverStockPage true home; SilverPendingReturnPage approvalReturn; SilverListingPage; SilverReportCategoryPage',
  ],
  [
    'gems',
    GemsHomePage,
    'AddPacketStockPage; GemsSalesAddPage dashboard; MemoOutAddPage dashboard; GemsQuotationAddPage dashboard; ReminderPage gems approval; ReminderPage gems sales; ActiveGemsStockPage; ActiveGemsStockPage true home; GemsPendingReturnPage approvalReturn; GemsListingPage; GemsReportCategoryPage',
  ],
])('the tiles of %s lead to its own pages', async (_name, home, targets) => {
  // Mocked so that the tap on the stock check of gems is counted without showing anything.
  const commingSoon = vi.spyOn(TestBed.inject(GlobalCustomLib), 'commingSoon').mockReturnValue();
  (await open(home)).tapAll();
  // The bell and the search are the first two buttons; what follows are the tiles. The search must
  // lead where the tile for all stock does, the only target that ends in 'home'.
  const [bell, search, ...tiles] = pushed;
  expect(bell).toBe('ReminderPage all all');
  expect(search).toBe(tiles.find(target => target.endsWith('home')));
  expect(tiles.join('; ')).toBe(targets);
  expect(commingSoon).toHaveBeenCalledTimes(home === GemsHomePage ? 1 : 0);
});

// Runs through a lost call, a full answer and an empty one in this order, since each step builds
// on the counts left by the one before.
it('each entry brings new counts, and the menu of lists is told of them', async () => {
  const reminderCount = vi.spyOn(TestBed.inject(GlobalApiService), 'reminderCount');
  const { all, enter, tapAll } = await open(GemsHomePage);
  // Without an answer the call fails. The value holds for one entry only, so each entry has to
  // name its own.
  const enterWith = async (answer?: CountsAnswer) => {
    reminderCount.mockReturnValueOnce(answer ? of(answer) : throwError(() => new Error('lost')));
    await enter();
    return all('.split b').map(figure => figure.textContent);
  };
  const reminder = (id: number, cnt: number) => ({
    ParticularTemplate: { id },
    Notification: { cnt },
  });
  // After a failure the two reminders stay blank; 3 and 6 are the fixed figures of lists and
  // reports.
  expect(await enterWith()).toEqual(['', '', '3', '6']);
  const counts = { gems_sales_count: 5, gems_pending_count: 6, gems_quotation_count: 7 };
  // Kinds 36 and 41 are the sales and approvals of gems; 16 belongs to jewellery, so its 9 must
  // not show.
  const old_notification_count = [reminder(36, 2), reminder(41, 0), reminder(16, 9)];
  const first = await enterWith({ response: 'success', ...counts, old_notification_count });
  expect(first).toEqual(['0', '2', '3', '6']);
  // An answer without `old_notification_count` leaves the counts as they were, and neither it nor
  // the failure may raise an alert.
  expect(await enterWith({})).toEqual(first);
  expect(document.querySelector('ion-alert')).toBeNull();
  tapAll();
  // The three list counts are handed on in the order in which the kind names them.
  expect(pushed).toContain('GemsListingPage 5 6 7');
});
