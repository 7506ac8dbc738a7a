/** How silver's records travel when they are saved. */

import {
  dueFields,
  taxFields,
  type PaymentTermRow,
  type PostedApproval,
  type PostedQuotation,
  type PostedReturn,
  type PostedSale,
} from '../document-forms';
import type { TaxHeading } from '../document-records';
import type { Figure, Id, StockStatus } from '../records';
import { createFromDataObject, lineFields, pick, type Field, type Values } from '../request-fields';
import type { PriceUnit } from './records';

/** What a form says of the quantity and the price of a line. */
interface Priced {
  /**
   * The id of the stock item or design, sent as `silver_stock_id` or `design_id`. The line's own
   * id stands one level up.
   */
  id: Id;
  issued_pcs: Figure;
  price_unit: PriceUnit;
  selling_per_unit: Figure;
  /**
   * Sent as `value` in sales and approvals, but as `total_price` in quotations.
   */
  selling_total: Figure;
}

/** The weights are those of all pieces of the line. */
interface IssuedSilver extends Priced {
  /**
   * Sent as it is, never multiplied: for 3 pieces of 12.5 g together the form sends 12.5, not
   * 37.5.
   */
  issued_gw_per_pcs: Figure;
  issued_nw_per_pcs: Figure;
}

interface SoldSilver extends IssuedSilver {
  /** Whether the silver is sold out of what the customer has on approval. */
  salse_it?: boolean | 0 | 1;
  /**
   * Independent of `salse_it`: this flag decides whether the ids below are sent, the other one
   * sets the checkbox.
   */
  is_on_memo?: boolean | 0 | 1;
  memo_issued_item_ids?: string;
}

/** A silver invoice as it is saved. Stored lines have an id. */
export interface PostedSilverSale extends PostedSale {
  SilverJewellerySaleItem: { id?: Id; SilverStock: SoldSilver }[];
  SilverJewellerySaleDue: PaymentTermRow[];
  SilverJewellerySaleTax: TaxHeading[];
}

export interface PostedSilverApproval extends PostedApproval {
  /**
   * The name of this list doesn't travel; its lines are sent as `SilverMemoIssuedItem`.
   */
  JewellerySaleItem: { id?: Id; SilverStock: IssuedSilver }[];
}

export interface PostedSilverQuotation extends PostedQuotation {
  DesignItems: { id?: Id; Design: Priced & { issued_gwt: Figure; issued_nwt: Figure } }[];
}

export interface PostedSilverReturn extends PostedReturn {
  /**
   * The name occurs twice: the outer list holds the lines of the return, the inner object the sold
   * line that each one refers to. The outer id is the return line's, the inner id the sold line's.
   */
  SilverJewellerySoldItem: {
    id?: Id;
    SilverStock: { id: Id; status: StockStatus };
    SilverJewellerySale?: { id: Id };
    SilverJewellerySoldItem: {
      id?: Id;
      pcs: Figure;
      gwt: Figure;
      nwt: Figure;
      price_unit: PriceUnit;
      value_per_unit: Figure;
      value_after_discount: Figure;
    };
  }[];
}

/** How much of an approval's line comes back. */
export interface SilverReturnEntry {
  silver_memo_issued_item_id: Id;
  return_pcs: Figure;
  return_gwt: Figure;
  return_nwt: Figure;
}

export interface SilverStone {
  id?: Id;
  stone: string;
  wt: Figure;
  /**
   * Sent under the name `pcs`.
   */
  psc: Figure;
}

/**
 * Each stone sends its id even when it has none. With a new stone before a stored one of id 7, the
 * ids travel as "" and "7"; were the empty one left out, the 7 would be paired with the new stone.
 */
export function stockForm(stock: Values, stones: readonly SilverStone[]): Field[] {
  return [
    ...createFromDataObject('SilverStock', stock),
    ...stones.flatMap(({ stone, wt, psc, id }) =>
      lineFields('SilverStockStone', { stone_name: stone, wt, pcs: psc, id }),
    ),
  ];
}

