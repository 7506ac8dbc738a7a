import type { BalanceSheetEntry } from '../../api/company/global-api-service';
import { shownDate } from '../../core/values/dates';
import { amountOf, rounded, twoDecimals } from '../../core/values/numbers';
import { asSent, priced } from '../figures';

/** An entry of a customer's account, as its card shows it. */
export interface LedgerEntry {
  title: string;
  created: string;
  /** The text has markup, some of it typed by users. */
  particular: string;
  credit: string;
  debit: string;
  /** The balance after this entry: unrounded, and above zero for a credit. */
  balance: number;
  balanceAmt: string;
  cr_dr: 'Cr' | 'Dr';
}

/** `opening` is the balance after the entry that is listed before these. */
export function runningBalance(
  entries: Partial<BalanceSheetEntry>[],
  unicode: string,
  opening = 0,
): LedgerEntry[] {
  let balance = opening;
  return entries.map(({ type, amount_in_base, title_of_particular, created, particular }) => {
    balance += amountOf(amount_in_base) * (type === 'DR' ? -1 : 1);
    return {
      title: asSent(title_of_particular),
      created: shownDate(created),
      particular: asSent(particular),
      credit: type === 'CR' ? priced(unicode, amount_in_base) : '0',
      debit: type === 'DR' ? priced(unicode, amount_in_base) : '0',
      balance,
      balanceAmt: priced(unicode, twoDecimals(Math.abs(balance))),
      // 0.1 + 0.2 - 0.3 is a settled account, not a credit.
      cr_dr: rounded(balance, 6) > 0 ? 'Cr' : 'Dr',
    };
  });
}
