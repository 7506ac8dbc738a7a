/** What a form field takes. A value outside the pattern marks the field and blocks nothing. */

/** Digits with at most one point, and at least one digit after it. */
export const numericPattern = '([0-9]*[.])?[0-9]+';
export const integerPattern = '[0-9]*';
/** Ten digits, perhaps after a country code. Also a field's `pattern`, which takes no "[- ]". */
export const mobileNoPattern = /^(\+\d{1,3}(-| )?)?\d{10}$/;
