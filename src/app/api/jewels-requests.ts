import { BusinessRequests, type BusinessAnswers } from './business-requests';
import { customerForm, uncheckedStockForm } from './company/forms';
import type {
  CloudImage,
  ContactPersonRow,
  CustomerBalance,
  CustomerPayment,
  CustomerTermRow,
  NewCustomer,
  ReminderEntry,
  RowRange,
  SavedStockCheck,
  StockCheck,
  StockCheckAnswer,
  UncheckedStockFilter,
} from './company/records';
import type { SalesPayment } from './document-forms';
import type { NewDocumentAnswer } from './document-records';
import type {
  DueListFilter,
  FileRequest,
  LookupKind,
  Paging,
  RangeReportFilter,
  ReportPage,
} from './queries';
import type {
  AnswerEnvelope,
  Currency,
  Customer,
  CustomerTermsAnswer,
  FileAnswer,
  Id,
  PagedAnswer,
  SuggestionAnswer,
} from './records';
import { createFromDataObject, given, pick, queryText } from './request-fields';
import { CHOICES, LIST, SILENT } from './request-service';

/** What stock lists are narrowed by, in the order of their queries. */
export const FACETS = [
  'metal_id',
  'metal_color_id',
  'metal_purity_id',
  'category_id',
  'sub_category_id',
] as const;

/** What jewellery and silver answer each in its own way, by operation. */
export type JewelsAnswers = BusinessAnswers &
  Record<
    | 'getStockItemDetail'
    | 'getStockDataByIdForUpdate'
    | 'getPaymentInfo'
    | 'getPendingList'
    | 'getPendingItemDetail'
    | 'getSalesReturnInvoiceDetail'
    | 'getReturnInvoiceDataForEdit'
    | 'getCategryWiseSalesReport',
    AnswerEnvelope
  >;

/** What jewellery and silver ask alike, and gems don't, each at its own address. */
export abstract class JewelsRequests<A extends JewelsAnswers> extends BusinessRequests<A> {
  protected abstract override readonly at: Record<
    'stock' | 'sales' | 'approvals' | 'quotations' | 'returns',
    string
  >;

  getStockItemDetail = (stock_no: string) =>
    this.get<A['getStockItemDetail']>(`${this.at.stock}/stockDetail.json`, { stock_no }, SILENT);

  getStockDataByIdForUpdate = (stock_no: string) =>
    this.get<A['getStockDataByIdForUpdate']>(`${this.at.stock}/add.json`, { stock_no });

  getSalesStockNo_List = (
    page: number,
    q: string | null | undefined,
    notInvalues: readonly Id[],
    customer_id: Id,
    need_paging: Paging = 'yes',
  ) =>
    this.get<SuggestionAnswer>(`${this.at.sales}/toSaleList.json`, {
      page,
      need_paging,
      notInvalues,
      customer_id,
      ...given({ q }),
    });

  getPaymentInfo = (invoice_no: string) =>
    this.get<A['getPaymentInfo']>(`${this.at.sales}/receivePayment.json`, { invoice_no });

  sendPaymentInfo = (invoice_no: string, payment: SalesPayment) =>
    this.post(
      `${this.at.sales}/receivePayment.json?${queryText({ invoice_no })}`,
      createFromDataObject('SalesPayment', payment),
    );

  getPendingList = (page: number, filter: DueListFilter) =>
    this.getPage<A['getPendingList']>(
      `${this.at.approvals}/index.json`,
      page,
      pick(filter, 'customer_id', 'start_due_date', 'end_due_date', 'general_search'),
      LIST,
    );

  getPendingStockNo_List = this.numbersFor('approvals', 'toMemoList');

  getPendingItemDetail = (value: Id, kind?: LookupKind) =>
    this.get<A['getPendingItemDetail']>(
      `${this.at.approvals}/stockDetail.json`,
      kind === 'id' ? { stock_id: value } : { barcode: value },
      SILENT,
    );

  getQuotationExcel = (file: FileRequest) =>
    this.get<FileAnswer>(
      `${this.at.quotations}/excelQuotation.json`,
      pick(file, 'invoice_no', 'type'),
    );

  getSalesReturnPdf = (file: FileRequest) =>
    this.get<FileAnswer>(`${this.at.returns}/pdfView.json`, pick(file, 'invoice_no', 'type'));

  getSalesReturnInvoiceDetail = (invoice_no: string) =>
    this.get<A['getSalesReturnInvoiceDetail']>(
      `${this.at.returns}/view.json`,
      { invoice_no },
      SILENT,
    );

  getBasicDetalForNewSalesReturn = () => this.get<NewDocumentAnswer>(`${this.at.returns}/add.json`);

  getReturnInvoiceDataForEdit = (invoice_no: string) =>
    this.get<A['getReturnInvoiceDataForEdit']>(`${this.at.returns}/add.json`, { invoice_no });

  getCategryWiseSalesReport = (filter: RangeReportFilter & { category_id: Id }, page: ReportPage) =>
    this.getPage<A['getCategryWiseSalesReport']>(
      `${this.at.sales}/categoryWiseSales.json`,
      page,
      pick(filter, 'start_date', 'end_date', 'type', 'category_id'),
      SILENT,
    );

  getCurrencyList = () =>
    this.get<AnswerEnvelope & { results?: Currency[] }>('/currency/select2List.json', { q: '' });

