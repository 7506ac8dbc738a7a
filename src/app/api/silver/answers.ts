/*
 * Describes, for the type checker alone, what each request of silver brings back. `SilverAnswers`
 * maps the name of an operation to the shape of its answer, put together from the envelopes shared
 * by all metals and from silver's own rows and documents. The table of row parts is typed from
 * these same shapes: its keys are the names of the lists here, and its entries the capitalised
 * parts of their rows. A list or part that is renamed here therefore has to be renamed there as
 * well.
 */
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
  Stone,
  StoneQuantity,
} from '../records';
import type { SalesReport, StockSummary, TotalsOf } from '../report-records';
import type {
  SilverApproval,
  SilverApprovalFormLine,
  SilverDetailLine,
  SilverOnApproval,
  SilverQuotation,
  SilverQuotationFormLine,
  SilverQuotationLine,
  SilverReportItem,
  SilverReturnDetailLine,
  SilverReturnFormLine,
  SilverSale,
  SilverSaleFormLine,
  SoldSilver,
} from './documents';
import type {
  DesignRecord,
  SilverFormStock,
  SilverHistoryRow,
  SilverRecord,
  SilverStock,
  SilverStockLog,
  SilverStoneRow,
} from './records';

export interface SilverTotals {
  total_items: Figure;
  total_pcs: Figure;
  total_gwt: Figure;
  total_nwt: Figure;
  /**
   * Unlike the other totals this one may be null, so it needs a check before it is reckoned with.
   */
  total_payable_amt: Figure | null;
}

/**
 * The sales reports share their rows and differ only in the shape of their totals.
 */
type Report<Totals> = PagedAnswer & SalesReport<Totals, SilverReportItem>;

/** What the requests of silver answer, by operation. */
export interface SilverAnswers {
  getStockList: PagedAnswer & {
    stock_data?: SilverRecord[];
    pcs_wise_max_selling_price?: Figure;
    wt_wise_max_selling_price?: Figure;
    stats_des?: Labels;
  };
  getStockItemDetail: AnswerEnvelope & {
    /**
     * One record under the name that holds a list in `getStockList`. `RowOf` in the table of row
     * parts unwraps a list and leaves a record as it is, so the same entry covers both.
     */
    stock_data?: SilverRecord;
    /**
     * The stones have another name here than in `getStockDataByIdForUpdate`, but their rows are of
     * the same type.
     */
    jewellery_stones?: SilverStoneRow[];
    gallery_data?: GalleryImage[];
    jewellery_stock_logs?: { SilverStockLog: SilverStockLog }[];
    status_des?: Labels;
    memo_item_data?: ItemHolder;
  };
  getStockDataByIdForUpdate: AnswerEnvelope & {
    /**
     * The intersection makes `SilverStock` required for an item that is changed;
     * `getStockDataByDesing_no` asks for no more than `SilverFormStock`.
     */
    stock_data?: SilverFormStock & {
      SilverStock: SilverStock;
      Supplier?: { supplier_name: string };
    };
    silver_stock_stones?: SilverStoneRow[];
    gallery_data?: GalleryImage[];
  };
  getStockDataByDesing_no: AnswerEnvelope & {
    design_data?: SilverFormStock;
    /**
     * `DesignStone` makes the row, while `Stone` may be missing and has to be read with care.
     */
    design_gems?: { DesignStone: StoneQuantity; Stone?: Stone }[];
    gallery_data?: GalleryImage[];
  };
  getJewelItemHistory: PagedAnswer & { history?: SilverHistoryRow[] };

  getSalesList: SalesAnswer<
    Listed<'SilverJewellerySale', 'payable_amount' | 'total_sold_items_count'>
  >;
  /**
   * The lines hang inside the sale's record and may be missing altogether.
   */
  getSalesDetail: SaleDetailAnswer<SilverSale & { SilverJewellerySoldItem?: SilverDetailLine[] }>;
  getInoiceDataForEdit: StoredSaleAnswer<SilverSale, SilverSaleFormLine>;
  getPaymentInfo: PaymentAnswer<'SilverJewellerySale'>;
  /** Items by number or code: the first one counts. */
  getSalesItemDetail: AnswerEnvelope & {
    stock_data?: SilverRecord[];
    gallery_data?: GalleryImage[];
  };

  getPendingList: ApprovalsAnswer<
    Listed<'SilverMemoIssue', 'memo_amount' | 'total_items', { due_date: string }>
  >;
  getPendingDetail: ApprovalDetailAnswer<
    SilverApproval & { SilverMemoIssuedItem?: SilverDetailLine[] }
  >;
  getPendingDataForEdit: StoredApprovalAnswer<SilverApproval, SilverApprovalFormLine>;
  getPendingItemDetail: AnswerEnvelope & { stock_data?: SilverRecord[]; used_stones?: Labels };
  /**
   * A row with 10 pieces issued, 4 returned and 3 sold stands for 3 that the customer still holds.
   */
  getPendingItemsList: PagedAnswer & { issued_data?: SilverOnApproval[] };

  getQuotationList: QuotationsAnswer<
    Listed<'SilverJewelleryQuotation', 'quotation_amount' | 'total_items'>
  >;
  getQuotationDetail: DetailAnswer & {
    quotation_invoice_data?: SilverQuotation & {
      SilverJewelleryQuotationItem?: SilverQuotationLine[];
    };
  };
  getBasicDetalForNewQuotation: NewDocumentAnswer;
  /**
   * Extends the answer for a new quotation, so a form can read the common part alike in both
   * cases.
   */
  getQuotatoinDataForEdit: NewDocumentAnswer & {
    quotation_issue_data?: SilverQuotation;
    /**
     * `Partial` makes every part of a line optional, even `SilverJewelleryQuotationItem`. The
     * table of row parts takes either that or `Design` as enough.
     */
    design_data?: Partial<SilverQuotationFormLine>[];
  };
  getDesignList_ForQuotation: PagedAnswer & {
    designs_data?: DesignRecord[];
    max_selling_price?: Figure;
    stats_des?: Labels;
  };
  /** Designs by id: the first one counts. By code, the silver item. */
  getQuotationItemDetail: AnswerEnvelope & {
    design_data?: DesignRecord[];
    used_stones?: Labels;
    silver_stock_data?: SilverRecord;
  };

  getSalesReturnInvoices: ReturnsAnswer<ListedReturn<'SilverSalesReturn'>>;
  getSalesReturnInvoiceDetail: AnswerEnvelope & {
    sales_return_invoice_data?: DocumentRecord<'SilverSalesReturn', ReturnHeader> & {
      SilverSalesReturnItem?: SilverReturnDetailLine[];
    };
  };
  getReturnInvoiceDataForEdit: StoredReturnAnswer<'SilverSalesReturn', SilverReturnFormLine>;
  getSoldItemsList: PagedAnswer & { silver_stock?: SoldSilver[] };

  getDailySalesReport: Report<SilverTotals>;
  getMonthlySalesReport: Report<TotalsOf<{ Category: Category }, SilverTotals>>;
  /**
   * Refers to the monthly report's type, so a change there applies here too.
   */
  getCategryWiseSalesReport: SilverAnswers['getMonthlySalesReport'];
  getStockSummaryReport: FileAnswer & {
    available_categories?: { Category: Category }[];
    /**
     * The keys are plain strings: looking up one that the server didn't send gives undefined at
     * run time, whatever the type promises.
     */
    stock_summary_data?: Record<
      string,
      StockSummary<
        'Stock' | 'Approval' | 'Sale',
        'total_pcs' | 'total_gwt' | 'total_nwt' | 'total_cost' | 'total_sp'
      >
    >;
  };
}
