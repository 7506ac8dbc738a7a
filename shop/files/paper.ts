export interface Table {
  columns: string[];
  /** Numbers are set to the right. */
  rows: (string | number)[][];
}

/** A row that adds up those above it says so in one of its cells. */
export const TOTAL = 'Total';

/** What stands on a printed document or report, whatever the file's kind. */
export interface Paper extends Table {
  title: string;
  /** The facts above the table: number, date, customer ... */
  facts: [label: string, value: string][];
  /** A short table before the long one, with what that adds up to. */
  summary?: Table;
  /** The lines below the table, such as totals. */
  totals?: [label: string, value: number][];
}
