/*
 * Supplies the gems addresses and the requests for sales, approvals and quotations that differ
 * from what `LineRequests` offers. The usual path of a line is a search for its number, a lookup
 * of the packet, then a save, for which a form function turns the document into fields. Approval
 * lines can later be listed by `getPendingItemsList` and handed back with `returnPendingItems`.
 */
import type { SalesPayment } from '../document-forms';
import { LineRequests } from '../line-requests';
import type { ApprovalReturnFilter, DueListFilter, LookupKind, Paging } from '../queries';
import type { Id, SuggestionAnswer } from '../records';
import { createFromDataObject, given, lineFields, pick, queryText } from '../request-fields';
import { LIST, SILENT } from '../request-service';
import type { GemsAnswers } from './answers';
import {
  approvalForm,
  quotationForm,
  saleForm,
  type GemsReturnEntry,
  type PostedGemsApproval,
  type PostedGemsQuotation,
  type PostedGemsSale,
} from './forms';

/** The gems line's own requests for its documents. */
export abstract class GemsDocumentRequests extends LineRequests<GemsAnswers> {
  /**
   * Set only after the base class's constructor has finished, so a field initialiser in the base
   * class can't read it yet.
   */
  protected readonly at = {
    stock: '/gems_stock',
    sales: '/gems_sales',
    approvals: '/gems_memo_issue',
    quotations: '/gems_quotation',
  };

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
   * Only the kind `id` looks up by id: with it, 12 is sent as `gems_stock_id=12`. Any other kind,
   * or none, sends `barcode=12`.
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
   * The invoice number goes in the address and the payment in the body, under `SalesPayment`.
   * `queryText` builds the query part.
   */
  sendPaymentInfo_Gems = (invoice_no: string, payment: SalesPayment) =>
    this.post(
      `/gems_sales/receivePayment.json?${queryText({ invoice_no })}`,
      createFromDataObject('SalesPayment', payment),
    );

  /**
   * The filter's due dates go out as plain `start_date` and `end_date`, so on this address those
   * names mean the due date.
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
   * Picks the field by `kind` just as `getStockItemDetailForSale` does, but asks the approvals'
   * address.
   */
  getStockItemDetailForPending = (value: Id, customer_id?: Id | null, kind?: LookupKind) =>
    this.get<GemsAnswers['getStockItemDetailForPending']>('/gems_memo_issue/stockDetail.json', {
      [kind === 'id' ? 'gems_stock_id' : 'barcode']: value,
      ...given({ customer_id }),
    });

  saveNewPending = (approval: PostedGemsApproval) =>
    this.post('/gems_memo_issue/add.json', approvalForm(approval));

  /**
   * The customer and stone filters are sent under plural names, `customer_ids` and `stone_ids`.
   * The due dates keep theirs, unlike in `getPendingList`.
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
   * Runs during construction, when `at` above is already set; placed before `at`, the call would
   * find it undefined.
   */
  getQuotationSKUno = this.numbersFor('quotations', 'toQuotationList');

  saveNewQuotation = (quotation: PostedGemsQuotation) =>
    this.post('/gems_quotation/add.json', quotationForm(quotation));
}
