/*
 * Gives the shape of each gems answer, keyed by the name of the operation that fetches it.
 * `GemsDocumentRequests` hands the whole map to `LineRequests` and looks up single entries for its
 * own calls, so a renamed key has to be renamed there too. Most shapes fill the shared document
 * types with gems headers and lines. These are types alone: nothing here checks at run time what
 * the server sent, and optional fields need a test before use.
 */
import type {
  ApprovalDetailAnswer,
  ApprovalsAnswer,
  DetailAnswer,
  Listed,
  NewDocumentAnswer,
  PaymentAnswer,
  QuotationsAnswer,
  SaleDetailAnswer,
  SalesAnswer,
  StoredApprovalAnswer,
  StoredSaleAnswer,
} from '../document-records';
import type {
  AnswerEnvelope,
  Figure,
  FileAnswer,
  GalleryImage,
  PagedAnswer,
  PagingOption,
  Stone,
} from '../records';
import type { SalesReport, StockSummary, TotalsOf } from '../report-records';
import type {
  GemsApproval,
  GemsApprovalFormLine,
  GemsApprovalLine,
  GemsDetailLine,
  GemsOnApproval,
  GemsQuotation,
  GemsQuotationFormLine,
  GemsQuotationLine,
  GemsReportItem,
  GemsSale,
  GemsSaleFormLine,
} from './documents';
import type {
  CertificateDetail,
  GemsAttributes,
  GemsEvaluationRow,
  GemsHistoryRow,
  GemsRecord,
  GemsStock,
} from './records';

/** Packets by id or code: the first one counts. */
type PacketAnswer = AnswerEnvelope & { stock_data?: GemsRecord[] };

export interface GemsTotals {
  total_pcs: Figure;
  total_wt: Figure;
  total_payable_amt: Figure | null;
  /** Negative for a loss. */
  profit: Figure | null;
}

/** The reports of this business tell by another name whether there is more. */
interface Paginated {
  paginator?: PagingOption;
}

/**
 * Adds the optional `paginator` to the shared report, with the totals left open because they
 * differ between reports.
 */
type Report<Totals> = Paginated & SalesReport<Totals, GemsReportItem>;

/** What the requests of gems answer, by operation. */
export interface GemsAnswers {
  getGemsStockList: PagedAnswer & { stock_data?: GemsRecord[]; max_selling_price?: Figure };
  /**
   * One record, whereas the stock list above and the lookups for sales and approvals have an array
   * under the same name.
   */
  getStockItemDetail: AnswerEnvelope & { stock_data?: GemsRecord };
  getStockDataByIdForUpdate: AnswerEnvelope & {
    gems_stock_data?: GemsAttributes & { GemsStock: GemsStock };
    cert_data?: { CertificateDetail: CertificateDetail }[];
    gallery_data?: GalleryImage[];
  };
  /**
   * The history rows come with three pairs of pieces and weight beside them: in stock, pending and
   * sold.
   */
  getItemHistory: PagedAnswer & {
    history?: GemsHistoryRow[];
    stock_data?: { GemsStock: Pick<GemsStock, 'stock_pcs' | 'stock_wt' | 'sku_no'> };
    pending_data?: { pending_pcs: Figure; pending_wt: Figure };
    sold_data?: { sold_pcs: Figure; sold_wt: Figure };
  };

  getSalesList: SalesAnswer<Listed<'GemsSale', 'payable_amount' | 'total_items'>>;
  getSalesDetail: SaleDetailAnswer<GemsSale & { GemsSoldItem?: GemsDetailLine[] }>;
  getInoiceDataForEdit: StoredSaleAnswer<GemsSale, GemsSaleFormLine>;
  getPaymentInfo_Gems: PaymentAnswer<'GemsSale'>;
  getStockItemDetailForSale: PacketAnswer;

  /**
   * `Listed` adds `status` by itself and the third argument adds `due_date`, so the header has id,
   * number, date, status, due date, total price and item count.
   */
  getPendingList: ApprovalsAnswer<
    Listed<'GemsMemoIssue', 'total_price' | 'total_items', { due_date: string }>
  >;
  getPendingDetail: ApprovalDetailAnswer<
    GemsApproval & { GemsMemoIssuedItem?: GemsApprovalLine[] }
  >;
  getPendingDataForEdit: StoredApprovalAnswer<GemsApproval, GemsApprovalFormLine>;
  getStockItemDetailForPending: PacketAnswer;
  getPendingItemsList: PagedAnswer & { issued_items?: GemsOnApproval[] };

  /**
   * Rows are partial, so `GemsQuotation` may be undefined and has to be tested before its figures
   * are read.
   */
  getQuotationList: QuotationsAnswer<Listed<'GemsQuotation', 'total_price' | 'total_items'>>;
  getQuotationDetail: DetailAnswer & {
    quotation_data?: GemsQuotation & { GemsQuotationItem?: GemsQuotationLine[] };
  };
  /**
   * The shared `default_invoice_no` is taken out because the number stands under `invoice_no`
   * here; `currency_list` stays.
   */
  getBasicDetalForNewQuotation: Omit<NewDocumentAnswer, 'default_invoice_no'> & {
    /** The number that the quotation will get. */
    invoice_no?: string;
  };
  /**
   * Built from `NewDocumentAnswer` directly, as the stored header is called `quotation_data` and
   * not `sale_issue_data` or `memo_issue_data`.
   */
  getQuotatoinDataForEdit: NewDocumentAnswer & {
    quotation_data?: GemsQuotation;
    stock_data?: Partial<GemsQuotationFormLine>[];
  };

  getDailySalesReport: Report<GemsTotals>;
  getMonthlySalesReport: Report<TotalsOf<{ Stone: Stone }, GemsTotals>>;
  /**
   * An alias of the monthly report, so a change to that shape changes this one as well.
   */
  getStoneWiseSalesReport: GemsAnswers['getMonthlySalesReport'];
  getStockEvaluationReport: FileAnswer & Paginated & { gems_stocks_data?: GemsEvaluationRow[] };
  getStockSummaryReport: FileAnswer & {
    available_stones?: { Stone: Stone }[];
    /**
     * Each entry joins the summary by state with a separate packet count, which stands beside the
     * states.
     */
    stock_summary_data?: Record<
      string,
      StockSummary<
        'in_stock' | 'on_memo' | 'sold',
        'total_pkts' | 'total_pcs' | 'total_wt' | 'total_cost' | 'total_sp'
      > & { total_packet_count: { total_pkts: Figure } }
    >;
  };
}
