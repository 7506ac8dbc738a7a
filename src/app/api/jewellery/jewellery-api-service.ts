/*
 * Turns what pages ask about jewellery into HTTP requests: reading stock, sales, approvals,
 * quotations and returns, and saving them. Each method puts its arguments into query or form
 * fields and hands these to the inherited `get`, `getPage` or `post`, and the typed answer goes
 * back to the caller. Documents and stock pieces pass through the builders of `./forms` before
 * they are posted. Operations that silver asks in the same way are inherited from
 * `JewelsRequests`, which completes its addresses from `at`.
 */
import { Injectable } from '@angular/core';
import { FACETS, JewelsRequests } from '../jewels-requests';
import type {
  DocumentListFilter,
  JewelleryListType,
  JewelleryStockFilter,
  LookupKind,
  Paging,
  SoldItemsFilter,
} from '../queries';
import type { Id, SuggestionAnswer } from '../records';
import { createFromDataObject, given, pick, queryText, type Values } from '../request-fields';
import { CHOICES, LIST, SILENT } from '../request-service';
import type { JewelleryAnswers } from './answers';
import {
  approvalForm,
  quotationForm,
  returnedPieces,
  returnForm,
  saleForm,
  stockForm,
  type LotStone,
  type NamedStone,
  type PostedJewelleryApproval,
  type PostedJewelleryQuotation,
  type PostedJewelleryReturn,
  type PostedJewellerySale,
  type ReturnedPiece,
} from './forms';

/** The requests of jewellery, and those for what the shop has only once. */
@Injectable({ providedIn: 'root' })
export class ApiServiceProvider extends JewelsRequests<JewelleryAnswers> {
  /**
   * The inherited operations prefix their addresses with these, so `getStockItemDetail` asks
   * `/jewellery_stock/stockDetail.json`. Field initialisers of the base classes run before this
   * one, so code there may read `this.at` only inside a function that is called later, not while
   * the object is being built.
   */
  protected readonly at = {
    stock: '/jewellery_stock',
    sales: '/jewellery_sale',
    approvals: '/jewellery_memo_issue',
    quotations: '/jewellery_quotation',
    returns: '/jewellery_sales_return',
  };

  /** The customer comes with the filter where this has one, or else by itself. */
  getStockList = (
    page: number,
    filter: JewelleryStockFilter,
    type: JewelleryListType,
    customer_id?: Id | null,
  ) =>
    this.get<JewelleryAnswers['getStockList']>(
      '/jewellery_stock/getStockListFiltered.json',
      {
        page,
        ...pick(
          filter,
          ...FACETS,
          'certificate_type_id',
          'selling_price_from',
          'selling_price_to',
          'universal_search',
          'not_in_ids',
        ),
        type,
        limit: '',
        ...given({ customer_id: filter.customer_id }),
        ...(customer_id ? { customer_id } : {}),
      },
      LIST,
    );

  getJewelItemHistory = (stock_no: string, page: number) =>
    this.get<JewelleryAnswers['getJewelItemHistory']>(
      '/jewellery_stock/history.json',
      { stock_no, page },
      SILENT,
    );

  /**
   * Reads by GET from the address that `updateStockStatus` posts to; the HTTP method alone tells
   * reading from changing.
   */
  getStockStatusData = (stock_no: string) =>
    this.get<JewelleryAnswers['getStockStatusData']>('/jewellery_stock/updateStatus.json', {
      stock_no,
    });

  /**
   * The piece is named in the address and the change in the form, where the fields are grouped
   * under the record's name, as in `JewelleryStock[remarks]`.
   */
  updateStockStatus = (change: { update_status: Id; remarks: string }, stock_no: string) =>
    this.post(
      `/jewellery_stock/updateStatus.json?${queryText({ stock_no })}`,
      createFromDataObject('JewelleryStock', change),
    );

  /** Saves a new piece, or a stored one when `stock` has its id. */
  uploadProduct = (stock: Values, stones: readonly NamedStone[], lots: readonly LotStone[]) =>
    this.post('/jewellery_stock/add.json', stockForm(stock, stones, lots));

