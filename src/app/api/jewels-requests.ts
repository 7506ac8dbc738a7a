import type { BusinessAnswers } from './business-requests';
import { CompanyRequests } from './company/company-requests';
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
import type { AnswerEnvelope, FileAnswer, Id, SuggestionAnswer } from './records';
import { createFromDataObject, given, pick, queryText } from './request-fields';
import { LIST, SILENT } from './request-service';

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
export abstract class JewelsRequests<A extends JewelsAnswers> extends CompanyRequests<A> {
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
}
