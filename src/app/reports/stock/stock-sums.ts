/*
 * Turns a stock answer into what the page shows: for each group a tab per place plus one for the
 * total, and a tile per figure over all groups. Both totals are added from the raw numbers and
 * rounded once, at the end.
 */
import { amountOf, rounded, thousands_separators } from '../../core/values/numbers';
import { asSent } from '../figures';
import type {
  Places,
  StockAnswer,
  StockFigure,
  StockSummaryKind,
  Tile,
} from './stock-summary-kind';

export interface ShownFigure {
  figure: StockFigure;
  value: string;
}

/** A category or a stone: in stock, on approval, sold, and in all. */
export interface StockGroup {
  name: string;
  tabs: ShownFigure[][];
}

export interface StockSums {
  groups: StockGroup[];
  tiles: (ShownFigure & Tile)[];
}

const grouped = (sum: number, decimals = 2): string => thousands_separators(rounded(sum, decimals));
const added = (values: number[]): number => values.reduce((sum, value) => sum + value, 0);

/** Adds up the stock. Places show figures as they were sent; sums are rounded when shown. */
export function stockSums<A extends StockAnswer>(kind: StockSummaryKind<A>, answer?: A): StockSums {
  // Without an answer there are no groups, and the tiles come out as 0. A group whose id has no
  // stock data gets no places, so its figures are 0.
  const entries = (answer ? kind.groups(answer) : []).map(({ id, name }) => ({
    name,
    places: answer?.stock_summary_data?.[id] ?? {},
  }));
  // Adds the places of the tabs unless the figure names its own in `totalOf`. A place that is
  // missing or null counts as 0.
  const total = (places: Places, { field, totalOf = kind.places }: StockFigure): number =>
    added(totalOf.map(place => amountOf(places[place]?.[field])));
  const tab = (valueOf: (figure: StockFigure) => string): ShownFigure[] =>
    kind.figures.map(figure => ({ figure, value: valueOf(figure) }));

  return {
    groups: entries.map(({ name, places }) => ({
      name,
      tabs: [
        ...kind.places.map(place => tab(({ field }) => asSent(places[place]?.[field]) || '0')),
        tab(figure => grouped(total(places, figure))),
      ],
    })),
    tiles: kind.figures.flatMap(figure => {
      // Adds unrounded totals: 12.504 and 0.004 make 12.508, shown as 12.51. Rounding each group
      // first would give 12.5.
      const sum = added(entries.map(({ places }) => total(places, figure)));
      return figure.tile
        ? { ...figure.tile, figure, value: grouped(sum, figure.tile.decimals) }
        : [];
    }),
  };
}
