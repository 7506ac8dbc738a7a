import type { Figure, Id } from '../../api/records';
import type { SilverReturnFormLine, SoldSilver } from '../../api/silver/documents';
import type { PriceUnit } from '../../api/silver/records';
import { hasStatus, LINE_STATUS } from '../../api/status';
import {
  amountOf,
  rounded,
  shortText,
  twoDecimals,
  unrounded,
  wholePieces,
} from '../../core/values/numbers';
import { measureOf } from '../../goods/quantity/price-unit';
import { thumbnailOf } from '../../goods/thumbnail';
import { proposedAmount } from '../form/proposed-amount';
import type { ReturnLine, ReturnRules } from '../form/return-kind';

/** The whole of a sold line comes back; only its price can be changed. */
interface SoldItem extends Record<'pcs' | 'gwt' | 'nwt', Figure> {
  /** The id of the sold line; a stored one has none, since the server knows what it reverses. */
  id?: Id;
  price_unit: PriceUnit;
  /** The price per piece, or per gram of the gross weight. */
  value_per_unit: Figure;
  /** The same price for the eye, or as it is typed. */
  shownPrice: Figure;
  /** The amount that is refunded, in the base currency. */
  value_after_discount: Figure;
  /** Price and amount as the card first said them, which are more exact than the shown price. */
  first: Prices;
}

type Prices = Record<'value_per_unit' | 'shownPrice' | 'value_after_discount', Figure>;

export interface SilverReturnLine
  extends ReturnLine, Pick<SoldSilver, 'SilverStock' | 'Design' | 'Category' | 'Metal'> {
  /** The sale, of which the server may tell nothing for a stored line. */
  SilverJewellerySale?: { id: Id; invoice_no: string };
  SilverJewellerySoldItem: SoldItem;
}

function quantityOf({
  price_unit,
  pcs,
  gwt,
}: Pick<SoldItem, 'price_unit' | 'pcs' | 'gwt'>): number {
  return measureOf(price_unit, wholePieces(pcs), gwt);
}

/** The unrounded price, or the amount would not be what the customer has paid. */
function pricePerUnit(amount: Figure, quantity: number): Figure {
  return quantity > 0 ? unrounded(amountOf(amount) / quantity) : '';
}

const SETTLED = [LINE_STATUS.deleted, LINE_STATUS.returned];

const isCalled = (sale: { invoice_no: string } | undefined, number: string): boolean =>
  String(sale?.invoice_no).toLowerCase() === number.trim().toLowerCase();

/** The price with no more than two decimals. */
export function shownPrice(price: Figure): Figure {
  const exact = amountOf(price);
  return exact === rounded(exact) ? price : twoDecimals(exact);
}

/**
 * The lines for a sold item: the customer may have bought some of it on several invoices. Who has
 * searched for one of these by its whole number gets only what was sold on that.
 */
export function soldLines(row: SoldSilver, search = ''): SilverReturnLine[] {
  // The first sale is one to return. A further one may be back already, where a server tells of all.
  const sales = (row.sales_invoice_data ?? []).filter(
    ({ SilverJewellerySoldItem: sold }, n) => n === 0 || !hasStatus(sold?.status, ...SETTLED),
  );
  const sought = sales.filter(({ SilverJewellerySale: sale }) => isCalled(sale, search));
  return (sought.length > 0 ? sought : sales).flatMap(sale => {
    const { SilverJewellerySale, SilverJewellerySoldItem: sold } = sale;
    if (!SilverJewellerySale || !sold) {
      return [];
    }
    const amount = proposedAmount(sold.value_after_discount, SilverJewellerySale.rate);
    const value_per_unit = pricePerUnit(amount, quantityOf(sold));
    const first = {
      value_per_unit,
      shownPrice: shownPrice(value_per_unit),
      value_after_discount: amount,
    };
    return {
      ...row,
      thumbnail: thumbnailOf(row.image_thumbs),
      SilverJewellerySale,
      SilverJewellerySoldItem: { ...sold, ...first, first },
    };
  });
}

export function storedLine(row: SilverReturnFormLine): SilverReturnLine {
  const { id, pcs, gwt, nwt, price_unit, price_per_unit, price } = row.SilverSalesReturnItem;
  const first = {
    value_per_unit: price_per_unit,
    shownPrice: shownPrice(price_per_unit),
    value_after_discount: price,
  };
  return {
    ...row,
    id,
    thumbnail: thumbnailOf(row.gallery_data),
    SilverJewellerySale: row.sales_invoice_data?.SilverJewellerySale,
    SilverJewellerySoldItem: { pcs, gwt, nwt, price_unit, ...first, first },
  };
}

/**
 * Takes a typed price, whose text stays. What is no price above 0 counts as 0; what the card first said
 * is as exact as it was.
 */
export function changePricePerUnit(item: SoldItem, typed: Figure): void {
  if (String(typed) === String(item.first.shownPrice)) {
    Object.assign(item, item.first);
    return;
  }
  item.value_per_unit = item.shownPrice = typed;
  item.value_after_discount = shortText(Math.max(amountOf(typed), 0) * quantityOf(item));
}

export const SILVER_RETURN_RULES: ReturnRules<SilverReturnLine> = {
  stockOf: line => line.SilverStock,
  saleOf: line => line.SilverJewellerySale?.id,
  amount: line => line.SilverJewellerySoldItem.value_after_discount,
  mispriced: ({ SilverJewellerySoldItem: item, SilverJewellerySale: sale }) =>
    amountOf(item.value_per_unit) > 0 ? undefined : (sale?.invoice_no ?? ''),
};