  /** Gems lots that a piece can be set from; the list can be long, and may take its time. */
  getLotNoForJewellery = (
    page: number,
    q: string | null | undefined,
    update_jewellery_stock_id: Id,
    need_paging: Paging = 'yes',
  ) =>
    this.get<SuggestionAnswer>(
      '/jewellery_stock/gemsStockList.json',
      { page, update_jewellery_stock_id, need_paging, ...given({ q }) },
      { ...CHOICES, timeLimit: 0 },
    );

  /**
   * Only the kind 'id' looks up by id; without a kind the value counts as a scanned code. So (12,
   * 'id') sends `stock_id` 12, but 12 alone sends `barcode` 12, and a caller that holds an id must
   * say so.
   */
  getSalesItemDetail = (value: Id, kind?: LookupKind) =>
    this.get<JewelleryAnswers['getSalesItemDetail']>(
      '/jewellery_sale/stockDetail.json',
      kind === 'id' ? { stock_id: value } : { barcode: value },
      SILENT,
    );

  saveNewSales = (sale: PostedJewellerySale) =>
    this.post('/jewellery_sale/add.json', saleForm(sale));

  /**
   * Posts the approval under the address that the inherited `getPendingList` and
   * `getPendingItemDetail` read from, so a change of `at.approvals` has to be made here too.
   */
  saveNewPending = (approval: PostedJewelleryApproval) =>
    this.post('/jewellery_memo_issue/add.json', approvalForm(approval));

  getPendingItemsList = (
    page: number,
    filter: Record<'customer_id' | 'date_from' | 'date_to' | 'general_search', string>,
  ) =>
    this.getPage(
      '/jewellery_memo_issue/memoReturn.json',
      page,
      pick(filter, 'customer_id', 'date_from', 'date_to', 'general_search'),
      SILENT,
    );

  /** Takes pieces back that are out on approval: by piece, or by the ids of approval lines. */
  returnPendingItems = (
    ids: readonly Id[],
    pieces: readonly ReturnedPiece[],
    mode: 'usingStock' | 'usingReturnListing',
  ) =>
    this.get(
      '/jewellery_memo_issue/returnMemoItem.json',
      mode === 'usingStock'
        ? { return_using: mode, ...returnedPieces(pieces) }
        : { return_using: mode, id: ids },
    );

  /**
   * `numbersFor` runs once, when the service is built, and gets the key of `at` rather than an
   * address; the field holds what it returns.
   */
  getQuotationStockNo_List = this.numbersFor('quotations', 'toQuotationList');

  /**
   * Follows the same rule for `kind` as `getSalesItemDetail`, but asks under quotations and has an
   * answer type of its own.
   */
  getQuotationItemDetail = (value: Id, kind?: LookupKind) =>
    this.get<JewelleryAnswers['getQuotationItemDetail']>(
      '/jewellery_quotation/stockDetail.json',
      kind === 'id' ? { stock_id: value } : { barcode: value },
      SILENT,
    );

  saveNewQuotation = (quotation: PostedJewelleryQuotation) =>
    this.post('/jewellery_quotation/add.json', quotationForm(quotation));

  getSalesReturnInvoices = (page: number, filter: DocumentListFilter) =>
    this.getPage<JewelleryAnswers['getSalesReturnInvoices']>(
      '/jewellery_sales_return/index.json',
      page,
      pick(filter, 'customer_id', 'start_date', 'end_date', 'general_search'),
      LIST,
    );

  /**
   * `notInvalues` is one text of ids joined with commas, such as "4,9", unlike the array that
   * `getSalesStockNo_List` takes.
   */
  getSoldItemsList = (page: number, filter: SoldItemsFilter) =>
    this.getPage<JewelleryAnswers['getSoldItemsList']>(
      '/jewellery_sales_return/soldList.json',
      page,
      pick(filter, 'customer_id', 'notInvalues', 'general_search'),
      SILENT,
    );

  /**
   * The inherited `getBasicDetalForNewSalesReturn` and `getReturnInvoiceDataForEdit` fetch by GET,
   * from this same address, what the form starts with.
   */
  saveRetrunInvoice = (record: PostedJewelleryReturn) =>
    this.post('/jewellery_sales_return/add.json', returnForm(record));
}
