import type { Sent } from '../api/records';
import { currencySymbol } from '../core/values/currency';

/** A row as it may really come: any part, and any field of a part, can be missing or null. */
export type Loose<Row> = {
  [Part in keyof Row]?: Row[Part] extends unknown[]
    ? Row[Part] | null
    : { [Field in keyof Row[Part]]?: Row[Part][Field] | null } | null;
};

/** A figure as it was sent, neither rounded nor grouped; what is missing is blank. */
export const asSent = (value: Sent): string => String(value ?? '');

/** An amount as "₹1250.5": the sales reports and the ledger join symbol and amount. */
export const priced = (unicode: string | null | undefined, amount: Sent): string =>
  currencySymbol(unicode) + asSent(amount);
