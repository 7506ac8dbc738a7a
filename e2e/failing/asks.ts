/*
 * Builds the table that says, page by page, which requests to the shop are tried with failures and
 * at which of them the page may stay silent. A row has an opening, either 'asks nothing' or the
 * particulars of the request made as the page opens, and may have further asks. In an ask, `ready`
 * leads up to the request and `send` brings it about. These steps are built on import but run
 * later, when the failing-shop test hands the ask to its trial: to `save` if it is marked
 * `isSave`, otherwise to `load`.
 */
import type { TextKey } from '../../src/app/core/texts';
import type { PageName } from '../pages/page-classes';
import {
  inTurn,
  openChoices,
  openStockList,
  tap,
  tapFirst,
  toItems,
  type,
  type Step,
} from '../pages/steps';
import type { Ask, Asks } from './ask';
import {
  download,
  editing,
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
  paying,
  payments,
  quotationForm,
  returnForm,
  salesForm,
  sharing,
} from './document-asks';

/** The tiles work without the counts, which are asked for even without a network. */
const home: Asks = {
  opening: { request: /getCount/, silentOn: ['offline', 'failed', 'blank', 'empty'] },
};

/**
 * The ask begins on the form, not on the list whose row it stands in: `ready` goes to the form's
 * items and opens the stock list from there, and tapping `add` is what is tried. So the row of
 * ActiveStockPage starts this one on SalesAddPage.
 */
const picking = (form: PageName, add: TextKey): Ask =>
  load('picking', tap(add), {
    on: form,
    ready: inTurn(toItems, openStockList),
    steps: ['Add Item'],
    silentOn: ['offline'],
  });

/**
 * Shared by the returns and the stock check, which both need an item ticked before their button is
 * tapped.
 */
const tick = tapFirst('list-frame [type=checkbox]');
/**
 * The pattern given here replaces the /^POST/ that `save` sets, because `save` spreads its last
 * argument over its defaults; `isSave` stays true. 'Yes' follows 'Return Stock' within the same
 * step, so the request is looked for after both taps.
 */
const takingBack = save('returning', tick, tap('Return Stock', 'Yes'), { request: /returnMemo/ });

/**
 * The choice and the remark belong to `ready`, which leaves the tap on 'Save' alone as the step
 * that sends. No pattern is given, so any POST counts as the request.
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

/**
 * Typing is itself what sends, so there is no button to tap. The text is given twice, to the step
 * and as `types`, and both must be the same; taking it as one parameter sees to that. Finding
 * nothing to suggest needs no message, hence 'empty'.
 */
const suggestions = (hint: TextKey, text: string): Ask =>
  load('suggestions', type(hint, text), { types: text, silentOn: ['empty'] });

/**
 * The first ask saves a new entry on the form itself; the next two start on `list`, where 'Edit'
 * opens an existing one. `steps` serves only the opening to edit. What a form has beyond these
 * three comes after them: AddStockPage passes three more and so has six, while AddPacketStockPage
 * passes none. As the opening is 'asks nothing', a form that begins to ask the shop when it opens
 * fails its test.
 */
function stockForm(list: PageName, filled: Step, steps: TextKey[], ...more: Ask[]): Asks {
  return {
    opening: 'asks nothing',
    others: [
      save('saving', filled, tap('Save', 'Yes')),
      editing(list, 'Edit', steps),
      save('saving a change', tap('Edit'), tap('Update', 'Yes'), { on: list }),
      ...more,
    ],
  };
}

/**
 * One 'Previous' for each `next` in the filling of the form: `newPiece` and `newSilver` have two,
 * and `newPacket` has three, so its row adds another. Whoever adds a part to a form has to change
 * both.
 */
const BACK: TextKey[] = ['Previous', 'Previous'];
const next = tap('Next');

/**
 * Serves as `ready` for saving, for the lots and for the upload, so all three begin after the
 * second `next`, with the fields before it filled. The net weight stays below the gross, 8.50
 * against 9.
 */
const newPiece = inTurn(
  type('Ex. Ring, Bangle', 'Brooch'),
  type('Ex. Gold, Silver', 'Gold'),
  type('Gross weight', '9'),
  type('Net weight', '8.50'),
  next,
  type('Selling price', '125000'),
  next,
);
/**
 * Typing the design number has the form ask for the design, which the row of AddSilverStockPage
 * tries as an ask of its own with the same SD-103. A change of the number here belongs there too.
 */
