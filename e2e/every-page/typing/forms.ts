/*
 * Lists the forms with number fields that the typing test goes through, keyed by the words that
 * title each test. A few builders make the entries for documents, returns, stock and carts;
 * payments are spelled out. For each entry the shop is first given its data, then the page is
 * reached and the open step leads on to the form, while the stored figures can be read before and
 * after a save.
 */
import type { Kind } from '../../../shop/model/documents';
import type { Shop } from '../../../shop/model/shop';
import { newest } from '../../../shop/testing';
import { inTurn, search, tap, tapFirst, type, type Step } from '../../steps';
import { choose } from '../failing/common-asks';
import type { PageName } from '../pages/page-classes';
import { ways } from '../pages/ways';
import { documentFigures, itemFigures, roughenItem, storedItem, writeDocument } from './stored';

/** A form with number fields, and the way to it. */
export interface Form {
  /** The page that opens the form, or the form itself. */
  on: PageName;
  /** Gives the shop what the form needs beyond the seed. */
  given?: (shop: Shop) => void;
  /**
   * Left out where reaching the page is enough, as with the carts.
   */
  open?: Step;
  /** The figures of the record that the form changes, as the shop has them now. */
  stored?: (shop: Shop) => object;
  /** The phone saves a cart at every key. */
  isCart?: true;
}

/**
 * The number is looked up when the step runs, not when the table is built, because the shop of a
 * test exists only then.
 */
const edit =
  (numberIn: (shop: Shop) => string, button: 'EDIT' | 'Edit'): Step =>
  user =>
    inTurn(search(numberIn(user.shop)), tap(button))(user);

function documentForm(on: PageName, kind: Exclude<Kind, 'return'>): Form {
  const { business } = ways[on];
  return {
    on,
    given: shop => {
      writeDocument(shop, business, kind);
    },
    open: edit(shop => newest(shop, business, kind).number, 'EDIT'),
    // Reads the newest document afresh at each call, so the same function serves before and after
    // the save.
    stored: shop => documentFigures(newest(shop, business, kind)),
  };
}

/**
 * Unlike the other documents, a return is not written here, so the shop must already hold one for
 * the business.
 */
function returnForm(on: PageName): Form {
  const { business } = ways[on];
  return {
    on,
    open: edit(shop => newest(shop, business, 'return').number, 'EDIT'),
    stored: shop => documentFigures(newest(shop, business, 'return')),
  };
}

/** A list of one approval to return from: a longer one keeps only the rows near the screen. */
function returnList(on: PageName): Form {
  const { business } = ways[on];
  return {
    on,
    given: shop => {
      writeDocument(shop, business, 'approval');
    },
    // Searching by number narrows the list to the approval, and ticking its first box selects a
    // row to return.
    open: async user => {
      await user.search(newest(user.shop, business, 'approval').number);
      await tapFirst('list-frame [type=checkbox]')(user);
    },
  };
}

function stockForm(on: PageName): Form {
  const { business } = ways[on];
  return {
    on,
    given: shop => {
      // Totals no longer match what they would be reckoned from, so a form that reckons them anew
      // on opening shows up in the untouched save. The item is still the one found afterwards: a
      // jewellery piece keeps its packet stones when one without a packet is added.
      roughenItem(shop, storedItem(shop, business));
    },
    open: edit(shop => storedItem(shop, business).number, 'Edit'),
    stored: shop => itemFigures(storedItem(shop, business)),
  };
}

/**
 * A cart has no record to compare, and the typist reads what it holds from localStorage instead of
 * sending it.
 */
const cart = (on: PageName): Form => ({ on, isCart: true });

export const forms: Record<string, Form> = {
  'an invoice of jewellery': documentForm('SalesListPage', 'sale'),
  'an invoice of silver': documentForm('SilverSalesListPage', 'sale'),
  'an invoice of gems': documentForm('GemsSalesListPage', 'sale'),
  'an approval of jewellery': documentForm('PendingListPage', 'approval'),
  'an approval of silver': documentForm('SilverPendingListPage', 'approval'),
  'an approval of gems': documentForm('MemoOutListPage', 'approval'),
  'a quotation of jewellery': documentForm('QuotationListPage', 'quotation'),
  'a quotation of silver': documentForm('SilverQuotationListPage', 'quotation'),
  'a quotation of gems': documentForm('GemsQuotationListPage', 'quotation'),
  'a return of jewellery': returnForm('SalesReturnListPage'),
  'a return of silver': returnForm('SilverSalesReturnListPage'),
  'silver back from approval': returnList('SilverPendingReturnPage'),
  'gems back from approval': returnList('GemsPendingReturnPage'),
  'a piece in stock': stockForm('ActiveStockPage'),
  'silver in stock': stockForm('ActiveSilverStockPage'),
  'a packet in stock': stockForm('ActiveGemsStockPage'),
  'a cart of jewellery': cart('ActiveStockCartPage'),
  'a cart of silver': cart('ActiveSilverStockCartPage'),
  'a cart of gems': cart('ActiveGemsStockCartPage'),
  "an invoice's payment": {
    on: 'InvoicePaymentPage',
    open: inTurn(
      choose('Currency', 'USD'),
      choose('Payment Method', 'Cash'),
      type('Enter amount', '90'),
    ),
  },
  "a customer's payment": {
    on: 'AddPaymentPage',
    open: inTurn(choose('CURRENCY', 'USD'), type('Payment', '90')),
  },
};
