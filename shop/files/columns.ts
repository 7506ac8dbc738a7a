import type { Table } from './paper';

export interface Column {
  heading: string;
  /** How many decimals a column of numbers has: all alike, so that they stand below one another. */
  decimals?: number;
  /** The length of the longest entry, in letters. */
  length: number;
}

/** How many decimals numbers need: counts none, amounts two, weights up to three. */
function decimalsOf(numbers: number[]): number {
  const fits = (decimals: number) =>
    numbers.every(number => Math.abs(Number(number.toFixed(decimals)) - number) < 1e-6);
  return [0, 2].find(fits) ?? 3;
}

const formats = [0, 1, 2, 3].map(
  digits =>
    new Intl.NumberFormat('en-IN', {
      minimumFractionDigits: digits,
      maximumFractionDigits: digits,
      signDisplay: 'negative',
    }),
);

export const written = (value: string | number, decimals = 0) =>
  typeof value === 'number' ? (formats[decimals]?.format(value) ?? '') : value;

/** Runs of Japanese, which needs a font of its own and twice the room. */
export const JAPANESE = /([\u3000-\u30ff\u3400-\u9fff\uf900-\ufaff\uff00-\uffef]+)/;

const lengthOf = (text: string) =>
  text.split(JAPANESE).reduce((sum, run, n) => sum + run.length * (n % 2 === 1 ? 2 : 1), 0);

/** What a table's entries tell of its columns. */
export function columnsOf({ columns, rows }: Table): Column[] {
  return columns.map((heading, n) => {
    const values = rows.map(row => row[n] ?? '');
    const numbers = values.filter(value => typeof value === 'number');
    const decimals = numbers.length > 0 ? decimalsOf(numbers) : undefined;
    const lengths = values.map(value => lengthOf(written(value, decimals)));
    return { heading, decimals, length: lengths.reduce((a, b) => Math.max(a, b), 0) };
  });
}
