/*
 * Ties each page to the requests its user can bring about there, and to the kinds of trouble the
 * user is to hear nothing of. Building the table taps and sends nothing: its rows hold steps,
 * which act only when called with a user. Rows come from shared builders, whose options are spread
 * over the defaults, so what a row gives last wins: a `request` given to `save` replaces
 * `/^POST/`. Several pages share one and the same object, such as `home` or `status`, so a change
 * to it reaches each of them. A page that differs slightly spreads the shared ask and overrides a
 * field.
 */
import type { TextKey } from '../../../src/app/core/texts';
import { inTurn, openStockList, tap, tapFirst, toItems, type, type Step } from '../../steps';
import type { PageName } from '../pages/page-classes';
import type { Ask, Asks } from './ask';
import {
  also,
  browsing,
  load,
  LOADS,
  loadsAnd,
  nextPage,
  NOTHING,
  save,
  searching,
  typeNew,
} from './common-asks';
import {
  approvalForm,
  cancelling,
  contact,
  lookUp,
  numbers,
  paying,
  payments,
  quotationForm,
  returnForm,
  salesForm,
  scanning,
  sharing,
  soldItems,
} from './document-asks';
import { packetForm, pieceForm, silverForm } from './entry-asks';
import { categoryReport, evaluation, ledger, salesReport, stockReport } from './report-asks';
import { longHistory, manyReminders } from './second-pages';

/** The tiles work without the counts, which are asked for even without a network. */
const home: Asks = {
  opening: { request: /getCount/, silentOn: ['offline', 'failed', 'blank', 'empty'] },
};

/**
 * Taking an item from a stock list into a form. The ask stands in the row of the stock list but
 * begins on `form`, because the list has to be opened from the items of a document for `add` to
 * have somewhere to put the item. `lookUp` is spread last and sets `silentOn` by the business of
 * the form: `[]` for gems, `['offline']` otherwise. The silver design list spreads this ask and
 * writes `['offline', 'empty']` after it, which replaces that. There is no `request` here, so all
 * that follow the tap on `add` meet the trouble.
 */
const picking = (form: PageName, add: TextKey): Ask =>
  load('picking', tap(add), {
    on: form,
    ready: inTurn(toItems, openStockList),
    steps: ['Add Item'],
    ...lookUp(form),
  });

/**
 * Ticks the first row of a list. Both the returns and the stock check need a chosen row before
 * their button is tapped. A tap turns a checkbox over, so the step counts on that row being
 * unticked when it runs.
 */
const tick = tapFirst('list-frame [type=checkbox]');
/**
 * The return of goods from a list, the same for silver and gems. `tick` is the `ready` step and so
 * runs while the shop is well; only the two taps after it belong to `send`. The narrower `request`
 * takes the place of the `/^POST/` that `save` would set: a POST to another address is answered as
 * ever, and just the one with `returnMemo` in its address fails.
 */
const takingBack = save('returning', tick, tap('Return Stock', 'Yes'), { request: /returnMemo/ });

/**
 * The same two asks for the status pages of jewellery and gems: the load on opening, then a save.
 * The radio button and the remark are filled in beforehand, as `ready`. The remark comes from
 * `type` and not `typeNew`, so the same words are sent each time. The save keeps the default
 * `request`, so every POST after the tap on Save meets the trouble.
 */
const status: Asks = {
  opening: {},
  others: [
    save(
      'saving',
      inTurn(tapFirst('[type=radio]'), type('Write remark here...', 'Not in its tray')),
      tap('Save'),
    ),
  ],
};

/** The user who takes the list for complete will finish the run. */
const nextPieces: Ask = { ...nextPage, silentOn: [] };
/**
 * Makes a stock check under a name not used before. `typeNew` raises its counter when the step
 * runs, not when it is built here, so one `newRun` can serve two asks: with the counter at 4 it
 * types "Safe 5", and the next time a higher number. The counter is shared with all other uses of
 * `typeNew`, so the numbers may have gaps, and nothing should rely on a certain one.
 */
const newRun = inTurn(tap('New Name'), typeNew('Stock check name', 'Safe '), tap('Save', 'Ok'));
/**
 * Ends a stock check. Both uses begin on `StockCheckNamePage`, even the one in the row of
 * `StockCheckPage`, since a run is named there; that one goes on to View Stock before it finishes.
 * `ready` has to make the run itself, because a finished one can't serve the next ask. Naming it
 * is a save too, but it happens in `ready`, while the shop is well, and `/checkDone/` keeps the
 * trouble to the request that ends the run.
 */
