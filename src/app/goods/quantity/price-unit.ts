/** A price belongs to its unit, and comes with it. */

import type { Sent } from '../../api/records';
import type { PriceUnit } from '../../api/silver/records';
import { amountOf } from '../../core/values/numbers';

/** A record that names no unit is priced by the piece. */
export function priceUnitOf(unit: string | null | undefined): PriceUnit {
  return unit === 'gwt' ? 'gwt' : 'pcs';
}

/** What a price for this unit is multiplied by; `gross` is the weight of all pieces. */
export function measureOf(unit: string | null | undefined, pcs: Sent, gross: Sent): number {
  return amountOf(priceUnitOf(unit) === 'gwt' ? gross : pcs);
}
