/** Pieces of silver with the gross and net weight of all of them, in grams. */

import type { Figure, Sent } from '../../api/records';
import type { SilverQuantity, SilverRecord } from '../../api/silver/records';
import { amountOf, rounded } from '../../core/values/numbers';
import { weightsWith, type Quantity } from './parts';
import { weightText } from './texts';

export type SilverUnit = keyof SilverQuantity;
export type SilverAmounts = Quantity<SilverUnit>;
type Weights<F> = Record<'gwt' | 'nwt', F>;

/** Quantities from a record, whose figures may be texts or missing. */
export const amounts = (pcs: Sent, gwt: Sent, nwt: Sent): SilverAmounts => ({
  pcs: amountOf(pcs),
  gwt: rounded(amountOf(gwt), 3),
  nwt: rounded(amountOf(nwt), 3),
});

export const NOTHING = amounts(0, 0, 0);

/** So many pieces, with the weights that one piece has. */
export const piecesOf = (pcs: number, gross: Sent, net: Sent): SilverAmounts =>
  amounts(pcs, amountOf(gross) * pcs, amountOf(net) * pcs);

export const sumOf = (places: readonly SilverAmounts[]): SilverAmounts =>
  places.reduce(
    (sum, { pcs, gwt, nwt }) => amounts(sum.pcs + pcs, sum.gwt + gwt, sum.nwt + nwt),
    NOTHING,
  );

export const without = (all: SilverAmounts, { pcs, gwt, nwt }: SilverAmounts): SilverAmounts =>
  amounts(all.pcs - pcs, all.gwt - gwt, all.nwt - nwt);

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

/** What so many pieces weigh, from these places in turn. A typed weight stays as it is shown. */
export function weightsOf(
  pcs: number,
  places: readonly SilverAmounts[],
  shown: Weights<Figure>,
  typed?: readonly SilverUnit[],
): Weights<Figure> {
  const { gwt, nwt } = weightsWith(places, pcs, shown, typed);
  return {
    gwt: gwt === undefined ? shown.gwt : weightText(gwt),
    nwt: nwt === undefined ? shown.nwt : weightText(nwt),
  };
}