/**
 * Taking the three lists out of the header matters: left in, they would also be sent as fields of
 * `SilverJewellerySale`, turned into useless text. The header's id goes to the payment terms as
 * well.
 */
export function saleForm({
  SilverJewellerySaleItem: lines,
  SilverJewellerySaleDue: terms,
  SilverJewellerySaleTax: taxes,
  ...header
}: PostedSilverSale): Field[] {
  // Both flags may come as 0 or 1 and are tested for truth alone. With `salse_it` 1 and
  // `is_on_memo` 0 a line sends "yes" and an empty `memo_issued_item_ids`, even if the stock still
  // carries ids.
  return [
    ...createFromDataObject('SilverJewellerySale', header),
    ...lines.flatMap(({ SilverStock: stock, id }) =>
      lineFields('SilverJewellerySoldItem', {
        silver_stock_id: stock.id,
        pcs: stock.issued_pcs,
        gwt: stock.issued_gw_per_pcs,
        nwt: stock.issued_nw_per_pcs,
        price_unit: stock.price_unit,
        memo_sale_checkbox: stock.salse_it ? 'yes' : 'no',
        memo_issued_item_ids: stock.is_on_memo ? stock.memo_issued_item_ids : '',
        value: stock.selling_total,
        price_per_unit: stock.selling_per_unit,
        status: 1,
        id,
      }),
    ),
    ...dueFields('SilverJewellerySaleDue', terms, header.id),
    ...taxFields('SilverJewellerySaleTax', taxes),
  ];
}

export function approvalForm({
  JewellerySaleItem: lines,
  ...header
}: PostedSilverApproval): Field[] {
  // The lines name their fields one by one, so anything else the page keeps on the stock object
  // isn't sent.
  return [
    ...createFromDataObject('SilverMemoIssue', header),
    ...lines.flatMap(({ SilverStock: stock, id }) =>
      lineFields('SilverMemoIssuedItem', {
        pcs: stock.issued_pcs,
        gwt: stock.issued_gw_per_pcs,
        nwt: stock.issued_nw_per_pcs,
        price_unit: stock.price_unit,
        value: stock.selling_total,
        price_per_unit: stock.selling_per_unit,
        silver_stock_id: stock.id,
        id,
      }),
    ),
  ];
}

export function quotationForm({ DesignItems: lines, ...header }: PostedSilverQuotation): Field[] {
  // The weights come from `issued_gwt` and `issued_nwt` here, not from the names that sales and
  // approvals use.
  return [
    ...createFromDataObject('SilverJewelleryQuotation', header),
    ...lines.flatMap(({ Design: design, id }) =>
      lineFields('SilverJewelleryQuotationItem', {
        pcs: design.issued_pcs,
        gwt: design.issued_gwt,
        nwt: design.issued_nwt,
        price_unit: design.price_unit,
        total_price: design.selling_total,
        price_per_unit: design.selling_per_unit,
        design_id: design.id,
        id,
      }),
    ),
  ];
}

export function returnForm({
  SilverJewellerySoldItem: lines,
  ...header
}: PostedSilverReturn): Field[] {
  // `pick` keeps its four fields even where the sold line lacks one, and a missing sale gives an
  // empty id. So of two lines of which only the second has a sale, number 9, the sale ids go as ""
  // and "9" and stay in step with the lines.
  return [
    ...createFromDataObject('SilverSalesReturn', header),
    ...lines.flatMap(({ SilverStock, SilverJewellerySale, SilverJewellerySoldItem: sold, id }) =>
      lineFields('SilverSalesReturnItem', {
        ...pick(sold, 'pcs', 'gwt', 'nwt', 'price_unit'),
        price_per_unit: sold.value_per_unit,
        price: sold.value_after_discount,
        silver_stock_id: SilverStock.id,
        silver_jewellery_sold_item_id: sold.id,
        silver_jewellery_sale_id: SilverJewellerySale?.id,
        status: SilverStock.status,
        id,
      }),
    ),
  ];
}
