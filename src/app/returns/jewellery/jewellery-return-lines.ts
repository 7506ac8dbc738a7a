import type { JewelleryReturnFormLine, SoldJewellery } from '../../api/jewellery/documents';
import type { Figure, Id } from '../../api/records';
import { thumbnailOf } from '../../goods/thumbnail';
import { proposedAmount } from '../form/proposed-amount';
import type { ReturnLine, ReturnRules } from '../form/return-kind';

/** A stored line doesn't know the ids and the rate of its sale: the server does. */
export interface JewelleryReturnLine
  extends ReturnLine, Pick<SoldJewellery, 'JewelleryStock' | 'Category'> {
  JewellerySale: { id?: Id; rate?: Figure; currency_code?: string };
  JewellerySaleItem: {
    id?: Id;
    /** The price that was paid: in the currency of the sale, whatever the name says. */
    price_in_base: Figure;
    return_amt: Figure;
  };
}

/**
 * The line for a sold piece; none if its sale isn't told, since it can't be taken back then. Where
 * the sales form `divides` prices, the customer has paid `sales_amt`.
 */
export function soldLines(row: SoldJewellery, divides: boolean): JewelleryReturnLine[] {
  const { JewellerySale, JewellerySaleItem: sold } = row;
  if (!JewellerySale || !sold) {
    return [];
  }
  const price_in_base = divides ? sold.sales_amt : sold.price;
  const return_amt = proposedAmount(price_in_base, JewellerySale.rate);
  return [
    {
      ...row,
      thumbnail: thumbnailOf(row.image_thumbs),
      JewellerySale,
      JewellerySaleItem: { id: sold.id, price_in_base, return_amt },
    },
  ];
}

export function storedLine(row: JewelleryReturnFormLine): JewelleryReturnLine {
  const { JewellerySalesReturnItem: stored, sales_data: sale } = row;
  return {
    ...row,
    id: stored.id,
    thumbnail: thumbnailOf(row.image_thumbs),
    JewellerySale: { currency_code: sale?.JewellerySale?.currency_code },
    JewellerySaleItem: {
      price_in_base: sale?.JewellerySaleItem?.price ?? '',
      return_amt: stored.price,
    },
  };
}

/** No amount is checked, since the server alone judges the amounts. */
export const JEWELLERY_RETURN_RULES: ReturnRules<JewelleryReturnLine> = {
  stockOf: line => line.JewelleryStock,
  amount: line => line.JewellerySaleItem.return_amt,
  ticked: ({ JewellerySaleItem: item, JewellerySale: { rate = 1 } }) => {
    item.return_amt = proposedAmount(item.price_in_base, rate);
  },
};
