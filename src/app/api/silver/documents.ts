/** The documents of silver, as the server sends them. Weights in grams. */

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
import type {
  Design,
  DesignRecord,
  PriceUnit,
  SilverQuantity,
  SilverRecord,
  SilverStock,
  UsedStone,
} from './records';

export type SilverSale = DocumentRecord<'SilverJewellerySale', SaleHeader> & {
  SilverJewellerySaleDue?: SaleDue[];
  SilverJewellerySaleTax?: SaleTax[];
};
export type SilverApproval = DocumentRecord<'SilverMemoIssue', ApprovalHeader>;
export type SilverQuotation = DocumentRecord<'SilverJewelleryQuotation', QuotationHeader>;

export interface SilverLine extends StoredLine, SilverQuantity {
  price_unit: PriceUnit;
  price_per_unit: Figure;
}

/** A line of a sale or an approval as its detail shows it. */
export interface SilverDetailLine extends SilverLine {
  /** The line's amount. */
  value: Figure;
  SilverStock?: Pick<SilverStock, 'stock_no'>;
  Design?: Pick<Design, 'design_no'>;
  Category?: Category;
  SilverStockStone?: UsedStone[];
  gallery?: GalleryImage[];
}

/** A line of a sale with its item, for the form. */
export interface SilverSaleFormLine extends SilverRecord {
  SilverJewellerySoldItem: SilverLine & {
    memo_sale_checkbox: string;
    /** The parts of the line that were sold out of approvals. */
    memo_sold_items?: (SilverQuantity & { silver_memo_issued_item_id: number })[];
  };
}

export interface SilverApprovalFormLine extends SilverRecord {
  /** `value` is the line's amount; the others tell how many pieces came back and were sold. */
  SilverMemoIssuedItem: SilverLine & { value?: Figure; return_pcs?: Figure; sold_pcs?: Figure };
}

/** Silver that a customer holds: issued, less what came back and what was sold. */
export interface SilverOnApproval {
  SilverMemoIssue?: Pick<ApprovalHeader, 'id' | 'invoice_no' | 'date' | 'due_date'>;
  SilverMemoIssuedItem: SilverQuantity & {
    id: number;
    return_pcs: Figure;
    return_gwt: Figure;
    return_nwt: Figure;
    sold_pcs: Figure;
    sold_gwt: Figure;
    sold_nwt: Figure;
  };
  Design?: Pick<Design, 'design_no'>;
  Customer?: Customer;
}

export interface SilverQuotationLine extends SilverLine {
  Design?: Pick<Design, 'id' | 'design_no'>;
  Category?: Category;
  total_price: Figure;
  status_text: string;
  gallery?: GalleryImage[];
}

export interface SilverQuotationFormLine extends DesignRecord {
  SilverJewelleryQuotationItem: SilverLine;
}

/** The item of a return, by what its card shows. */
interface ReturnStock {
  SilverStock: Pick<SilverStock, 'id' | 'stock_no' | 'status'>;
  Design?: Pick<Design, 'design_no'>;
  Category?: Category;
  Metal?: { metal_name: string };
}

interface SilverReturnItem extends Omit<SilverLine, 'status'> {
  price: Figure;
}

export interface SilverReturnDetailLine extends SilverReturnItem {
  SilverStock?: Pick<SilverStock, 'stock_no'>;
  Design?: Pick<Design, 'design_no'>;
  Category?: Category;
  SubCategory?: Category;
  gallery_data?: GalleryImage[];
}

export interface SilverReturnFormLine extends ReturnStock {
  SilverSalesReturnItem: SilverReturnItem;
  sales_invoice_data?: { SilverJewellerySale?: Pick<SaleHeader, 'id' | 'invoice_no'> };
  gallery_data?: GalleryImage[];
}

/** Silver that a customer has bought, with the sales of which there is something to return. */
export interface SoldSilver extends ReturnStock {
  sales_invoice_data?: {
    SilverJewellerySale?: Pick<SaleHeader, 'id' | 'invoice_no' | 'rate'>;
    SilverJewellerySoldItem?: SilverQuantity & {
      id: number;
      price_unit: PriceUnit;
      value_after_discount: Figure;
    };
  }[];
  image_thumbs?: GalleryImage[];
}

/** A row of the sales reports, which take every part of it for one that may be missing. */
export interface SilverReportItem {
  SilverStock: Pick<SilverStock, 'stock_no' | 'price_unit' | 'cost_per_unit' | 'selling_per_unit'>;
  SilverJewellerySale: Pick<SaleHeader, 'invoice_no' | 'currency_code' | 'rate'>;
  SilverJewellerySoldItem: Pick<SilverLine, 'pcs' | 'gwt' | 'price_unit' | 'price_per_unit'> & {
    value_after_discount: Figure;
  };
  Currency: Currency;
  Category: Category;
  Customer: Customer;
  image_thumbs: GalleryImage[];
}
