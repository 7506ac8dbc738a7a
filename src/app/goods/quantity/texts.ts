/** With two decimals, and a third one where it is needed: "7.50", "3.333". */
export function decimalText(value: number, decimals: 2 | 3): string {
  return value.toFixed(decimals).replace(/(\.\d\d)0$/, '$1');
}
