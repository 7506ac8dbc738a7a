import type {
  ApprovalDetailAnswer,
  ApprovalsAnswer,
  DetailAnswer,
  DocumentRecord,
  Listed,
  ListedReturn,
  NewDocumentAnswer,
  PaymentAnswer,
  QuotationsAnswer,
  ReturnHeader,
  ReturnsAnswer,
  SaleDetailAnswer,
  SalesAnswer,
  StoredApprovalAnswer,
  StoredReturnAnswer,
  StoredSaleAnswer,
} from '../document-records';
import type {
  AnswerEnvelope,
  Category,
  Figure,
  FileAnswer,
  GalleryImage,
  ItemHolder,
  Labels,
  PagedAnswer,
} from '../records';
import type { SalesReport, StockSummary, TotalsOf } from '../report-records';
import type {
  JewelleryApproval,
  JewelleryApprovalFormLine,
  JewelleryDetailLine,
  JewelleryQuotation,
  JewelleryQuotationFormLine,
  JewelleryReportItem,
  JewelleryReturnFormLine,
  JewellerySale,
  JewellerySaleFormLine,
  SoldJewellery,
} from './documents';
import type { JewelleryHistoryRow, JewelleryRecord, JewelleryStoneRow } from './records';

interface StockAnswer extends AnswerEnvelope {
  stock_data?: JewelleryRecord;
  jewellery_stones?: JewelleryStoneRow[];
  gallery_data?: GalleryImage[];
}

/** Pieces by number or code: the first one counts. */
type PieceAnswer = AnswerEnvelope & { stock_data?: JewelleryRecord[] };

export interface JewelleryTotals {
  total_items: Figure;
  total_payable_amt: Figure | null;
  /** Negative for a loss. */
  profit: Figure | null;
}

type Report<Totals> = PagedAnswer & SalesReport<Totals, JewelleryReportItem>;

/** What the requests of jewellery answer, by operation. */
export interface JewelleryAnswers {
  getStockList: PagedAnswer & {
    jewellery_stock?: JewelleryRecord[];
    max_selling_price?: Figure;
    stats_des?: Labels;
  };
  getStockItemDetail: StockAnswer & { status_des?: Labels; memo_item_data?: ItemHolder };
  getStockDataByIdForUpdate: StockAnswer;
  getJewelItemHistory: PagedAnswer & { history?: JewelleryHistoryRow[] };
  getStockStatusData: AnswerEnvelope & {
    stock_data?: Pick<JewelleryRecord, 'JewelleryStock'>;
    status_to_be_update?: Labels;
    all_status_des?: Labels;
  };

  getSalesList: SalesAnswer<Listed<'JewellerySale', 'payable_amount' | 'total_items'>>;
  getSalesDetail: SaleDetailAnswer<JewellerySale & { JewellerySaleItem?: JewelleryDetailLine[] }>;
  getInoiceDataForEdit: StoredSaleAnswer<JewellerySale, JewellerySaleFormLine>;
  getPaymentInfo: PaymentAnswer<'JewellerySale'>;
  getSalesItemDetail: PieceAnswer;

  getPendingList: ApprovalsAnswer<
    Listed<'JewelleryMemoIssue', 'memo_amount' | 'total_items', { due_date: string }>
  >;
  getPendingDetail: ApprovalDetailAnswer<
    JewelleryApproval & { JewelleryMemoIssuedItem?: JewelleryDetailLine[] }
  >;
  getPendingDataForEdit: StoredApprovalAnswer<JewelleryApproval, JewelleryApprovalFormLine>;
  getPendingItemDetail: PieceAnswer;

  getQuotationList: QuotationsAnswer<
    Listed<'JewelleryQuotation', 'quotation_amount' | 'total_items'>
  >;
  getQuotationDetail: DetailAnswer & {
    quotation_invoice_data?: JewelleryQuotation & {
      JewelleryQuotationItem?: JewelleryDetailLine[];
    };
  };
  getBasicDetalForNewQuotation: NewDocumentAnswer;
  getQuotatoinDataForEdit: NewDocumentAnswer & {
    quotation_issue_data?: JewelleryQuotation;
    stock_data?: Partial<JewelleryQuotationFormLine>[];
  };
  getQuotationItemDetail: PieceAnswer;

  getSalesReturnInvoices: ReturnsAnswer<ListedReturn<'JewellerySalesReturn'>>;
  getSalesReturnInvoiceDetail: AnswerEnvelope & {
    sales_return_invoice_data?: DocumentRecord<'JewellerySalesReturn', ReturnHeader> & {
      JewellerySalesReturnItem?: JewelleryDetailLine[];
    };
  };
  getReturnInvoiceDataForEdit: StoredReturnAnswer<'JewellerySalesReturn', JewelleryReturnFormLine>;
  getSoldItemsList: PagedAnswer & { jewellery_stock?: SoldJewellery[] };

  getDailySalesReport: Report<JewelleryTotals>;
  getMonthlySalesReport: Report<TotalsOf<{ Category: Category }, JewelleryTotals>>;
  getCategryWiseSalesReport: JewelleryAnswers['getMonthlySalesReport'];
  getStockSummaryReport: FileAnswer & {
    available_categories?: { Category: Category }[];
    stock_summary_data?: Record<
      string,
      StockSummary<
        'in_stock' | 'on_memo' | 'sold',
        | 'total_pcs'
        | 'total_stone_wt'
        | 'total_gross_wt'
        | 'total_net_wt'
        | 'total_cost'
        | 'total_sp'
      >
    >;
  };
}
