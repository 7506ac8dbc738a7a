import type { Figure } from '../../api/records';
import type { PriceUnit } from '../../api/silver/records';
import {
  amountOf,
  convertStringToNumber,
  rounded,
  wholeOrTwoDecimals,
} from '../../core/values/numbers';

/**
 * So many pieces of silver, priced per piece or per gram in the document's currency. Stock and
 * designs have other names for the weights, so those go beside it.
 */
export interface PricedSilver {
  issued_pcs: Figure;
  price_unit: PriceUnit;
  selling_per_unit: Figure;
  selling_total: Figure;
}

/** The quantity by which it is priced. `gross` is the weight of all pieces. */
export function measureOf(priced: PricedSilver, gross: Figure): number {
  return amountOf(priced.price_unit === 'pcs' ? priced.issued_pcs : gross);
}

/** The amount follows the shown price, or the more exact one that is given. */
export function pirceCalculatePerUnit(
  priced: PricedSilver,
  gross: Figure,
  price = amountOf(priced.selling_per_unit),
): void {
  priced.selling_total = wholeOrTwoDecimals(rounded(price * measureOf(priced, gross)));
}

/** What so many pieces weigh, as a field shows it. */
export function weightOf(pcs: number, each: number): Figure {
  return convertStringToNumber(String(rounded(pcs * each, 3)));
}
