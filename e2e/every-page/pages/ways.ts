/*
 * Holds, for each page of the app, the steps by which a user gets there from the home of a
 * business. `Visitor` reads the rows: it starts in the row's `business`, reaches `from` by that
 * page's own row, takes `prepare`, and then `open`. Long walks are thus put together from short
 * rows, and a changed step in one row changes the way to the pages that build on it. The steps
 * keep nothing themselves. What they act on is the user they are given, with its page and its
 * shop.
 */
import type { Business } from '../../../shop/model/items';
import { statusOf } from '../../../shop/records/status';
import {
  card,
  chooseRun,
  findUnpaid,
  inTurn,
  menu,
  openChoices,
  openStockList,
  openTicked,
  search,
  takeChoice,
  tap,
  tapFirst,
  toItems,
  type Step,
} from '../../steps';
import { standIn, type PageName } from './page-classes';

/**
 * One row of the table. For `InvoicePaymentPage` the walk goes back through two others: the menu
 * opens `SalesListPage`, an unpaid invoice is looked for and opened as `SalesDetailPage`, its Info
 * segment is tapped, and only then comes `open`, the tap on Payment. The chain of `from` must end
 * at a row without one, or `reach` would call itself for ever.
 */
export interface Way {
  /**
   * Only the business of the page asked for is used to start the app. The rows reached through
   * `from` do not switch it, so they have to belong to the same business.
   */
  business: Business;
  /** The page that opens this one, where that is not the home. */
  from?: PageName;
  /** The steps to take there first. */
  prepare?: Step;
  /**
   * The last step alone. `memoryAfterVisits` repeats it after each `leave` without going through
   * `prepare` again, so it must work from the place where `approach` ended, as often as it is
   * called.
   */
  open: Step;
}

/**
 * Takes the business first and gives back a function that makes rows. Its arguments begin with
 * `open`, which every row needs, though it is the last to be done: the user goes `from`,
 * `prepare`, `open`. A row that starts at the home but needs preparation passes undefined for
 * `from`.
 */
const inBusiness =
  (business: Business) =>
  (open: Step, from?: PageName, prepare?: Step): Way => ({ business, from, prepare, open });
/**
 * These make the rows below: `silver(filter, 'SilverSalesListPage')` becomes a row of the silver
 * business that reaches the list, prepares nothing and taps Filter.
 */
const [jewellery, silver, gems] = [
  inBusiness('jewellery'),
  inBusiness('silver'),
  inBusiness('gems'),
];

/**
 * This step and the next three are shared by rows of different businesses, so their label or
 * selectors must fit the pages of all the rows that use them.
 */
const filter = tap('Filter');
const item = tapFirst('list-frame .cover');
/**
 * Passes over canceled documents. Within this module the name hides the browser's `document`,
 * which the steps here do not use.
 */
const document = tapFirst('article:not(.canceled) > button');
/**
 * A tap turns a checkbox over, so a second one would untick it. The step therefore stands in
 * `prepare`, which is taken once on the way, and not in `open`.
 */
const tick = tapFirst('list-frame [type=checkbox]');

/** The first item is put aside, unless it is in the cart from an earlier visit. */
const fillCart: Step = async user => {
  // `count` does not wait for anything to appear. It can be relied on here because `arrive` has
  // waited for the list's page before `prepare` begins.
  if ((await user.first('cart-button ion-badge').count()) === 0) {
    // Serves lists with a checkbox and those with a button at the end of a footer. The first match
    // in the order of the document is tapped.
    await user.tap(user.first('list-frame :is([type=checkbox], footer button:last-child)'));
  }
};

/** The new version is offered only as the app starts, before another language can be chosen. */
const startWithNewVersion: Step = async ({ page, shop }) => {
  // Set before the reload, since the app learns of the version while it starts. The other way
  // round, it would have started without the offer.
  shop.offeredVersion = '9.0';
  await page.reload();
};

/** Leads to a piece among all stock, since only there its status can be changed. */
const toActivePiece: Step = async user => {
  // Renamed to `pieces`, as `jewellery` already stands for the function that makes rows.
  const { goods, jewellery: pieces } = user.shop;
  await user.tap('ALL STOCK');
  // Takes the first piece whose status is 1 and searches for its number, so that `item`, which
  // opens whatever comes first, gets this piece and not one with another status.
  await user.search(pieces.all.find(piece => statusOf(goods, piece) === 1)?.number ?? '');
  await item(user);
};

/**
 * The order matters: `standIn` only sets a watch on the app for the next change among its
 * children, and the tap then opens the twin's modal, whose page is exchanged. Tapped first, the
 * modal would keep its own page, and `arrive`, which compares classes, would wait in vain. The
 * watch ends with the first change, so each opening needs a new one, which is why both belong to
 * `open`.
 */
const standInForTwin: Step = async user => {
  await standIn(user.page, 'UpdateGemsStockStatusPage');
  await user.tap('Update Status');
};

