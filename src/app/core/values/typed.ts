/** Figures and codes as people put them in: key by key, pasted, or through an input method. */

import { isDecimalComma } from './numbers';

/**
 * A text in the letters and signs of a plain keyboard: a Japanese input method writes "１２．５" and
 * "１２。５" for 12.5. Behind kana, "ー" is part of the word.
 */
export function plainText(text: string): string {
  return text
    .replace(/[！-～]/g, wide => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
    .replaceAll('\u3000', ' ')
    .replaceAll('。', '.')
    .replaceAll('、', ',')
    .replace(/−|(?<![ぁ-ヿ])ー/g, '-');
}

/**
 * The figure in what is typed or pasted into a number field: "₹ 1,25,000.00" is "125000.00". A comma
 * stands for the point in "1.234,56", and alone where the device writes numbers so.
 */
export function figureIn(text: string, hasComma = isDecimalComma()): string {
  const signs = plainText(text).replace(/[a-z]+\.?|[^\d.,-]/gi, '');
  const isTurned =
    /\.\d{3}[.,]\d/.test(signs) || (hasComma && /^-?\d*(\.\d{3})*,[^.,]*$/.test(signs));
  const figure = isTurned ? signs.replaceAll('.', '').replace(',', '.') : signs;
  return figure.replace(/,|(?<=.)-|(?<=\..*)\./g, '');
}
