/*
 * Supplies the part of a sales form that is shared by lines known by a stock number. Subclasses
 * say where stock data sits in a line or record, and how a cart record becomes a line; the class
 * builds on that to fill the invoice from the cart, find an item's code and open the stock list.
 * The lines and the customer are read from the form's own state whenever they are needed, so
 * searches follow the invoice as it stands.
 */
import { Directive, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { NewSaleAnswer } from '../../api/document-records';
import type { Id, StockStatus } from '../../api/records';
import type { SilverApiServiceProvider } from '../../api/silver/silver-api-service';
import type { PageRef } from '../../core/navigation';
import { MyCartProvider } from '../../goods/carts';
import type { SaleLine } from './sale-lines';
import { SalesForm } from './sales-form';
import type { SalesKind, SalesRequests } from './sales-kind';

/** What is data in both lines, and the same. */
export const JEWELS_SALES = {
  money: { paidFollows: 'stored rows', newTermPaid: '0', spreadsOnlyAboveZero: true },
  isNewCustomerOffered: false,
  stockField: {
    hint: 'Find by stock no.',
    heading: 'Stock List',
    searchHint: 'Search Stock No.',
    none: 'Stock No. not found!',
  },
  shippingFollows: false,
  payableCaption: 'Amount Payable(In',
} satisfies Partial<SalesKind>;

/** The requests that both services have in the same words. */
type JewelsApi = Pick<
  SilverApiServiceProvider,
  'getBasicDetalForNewSales' | 'getCustomerList' | 'getCustomerTerms' | 'getSalesStockNo_List'
> & { getInoiceDataForEdit: (invoiceNo: string) => Observable<NewSaleAnswer> };

/** A stock list out of which items are picked. */
interface StockList {
  selected_StockIds: readonly Id[];
  invoiceFilter: boolean;
  stockTypeForInvoice?: string;
  customer_id?: Id;
}

interface JewelsStock {
  stock_no: string;
  barcode: string | null;
  status: StockStatus;
}

const SOLD_FROM_CART = [1, 3]; // Active and on approval

/** Jewellery and silver have one cart, the same stock list, and are known by their stock numbers. */
@Directive()
export abstract class JewelsSalesForm<L extends SaleLine, R extends object> extends SalesForm<
  L,
  R
> {
  private readonly carts = inject(MyCartProvider);

  /**
   * The page that advanceSearch opens; it has to accept the StockList parameters.
   */
  protected abstract readonly stockList: PageRef<StockList>;
  /**
   * Must cope with both shapes: cartLines passes raw cart records, codeOf passes finished lines.
   */
  protected abstract stockOf(item: L | R): JewelsStock;
  protected abstract takenIn(record: R): L;

  /**
   * Saving is left out, so a subclass has to add it. Requests given as bare references are
   * detached from `api` and must work without being called as its methods.
   */
  protected asked(api: JewelsApi): Omit<SalesRequests<L>, 'save'> {
    return {
      newSale: api.getBasicDetalForNewSales,
      storedSale: api.getInoiceDataForEdit,
      customers: (page, text) => api.getCustomerList(page, text, 'yes'),
      terms: api.getCustomerTerms,
      // Reads lines and customer at each call rather than when the requests are built, so items
      // added since then are included.
      stockNumbers: (page, text) =>
        api.getSalesStockNo_List(page, text, this.sale.lines.selected_StockIds, this.customerId),
    };
  }

  protected cartLines(): L[] {
    // The cast is not checked at run time: R has to be the type of record that the cart holds.
    const records = this.carts.getCartItems_JS() as R[];
    // Filtering comes first, so takenIn sees only sellable records: of statuses 1, 2 and 3, the
    // record with 2 is dropped.
    return records
      .filter(record => SOLD_FROM_CART.includes(this.stockOf(record).status))
      .map(record => this.takenIn(record));
  }

  protected emptyCart(): void {
    this.carts.removeAllJSCartItems();
  }

  protected advanceSearch(): void {
    void this.navigation.push(this.stockList, {
      selected_StockIds: this.sale.lines.selected_StockIds,
      invoiceFilter: true,
      stockTypeForInvoice: 'activeNSelectCustomerPending',
      customer_id: this.customerId,
    });
  }

  protected codeOf(line: L): string | null {
    const { stock_no, barcode } = this.stockOf(line);
    // For stock number 'A7' and barcode '901', 'auto_generated' gives 'A7' and any other setting
    // '901'. The barcode may be null, so callers have to allow for a line without a code.
    return this.session.getJewelsBarcodeType() === 'auto_generated' ? stock_no : barcode;
  }
}