const finishing = (ready: Step): Ask =>
  save('finishing', ready, tap('Finish', 'Yes'), {
    on: 'StockCheckNamePage',
    request: /checkDone/,
  });

/** What every page asks of the shop. The compiler asks for the row of a new one. */
export const asks: Record<PageName, Asks> = {
  HomePage: home,
  SilverHomePage: home,
  GemsHomePage: home,
  LoginPage: {
    // The session on the phone ends whatever the shop says to the logout.
    opening: {
      request: /logout/,
      silentOn: ['failed', 'blank', 'refused', 'wrongKey', 'empty', 'loggedOut'],
    },
    others: [
      save(
        'logging in',
        inTurn(type('Enter Username/ Id', 'jewellery'), type('Enter Password', 'demo')),
        tap('Login'),
        { bringsData: true, isHarmless: true, hasNoTimeLimit: true, silentOn: ['loggedOut'] },
      ),
    ],
  },
  UpdatePopoverPage: {
    opening: { request: /checkVersion/, silentOn: ['offline', 'failed', 'empty'] },
  },
  ProfilePage: NOTHING,
  ResetPasswordPage: {
    opening: 'asks nothing',
    others: [
      save(
        'saving',
        inTurn(
          type('Enter your old passowrd...', 'demo'),
          type('Enter new password...', 'demo'),
          type('Confirm new password...', 'demo'),
        ),
        tap('RE-SET', 'Yes'),
        { isHarmless: true },
      ),
    ],
  },
  ReminderPage: {
    given: manyReminders,
    opening: {},
    others: [
      nextPage,
      save('rescheduling', undefined, tap('Reschedule'), { request: /remindMeLater/ }),
      save('deleting', undefined, tap('Delete'), { request: /notificationRead/ }),
    ],
  },
  AddNewCustomerPage: {
    opening: 'asks nothing',
    others: [
      save(
        'saving',
        inTurn(typeNew('Company/Customer name', 'Walk-in '), type('Customer phone no.', '12345')),
        tap('Add'),
      ),
    ],
  },
  CustomerContactInfoPage: LOADS,

  ActiveStockPage: browsing(picking('SalesAddPage', 'Add')),
  ActiveStockFilterPage: LOADS,
  ActiveStockCartPage: NOTHING,
  ActiveStockItemDetailPage: loadsAnd(
    save('returning', tapFirst('list-frame .cover'), tap('Return Stock', 'Yes'), {
      on: 'PendingStockPage',
      request: /returnMemo/,
    }),
  ),
  ActiveItemHistroyPage: LOADS,
  UpdateStockStatusPage: status,
  ActiveSilverStockPage: browsing(picking('SilverSalesAddPage', 'Add')),
  ActiveSilverStockFilterPage: LOADS,
  ActiveSilverStockCartPage: NOTHING,
  ActiveSilverStockItemDetailPage: LOADS,
  ActiveSilverItemHistroyPage: LOADS,
  ActiveGemsStockPage: browsing(picking('GemsQuotationAddPage', 'Add to invoice')),
  ActiveGemsStockFilterPage: LOADS,
  ActiveGemsStockCartPage: NOTHING,
  ActiveGemsStockDetailPage: LOADS,
  ActiveGemsItemHistroyPage: { ...loadsAnd(nextPage), given: longHistory },
  UpdateGemsStockStatusPage: status,

  AddStockPage: pieceForm,
  AddSilverStockPage: silverForm,
  AddPacketStockPage: packetForm,
  CloudGalleryPage: browsing(),

  // A shop without names is no fault.
  StockCheckNamePage: { opening: { silentOn: ['empty'] }, others: [finishing(newRun)] },
  AddStockCheckNamePage: loadsAnd(
    save('saving', typeNew('Stock check name', 'Tray '), tap('Save')),
  ),
  StockCheckPage: loadsAnd(
    searching,
    nextPieces,
    save('saving', tick, inTurn(tapFirst('ion-footer ion-button', 'Save'), tap('yes')), {
      request: /stockCheck\.json/,
    }),
    finishing(inTurn(newRun, tap('View Stock'))),
  ),
  StockCheckFilterPage: LOADS,
  CheckedStockItemsPage: loadsAnd(nextPieces),

  SalesAddPage: salesForm('SalesListPage'),
  SalesListPage: browsing(sharing(), cancelling),
  SalesFilterPage: LOADS,
  SalesDetailPage: LOADS,
  InvoicePaymentPage: loadsAnd(paying('SalesDetailPage')),
  SilverSalesAddPage: salesForm('SilverSalesListPage'),
  SilverSalesListPage: loadsAnd(sharing(), cancelling),
  SilverSalesFilterPage: LOADS,
  SilverSalesDetailPage: loadsAnd(payments, paying('SilverSalesDetailPage')),
  GemsSalesAddPage: salesForm('GemsSalesListPage'),
  GemsStockForSalesPage: browsing(),
  GemsSalesListPage: loadsAnd(sharing(), cancelling),
  GemsInvoiceFilterPage: LOADS,
  GemsSalesDetailPage: loadsAnd(payments, paying('GemsSalesDetailPage')),

  PendingAddPage: approvalForm('PendingListPage'),
  PendingListPage: loadsAnd(sharing(), cancelling),
  PendingFilterPage: LOADS,
  PendingDetailPage: loadsAnd(contact),
  PendingStockPage: browsing(),
  PendingStockFilterPage: LOADS,
  StockForReturnPage: {
    opening: 'asks nothing',
    others: [
      save('returning', undefined, tap('RETURN', 'Yes'), {
        request: /returnMemo/,
      }),
    ],
  },
  SilverPendingAddPage: approvalForm('SilverPendingListPage'),
  SilverPendingListPage: loadsAnd(sharing(), cancelling),
  SilverPendingFilterPage: LOADS,
  SilverPendingDetailPage: LOADS,
  SilverPendingReturnPage: loadsAnd(searching, takingBack),
  SilverPndingReturnFilterPage: LOADS,
  MemoOutAddPage: approvalForm('MemoOutListPage'),
  GemsStockForMemooutPage: LOADS,
  MemoOutListPage: loadsAnd(sharing(), cancelling),
  MemoOutFilterPage: LOADS,
  MemoOutDetailPage: LOADS,
  GemsPendingReturnPage: loadsAnd(nextPage, takingBack),
  GemsPndingReturnFilterPage: LOADS,

  QuotationAddPage: also(quotationForm('QuotationListPage'), ...numbers),
  QuotationListPage: loadsAnd(sharing('Pdf'), sharing('Excel'), cancelling),
  QuotationFilterPage: LOADS,
  QuotationDetailPage: LOADS,
  SilverQuotationAddPage: also(quotationForm('SilverQuotationListPage'), {
    ...scanning('SilverQuotationListPage'),
    needsParts: true, // What is quoted is the design of the item.
  }),
  SilverDesignStockPage: browsing({
    ...picking('SilverQuotationAddPage', 'Add'),
    silentOn: ['offline', 'empty'],
  }),
  SilverQuotationItemDetailPage: { opening: { silentOn: ['offline'] } },
  SilverQuotationListPage: loadsAnd(sharing('Pdf'), sharing('Excel'), cancelling),
  SilverQuotationFilterPage: LOADS,
  SilverQuotationDetailPage: loadsAnd(
    load('design', tapFirst('detail-line button'), { silentOn: ['offline', 'empty'] }),
  ),
  GemsQuotationAddPage: quotationForm('GemsQuotationListPage'),
  GemsQuotationListPage: loadsAnd(sharing(), cancelling),
  GemsQuotationFilterPage: LOADS,
  GemsQuotationDetailPage: LOADS,

  SalesReturnListPage: loadsAnd(sharing()),
  SalesReturnPage: returnForm('SalesReturnListPage', ...soldItems),
  SalesReturnDetailPage: LOADS,
  SilverSalesReturnListPage: loadsAnd(sharing()),
  SilverSalesReturnPage: returnForm('SilverSalesReturnListPage'),
  SilverSalesReturnDetailPage: LOADS,

  ListingPage: NOTHING,
  ReportCategoryPage: NOTHING,
  DailySalesPage: salesReport,
  MonthlySalesPage: salesReport,
  CategoryWiseSalesPage: categoryReport,
  StockReportPage: stockReport,
  CustomerBalanceSheetPage: browsing(),
  CustomerBalanceDetailPage: ledger,
  AddPaymentPage: loadsAnd(save('saving', type('Payment', '900'), tap('SAVE'))),
  SilverListingPage: NOTHING,
  SilverReportCategoryPage: NOTHING,
  SilverDailySalesPage: salesReport,
  SilverMonthlySalesPage: salesReport,
  SilverCategoryWiseSalesPage: salesReport,
  SilverStockReportPage: stockReport,
  GemsListingPage: NOTHING,
  GemsReportCategoryPage: NOTHING,
  GemsDailySalesPage: salesReport,
  GemsMonthlySalesPage: salesReport,
  GemsStoneWiseSalesPage: salesReport,
  GemsStockReportPage: stockReport,
  GemsStockEvaluationPage: evaluation,
};
