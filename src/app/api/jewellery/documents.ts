/** The documents of jewellery, as the server sends them. */

import type {
  ApprovalHeader,
  DocumentRecord,
  QuotationHeader,
  SaleDue,
  SaleHeader,
  SaleTax,
  StoredLine,
} from '../document-records';
import type { Category, Currency, Customer, Figure, GalleryImage } from '../records';
import type { JewelleryRecord, JewelleryStock } from './records';

export type JewellerySale = DocumentRecord<'JewellerySale', SaleHeader> & {
  JewellerySaleDue?: SaleDue[];
  JewellerySaleTax?: SaleTax[];
};
export type JewelleryApproval = DocumentRecord<'JewelleryMemoIssue', ApprovalHeader>;
export type JewelleryQuotation = DocumentRecord<'JewelleryQuotation', QuotationHeader>;

export interface JewelleryLine extends StoredLine {
  price: Figure;
}

/** A line of any document as its detail shows it. */
export interface JewelleryDetailLine extends JewelleryLine {
  JewelleryStock?: Pick<JewelleryStock, 'stock_no' | 'design_no'>;
  Category?: Category;
  SubCategory?: Category;
  gallery?: GalleryImage[];
}

/** A line of a sale with its piece, for the form. */
export interface JewellerySaleFormLine extends JewelleryRecord {
  /** `price` is the price before a discount that divides, `sales_amt` the price after it. */
  JewellerySaleItem: JewelleryLine & { sales_amt: Figure; discount_amt: Figure };
}

export interface JewelleryApprovalFormLine extends JewelleryRecord {
  JewelleryMemoIssuedItem: JewelleryLine;
}

export interface JewelleryQuotationFormLine extends JewelleryRecord {
  JewelleryQuotationItem: JewelleryLine;
}

/** The piece of a return, by what its card shows. */
interface ReturnStock {
  JewelleryStock: Pick<JewelleryStock, 'id' | 'stock_no' | 'design_no' | 'gross_wt' | 'net_wt'>;
  Category?: Category;
  image_thumbs?: GalleryImage[];
}

export interface JewelleryReturnFormLine extends ReturnStock {
  JewellerySalesReturnItem: { id: number; price: Figure };
  sales_data?: {
    JewellerySale?: Pick<SaleHeader, 'currency_code'>;
    JewellerySaleItem?: { price: Figure };
  };
}

/** A piece that a customer has bought. */
export interface SoldJewellery extends ReturnStock {
  JewellerySale?: Pick<SaleHeader, 'id' | 'rate' | 'currency_code'>;
  JewellerySaleItem?: { id: number; price: Figure; sales_amt: Figure };
}

/** A row of the sales reports, which take every part of it for one that may be missing. */
export interface JewelleryReportItem {
  JewelleryStock: Pick<JewelleryStock, 'stock_no' | 'cost_price' | 'selling_price'>;
  JewellerySale: Pick<SaleHeader, 'invoice_no' | 'rate'>;
  /** The amount is in the currency of the sale. */
  JewellerySaleItem: { sales_amt: Figure };
  Currency: Currency;
  Category: Category;
  Customer: Customer;
  image_thumbs: GalleryImage[];
}