const newSilver = inTurn(
  type('Design No.', 'SD-103'),
  next,
  type('Ex. 2 for earring set', '3'),
  type('Selling Price', '2500'),
  next,
);
/**
 * The last two `next` follow each other with nothing typed between them: that part of the form is
 * left as it opens.
 */
const newPacket = inTurn(
  type('Ex. Diamond, Ruby', 'Diamond'),
  type('Lot Pcs', '2'),
  type('Lot Weight', '3'),
  next,
  type('Selling price total', '100'),
  next,
  next,
);

/**
 * The name is made when the step runs, not on import, so repeating this step gives another name
 * each time, such as 'Safe 1' and then 'Safe 2'. The counter is shared with the other uses of
 * `typeNew`, so numbers may be skipped but do not come twice in one process.
 */
const newRun = inTurn(tap('New Name'), typeNew('Stock check name', 'Safe '), tap('Save', 'Ok'));
/**
 * Both rows that use this start on StockCheckNamePage, whichever page they stand for, and their
 * `ready` makes a run of its own through `newRun`. That way no trial depends on a run that an
 * earlier one may have finished. StockCheckPage also opens the run's stock before it taps
 * 'Finish'.
 */
const finishing = (ready: Step): Ask =>
  save('finishing', ready, tap('Finish', 'Yes'), {
    on: 'StockCheckNamePage',
    request: /checkDone/,
  });

/**
 * One object stands in the rows of many report pages, so a change here reaches them all; a page
 * that differs needs its own. The download is built by `save` and therefore tried as a save,
 * though it is matched by /download/ and not by the method.
 */
const salesReport: Asks = {
  opening: { steps: ['View Report List'], panelBehind: 'View Report List', isUnknownEmpty: true },
  others: [download('PDF')],
};
/**
 * Kept apart from `salesReport` because its button has another label and no panel is named for it.
 * GemsStockEvaluationPage writes its own row, as it downloads Excel.
 */
