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

/** A number field's text, also halfway: at most one point, and a minus only before it all. */
const FIGURE = /^-?\d*\.?\d*$/;
/** Blanks and the currency on either side of an amount: "US$ 950", "Rs. 950/-", "950 AED", "950円". */
const AROUND = /^\s*([A-Z]{0,2}\p{Sc}|[A-Z]{3}|Rs\.?)?\s*|\s*(\p{Sc}|[A-Z]{3}|円|\/-)?\s*$/gu;
/** A number in groups of thousands, or as in India of lakhs. The other sign is the decimal one. */
const GROUPED = /^([1-9]\d{0,2}([\s.,])(?:\d{2,3}\2)*\d{3})(?:(?!\2)[.,](\d*))?$/;
/** A number such as "1.250", which is one thousand to some, and one with a fraction to others. */
const TWOFOLD = /^[1-9]\d{0,2}[.,]\d{3}$/;

export const isFigure = (text: string): boolean => FIGURE.test(text);

/** A whole amount, as pasted: "₹ 1,25,000.00" is "125000.00". Nothing where it could be another. */
function amountIn(text: string, hasComma: boolean): string | undefined {
  const amount = text.replace(AROUND, '');
  if (TWOFOLD.test(amount)) {
    return hasComma ? undefined : amount.replace(',', '');
  }
  const [, whole, , decimals] = GROUPED.exec(amount) ?? [];
  if (whole) {
    return whole.replace(/\D/g, '') + (decimals ? `.${decimals}` : '');
  }
  const plain = hasComma ? amount.replace(',', '.') : amount;
  return /\d/.test(plain) && isFigure(plain) ? plain : undefined;
}

/**
 * The text that goes into a number field, between `before` and `after`, when this is typed or
 * pasted. Nothing for what would make no figure, or not clearly the one that is meant.
 */
export function figureFor(
  typed: string,
  [before, after]: readonly [string, string] = ['', ''],
  hasComma = isDecimalComma(),
): string | undefined {
  const text = plainText(typed);
  const key = hasComma && text === ',' ? '.' : text;
  const figure = key.length > 1 ? amountIn(key, hasComma) : key;
  return figure !== undefined && isFigure(before + figure + after) ? figure : undefined;
}
