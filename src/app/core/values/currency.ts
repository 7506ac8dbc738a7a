const symbols = new Map<string, string>();

/**
 * The server writes a currency's symbol as a character reference: "&#8377;" is "₹". The result is
 * text, whatever the reference holds.
 */
export function currencySymbol(reference: string | null | undefined): string {
  if (!reference) {
    return '';
  }
  let symbol = symbols.get(reference);
  if (symbol === undefined) {
    // A document of its own, in which nothing is shown, loaded or run.
    const parsed = new DOMParser().parseFromString(reference, 'text/html');
    symbol = parsed.body.textContent;
    symbols.set(reference, symbol);
  }
  return symbol;
}
