/** Numbers as they are typed, reckoned with and shown. */

/** A blank text is 0, another one the number it begins with; what is no text stays as it is. */
export function convertStringToFloat<T>(value: T): T extends string ? number : T;
export function convertStringToFloat(value: unknown): unknown {
  if (typeof value !== 'string') {
    return value;
  }
  return value.trim() ? parseFloat(value) : 0;
}

/** Rounds by the exact value, as toFixed does: 2.675 lies just below itself, and gives 2.67. */
export function rounded(value: number, decimals = 2): number {
  return Number(value.toFixed(decimals)) + 0; // + 0: there is no -0
}

/** Keeps all decimals but those that binary arithmetic makes up: 131.00000000000003 is 131. */
export function unrounded(value: number): number {
  return Number(value.toPrecision(14));
}

/** Writes 150 as "150.00". */
export function twoDecimals(value: number): string {
  return rounded(value).toFixed(2);
}

/** Leaves 150 as it is, and writes any other number with two decimals: 150.5 is "150.50". */
export function wholeOrTwoDecimals(value: number): number | string {
  return value % 1 ? twoDecimals(value) : value;
}

/** Writes a number as short as two decimals allow: 150.5 is "150.5", and 12.999 is "13". */
export function shortText(value: number): string {
  return String(rounded(value));
}

/** A typed quantity: "12.5" is "12.50", and "12.00" or "12.001" the number 12. */
export function convertStringToNumber<T>(value: T): T extends string ? number | string : T;
export function convertStringToNumber(value: unknown): unknown {
  return typeof value === 'string' ? wholeOrTwoDecimals(rounded(parseFloat(value))) : value;
}

const indian = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 3 });

/** Writes 1234567.891 as "12,34,567.891". Never read such a text again: it would give 12. */
export function thousands_separators(value: string | number | null | undefined): string {
  return indian.format(rounded(convertStringToFloat(String(value ?? 0)), 3));
}

/** Reserved. */
export function remove_thousands_separators(text: string | null | undefined): string {
  return (text ?? '').replaceAll(',', '');
}

/** Reserved. Whether a value is a number with a fraction. A text is none. */
export function isFloat(value: unknown): boolean {
  return Number.isFinite(value) && !Number.isInteger(value);
}

/** The number in a typed value, to reckon with: 0 where there is none. */
export function amountOf(value: string | number | null | undefined): number {
  return convertStringToFloat(value ?? 0) || 0;
}

/** A rate to divide by. One that isn't above zero converts nothing. */
export function rateOf(rate: string | number | null | undefined): number {
  return amountOf(rate) > 0 ? amountOf(rate) : 1;
}

/** A whole number of pieces: 2.7 becomes 2, and what is no number 0. */
export function wholePieces(typed: string | number | null | undefined): number {
  const pieces = Math.trunc(amountOf(typed)) + 0; // + 0: there is no -0
  return Number.isFinite(pieces) ? pieces : 0;
}

/** Whether the device writes 1.5 as "1,5". Its keyboard for numbers may then offer no point. */
export function isDecimalComma(): boolean {
  return (1.5).toLocaleString().includes(',');
}
