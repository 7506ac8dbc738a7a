import type { InCurrency } from './document-currency';

export interface StoredLines<L> {
  /** The lines, once the form has the document's currency. */
  lines: (money: InCurrency) => L[];
  /** The number of a line whose item has gone from the shop. Then the document stays as it is. */
  broken?: number;
}

/** `parts` names what a row can't be without: first the stored line, then its item. */
export function storedLines<R extends object, L>(
  rows: readonly Partial<R>[],
  parts: readonly [keyof R, ...(keyof R)[]],
  lineOf: (row: R, money: InCurrency) => L,
): StoredLines<L> {
  const isWhole = (row: Partial<R>): row is R => parts.every(part => row[part]);
  return {
    lines: money => rows.filter(isWhole).map(row => lineOf(row, money)),
    broken: rows.findIndex(row => !isWhole(row)) + 1,
  };
}
