import type { Figure } from '../../api/records';
import type { PriceUnit } from '../../api/silver/records';
import { amountOf, rounded, wholeOrTwoDecimals } from '../../core/values/numbers';
import { measureOf } from '../../goods/quantity/price-unit';

/**
 * Some pieces of silver, priced per piece or per gram in the document's currency. Stock and
 * designs have other names for the weights, so those go beside it.
 */
export interface PricedSilver {
  issued_pcs: Figure;
  price_unit: PriceUnit;
  selling_per_unit: Figure;
  selling_total: Figure;
}

/** The amount follows the shown price. */
export function pirceCalculatePerUnit(priced: PricedSilver, gross: Figure): void {
  const measure = measureOf(priced.price_unit, priced.issued_pcs, gross);
  priced.selling_total = wholeOrTwoDecimals(rounded(amountOf(priced.selling_per_unit) * measure));
}