/** Every page, and how its user gets there. The compiler asks for the row of a new one. */
export const ways: Record<PageName, Way> = {
  HomePage: jewellery(menu('dashboard')),
  SilverHomePage: silver(menu('dashboard')),
  GemsHomePage: gems(menu('dashboard')),
  LoginPage: jewellery(inTurn(menu('Logout'), tap('Yes'))),
  UpdatePopoverPage: jewellery(startWithNewVersion),
  ProfilePage: jewellery(menu('Profile')),
  ResetPasswordPage: jewellery(tap('Change Password'), 'ProfilePage'),
  ReminderPage: jewellery(tap('REMINDERS')),
  AddNewCustomerPage: jewellery(tap('ADD NEW CUSTOMER'), 'SalesAddPage'),
  CustomerContactInfoPage: jewellery(tapFirst('document-summary > button'), 'SalesDetailPage'),

  ActiveStockPage: jewellery(tap('ACTIVE STOCK')),
  ActiveStockFilterPage: jewellery(filter, 'ActiveStockPage'),
  ActiveStockCartPage: jewellery(tap('Cart'), 'ActiveStockPage', fillCart),
  ActiveStockItemDetailPage: jewellery(item, 'ActiveStockPage'),
  ActiveItemHistroyPage: jewellery(tap('History'), 'ActiveStockItemDetailPage'),
  UpdateStockStatusPage: jewellery(tap('Update Status'), undefined, toActivePiece),
  ActiveSilverStockPage: silver(tap('ACTIVE STOCK')),
  ActiveSilverStockFilterPage: silver(filter, 'ActiveSilverStockPage'),
  ActiveSilverStockCartPage: silver(tap('Cart'), 'ActiveSilverStockPage', fillCart),
  ActiveSilverStockItemDetailPage: silver(item, 'ActiveSilverStockPage'),
  ActiveSilverItemHistroyPage: silver(tap('History'), 'ActiveSilverStockItemDetailPage'),
  ActiveGemsStockPage: gems(tap('ACTIVE STOCK')),
  ActiveGemsStockFilterPage: gems(filter, 'ActiveGemsStockPage'),
  ActiveGemsStockCartPage: gems(tap('Cart'), 'ActiveGemsStockPage', fillCart),
  ActiveGemsStockDetailPage: gems(item, 'ActiveGemsStockPage'),
  ActiveGemsItemHistroyPage: gems(tap('History'), 'ActiveGemsStockDetailPage'),
  // No page opens it. It changes the status of a piece of jewellery, as its twin does.
  UpdateGemsStockStatusPage: jewellery(standInForTwin, undefined, toActivePiece),

  AddStockPage: jewellery(tap('ADD STOCK')),
  AddSilverStockPage: silver(tap('ADD STOCK')),
  AddPacketStockPage: gems(tap('ADD PACKET')),
  CloudGalleryPage: jewellery(tap('Cloud'), 'ActiveStockPage', tap('Edit')),

  StockCheckNamePage: jewellery(tap('STOCK CHECK')),
  AddStockCheckNamePage: jewellery(tap('New Name'), 'StockCheckNamePage'),
  StockCheckPage: jewellery(tap('View Stock'), 'StockCheckNamePage', chooseRun),
  StockCheckFilterPage: jewellery(filter, 'StockCheckPage'),
  CheckedStockItemsPage: jewellery(openTicked, 'StockCheckPage'),

  SalesAddPage: jewellery(tap('CREATE SALES')),
  SalesListPage: jewellery(menu('Invoice List')),
  SalesFilterPage: jewellery(filter, 'SalesListPage'),
  SalesDetailPage: jewellery(document, 'SalesListPage', findUnpaid('jewellery')),
  InvoicePaymentPage: jewellery(
    tap('Payment'),
    'SalesDetailPage',
    tapFirst('ion-segment-button', 'Info'),
  ),
  SilverSalesAddPage: silver(tap('CREATE SALES')),
  SilverSalesListPage: silver(menu('Invoice List')),
  SilverSalesFilterPage: silver(filter, 'SilverSalesListPage'),
  SilverSalesDetailPage: silver(document, 'SilverSalesListPage', findUnpaid('silver')),
  GemsSalesAddPage: gems(tap('CREATE SALES')),
  GemsStockForSalesPage: gems(openStockList, 'GemsSalesAddPage', toItems),
  GemsSalesListPage: gems(menu('Invoice List')),
  GemsInvoiceFilterPage: gems(filter, 'GemsSalesListPage'),
  GemsSalesDetailPage: gems(document, 'GemsSalesListPage', findUnpaid('gems')),

  PendingAddPage: jewellery(tap('CREATE APPROVAL')),
  PendingListPage: jewellery(menu('Approval List')),
  PendingFilterPage: jewellery(filter, 'PendingListPage'),
  PendingDetailPage: jewellery(document, 'PendingListPage'),
  PendingStockPage: jewellery(tap('APPROVAL RETURN')),
  PendingStockFilterPage: jewellery(filter, 'PendingStockPage'),
  StockForReturnPage: jewellery(tap('Return Stock'), 'PendingStockPage', tick),
  SilverPendingAddPage: silver(tap('CREATE APPROVAL')),
  SilverPendingListPage: silver(menu('Approval List')),
  SilverPendingFilterPage: silver(filter, 'SilverPendingListPage'),
  SilverPendingDetailPage: silver(document, 'SilverPendingListPage'),
  SilverPendingReturnPage: silver(tap('APPROVAL RETURN')),
  SilverPndingReturnFilterPage: silver(filter, 'SilverPendingReturnPage'),
  MemoOutAddPage: gems(tap('CREATE APPROVAL')),
  GemsStockForMemooutPage: gems(openStockList, 'MemoOutAddPage', toItems),
  MemoOutListPage: gems(menu('Approval List')),
  MemoOutFilterPage: gems(filter, 'MemoOutListPage'),
  MemoOutDetailPage: gems(document, 'MemoOutListPage'),
  GemsPendingReturnPage: gems(tap('APPROVAL RETURN')),
  GemsPndingReturnFilterPage: gems(filter, 'GemsPendingReturnPage'),

  QuotationAddPage: jewellery(tap('CREATE QUOTATION')),
  QuotationListPage: jewellery(menu('Quotation List')),
  QuotationFilterPage: jewellery(filter, 'QuotationListPage'),
  QuotationDetailPage: jewellery(document, 'QuotationListPage'),
  SilverQuotationAddPage: silver(tap('CREATE QUOTATION')),
  SilverDesignStockPage: silver(openStockList, 'SilverQuotationAddPage', toItems),
  SilverQuotationItemDetailPage: silver(
    takeChoice(),
    'SilverQuotationAddPage',
    inTurn(toItems, openChoices),
  ),
  SilverQuotationListPage: silver(menu('Quotation List')),
  SilverQuotationFilterPage: silver(filter, 'SilverQuotationListPage'),
  SilverQuotationDetailPage: silver(document, 'SilverQuotationListPage'),
  GemsQuotationAddPage: gems(tap('CREATE QUOTATION')),
  GemsQuotationListPage: gems(menu('Quotation List')),
  GemsQuotationFilterPage: gems(filter, 'GemsQuotationListPage'),
  GemsQuotationDetailPage: gems(document, 'GemsQuotationListPage'),

  SalesReturnListPage: jewellery(menu('Sales Return')),
  SalesReturnPage: jewellery(tap('Add'), 'SalesReturnListPage'),
  SalesReturnDetailPage: jewellery(document, 'SalesReturnListPage'),
  SilverSalesReturnListPage: silver(menu('Sales Return')),
  SilverSalesReturnPage: silver(tap('Add'), 'SilverSalesReturnListPage'),
  SilverSalesReturnDetailPage: silver(document, 'SilverSalesReturnListPage'),

  ListingPage: jewellery(card('LISTING')),
  ReportCategoryPage: jewellery(card('REPORTS')),
  DailySalesPage: jewellery(card('DAILY SALES'), 'ReportCategoryPage'),
  MonthlySalesPage: jewellery(card('MONTHLY SALES'), 'ReportCategoryPage'),
  CategoryWiseSalesPage: jewellery(card('CATEGORY WISE SALES'), 'ReportCategoryPage'),
  StockReportPage: jewellery(card('STOCK SUMMARY'), 'ReportCategoryPage'),
  CustomerBalanceSheetPage: jewellery(card('CUSTOMERS BALANCE'), 'ReportCategoryPage'),
  CustomerBalanceDetailPage: jewellery(
    tap('View Detail'),
    'CustomerBalanceSheetPage',
    search('Kamala'),
  ),
  AddPaymentPage: jewellery(tap('Add Payment'), 'CustomerBalanceSheetPage'),
  SilverListingPage: silver(card('LISTING')),
  SilverReportCategoryPage: silver(card('REPORTS')),
  SilverDailySalesPage: silver(card('DAILY SALES'), 'SilverReportCategoryPage'),
  SilverMonthlySalesPage: silver(card('MONTHLY SALES'), 'SilverReportCategoryPage'),
  SilverCategoryWiseSalesPage: silver(card('CATEGORY WISE SALES'), 'SilverReportCategoryPage'),
  SilverStockReportPage: silver(card('STOCK SUMMARY'), 'SilverReportCategoryPage'),
  GemsListingPage: gems(card('LISTING')),
  GemsReportCategoryPage: gems(card('REPORTS')),
  GemsDailySalesPage: gems(card('DAILY SALES'), 'GemsReportCategoryPage'),
  GemsMonthlySalesPage: gems(card('MONTHLY SALES'), 'GemsReportCategoryPage'),
  GemsStoneWiseSalesPage: gems(card('STONE WISE SALES'), 'GemsReportCategoryPage'),
  GemsStockReportPage: gems(card('STOCK SUMMARY'), 'GemsReportCategoryPage'),
  GemsStockEvaluationPage: gems(card('STOCK EVALUATION'), 'GemsReportCategoryPage'),
};

/**
 * Has the names in the order of the rows above. `Object.keys` gives plain strings. The cast holds
 * because the type of `ways` demands a row for each page name and the literal can have no others.
 */
export const pageNames = Object.keys(ways) as PageName[];
