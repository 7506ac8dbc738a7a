/*
 * Builds the server requests for gems stock, sales, memos and quotations. Reads go out through
 * `get`, or through `getPage` where the answer comes in pages, and the functions of the forms
 * module turn what is saved into fields for `post`. These helpers come from the base class, as do
 * the requests that the kinds of document share, which find their paths in `at`. Methods are arrow
 * functions held in fields, so they keep their `this` when passed around.
 */
import { Injectable } from '@angular/core';
import { BusinessRequests } from '../business-requests';
import type { SalesPayment } from '../document-forms';
import type {
  ApprovalReturnFilter,
  DueListFilter,
  GemsListType,
  GemsStockFilter,
  LookupKind,
  Paging,
  RangeReportFilter,
  ReportPage,
  ReportType,
} from '../queries';
import type { Id, SuggestionAnswer } from '../records';
import {
  createFromDataObject,
  given,
  lineFields,
  pick,
  queryText,
  type Values,
} from '../request-fields';
import { LIST, SILENT } from '../request-service';
import type { GemsAnswers } from './answers';
import {
  approvalForm,
  quotationForm,
  saleForm,
  stockForm,
  type CertificateRow,
  type GemsReturnEntry,
  type PostedGemsApproval,
  type PostedGemsQuotation,
  type PostedGemsSale,
} from './forms';

/** The requests of gems. */
@Injectable({ providedIn: 'root' })
export class GemsApiServiceProvider extends BusinessRequests<GemsAnswers> {
  /**
   * Stands above the other fields because initializers run from top to bottom: it is set by the
   * time `numbersFor` is called for getQuotationSKUno.
   */
  protected readonly at = {
    stock: '/gems_stock',
    sales: '/gems_sales',
    approvals: '/gems_memo_issue',
    quotations: '/gems_quotation',
  };

  /**
   * `pick` fixes which filters are sent and in what order; a new filter must be named here to
   * reach the server.
   */
  getGemsStockList = (page: number, filter: GemsStockFilter, type: GemsListType) =>
    this.get<GemsAnswers['getGemsStockList']>(
      '/gems_stock/getStockListFiltered.json',
      {
        type,
        page,
        ...pick(
          filter,
          'stone_id',
          'shape_id',
          'size_id',
          'cut_id',
          'color_id',
          'origin_id',
          'quality_id',
          'certification_type',
          'selling_price_to',
          'selling_price_from',
          'in_type',
          'customer_id',
          'not_in_ids',
          'general_search',
        ),
      },
      LIST,
    );

  /**
   * Anything but 'barcode' is looked up by id, also when `kind` is left out. The lookups for a
   * sale and a memo default the other way.
   */
  getStockItemDetail = (value: Id, kind?: LookupKind) =>
    this.get<GemsAnswers['getStockItemDetail']>('/gems_stock/stockDetail.json', {
      [kind === 'barcode' ? 'barcode' : 'id']: value,
    });

  getItemHistory = (id: Id, page: number) =>
    this.get<GemsAnswers['getItemHistory']>('/gems_stock/history.json', { id, page }, SILENT);

  /** Saves a new packet, or a stored one when `packet` has its id. */
  uploadProduct = (packet: Values, certificates: readonly CertificateRow[]) =>
    this.post('/gems_stock/add/Stock.json', stockForm(packet, certificates));

  getStockDataByIdForUpdate = (id: Id) =>
    this.get<GemsAnswers['getStockDataByIdForUpdate']>('/gems_stock/add/Stock.json', { id });

  /**
   * `choices` can be called here because it is a method on the prototype, which exists before the
   * fields are set.
   */
  getSupplierList = this.choices('supplier');
  getShapeList = this.choices('shape');
  getSizeList = this.choices('size');
  getStoneList = this.choices('stone');
  getCutList = this.choices('cut');
  getColorList = this.choices('color');
  getQualityList = this.choices('quality');
  getOriginList = this.choices('origin');
  getFluorescenceList = this.choices('fluorescence');
  getTreatmentList = this.choices('treatment');
  getLabList = this.choices('lab');

  /**
   * An export passes an empty page, which is sent as `page=`.
   */
  getStoneWiseSalesReport = (filter: RangeReportFilter & { stone_id: Id }, page: ReportPage) =>
    this.getPage<GemsAnswers['getStoneWiseSalesReport']>(
      '/gems_sales/stoneWiseSales.json',
      page,
      pick(filter, 'start_date', 'end_date', 'type', 'stone_id'),
      SILENT,
    );

  getStockEvaluationReport = (
    stone_id: Id,
    universal_search: string,
    type: ReportType,
    page: number,
  ) =>
    this.getPage<GemsAnswers['getStockEvaluationReport']>(
      '/gems_stock/stockEvaluation.json',
      page,
      { stone_id, universal_search, type },
      SILENT,
    );

