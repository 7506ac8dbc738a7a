/** What stands on a printed document or report, whatever the file's kind. */
export interface Paper {
  title: string;
  /** What stands above the table: number, date, customer ... */
  facts: [label: string, value: string][];
  columns: string[];
  /** Numbers are set to the right. */
  rows: (string | number)[][];
  /** What stands below it, such as totals. */
  totals?: [label: string, value: number][];
}
