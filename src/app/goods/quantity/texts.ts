import { rounded } from '../../core/values/numbers';

/** A number with two decimals, and a third one where it is needed: "7.50", "3.333". */
export function decimalText(value: number, decimals: 2 | 3): string {
  return value.toFixed(decimals).replace(/(\.\d\d)0$/, '$1');
}

/** Grams or carats for a field: whole ones are "20", others "20.50" or "3.333". */
export function weightText(weight: number): string {
  const exact = rounded(weight, 3);
  return exact % 1 ? decimalText(exact, 3) : String(exact);
}