  /**
   * A null `q` or `customer_id` is left out, but an empty text is sent. The default 'yes' replaces
   * undefined.
   */
  getSalesSKUno = (
    page: number,
    q: string | null | undefined,
    need_paging: Paging = 'yes',
    customer_id?: Id | null,
  ) =>
    this.get<SuggestionAnswer>('/gems_sales/toSaleList.json', {
      page,
      need_paging,
      notInvalues: '',
      ...given({ q, customer_id }),
    });

  /**
   * Without a `kind` the value counts as a barcode, so an id needs 'id': (5, 7, 'id') gives
   * gems_stock_id=5&customer_id=7.
   */
  getStockItemDetailForSale = (value: Id, customer_id?: Id | null, kind?: LookupKind) =>
    this.get<GemsAnswers['getStockItemDetailForSale']>('/gems_sales/stockDetail.json', {
      [kind === 'id' ? 'gems_stock_id' : 'barcode']: value,
      ...given({ customer_id }),
    });

  saveNewSales = (sale: PostedGemsSale) => this.post('/gems_sales/add.json', saleForm(sale));

  getPaymentInfo_Gems = (invoice_no: string) =>
    this.get<GemsAnswers['getPaymentInfo_Gems']>('/gems_sales/receivePayment.json', {
      invoice_no,
    });

  /**
   * The invoice number travels in the URL's query, and the payment alone in the body.
   */
  sendPaymentInfo_Gems = (invoice_no: string, payment: SalesPayment) =>
    this.post(
      `/gems_sales/receivePayment.json?${queryText({ invoice_no })}`,
      createFromDataObject('SalesPayment', payment),
    );

  /**
   * The due dates are sent as start_date and end_date, so `pick` would give the wrong names.
   */
  getPendingList = (page: number, filter: DueListFilter) =>
    this.getPage<GemsAnswers['getPendingList']>(
      '/gems_memo_issue/index.json',
      page,
      {
        customer_id: filter.customer_id,
        start_date: filter.start_due_date,
        end_date: filter.end_due_date,
        general_search: filter.general_search,
      },
      LIST,
    );

  getPendingSKUno = (page: number, q?: string | null, need_paging: Paging = 'yes') =>
    this.get<SuggestionAnswer>('/gems_memo_issue/toMemoList.json', {
      page,
      need_paging,
      ...given({ q }),
    });

  /**
   * As for a sale, the value is a barcode unless `kind` is 'id'.
   */
  getStockItemDetailForPending = (value: Id, customer_id?: Id | null, kind?: LookupKind) =>
    this.get<GemsAnswers['getStockItemDetailForPending']>('/gems_memo_issue/stockDetail.json', {
      [kind === 'id' ? 'gems_stock_id' : 'barcode']: value,
      ...given({ customer_id }),
    });

  saveNewPending = (approval: PostedGemsApproval) =>
    this.post('/gems_memo_issue/add.json', approvalForm(approval));

  /**
   * The server takes plural names here, customer_ids and stone_ids, each a comma-separated text.
   */
  getPendingItemsList = (page: number, filter: ApprovalReturnFilter & { stone_id: string }) =>
    this.getPage<GemsAnswers['getPendingItemsList']>(
      '/gems_memo_issue/memoReturn.json',
      page,
      {
        customer_ids: filter.customer_id,
        stone_ids: filter.stone_id,
        ...pick(filter, 'due_date_start', 'due_date_end', 'general_search'),
      },
      SILENT,
    );

  /** Takes back what came of the memos' lines. */
  returnPendingItems = (entries: readonly GemsReturnEntry[]) =>
    this.post(
      '/gems_memo_issue/returnMemoItem.json',
      entries.flatMap(entry =>
        lineFields(
          'GemsMemoIssuedItem',
          pick(entry, 'return_pcs', 'return_wt', 'gems_memo_issued_item_id'),
        ),
      ),
    );

  /**
   * Its third argument lists ids to leave out: [3, 4] is sent as notInvalues=3%2C4.
   */
  getQuotationSKUno = this.numbersFor('quotations', 'toQuotationList');

  saveNewQuotation = (quotation: PostedGemsQuotation) =>
    this.post('/gems_quotation/add.json', quotationForm(quotation));

  /**
   * Makes the lookup for one master, whose name becomes the first part of the path. An omitted
   * `need_paging` has no default here and goes out empty.
   */
  private choices(master: string) {
    return (page: number, q?: string | null, need_paging?: Paging) =>
      this.get<SuggestionAnswer>(`/${master}/select2List.json`, {
        page,
        need_paging,
        ...given({ q }),
      });
  }
}
