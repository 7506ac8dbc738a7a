import type {
  CloudImage,
  CustomerBalance,
  ReminderEntry,
  StockCheckPiece,
} from './company/records';
import type { GemsAnswers } from './gems/answers';
import type { JewelleryAnswers } from './jewellery/answers';
import type { CustomerTermsAnswer } from './records';
import type { SilverAnswers } from './silver/answers';

interface CompanyRows {
  data: (StockCheckPiece | CloudImage)[];
  notifications: ReminderEntry[];
  quotation_invoices: CustomerBalance[];
}

type AnyOf<Operations> = Operations[keyof Operations];
type Answer =
  | AnyOf<JewelleryAnswers>
  | AnyOf<SilverAnswers>
  | AnyOf<GemsAnswers>
  | CustomerTermsAnswer
  | CompanyRows;

type KeyIn<T> = T extends unknown ? keyof T : never;
type In<T, Key> = T extends unknown ? (Key extends keyof T ? NonNullable<T[Key]> : never) : never;
type RowOf<List> = List extends readonly (infer Row)[] ? Row : List;
/** Models begin with capitals. */
type PartOf<Row> = Extract<KeyIn<Row>, Capitalize<string>>;

/**
 * What makes a row one, by the list that holds it, or a detail, by its name: one of these parts.
 * Without it there is nothing to show, price or open. The records' types ask for it, and for no
 * other part of a row that stands for a thing of its own. Reports aren't here: they show of a row
 * what there is. Nor are quotations: the customers' balances come under the name of their list.
 */
export const ROW_PARTS: {
  readonly [List in KeyIn<Answer>]?: readonly PartOf<RowOf<In<Answer, List>>>[];
} = {
  stock_data: [
    'JewelleryStock',
    'SilverStock',
    'GemsStock',
    // Lines of a document that is changed: a form can't leave them out.
    'JewelleryMemoIssuedItem',
    'JewelleryQuotationItem',
    'JewellerySaleItem',
    'JewellerySalesReturnItem',
    'SilverMemoIssuedItem',
    'SilverJewellerySoldItem',
    'SilverSalesReturnItem',
    'GemsMemoIssuedItem',
    'GemsQuotationItem',
    'GemsSoldItem',
  ],
  jewellery_stock: ['JewelleryStock'],
  silver_stock: ['SilverStock'],
  silver_stock_data: ['SilverStock'],
  gems_stock_data: ['GemsStock'],
  designs_data: ['Design'],
  design_data: ['Design', 'SilverJewelleryQuotationItem'],
  data: ['JewelleryStock', 'Gallery'],

  jewellery_stones: ['JewelleryStone', 'SilverStockStone'],
  silver_stock_stones: ['SilverStockStone'],
  design_gems: ['DesignStone'],
  jewellery_stock_logs: ['SilverStockLog'],
  cert_data: ['CertificateDetail'],
  history: ['JewelleryStockHistory', 'SilverStockHistory', 'GemsStockHistory'],

  sale_invoices: ['JewellerySale', 'SilverJewellerySale', 'GemsSale'],
  sale_invoice_data: ['JewellerySale', 'SilverJewellerySale', 'GemsSale'],
  sale_issue_data: ['JewellerySale', 'SilverJewellerySale', 'GemsSale'],
  invoice_data: ['JewellerySale', 'SilverJewellerySale', 'GemsSale'],
  memo_invoices: ['JewelleryMemoIssue', 'SilverMemoIssue', 'GemsMemoIssue'],
  memo_invoice_data: ['JewelleryMemoIssue', 'SilverMemoIssue', 'GemsMemoIssue'],
  memo_issue_data: ['JewelleryMemoIssue', 'SilverMemoIssue', 'GemsMemoIssue'],
  issued_data: ['SilverMemoIssuedItem'],
  issued_items: ['GemsMemoIssuedItem'],
  quotation_invoice_data: ['JewelleryQuotation', 'SilverJewelleryQuotation'],
  quotation_issue_data: ['JewelleryQuotation', 'SilverJewelleryQuotation'],
  quotation_data: ['GemsQuotation'],
  sales_return_invoices: ['JewellerySalesReturn', 'SilverSalesReturn'],
  sales_return_invoice_data: ['JewellerySalesReturn', 'SilverSalesReturn'],
  sales_return_issue_data: ['JewellerySalesReturn', 'SilverSalesReturn'],

  currency_list: ['Currency'],
  currency_data: ['Currency'],
  tax_headings: ['Tax'],
  terms: ['CustomerTerm'],
  notifications: ['Notification'],
};
