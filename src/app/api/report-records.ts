import type { Figure, FileAnswer } from './records';

/** The totals of what was sold, and every item. A file has them in itself. */
export interface SalesReport<Totals, Item> extends FileAnswer {
  summary_report?: Totals[];
  sales_items?: Item[];
}

/** The totals of one category or stone. */
export type TotalsOf<Part, Totals> = Part & { 0: Totals };

/** Where the stock of a category or stone is, and how much of it. */
export type StockSummary<Places extends string, Figures extends string> = Record<
  Places,
  Record<Figures, Figure>
>;
