/*
 * Turns calls about silver stock, sales, approvals, quotations and returns into GET and POST
 * requests. Much comes from the base class, which is told the silver paths by `at`; what stands
 * here has its own parameters or form. Reads pick and rename filter fields into a query, and
 * writes hand a record to a form builder and post the fields it returns. The methods are function
 * fields, so they keep their `this` when passed on.
 */
import { Injectable } from '@angular/core';
import { FACETS, JewelsRequests } from '../jewels-requests';
import type {
  ApprovalReturnFilter,
  DesignFilter,
  DueListFilter,
  LookupKind,
  SilverListType,
  SilverStockFilter,
  SoldItemsFilter,
} from '../queries';
import type { Id } from '../records';
import { lineFields, pick, type Values } from '../request-fields';
import { LIST, SILENT } from '../request-service';
import type { SilverAnswers } from './answers';
import {
  approvalForm,
  quotationForm,
  returnForm,
  saleForm,
  stockForm,
  type PostedSilverApproval,
  type PostedSilverQuotation,
  type PostedSilverReturn,
  type PostedSilverSale,
  type SilverReturnEntry,
  type SilverStone,
} from './forms';

/** The requests of silver. */
@Injectable({ providedIn: 'root' })
export class SilverApiServiceProvider extends JewelsRequests<SilverAnswers> {
  /**
   * Keep this above the fields that call `choices` or `numbersFor`, since fields are set in the
   * order they are written. The base class's own field initializers run earlier still, when this
   * is not yet set.
   */
  protected readonly at = {
    stock: '/sj',
    sales: '/sj/sales',
    approvals: '/sj/memo_issue',
    quotations: '/sj/quotation',
    returns: '/sj/sales_return',
  };

  /**
   * `customer_id` is added only when it has a value, so a blank or null customer leaves no trace
   * in the query.
   */
  getStockList = (
    page: number,
    filter: SilverStockFilter,
    type: SilverListType,
    customer_id?: Id | null,
  ) =>
    this.get<SilverAnswers['getStockList']>(
      '/sj/stockListApi.json',
      {
        page,
        ...pick(filter, ...FACETS, 'price_unit'),
        ...priceRange(filter),
        ...pick(filter, 'universal_search', 'not_in_ids'),
        type,
        limit: '',
        ...(customer_id ? { customer_id } : {}),
      },
      LIST,
    );

  /**
   * Reads the same address as `getStockStatusData`, but page by page and silently.
   */
  getJewelItemHistory = (stock_id: Id, page: number) =>
    this.get<SilverAnswers['getJewelItemHistory']>('/sj/history.json', { stock_id, page }, SILENT);

  getStockStatusData = (stock_id: Id) => this.get('/sj/history.json', { stock_id });

  /**
   * The number goes in the query, so a slash in it is escaped: `D/1` is sent as `D%2F1`.
   */
  getStockDataByDesing_no = (design_no: string) =>
    this.get<SilverAnswers['getStockDataByDesing_no']>('/design/getDesignData.json', {
      design_no,
    });

  /** Saves a new item, or a stored one when `stock` has its id. */
  uploadProduct = (stock: Values, stones: readonly SilverStone[]) =>
    this.post('/sj/add.json', stockForm(stock, stones));

  /**
   * The call makes the function once, when the provider is created; callers then pass a page and a
   * search text.
   */
  getDesignNoList = this.choices('design');

  /**
   * Any `kind` other than `id` is sent as a barcode. Unlike in `getStockList`, a blank customer is
   * still sent.
   */
  getSalesItemDetail = (value: Id, kind: LookupKind, customer_id?: Id | null) =>
    this.get<SilverAnswers['getSalesItemDetail']>(
      '/sj/sales/stockDetail.json',
      { [kind === 'id' ? 'silver_stock_id' : 'barcode']: value, customer_id },
      SILENT,
    );

  saveNewSales = (sale: PostedSilverSale) => this.post('/sj/sales/add.json', saleForm(sale));

  saveNewPending = (approval: PostedSilverApproval) =>
    this.post('/sj/memo_issue/add.json', approvalForm(approval));

