import type { Figure } from '../../api/records';
import type { InCurrency } from '../../documents/form/document-currency';

/**
 * An amount as it was typed or stored. Its field may show less of it, or the same in another
 * currency: that never takes its place, since the next key may lift the limit again.
 */
export interface Entered {
  amount: Figure;
  /** The currency it was entered in, where it follows that of the invoice. */
  in?: InCurrency;
  /** What the form has put into the field. */
  shown: Figure;
}

/** Whatever else stands in the field has been typed since. */
export function entered(field: Figure, before?: Entered, now?: InCurrency): Entered {
  return before?.shown === field ? before : { amount: field, in: now && { ...now }, shown: field };
}