const stockReport: Asks = {
  opening: { steps: ['View Summary List'], isUnknownEmpty: true },
  others: [download('PDF')],
};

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
        { bringsData: true, hasNoTimeLimit: true, silentOn: ['loggedOut'] },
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
      ),
    ],
  },
  ReminderPage: loadsAnd(
    save('rescheduling', undefined, tap('Reschedule'), { request: /remindMeLater/ }),
    save('deleting', undefined, tap('Delete'), { request: /notificationRead/ }),
  ),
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

  ActiveStockPage: loadsAnd(searching, nextPage, picking('SalesAddPage', 'Add')),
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
  ActiveSilverStockPage: loadsAnd(picking('SilverSalesAddPage', 'Add')),
  ActiveSilverStockFilterPage: LOADS,
  ActiveSilverStockCartPage: NOTHING,
  ActiveSilverStockItemDetailPage: LOADS,
  ActiveSilverItemHistroyPage: LOADS,
  ActiveGemsStockPage: LOADS,
  ActiveGemsStockFilterPage: LOADS,
  ActiveGemsStockCartPage: NOTHING,
  ActiveGemsStockDetailPage: LOADS,
  ActiveGemsItemHistroyPage: LOADS,
  UpdateGemsStockStatusPage: status,

  AddStockPage: stockForm(
    'ActiveStockPage',
    newPiece,
    BACK,
    suggestions('Ex. Gold, Silver', 'go'),
    load('lots', openChoices, { ready: newPiece, hasNoTimeLimit: true }),
    save('uploading', newPiece, tap('Gallery', 'Use photo'), {
      bringsData: true,
      clearUp: tap('delete'),
    }),
  ),
  AddSilverStockPage: stockForm(
    'ActiveSilverStockPage',
    newSilver,
    BACK,
    load('design', type('Design No.', 'SD-103'), {
      request: /getDesignData/,
      steps: ['Next', 'Next'],
    }),
  ),
  AddPacketStockPage: stockForm('ActiveGemsStockPage', newPacket, [...BACK, 'Previous']),
  CloudGalleryPage: LOADS,

  // A shop without names is no fault.
  StockCheckNamePage: { opening: { silentOn: ['empty'] }, others: [finishing(newRun)] },
  AddStockCheckNamePage: loadsAnd(
    save('saving', typeNew('Stock check name', 'Tray '), tap('Save')),
  ),
  StockCheckPage: loadsAnd(
    searching,
    { ...nextPage, silentOn: [] }, // Whoever is told that nothing is left will finish the run.
    save('saving', tick, tap('Save', 'yes'), { request: /stockCheck\.json/ }),
    finishing(inTurn(newRun, tap('View Stock'))),
  ),
  StockCheckFilterPage: LOADS,
  CheckedStockItemsPage: LOADS,

  SalesAddPage: salesForm('SalesListPage'),
  SalesListPage: loadsAnd(searching, nextPage, sharing(), cancelling),
  SalesFilterPage: LOADS,
  SalesDetailPage: LOADS,
  InvoicePaymentPage: loadsAnd(paying('SalesDetailPage')),
  SilverSalesAddPage: salesForm('SilverSalesListPage'),
  SilverSalesListPage: loadsAnd(sharing(), cancelling),
  SilverSalesFilterPage: LOADS,
  SilverSalesDetailPage: loadsAnd(payments, paying('SilverSalesDetailPage')),
  GemsSalesAddPage: salesForm('GemsSalesListPage'),
  GemsStockForSalesPage: LOADS,
  GemsSalesListPage: loadsAnd(sharing(), cancelling),
  GemsInvoiceFilterPage: LOADS,
  GemsSalesDetailPage: loadsAnd(payments, paying('GemsSalesDetailPage')),

  PendingAddPage: approvalForm('PendingListPage'),
  PendingListPage: loadsAnd(sharing(), cancelling),
  PendingFilterPage: LOADS,
  PendingDetailPage: loadsAnd(contact),
  PendingStockPage: LOADS,
  PendingStockFilterPage: LOADS,
  StockForReturnPage: {
    opening: 'asks nothing',
    others: [save('returning', undefined, tap('RETURN', 'Yes'), { request: /returnMemo/ })],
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
  GemsPendingReturnPage: loadsAnd(takingBack),
  GemsPndingReturnFilterPage: LOADS,

  QuotationAddPage: quotationForm('QuotationListPage'),
  QuotationListPage: loadsAnd(sharing('Pdf'), sharing('Excel'), cancelling),
  QuotationFilterPage: LOADS,
  QuotationDetailPage: LOADS,
  SilverQuotationAddPage: quotationForm('SilverQuotationListPage'),
  SilverDesignStockPage: loadsAnd(picking('SilverQuotationAddPage', 'Add')),
  SilverQuotationItemDetailPage: { opening: { silentOn: ['offline'] } },
  SilverQuotationListPage: loadsAnd(sharing('Excel'), cancelling),
  SilverQuotationFilterPage: LOADS,
  SilverQuotationDetailPage: loadsAnd(
    load('design', tapFirst('detail-line button'), { silentOn: ['offline'] }),
  ),
  GemsQuotationAddPage: quotationForm('GemsQuotationListPage'),
  GemsQuotationListPage: loadsAnd(sharing(), cancelling),
  GemsQuotationFilterPage: LOADS,
  GemsQuotationDetailPage: LOADS,

  SalesReturnListPage: loadsAnd(sharing()),
  SalesReturnPage: returnForm('SalesReturnListPage'),
  SalesReturnDetailPage: LOADS,
  SilverSalesReturnListPage: loadsAnd(sharing()),
  SilverSalesReturnPage: returnForm('SilverSalesReturnListPage'),
  SilverSalesReturnDetailPage: LOADS,

  ListingPage: NOTHING,
  ReportCategoryPage: NOTHING,
  DailySalesPage: salesReport,
  MonthlySalesPage: salesReport,
  CategoryWiseSalesPage: salesReport,
  StockReportPage: stockReport,
  CustomerBalanceSheetPage: loadsAnd(searching, nextPage),
  CustomerBalanceDetailPage: salesReport,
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
  GemsStockEvaluationPage: { opening: { isUnknownEmpty: true }, others: [download('Excel')] },
};