  /**
   * The due dates are renamed here, and only these four filter fields reach the server.
   */
  getPendingItemsList = (page: number, filter: ApprovalReturnFilter) =>
    this.getPage<SilverAnswers['getPendingItemsList']>(
      '/sj/memo_issue/memoReturn.json',
      page,
      {
        customer_id: filter.customer_id,
        date_from: filter.due_date_start,
        date_to: filter.due_date_end,
        general_search: filter.general_search,
      },
      SILENT,
    );

  /** Takes back what came of the approvals' lines. */
  returnPendingItems = (entries: readonly SilverReturnEntry[]) =>
    this.post(
      '/sj/memo_issue/returnMemoItem.json',
      entries.flatMap(entry =>
        lineFields(
          'SilverMemoIssuedItem',
          pick(entry, 'return_pcs', 'return_gwt', 'return_nwt', 'silver_memo_issued_item_id'),
        ),
      ),
    );

  /**
   * The prices go out under their own names, with no choice between piece and gram as in
   * `getStockList`.
   */
  getDesignList_ForQuotation = (page: number, filter: DesignFilter) =>
    this.getPage<SilverAnswers['getDesignList_ForQuotation']>(
      '/sj/quotation/getStockListFiltered.json',
      page,
      pick(
        filter,
        ...FACETS,
        'selling_price_from',
        'selling_price_to',
        'universal_search',
        'not_in_ids',
      ),
      LIST,
    );

  /**
   * `quotations` is a key of `at`, so the path becomes `/sj/quotation/toQuotationList.json`.
   */
  getQuotationDesignNo_List = this.numbersFor('quotations', 'toQuotationList');

  /** A design by its id, or the silver item that has a scanned code. */
  getQuotationItemDetail = (value: Id, kind: 'design_id' | 'barcode') => {
    // Path and key must change together: design 9 asks `stockDetail` with `design_id=9`, code `B9`
    // asks `scanBarcode` with `barcode_value=B9`.
    const [path, key] =
      kind === 'design_id' ? ['stockDetail', 'design_id'] : ['scanBarcode', 'barcode_value'];
    return this.get<SilverAnswers['getQuotationItemDetail']>(
      `/sj/quotation/${path}.json`,
      { [key]: value },
      SILENT,
    );
  };

  saveNewQuotation = (quotation: PostedSilverQuotation) =>
    this.post('/sj/quotation/add.json', quotationForm(quotation));

  /** The filter is that of the approvals. */
  getSalesReturnInvoices = (page: number, filter: DueListFilter) =>
    this.getPage<SilverAnswers['getSalesReturnInvoices']>(
      '/sj/sales_return/index.json',
      page,
      {
        customer_id: filter.customer_id,
        start_date: filter.start_due_date,
        end_date: filter.end_due_date,
        general_search: filter.general_search,
      },
      LIST,
    );

  /**
   * The filter's names differ from the server's: `notInvalues` becomes `not_in_ids`, and
   * `general_search` becomes `universal_search`.
   */
  getSoldItemsList = (page: number, filter: SoldItemsFilter) =>
    this.getPage<SilverAnswers['getSoldItemsList']>(
      '/sj/sales_return/getStockListFiltered.json',
      page,
      {
        customer_id: filter.customer_id,
        not_in_ids: filter.notInvalues,
        universal_search: filter.general_search,
      },
      SILENT,
    );

  saveRetrunInvoice = (record: PostedSilverReturn) =>
    this.post('/sj/sales_return/add.json', returnForm(record));
}

/** Prices for a piece or for a gram, whichever the list is narrowed by. */
function priceRange(filter: SilverStockFilter): Values {
  // Every unit but `pcs`, including `all`, reads the range by weight.
  const by = filter.price_unit === 'pcs' ? 'pcs_wise' : 'wt_wise';
  // The server gets one pair of names for both units: with `pcs`, a range of 100 to 500 by piece
  // is sent as these two fields.
  return {
    selling_price_from_per_unit: filter[`${by}_selling_price_from`],
    selling_price_to_per_unit: filter[`${by}_selling_price_to`],
  };
}
