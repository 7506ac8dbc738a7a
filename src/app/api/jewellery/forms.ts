/** How jewellery's records travel when they are saved. */

import { amountOf, twoDecimals } from '../../core/values/numbers';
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
import type { Figure, Id } from '../records';
import { createFromDataObject, lineFields, type Field, type Values } from '../request-fields';

/** A piece on a form, with the line that is stored for it. */
interface Piece {
  id?: Id;
  JewelleryStock: {
    id: Id;
    selling_price: Figure;
    /** The price before it was divided, where the sales form divides prices. */
    currency_change_selling_price?: Figure;
  };
}

export interface PostedJewellerySale extends PostedSale {
  JewellerySaleItem: Piece[];
  JewellerySaleDue: PaymentTermRow[];
  JewellerySaleTax: TaxHeading[];
}

export interface PostedJewelleryApproval extends PostedApproval {
  JewellerySaleItem: Piece[];
}

export interface PostedJewelleryQuotation extends PostedQuotation {
  JewellerySaleItem: Piece[];
}

export interface PostedJewelleryReturn extends PostedReturn {
  JewellerySoldItem: {
    id?: Id;
    JewelleryStock: { id: Id };
    /** The id of the sale; unset in a line that is stored. */
    JewellerySale: { id?: Id };
    JewellerySaleItem: { id?: Id; return_amt: Figure };
  }[];
}

export interface ReturnedPiece {
  JewelleryStock: { id: Id; ref_id?: Id | null };
}

/** A stone set in a piece: by name, or taken from a gems lot. */
interface StoneRow {
  id?: Id;
  wt: Figure;
  psc: Figure;
}
export type NamedStone = StoneRow & { stone: string };
export type LotStone = StoneRow & { lot_id: Id };

/** The stones are numbered through: first those with a name, then those from lots. */
export function stockForm(
  stock: Values,
  named: readonly NamedStone[],
  fromLots: readonly LotStone[],
): Field[] {
  const stones = [
    ...named.map(row => ({ ...row, lot_id: '' })),
    ...fromLots.map(row => ({ ...row, stone: '' })),
  ];
  return [
    ...createFromDataObject('JewelleryStock', stock),
    ...stones.flatMap(({ stone, lot_id, wt, psc, id }, position) =>
      lineFields(
        'JewelleryStone',
        { stone_name: stone, gems_stock_id: lot_id, wt, pcs: psc, id },
        position,
      ),
    ),
  ];
}

export function saleForm({
  JewellerySaleItem: pieces,
  JewellerySaleDue: terms,
  JewellerySaleTax: taxes,
  ...header
}: PostedJewellerySale): Field[] {
  return [
    ...createFromDataObject('JewellerySale', header),
    ...pieces.flatMap(({ JewelleryStock: stock, id }) =>
      lineFields('JewellerySaleItem', { ...salePrices(stock), jewellery_stock_id: stock.id, id }),
    ),
    ...dueFields('JewellerySaleDue', terms, header.id),
    ...taxFields('JewellerySaleTax', taxes),
  ];
}

function salePrices({
  selling_price: price,
  currency_change_selling_price: undivided,
}: Piece['JewelleryStock']): Values {
  return undivided === undefined
    ? { price }
    : {
        sales_amt: price,
        price: undivided,
        discount_amt: twoDecimals(amountOf(undivided) - amountOf(price)),
      };
}

export function approvalForm({
  JewellerySaleItem: pieces,
  ...header
}: PostedJewelleryApproval): Field[] {
  return [
    ...createFromDataObject('JewelleryMemoIssue', header),
    ...pieceFields('JewelleryMemoIssuedItem', pieces),
  ];
}

export function quotationForm({
  JewellerySaleItem: pieces,
  ...header
}: PostedJewelleryQuotation): Field[] {
  return [
    ...createFromDataObject('JewelleryQuotation', header),
    ...pieceFields('JewelleryQuotationItem', pieces),
  ];
}

function pieceFields(model: string, pieces: readonly Piece[]): Field[] {
  return pieces.flatMap(({ JewelleryStock: stock, id }) =>
    lineFields(model, { price: stock.selling_price, jewellery_stock_id: stock.id, id }),
  );
}

/** Saves a return. A stored line knows its sale; a new one names it. */
export function returnForm({
  JewellerySoldItem: lines,
  ...header
}: PostedJewelleryReturn): Field[] {
  return [
    ...createFromDataObject('JewellerySalesReturn', header),
    ...lines.flatMap(({ id, JewelleryStock, JewellerySale, JewellerySaleItem }) =>
      lineFields('JewellerySalesReturnItem', {
        price: JewellerySaleItem.return_amt,
        jewellery_stock_id: JewelleryStock.id,
        jewellery_sale_item_id: id ? '' : JewellerySaleItem.id,
        jewellery_sale_id: id ? '' : JewellerySale.id,
        id,
      }),
    ),
  ];
}

/** Names pieces that come back from approval, with the approval lines on which they are out. */
export function returnedPieces(pieces: readonly ReturnedPiece[]): Values {
  return Object.fromEntries(
    pieces.flatMap(({ JewelleryStock: { ref_id, id } }, position) => [
      [`ref_data[${position}][ref_id]`, ref_id],
      [`ref_data[${position}][jewellery_stock_id]`, id],
    ]),
  );
}
