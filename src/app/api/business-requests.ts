/*
 * Holds the requests that several businesses share, and leaves to each subclass the beginnings of
 * its addresses and, through `A`, the types of its answers. Each method adds a fixed ending to one
 * of those beginnings and passes on the fields that the address takes. Sales, approvals and
 * quotations follow the same pattern: `view.json` for the details, `add.json` for the form,
 * `pdfView.json` for the document and `deactivate.json` to cancel.
 */
import type { NewDocumentAnswer, NewSaleAnswer } from './document-records';
import type {
  DailyReportFilter,
  DocumentListFilter,
  FileRequest,
  MonthlyReportFilter,
  Paging,
  ReportPage,
  ReportType,
} from './queries';
import type { AnswerEnvelope, FileAnswer, GalleryImage, Id, SuggestionAnswer } from './records';
import { given, pick } from './request-fields';
import { LIST, RequestService, SILENT } from './request-service';

/** What every business answers in its own way, by operation. */
export type BusinessAnswers = Record<
  | 'getSalesList'
  | 'getSalesDetail'
  | 'getInoiceDataForEdit'
  | 'getPendingDetail'
  | 'getPendingDataForEdit'
  | 'getQuotationList'
  | 'getQuotationDetail'
  | 'getBasicDetalForNewQuotation'
  | 'getQuotatoinDataForEdit'
  | 'getDailySalesReport'
  | 'getMonthlySalesReport'
  | 'getStockSummaryReport',
  AnswerEnvelope
>;

/** What jewellery, silver and gems ask alike, each at its own address. */
export abstract class BusinessRequests<A extends BusinessAnswers> extends RequestService {
  /** The beginnings of the business's addresses. */
  protected abstract readonly at: Record<'stock' | 'sales' | 'approvals' | 'quotations', string>;

  /**
   * The requests are fields, set before a subclass has given `at` its value. That works because
   * `at` is read inside the arrow function, when the request is made; an address put together
   * outside it would fail on undefined.
   */
  getSalesList = (page: number, filter: DocumentListFilter) =>
    this.getPage<A['getSalesList']>(
      `${this.at.sales}/index.json`,
      page,
      pick(filter, 'customer_id', 'start_date', 'end_date', 'general_search'),
      LIST,
    );

  getInvoicePdf = (file: FileRequest) =>
    this.get<FileAnswer>(`${this.at.sales}/pdfView.json`, pick(file, 'invoice_no', 'type'));

  cancelInvoice = (invoice_no: string) =>
    this.get(`${this.at.sales}/deactivate.json`, { invoice_no });

  /**
   * Sent as `SILENT`, like the other details and the reports. When such an answer is read through
   * `Answers`, a missing network brings up an alert only if the caller names a place for
   * `offline`.
   */
  getSalesDetail = (invoice_no: string) =>
    this.get<A['getSalesDetail']>(`${this.at.sales}/view.json`, { invoice_no }, SILENT);

  getBasicDetalForNewSales = () => this.get<NewSaleAnswer>(`${this.at.sales}/add.json`);

  /**
   * Uses the same address as the form for a new sale; only the `invoice_no` makes it an edit.
   * Pending documents and quotations work likewise.
   */
  getInoiceDataForEdit = (invoice_no: string) =>
    this.get<A['getInoiceDataForEdit']>(`${this.at.sales}/add.json`, { invoice_no });

  getPendingPdf = (file: FileRequest) =>
    this.get<FileAnswer>(`${this.at.approvals}/pdfView.json`, pick(file, 'invoice_no', 'type'));

  /**
   * The number of a pending document travels as `invoice_no` too, as does that of a quotation; the
   * address alone tells the kinds apart.
   */
  cancelPending = (invoice_no: string) =>
    this.get(`${this.at.approvals}/deactivate.json`, { invoice_no });

  getPendingDetail = (invoice_no: string) =>
    this.get<A['getPendingDetail']>(`${this.at.approvals}/view.json`, { invoice_no }, SILENT);

  getBasicDetalForNewPending = () => this.get<NewDocumentAnswer>(`${this.at.approvals}/add.json`);

  getPendingDataForEdit = (invoice_no: string) =>
    this.get<A['getPendingDataForEdit']>(`${this.at.approvals}/add.json`, { invoice_no });

  getQuotationList = (page: number, filter: DocumentListFilter) =>
    this.getPage<A['getQuotationList']>(
      `${this.at.quotations}/index.json`,
      page,
      pick(filter, 'customer_id', 'start_date', 'end_date', 'general_search'),
      LIST,
    );

  getQuotationPdf = (file: FileRequest) =>
    this.get<FileAnswer>(`${this.at.quotations}/pdfView.json`, pick(file, 'invoice_no', 'type'));

  cancelQuotation = (invoice_no: string) =>
    this.get(`${this.at.quotations}/deactivate.json`, { invoice_no });

  getQuotationDetail = (invoice_no: string) =>
    this.get<A['getQuotationDetail']>(`${this.at.quotations}/view.json`, { invoice_no }, SILENT);

  /**
   * Typed through `A`, since the basics of a quotation differ by business, while the forms for a
   * new sale and a new pending document have one type for all.
   */
  getBasicDetalForNewQuotation = () =>
    this.get<A['getBasicDetalForNewQuotation']>(`${this.at.quotations}/add.json`);

  getQuotatoinDataForEdit = (invoice_no: string) =>
    this.get<A['getQuotatoinDataForEdit']>(`${this.at.quotations}/add.json`, { invoice_no });

  /**
   * Takes `date` and `type` out by name, so anything else that the filter object holds isn't sent
   * along. The monthly report does the same with `month`.
   */
  getDailySalesReport = ({ date, type }: DailyReportFilter, page: ReportPage) =>
    this.getPage<A['getDailySalesReport']>(
      `${this.at.sales}/dailySales.json`,
      page,
      { date, type },
      SILENT,
    );

  getMonthlySalesReport = ({ month, type }: MonthlyReportFilter, page: ReportPage) =>
    this.getPage<A['getMonthlySalesReport']>(
      `${this.at.sales}/monthlySales.json`,
      page,
      { month, type },
      SILENT,
    );

  /**
   * Not paged, unlike the two sales reports, and the compiler turns down 'excel:download' as a
   * type here.
   */
  getStockSummaryReport = (type: Exclude<ReportType, 'excel:download'>) =>
    this.get<A['getStockSummaryReport']>(`${this.at.stock}/stockSummary.json`, { type }, SILENT);

  /** `file` is the photograph as a data address. */
  uploadImageOnCloud = (file: string) =>
    this.post<AnswerEnvelope & { gallery_id?: number; url?: Pick<GalleryImage, 'small_url'>[] }>(
      '/gallery/uploadGallaryBase64.json',
      [
        ['file', file],
        ['file_view_name', ''],
      ],
    );

  /** The numbers that a form offers, less the ids that it holds already. */
  protected numbersFor(documents: 'approvals' | 'quotations', list: string) {
    // Returns the request instead of making it, so a subclass can keep one for each list. With
    // 'quotations' and a list named "numbers" it asks `at.quotations` followed by "/numbers.json".
    // `q` goes through `given` because it may be null or undefined, while the other fields always
    // have a value.
    return (
      page: number,
      q: string | null | undefined,
      notInvalues: readonly Id[],
      need_paging: Paging = 'yes',
    ) =>
      this.get<SuggestionAnswer>(`${this.at[documents]}/${list}.json`, {
        page,
        need_paging,
        notInvalues,
        ...given({ q }),
      });
  }
}