  getCustomerList = (page: number, q?: string | null, need_paging?: Paging) =>
    this.get<SuggestionAnswer>('/customer/select2List.json', {
      type: 'Category',
      page,
      need_paging,
      ...given({ q }),
    });

  getCategoryList = this.categories('Category');
  getSubCategoryList = this.categories('SubCategory');
  getMetalsList = this.choices('metal');
  getMetalPurityList = this.choices('metal_purity');
  getMetalColorList = this.choices('metal_color');
  getCetificatesList = this.choices('certificate_type');
  getSupplierList = this.choices('supplier');
  getStonesList = this.choices('stone');

  getCloudImages = (page: number, search_value: string, previous_checked: readonly Id[]) =>
    this.get<PagedAnswer & { data?: CloudImage[] }>(
      '/gallery/gallerySelectionRecords.json',
      { page, search_value, previous_checked },
      LIST,
    );

  getCustomerTerms = (customer_id: Id) =>
    this.get<CustomerTermsAnswer>('/customer/customerTerms.json', { customer_id }, SILENT);

  addNewCustomer = (
    customer: NewCustomer,
    persons: readonly ContactPersonRow[],
    terms: readonly CustomerTermRow[],
  ) =>
    this.post<AnswerEnvelope & { customer_data?: { Customer: Customer } }>(
      '/customer/add.json',
      customerForm(customer, persons, terms),
    );

  getBalanceSheet = (general_search: string, page: number) =>
    this.getPage<PagedAnswer & { quotation_invoices?: CustomerBalance[] }>(
      '/customer/customerBalanceIndex.json',
      page,
      { general_search },
      SILENT,
    );

  crDrCustomerAcount = (payment: CustomerPayment) =>
    this.post('/customer/addPayment.json?', createFromDataObject('CustomerBalanceSheet', payment));

  /** `type` names kinds of reminders, joined with commas. */
  getRemindersList = (page: number, type: string) =>
    this.get<PagedAnswer & { notifications?: ReminderEntry[] }>(
      '/notification/getNotifications.json',
      { page, type },
      SILENT,
    );

  setMarkAsReadToReminder = (notification_id: Id) =>
    this.get('/notification/notificationRead.json', { notification_id });

  setAsLaterToReminder = (notification_id: Id) =>
    this.get('/notification/remindMeLater.json', { notification_id });

  getStockCheckNamesList = () =>
    this.get<SuggestionAnswer>(
      '/jewellery_stock_check/select2List.json?q=&page=1&need_paging=no&limit',
    );

  getActiveStockCount = () =>
    this.get<AnswerEnvelope & { active_count?: number }>('/jewellery_stock_check/add.json');

  addNewStockCheckName = (check: StockCheck) =>
    this.post<AnswerEnvelope & { saved_data?: SavedStockCheck }>(
      '/jewellery_stock_check/add.json?',
      createFromDataObject('JewelleryStockCheck', check),
    );

  setFinishStockCheck = (jewellery_stock_check_id: Id) =>
    this.get('/jewellery_stock_check/checkDone.json', { jewellery_stock_check_id });

  getUncheckStockList = (filter: UncheckedStockFilter) =>
    this.post<StockCheckAnswer>(
      '/jewellery_stock_check/stockCheckData.json',
      uncheckedStockForm(filter),
      LIST,
    );

  getStockCheckCartList = (
    request: RowRange & { stock_check_id: Id; cartItemIds: readonly Id[] },
  ) =>
    this.post<StockCheckAnswer>(
      '/jewellery_stock_check/stockCheckData.json',
      [
        ['jewellery_stock_check_id', request.stock_check_id],
        ['category_id', ''],
        ['sub_category_id', ''],
        ['start', request.start],
        ['length', request.length],
        ['checked_jewellery_stock_id', request.cartItemIds],
      ],
      SILENT,
    );

  /** The codes stand in `message`, by the id of the piece. */
  getAllBarcodeForStockCheck = (jewellery_stock_check_id: Id) =>
    this.get<AnswerEnvelope>(
      '/jewellery_stock_check/barcodeJson.json',
      { jewellery_stock_check_id },
      SILENT,
    );

  getCheckedStockList = (jewellery_stock_check_id: Id, start: number, length: number) =>
    this.post<StockCheckAnswer>(
      '/jewellery_stock_check/stockCheckedData.json',
      Object.entries({ jewellery_stock_check_id, start, length }),
      SILENT,
    );

  saveCheckedStock = (jewellery_stock_check_id: Id, ids: readonly Id[]) =>
    this.post(
      '/jewellery_stock_check/stockCheck.json',
      createFromDataObject('JewelleryStockCheck', {
        jewellery_stock_check_id,
        added_jewellery_stock_id: ids,
      }),
    );

  private categories(type: 'Category' | 'SubCategory') {
    return (page: number, q?: string | null, need_paging?: Paging) =>
      this.get<SuggestionAnswer>(
        '/category/select2List.json',
        { type, page, need_paging, ...given({ q }) },
        CHOICES,
      );
  }

  protected choices(master: string) {
    return (page: number, q?: string | null, need_paging: Paging = 'yes') =>
      this.get<SuggestionAnswer>(
        `/${master}/select2List.json`,
        { page, need_paging, ...given({ q }) },
        CHOICES,
      );
  }
}
