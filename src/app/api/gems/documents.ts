/** The documents of gems, as the server sends them. Weights in carats. */

import type {
  ApprovalHeader,
  DocumentRecord,
  QuotationHeader,
  SaleDue,
  SaleHeader,
  SaleTax,
} from '../document-records';
import type { Currency, Customer, Figure, GalleryImage, Stone } from '../records';
import type { CertificateRecord, GemsAttributes, GemsRecord, GemsStock } from './records';

export type GemsSale = DocumentRecord<'GemsSale', SaleHeader> & {
  GemsSaleDue?: SaleDue[];
  GemsSaleTax?: SaleTax[];
};
export type GemsApproval = DocumentRecord<'GemsMemoIssue', ApprovalHeader>;
export type GemsQuotation = DocumentRecord<'GemsQuotation', QuotationHeader>;

export interface GemsLine {
  id: number;
  pcs: Figure;
  wt: Figure;
  price_per_cts: Figure;
  /** The line's amount. */
  price: Figure;
}

/** A line of a sale as its detail shows it. */
export interface GemsDetailLine extends GemsLine {
  Stone?: Stone;
  GemsStock?: Pick<GemsStock, 'sku_no' | 'lot_no' | 'certification_type'>;
  description: string | null;
  gallery_data?: GalleryImage[];
}

export interface GemsApprovalLine extends GemsDetailLine {
  /** 1 active, 2 deleted, 3 returned, 4 sold. */
  status: Figure;
  return_pcs: Figure;
  return_wt: Figure;
}

export interface GemsQuotationLine extends GemsDetailLine, GemsAttributes {
  Size?: { size: string | null };
  Shape?: { shape: string | null };
  certificate_details?: CertificateRecord[];
}

/** A line of a sale with its packet, for the form. */
export interface GemsSaleFormLine extends GemsRecord {
  GemsSoldItem: GemsLine & { description: string | null };
}

export interface GemsApprovalFormLine extends GemsRecord {
  GemsMemoIssuedItem: GemsLine & {
    description: string | null;
    status: Figure;
    return_wt: Figure;
    sale_wt: Figure;
  };
}

export interface GemsQuotationFormLine extends GemsRecord {
  GemsQuotationItem: GemsLine;
}

/** Gems that a customer holds: issued, less what came back and what was sold. */
export interface GemsOnApproval {
  GemsMemoIssue?: Pick<ApprovalHeader, 'invoice_no' | 'date' | 'due_date'>;
  GemsMemoIssuedItem: {
    id: number;
    pcs: Figure;
    wt: Figure;
    return_pcs: Figure;
    return_wt: Figure;
    sale_pcs: Figure;
    sale_wt: Figure;
  };
  GemsStock?: Pick<GemsStock, 'id' | 'sku_no'>;
  Stone?: Stone;
  Customer?: Customer;
}

/** A row of the sales reports, which take every part of it for one that may be missing. */
export interface GemsReportItem {
  GemsStock: Pick<GemsStock, 'sku_no' | 'cost_price_per_cts' | 'selling_price_per_cts'>;
  GemsSale: Pick<SaleHeader, 'invoice_no' | 'currency_code' | 'rate'>;
  /** `sales_amt` is a price per carat, in the currency of the sale. */
  GemsSoldItem: { sales_amt: Figure; wt: Figure };
  Currency: Currency;
  Stone: Stone;
  Customer: Customer;
  image_thumbs: GalleryImage[];
}
