/** How gems's records travel when they are saved. */

import {
  dueFields,
  taxFields,
  type PaymentTermRow,
  type PostedApproval,
  type PostedQuotation,
  type PostedSale,
} from '../document-forms';
import type { TaxHeading } from '../document-records';
import type { Figure, Id } from '../records';
import { createFromDataObject, lineFields, pick, type Field, type Values } from '../request-fields';

/** What a certificate says, in the order in which it is sent. */
export const CERTIFICATE_TEXTS = [
  'lab_name',
  'cert_no',
  'cut_name',
  'color_name',
  'quality_name',
  'origin_name',
  'fluorescence_name',
  'treatment_name',
  'description',
] as const;

/** One certificate on the packet form. */
export type CertificateRow = Record<(typeof CERTIFICATE_TEXTS)[number], string> & { id?: Id };

/** A packet on a form, with the line that is stored for it. */
interface Packet {
  id?: Id;
  default_description?: string | null;
  GemsStock: { id: Id };
  /** Weight in carats, price for a carat, and the line's amount. */
  TempValueObject: { pcs: Figure; wt: Figure; selling_price: Figure; value: Figure };
}

interface SoldPacket extends Packet {
  /** A memo sale closes the memo lines that it names. */
  GemsStock: { id: Id; isMemoSale?: boolean; memo_issued_item_ids?: string };
}

export interface PostedGemsSale extends PostedSale {
  total_price: Figure;
  invoice_no?: string;
  GemsSoldItem: SoldPacket[];
  GemsSaleDue: PaymentTermRow[];
  GemsSaleTax: TaxHeading[];
}

export interface PostedGemsApproval extends PostedApproval {
  GemsMemoIssue: Packet[];
}

export interface PostedGemsQuotation extends PostedQuotation {
  gemsQuotationItem: {
    id?: Id;
    GemsStock: {
      id: Id;
      stock_pcs_input: Figure;
      stock_wt_input: Figure;
      selling_price_per_cts: Figure;
      selling_price_total: Figure;
    };
  }[];
}

/** How much of a memo's line comes back. */
export interface GemsReturnEntry {
  gems_memo_issued_item_id: Id;
  return_pcs: Figure;
  return_wt: Figure;
}

export function stockForm(packet: Values, certificates: readonly CertificateRow[]): Field[] {
  return [
    ...createFromDataObject('GemsStock', packet),
    ...certificates.flatMap(row =>
      lineFields('CertificateDetail', pick(row, ...CERTIFICATE_TEXTS, 'id')),
    ),
  ];
}

/** Every field of a line has its place: by its number, or by its turn where it has none. */
export function saleForm({
  GemsSoldItem: packets,
  GemsSaleDue: terms,
  GemsSaleTax: taxes,
  ...header
}: PostedGemsSale): Field[] {
  return [
    ...createFromDataObject('GemsSale', header),
    ...packets.flatMap(({ GemsStock: stock, TempValueObject: sold, ...line }, position) => [
      ...lineFields(
        'GemsSoldItem',
        {
          description: line.default_description,
          pcs: sold.pcs,
          wt: sold.wt,
          memo_sale_checkbox: stock.isMemoSale ? 'yes' : 'no',
          price_per_cts: sold.selling_price,
          price: sold.value,
          status: 1,
          gems_stock_id: stock.id,
        },
        position,
      ),
      ...(stock.isMemoSale
        ? lineFields('GemsSoldItem', pick(stock, 'memo_issued_item_ids'), position)
        : lineFields('GemsSoldItem', { memo_issued_item_ids: '' })),
      ...lineFields('GemsSoldItem', { id: line.id }),
    ]),
    ...dueFields('GemsSaleDue', terms, header.id),
    ...taxFields('GemsSaleTax', taxes),
  ];
}

export function approvalForm({ GemsMemoIssue: packets, ...header }: PostedGemsApproval): Field[] {
  return [
    ...createFromDataObject('GemsMemoIssue', header),
    ...packets.flatMap(({ GemsStock, TempValueObject: issued, ...line }, position) =>
      lineFields(
        'GemsMemoIssuedItem',
        {
          description: line.default_description,
          pcs: issued.pcs,
          wt: issued.wt,
          price_per_cts: issued.selling_price,
          price: issued.value,
          gems_stock_id: GemsStock.id,
          status: 1,
          id: line.id,
        },
        position,
      ),
    ),
  ];
}

export function quotationForm({
  gemsQuotationItem: lines,
  ...header
}: PostedGemsQuotation): Field[] {
  return [
    ...createFromDataObject('GemsQuotation', header),
    ...lines.flatMap(({ GemsStock: stock, id }) =>
      lineFields('GemsQuotationItem', {
        pcs: stock.stock_pcs_input,
        wt: stock.stock_wt_input,
        price_per_cts: stock.selling_price_per_cts,
        price: stock.selling_price_total,
        gems_stock_id: stock.id,
        id,
      }),
    ),
  ];
}
