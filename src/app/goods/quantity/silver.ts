/** Pieces of silver with the gross and net weight of all of them, in grams. */

import type { Sent } from '../../api/records';
import type { SilverQuantity, SilverRecord } from '../../api/silver/records';
import { amountOf, rounded } from '../../core/values/numbers';

export type SilverAmounts = Record<keyof SilverQuantity, number>;

/** Quantities from a record, whose figures may be texts or missing. */
export const amounts = (pcs: Sent, gwt: Sent, nwt: Sent): SilverAmounts => ({
  pcs: amountOf(pcs),
  gwt: rounded(amountOf(gwt), 3),
  nwt: rounded(amountOf(nwt), 3),
});

export const sumOf = (...places: SilverAmounts[]): SilverAmounts =>
  places.reduce(
    (sum, { pcs, gwt, nwt }) => amounts(sum.pcs + pcs, sum.gwt + gwt, sum.nwt + nwt),
    amounts(0, 0, 0),
  );

/** What is in stock now; all that has come in, where the record doesn't say. */
export function leftOf({
  SilverStock: stock,
  SilverStockLog: log,
}: Pick<SilverRecord, 'SilverStock' | 'SilverStockLog'>): SilverAmounts {
  const { pcs, gwt, nwt } = log
    ? amounts(log.pcs, log.gwt, log.nwt)
    : amounts(stock.pcs, stock.total_gw, stock.total_nw);
  return { pcs, gwt: Math.max(0, gwt), nwt: Math.max(0, nwt) };
}

/** What so many pieces weigh, out of the first place as long as that lasts, then out of the next. */
export function weightOf(
  pieces: number,
  ...places: SilverAmounts[]
): Pick<SilverAmounts, 'gwt' | 'nwt'> {
  let [missing, gwt, nwt] = [pieces, 0, 0];
  for (const place of places) {
    const taken = Math.min(missing, place.pcs);
    if (taken > 0) {
      const share = (all: number) => (taken < place.pcs ? rounded((all * taken) / place.pcs) : all);
      gwt += share(place.gwt);
      nwt += share(place.nwt);
      missing -= taken;
    }
  }
  return { gwt: rounded(gwt, 3), nwt: rounded(nwt, 3) };
}
