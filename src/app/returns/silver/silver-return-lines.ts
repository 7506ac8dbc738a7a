import type { Figure, Id } from '../../api/records';
import type { SilverReturnFormLine, SoldSilver } from '../../api/silver/documents';
import type { PriceUnit } from '../../api/silver/records';
import { amountOf, shortText, unrounded, wholePieces } from '../../core/values/numbers';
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
  /** The amount that is refunded, in the base currency. */
  value_after_discount: Figure;
}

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

/** The lines for a sold item, one for each invoice: the customer may have paid different prices. */
export function soldLines(row: SoldSilver): SilverReturnLine[] {
  return (row.sales_invoice_data ?? []).flatMap(
    ({ SilverJewellerySale, SilverJewellerySoldItem: sold }) => {
      if (!SilverJewellerySale || !sold) {
        return [];
      }
      const amount = proposedAmount(sold.value_after_discount, SilverJewellerySale.rate);
      const value_per_unit = pricePerUnit(amount, quantityOf(sold));
      return {
        ...row,
        thumbnail: thumbnailOf(row.image_thumbs),
        SilverJewellerySale,
        SilverJewellerySoldItem: { ...sold, value_per_unit, value_after_discount: amount },
      };
    },
  );
}

export function storedLine(row: SilverReturnFormLine): SilverReturnLine {
  const { id, pcs, gwt, nwt, price_unit, price_per_unit, price } = row.SilverSalesReturnItem;
  const prices = { value_per_unit: price_per_unit, value_after_discount: price };
  return {
    ...row,
    id,
    thumbnail: thumbnailOf(row.gallery_data),
    SilverJewellerySale: row.sales_invoice_data?.SilverJewellerySale,
    SilverJewellerySoldItem: { pcs, gwt, nwt, price_unit, ...prices },
  };
}

/** Takes a typed price, whose text stays. What is no price above 0 counts as 0. */
export function changePricePerUnit(item: SoldItem, typed: Figure): void {
  item.value_per_unit = typed;
  item.value_after_discount = shortText(Math.max(amountOf(typed), 0) * quantityOf(item));
}

export const SILVER_RETURN_RULES: ReturnRules<SilverReturnLine> = {
  stockOf: line => line.SilverStock,
  saleOf: line => line.SilverJewellerySale?.id,
  amount: line => line.SilverJewellerySoldItem.value_after_discount,
  mispriced: ({ SilverJewellerySoldItem: item, SilverJewellerySale: sale }) =>
    amountOf(item.value_per_unit) > 0 ? undefined : (sale?.invoice_no ?? ''),
};
